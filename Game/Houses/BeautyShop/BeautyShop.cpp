/*
 * Connects the beauty shop building to its scripts and to BeautyShopController. Taps open panels,
 * upgrades pass a slot count to the controller, and the scripts say which product the bubble
 * shows. The state string last shown is remembered, so that an unchanged answer does not rebuild
 * the bubble.
 */
#include "Game/Houses/BeautyShop/BeautyShop.h"

#include "Engine/Script/ScriptClass.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Scripting/CLuaService.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Houses/BeautyShop/BeautyShopController.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/MapOf.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Util/Text.h"

#include <cstdlib>

namespace
{
constexpr const char* script = "beauty_shop/controller.lua";

/// The scripts name what has been processed longest: "PRODUCT_PLACE_TIME". 0 for nothing.
int getProduct(const std::string& state)
{
    // "12_3_45" has three parts and gives 12, while "12_3" has two and gives 0. A first part that
    // is not a number also gives 0, which the caller treats as nothing to show.
    std::vector<std::string> parts;
    Zentik::stringSplit(state.c_str(), "_", parts);
    return parts.size() == 3 ? std::atoi(parts.front().c_str()) : 0;
}
}

BeautyShop::BeautyShop(AreaData* record) : ProcessingHouse(record)
{
    build();
}

void BeautyShop::setSlotNum()
{
    // A shop under construction counts as one slot whatever its level; afterwards the upgrade
    // level is itself the number of slots, so level 3 gives 3.
    controllers()->getBeautyShopController()->setBeautyQueueSlotNum(
        m_areaData->isUnderConstruction() ? 1 : m_areaData->getUpgradeLevel());
}

void BeautyShop::performCustomActions(int action)
{
    constexpr int levelReached = 1;
    constexpr int levelLoaded = 2;
    // The base handles the action first, so the scripts hear of the level after that.
    ProcessingHouse::performCustomActions(action);
    if (action == levelReached || action == levelLoaded)
        CLuaHelper::executeGlobalFunction(script, "BeautyShopController_onLevelUp");
}

void BeautyShop::openUI()
{
    GameScene::sharedInstance()->showBeautyShopLayer();
    getApp()->getAudioService()->playEffect("panel_open.mp3");
}

void BeautyShop::openStatisticUI()
{
    CLuaHelper::executeGlobalFunction("beauty_shop/beautyShopStatistic.lua", "showStatisticLayer");
    getApp()->getAudioService()->playEffect("panel_open.mp3");
    mapOf(this)->setLastTapedItem(this);
    mapOf(this)->onMapObjSelected(this);
}

// The bubble

void BeautyShop::showBubble(bool show)
{
    if (engine::Node* const bubble = getBubble()->getBubbleBackGround())
        bubble->setVisible(show);
}

// True means that a new item was put in the bubble, not merely that a bubble is visible. An
// unchanged state therefore gives false and leaves the bubble alone.
bool BeautyShop::isNeedShowBubble()
{
    CLuaHelper::Values results;
    if (!getApp()->getLuaService()->getEnabled() ||
        !CLuaHelper::executeGlobalFunction("BeautyShopController_getSortedProcessingStateTop", results, 1))
        return false;
    const std::string state = CLuaHelper::getStringValue(results.front());
    const int product = getProduct(state);
    if (product > 0 && GlobalData::instance()->isMyFarm())
    {
        if (state == m_shownState)
            return false;
        m_shownState = state;
        getBubble()->setBubbleItem(std::to_string(product));
        return true;
    }
    // Forgetting the state lets the same product be shown again later. This branch also serves a
    // neighbour's farm, where no bubble is wanted even if the scripts name a product.
    m_shownState.clear();
    if (getBubble()->getBubbleBackGround())
        isAbleToRemoveBubble(true);
    return false;
}

void BeautyShop::onBubbleClicked(engine::Object*)
{
    controllers()->getBeautyShopController()->gotoBeautyshopProcessingContainer(m_shownState.c_str());
}

static const auto binding = engine::ScriptClass<BeautyShop, AreaBase>("Game", "BeautyShop")
                                .method("showBubble", &BeautyShop::showBubble)
                                .method("openLevelupUI", &BeautyShop::openLevelupUI);
