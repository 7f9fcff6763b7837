/*
 * Leads the player into the beauty shop and holds the few values that the game and the scripts
 * share about it. Getters ask the scripts while these are enabled and otherwise use the members.
 * Setters write the member first and then pass the value on. The ways in check the shop's state,
 * then open a panel and tell the scripts what to show in it.
 */
#include "Game/Houses/BeautyShop/BeautyShopController.h"

#include "Engine/Script/ScriptClass.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Framework/Scripting/CLuaService.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Houses/BeautyShop/BeautyShop.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Debugging/Logging.h"

namespace
{
// checkBeautyshopAvailability hands these out as plain integers, 0 to 3 in this order, so
// reordering them changes what its callers receive.
enum Availability
{
    Ready,
    Unknown,
    NotPlaced,
    UnderConstruction
};

constexpr const char* script = "beauty_shop/controller.lua";

BeautyShop* findShop()
{
    // Null when the farm has no such area, and also when the area found is of another class.
    return dynamic_cast<BeautyShop*>(CGameMapHelper::getArea(BeautyShop::itemId));
}

/// An empty value when the scripts have no answer.
engine::LuaValue ask(const char* function)
{
    CLuaHelper::Values results;
    CLuaHelper::executeGlobalFunction(script, function, results, 1);
    return results.empty() ? engine::LuaValue() : results.front();
}
}

bool BeautyShopController::isLuaEnabled()
{
    // Both the script service and the feature switch must be on. With either off, the shared
    // values come from the members alone.
    return getApp()->getLuaService()->getEnabled() && getApp()->getFeatureManager()->getFeature("beauty_shop");
}

// Values that the scripts share

int BeautyShopController::getSelectedBeautyId()
{
    return isLuaEnabled() ? CLuaHelper::getIntValue(ask("BeautyShopController_getSelectedBeautyId"))
                          : m_selectedBeautyId;
}

void BeautyShopController::setSelectedBeautyId(int productId)
{
    // Stored even while the scripts run, so that the getter still has the last value set from here
    // if they are switched off. A change made by the scripts themselves is not copied back.
    m_selectedBeautyId = productId;
    if (isLuaEnabled())
        CLuaHelper::executeGlobalFunction(script, "BeautyShopController_setSelectedBeautyId", {productId});
}

bool BeautyShopController::getIfShowSelectGuide()
{
    return isLuaEnabled() ? CLuaHelper::getBoolValue(ask("BeautyShopController_isShowGuide")) : m_showsSelectGuide;
}

void BeautyShopController::setIfShowSelectGuide(bool show)
{
    m_showsSelectGuide = show;
    if (!isLuaEnabled())
        return;
    CLuaHelper::executeGlobalFunction(script, "BeautyShopController_setShowGuide", {show});
    // The flag goes to the scripts twice, through the setter function and straight into their
    // context table. A change to how it is shared has to cover both.
    getApp()->getLuaService()->setBoolValueToLuaTable("BeautyShopContext", "m_bShowSelectGuide", show);
}

int BeautyShopController::getBeautyQueueSlotNum()
{
    return isLuaEnabled() ? CLuaHelper::getIntValue(ask("BeautyShopController_getQueueSlotNum"), 1) : m_queueSlotCount;
}

void BeautyShopController::setBeautyQueueSlotNum(int count)
{
    m_queueSlotCount = count;
    if (isLuaEnabled())
        CLuaHelper::executeGlobalFunction(script, "BeautyShopController_setQueueSlotNum", {count});
}

int BeautyShopController::getBeautyShopReopen()
{
    return isLuaEnabled() ? CLuaHelper::getIntValue(ask("BeautyShopController_getReopenType")) : m_reopenType;
}

void BeautyShopController::setBeautyShopReopen(int type)
{
    m_reopenType = type;
    if (isLuaEnabled())
        CLuaHelper::executeGlobalFunction(script, "BeautyShopController_setReopenType", {type});
}

// Ways into the shop

int BeautyShopController::checkBeautyshopAvailability()
{
    // The order matters: a shop missing from the store data is Unknown even before the farm is
    // searched, and only a shop that was found is asked whether it is finished.
    if (!GlobalData::instance()->getStoreData(BeautyShop::itemId))
        return Unknown;
    if (!findShop())
        return NotPlaced;
    return CGameMapHelper::isBuildingFinished(BeautyShop::itemId) ? Ready : UnderConstruction;
}

void BeautyShopController::gotoBeautyshop(int productId)
{
    constexpr float hintDelay = 0.5f;
    switch (checkBeautyshopAvailability())
    {
    case Ready:
        // The product and the guide flag are set before the panel opens, because it reads them on
        // opening.
        setSelectedBeautyId(productId);
        setIfShowSelectGuide(true);
        return findShop()->openUI();
    case NotPlaced:
        // The sheet is loaded ahead of the hint so that its pictures are available when the hint
        // appears half a second later.
        getApp()->getTextureManager()->loadTextureSheet("Guide.plist");
        if (auto* const hud = dynamic_cast<HUDLayer*>(GameScene::sharedInstance()->getHUDLayer()))
            hud->delayShowHint(hintDelay, BeautyShop::itemId, Zentik::localized("beauty_shop_tips_buy"),
                               Zentik::localized("task_go_to_shop"));
        return;
    case UnderConstruction:
        // findShop can be used directly here and under Ready, since both results are given only
        // after it has found a shop.
        return findShop()->openIncompleteUI();
    default:
        getApp()->getDefaultLogger()->writeLog(Zentik::LogError, LogCategory::BeautyShop,
                                               "beautyshop not found in store!");
    }
}

// The state key is accepted for the callers' sake but not used: the statistics panel opens the
// same way for each product.
void BeautyShopController::gotoBeautyshopProcessingContainer(const char*)
{
    BeautyShop* const shop = isLuaEnabled() ? findShop() : nullptr;
    if (!shop)
        return;
    // The panel has to be open before the guide can point at its collect button.
    shop->openStatisticUI();
    CLuaHelper::executeGlobalFunction(script, "beautyshop_showGuideLayerOnCollectButton");
}

void BeautyShopController::gotoProcessingPanelForProduct(int productId)
{
    BeautyShop* const shop = isLuaEnabled() ? findShop() : nullptr;
    if (!shop)
        return;
    // Opens the panel first, since the switch that follows acts on a panel already showing.
    shop->openUI();
    switchToProcessingPanel(productId);
}

void BeautyShopController::switchToProcessingPanel(int productId)
{
    // Checks neither the scripts nor the shop, so callers must have done so, as
    // gotoProcessingPanelForProduct does.
    CLuaHelper::executeGlobalFunction(script, "beautyshop_switchToProcessingPanel", {productId});
}

static const auto binding =
    engine::ScriptClass<BeautyShopController>("Game", "BeautyShopController")
        .method("gotoBeautyshop", &BeautyShopController::gotoBeautyshop)
        .method("gotoBeautyshopProcessingContainer", &BeautyShopController::gotoBeautyshopProcessingContainer)
        .method("gotoProcessingPanelForProduct", &BeautyShopController::gotoProcessingPanelForProduct)
        .method("getBeautyShopReopen", &BeautyShopController::getBeautyShopReopen)
        .method("setBeautyShopReopen", &BeautyShopController::setBeautyShopReopen);
