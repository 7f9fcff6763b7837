/*
 * Leads the player to a building for a wanted product, or offers a way to get one if the farm has
 * none. create() fills the one shared object with the request, and switchTo() then takes one of
 * two paths. With a building found, the delegate and the script handler hear of the producer and
 * the product, the farm is uncovered, and the camera moves there before a hand points at the
 * building and the map selects it. Without one, a window asks, and its first button opens the
 * shop, the gift box or the warehouse.
 */
#include "Game/Objects/Building/CSwitchToBuilding.h"

#include "Engine/Base/Values.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/GameMapUtil.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/Supplies.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Guides/Pointers/CHandPointToLayer.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Session/Application/CQMLocalizationManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"

using Zentik::localized;

namespace
{
// The value goes into QMAlertWindow::Show() with the question and is compared with the window's
// tag in the answer, so no member has to remember the offer.
enum Offer
{
    BuyOne = 100,
    TakeFromGiftBox = 101,
    TakeFromStorehouse = 102
};

/// Where the building can be had that isn't on the farm.
Offer findOffer(int itemId)
{
    if (CGiftService::instance()->getGiftItemCountById(itemId, false) > 0)
        return TakeFromGiftBox;
    // The storehouse is asked for its stock only if it stands on the map. Without it, or with none
    // of the item in it, buying is what remains.
    BuildingUI* const storehouse =
        CGameMapHelper::getAreaByKind("storehouse") ? BuildingUI::sharedInstanceVariable(0) : nullptr;
    return storehouse && storehouse->getStorageNum(itemId) > 0 ? TakeFromStorehouse : BuyOne;
}

/// Closes what hides the farm.
void showFarm()
{
    GameScene& scene = *GameScene::sharedInstance();
    scene.closeCurrentLayer();
    if (engine::Node* const hud = scene.getHUDLayer())
        hud->setVisible(true);
}
}

CSwitchToBuilding::CSwitchToBuilding() = default;

CSwitchToBuilding::~CSwitchToBuilding() = default;

CSwitchToBuilding* CSwitchToBuilding::create(int producer, int product, const MapPosition& position,
                                             CSwitchToBuildingDel* delegate)
{
    // A later call reuses the object and overwrites the request, but a script handler registered
    // before stays.
    if (!_instance)
        _instance = new CSwitchToBuilding;
    _instance->m_producer = producer;
    _instance->m_product = product;
    _instance->m_position = position;
    _instance->setDelegate(delegate);
    return _instance;
}

void CSwitchToBuilding::purge()
{
    // The pointer is cleared before the release, so a later create() makes a new object.
    if (CSwitchToBuilding* const old = std::exchange(_instance, nullptr))
        old->release();
}

void CSwitchToBuilding::setDelegate(CSwitchToBuildingDel* delegate)
{
    m_delegate.reset(delegate);
}

void CSwitchToBuilding::registerScriptHandler(int handler)
{
    m_handler.reset(handler);
}

void CSwitchToBuilding::unregisterScriptHandler()
{
    m_handler.reset();
}

void CSwitchToBuilding::switchTo()
{
    const StoreData* const item = GlobalData::instance()->getStoreData(m_producer);
    if (!item)
        return;
    std::vector<AreaBase*> buildings;
    CGameMapHelper::getAreasById(m_producer, buildings);
    if (buildings.empty())
    {
        offerBuilding(*item);
    }
    else
    {
        // The search with false runs only if the one with true finds nothing. If both fail, the
        // camera stays where it is.
        m_target = GameMapUtil::getClosestIdleObjs(buildings, m_position, true);
        if (!m_target)
            m_target = GameMapUtil::getClosestIdleObjs(buildings, m_position, false);
        if (m_target)
            goToTarget();
    }
    // Either path has finished with the delegate by now, and the next request brings its own
    // through create().
    m_delegate.reset();
}

void CSwitchToBuilding::offerBuilding(const StoreData& item)
{
    const Offer offer = findOffer(m_producer);
    const std::string text = m_delegate ? m_delegate->getNeedBuildingFirstTips(offer)
                                        : getApp()->getLocalizationManager()->getStringWithString(
                                              "sf_item_not_enough_jump", item.getName().c_str());
    QMAlertWindow::Show(offer, text.c_str(), this, localized("OK"), localized("cancel"))
        ->showIcon(IconType_Item, item.getId());
}

void CSwitchToBuilding::goToTarget()
{
    if (m_delegate)
        m_delegate->setSelcectProduct(m_producer, m_product);
    m_handler.call({engine::Integer::create(m_producer), engine::Integer::create(m_product)});
    showFarm();
    sceneMoveToNode(m_target.get(), 0.5f, 0.5f, 0.5f, 0.3f, {this, &CSwitchToBuilding::handPointTo});
}

void CSwitchToBuilding::handPointTo()
{
    // The building may have left the farm while the camera was on its way.
    const engine::Ref<AreaBase> target = std::exchange(m_target, nullptr);
    GameMap* const map = mapOnScreen();
    if (!target || !target->isOnStage() || !target->m_baseSprite || !map)
        return;
    const engine::Sprite& picture = *target->m_baseSprite;
    // The picture's position is relative to its parent, so the parent has to convert it before the
    // hand, which hangs on the scene, can use it.
    const engine::Point point = picture.getParent()->convertToWorldSpace(picture.getPosition());
    GameScene::sharedInstance()->addChild(CHandPointToLayer::create(point));
    map->onMapObjSelected(target.get());
}

void CSwitchToBuilding::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    if (index != 0 || !window)
        return;
    showFarm();
    GameScene& scene = *GameScene::sharedInstance();
    switch (window->getTag())
    {
    case BuyOne:
        return showInShop(m_producer);
    case TakeFromGiftBox:
        return scene.showGiftBoxLayer(m_producer);
    case TakeFromStorehouse:
        return scene.showWarehouseLayer(m_producer);
    default:
        return;
    }
}
