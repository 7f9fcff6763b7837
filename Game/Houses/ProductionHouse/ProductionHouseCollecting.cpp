/*
 * Hands the goods of a finished run to the player. collectProduct draws the bonus, reports to the
 * server, credits the goods and then drops the record, in that order, because each step reads
 * fields that a later one resets. Items go to the barn and fly there as pictures; properties of
 * the player are added directly and shown as text.
 */
#include "Engine/Platform/Random.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Audio/CAudioService.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/UserProperty.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Houses/ProductionHouse/ProductionHouse.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/UI/Animation/CollectProductDemo.h"
#include "Game/UI/Widget/IconNodeUtil.h"

#include <cstdlib>

void ProductionHouse::collectProduct()
{
    constexpr float untilBonusFlies = 0.2f;
    constexpr int allPercent = 100;
    // Drawn before sendRequestToCollect, which reports it. With a buff of 15 the remainders 0 to
    // 14 win, so 15 in 100; the bonus is one piece at most.
    m_bonus = engine::Random::next() % allPercent < getBuff() ? 1 : 0;
    sendRequestToCollect();
    getApp()->getEventCenter()->sigGameEvent(
        QMEvent("getProductionHouseProduct", m_productType.empty() ? m_productId : m_productType, 1));
    getApp()->getAudioService()->playEffect("collect_product.mp3");

    const int count = m_productQty + m_bonus;
    // The id is an item's number only when no type is given and it doesn't name a property of the
    // player.
    if (m_productType.empty() && !UserProperty::isUserProperty(m_productId))
    {
        const int item = std::atoi(m_productId.c_str());
        controllers()->getBarnController()->addProductToStore(item, count);
        // The barn already has the bonus too. Just its picture follows later, so the first flight
        // shows the quantity without it.
        flyToBarn(item, false, m_productQty);
        if (m_bonus)
        {
            // Kept in a field of its own, as the product's id and m_bonus are reset before the
            // timer fires.
            m_bonusItemId = item;
            scheduleOnce({this, &ProductionHouse::flyBonusToBarn}, untilBonusFlies);
        }
    }
    else
    {
        const std::string& property = m_productType.empty() ? m_productId : m_productType;
        UserProperty::add(property, count);
        showTextAnimation(("+" + std::to_string(count) + " " + property).c_str(), true, false);
    }
    // Clears m_productId, so it must follow everything that reads the product.
    removeProducingData();
    // Where the scripts keep their record, its goods don't come a second time.
    if (!m_productId.empty())
        m_collectedRun = m_startTime;
    m_bonus = 0;
}

void ProductionHouse::flyBonusToBarn(float)
{
    flyToBarn(m_bonusItemId, false);
    m_bonusItemId = 0;
}

void ProductionHouse::sendRequestToCollect()
{
    const std::string house = std::to_string(getObjectId());
    // The bonus is included: a quantity of 5 with a bonus is sent as 6, and buff_designer marks
    // it.
    const std::string count = std::to_string(m_productQty + m_bonus);
    saveFarmAction("getProductionHouseProduct",
                   m_bonus
                       ? actionParameters(
                             {{"oid", house}, {"relationshipid", m_productId}, {"qty", count}, {"buff_designer", "1"}})
                       : actionParameters({{"oid", house}, {"relationshipid", m_productId}, {"qty", count}}));
}

void ProductionHouse::sendRequestToQuicken(int price)
{
    saveFarmAction("quickFinishProductHouse",
                   {{"oid", std::to_string(getObjectId())}, {"op_cost", std::to_string(price)}});
}

void ProductionHouse::flyToBarn(int itemId, bool forNeighbor, int count)
{
    // The goods are credited by now, so without a picture or a farm layer just the animation is
    // left out.
    engine::Sprite* const icon = itemId > 0 ? IconNodeUtil::createItemSprite(itemId) : nullptr;
    engine::Node* const farm = GameScene::getSceneByType(getOwnerScene())->getPanZoomLayer();
    CollectProductDemo* const product = icon && farm ? CollectProductDemo::create() : nullptr;
    if (!product)
        return;
    if (const StoreData* const item = GlobalData::instance()->getStoreData(itemId))
        product->setName(item->getName());
    product->setCount(count);
    product->setCurrentScene(getOwnerScene());
    product->setSprite(icon);
    // The house's origin goes through world coordinates into those of the layer that pans and
    // zooms, so the flight starts at the house wherever the map has been moved.
    product->setPosition(farm->convertToNodeSpace(convertToWorldSpace({0, 0})));
    product->setIsForNeighbour(forNeighbor);
    farm->addChild(product, BIGGER_ZORDER);
}

int ProductionHouse::getBuff()
{
    return CLuaHelper::askInt("family/controller.lua", "family_getProductionHouseBuff");
}
