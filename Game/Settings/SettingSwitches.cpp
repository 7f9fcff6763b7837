/*
 * Describes the switches of the settings as a table, in which a line holds a text key and two
 * functions, one to read the state and one to change it. Nothing is cached: isOn asks the owner of
 * the value at each call, be it ConfigData, GlobalData, RCConsumeReminder or UserDefaults. Plain
 * settings get both functions from the setting template. A switch that must also act at once, for
 * instance on a script, the HUD or the server, has a function of its own that stores the value
 * first and then passes it on.
 */
#include "Game/Settings/SettingSwitches.h"

#include "Engine/Files/UserDefaults.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Offers/Ads/AdFloatingLayer.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Settings/SetNotificationSetting.h"
#include "Game/UI/Alert/RCConsumeReminder.h"

namespace
{
// The frame counter is kept under this key in UserDefaults and not in ConfigData, so renaming it
// loses the stored choice.
constexpr const char* fpsKey = "qms_fps_switch";

// Looked up anew at each call, so the table may be built before there is a ConfigData. One must
// exist once a switch is read or turned.
ConfigData& config()
{
    return *GlobalData::instance()->getConfigData();
}

/// A switch that is no more than one of the player's settings.
template <auto get, auto set> constexpr SettingSwitch setting(const char* text)
{
    // Since get and set are template arguments, the lambdas capture nothing and can become the
    // plain function pointers that SettingSwitch holds.
    return {text, [] { return (config().*get)(); }, [](bool on) { (config().*set)(on); }};
}

bool asksBeforeSpending()
{
    return RCConsumeReminder::instance()->getWillRemindBelowPivot();
}

void askBeforeSpending(bool on)
{
    RCConsumeReminder::instance()->setWillRemindBelowPivot(on);
}

bool isHalloween()
{
    return GlobalData::instance()->isMainFarmHalloweenThemeOn();
}

// The flag is a number and not a bool: on stores 3, off stores -1. Storing on directly would give
// 1 or 0 instead.
void setHalloween(bool on)
{
    GlobalData::instance()->setMainFarmHalloweenThemeFlag(on ? 3 : -1);
}

// The switch says "hidden" while the setting says "shown", so both this and hideHouse must negate.
// Dropping one of the two would make the switch jump back when it is read again.
bool isHouseHidden()
{
    return !config().getIsShowVavuzuHouseExterior();
}

void hideHouse(bool hidden)
{
    config().setShowVavuzuHouseExterior(!hidden);
    // The script gets the "shown" value as well: turning the switch on stores false and passes
    // false. It runs after the setting is stored, so a script that reads the setting finds the new
    // value.
    CLuaHelper::executeGlobalFunction("vavuzu/controller.lua", "vavuzu_onHouseSettingChanged", {!hidden});
}

void showBalloon(bool on)
{
    config().setShowAdBalloon(on);
    // Only turning it off needs a step here, to take away a balloon that may be on the screen
    // already.
    if (!on)
        AdFloatingLayer::dismiss();
}

bool showsFrameCounter()
{
    return engine::UserDefaults::instance()->getInt(fpsKey) > 0;
}

void showFrameCounter(bool on)
{
    engine::UserDefaults::instance()->setInt(fpsKey, on);
    // There may be no HUD on the screen. The choice is stored by then, so only the immediate
    // change is left out.
    if (HUDLayer* const hud = hudOnScreen())
        hud->setShowFPS(on);
}

// The choice is kept twice, in ConfigData for the switch itself and on the server through a
// request. Both must get the same value, or the switch would show something other than what the
// server was told.
void pushNeighbours(bool on)
{
    config().setIsNeighborPushEnabled(on);
    QMGameStateController::instance()->syncWebService(new SetNotificationSetting("neighbor", on));
}

// Works like pushNeighbours, but the server knows this kind as "information", although the line's
// text key speaks of gifting.
void pushGifts(bool on)
{
    config().setIsInformationPushEnabled(on);
    QMGameStateController::instance()->syncWebService(new SetNotificationSetting("information", on));
}

using C = ConfigData;

// The order here is the order on the screen, and a heading covers the lines down to the next
// heading. Headings leave isOn and turn null, so a caller must test them before a call. The array
// lasts as long as the program, which keeps the span from getSettingSwitches valid.
constexpr SettingSwitch switches[] = {
    {"setting_group_functional"},
    setting<&C::getIsCombineMessage, &C::setIsCombineMessage>("setting_message"),
    {"setting_nofification_rc_consume_remind", asksBeforeSpending, askBeforeSpending},
    setting<&C::getNeedGuideMaterial, &C::setNeedGuideMaterial>("material_guide_switch"),
    setting<&C::getKitchenAutoSwitchEnabled, &C::setKitchenAutoSwitchEnabled>("kitchen_auto_switch_switcher"),
    setting<&C::getWillAlertOnNonWifiDownload, &C::setWillAlertOnNonWifiDownload>("cellular_internet_switch_switcher"),
    {"setting_nofification_halloween", isHalloween, setHalloween},
    setting<&C::getIsProductionHouseAutoSwitchEnabled, &C::setIsProductionHouseAutoSwitchEnabled>(
        "productionhouse_auto_jump_switch"),
    setting<&C::getShowNpcAndPetInNeighbor, &C::setShowNpcAndPetInNeighbor>("pet_npc_show_up_switch"),
    setting<&C::getIsPetNewMatchOpend, &C::setIsPetNewMatchOpend>("pet_match_manual_on"),
    setting<&C::getIsPetAutoDigChestOpend, &C::setIsPetAutoDigChestOpend>("auto_feed_switch"),
    setting<&C::getIsShowingInfoToNeighbor, &C::setIsShowingInfoToNeighbor>("neighborinfo_switch"),
    {"house_switch_desc", isHouseHidden, hideHouse},
    {"setting_ballon_ad_show", [] { return config().getIsShowAdBalloon(); }, showBalloon},
    setting<&C::getAlwaysAutoParticipateFarmCom, &C::setAlwaysAutoParticipateFarmCom>("comp_setting_entry"),
    {"setting_show_fps", showsFrameCounter, showFrameCounter},

    {"setting_group_notificatioin"},
    {"setting_neighbor", [] { return config().getIsNeighborPushEnabled(); }, pushNeighbours},
    {"setting_gifting", [] { return config().getIsInformationPushEnabled(); }, pushGifts},
    setting<&C::getIsPlantMatureNotificationEnabled, &C::setIsPlantMatureNotificationEnabled>("setting_plant_mature"),
    setting<&C::getIsTreeMatureNotificationEnabled, &C::setIsTreeMatureNotificationEnabled>(
        "setting_notification_tree"),
    setting<&C::getIsPowerNotificationEnabled, &C::setIsPowerNotificationEnabled>("setting_notification_power"),
    setting<&C::getIsCollectableItemNotificationEnabled, &C::setIsCollectableItemNotificationEnabled>(
        "setting_notification_collectable_item"),
    setting<&C::getIsBatchProducingNotificationEnabled, &C::setIsBatchProducingNotificationEnabled>(
        "setting_notification_batch_production"),
    setting<&C::getIsFishingPierNotificationEnabled, &C::setIsFishingPierNotificationEnabled>(
        "Fishing_notification_switch"),
    setting<&C::getIsSeafoodHouseNotificationEnabled, &C::setIsSeafoodHouseNotificationEnabled>(
        "setting_notification_seafood_house"),
    setting<&C::getIsGalleryNotificationEnabled, &C::setIsGalleryNotificationEnabled>("setting_notification_gallery"),
    setting<&C::getIsProductionHouseNotificationEnabled, &C::setIsProductionHouseNotificationEnabled>(
        "setting_notification_production_house"),
    setting<&C::getIsHelicopterNotificationEnabled, &C::setIsHelicopterNotificationEnabled>(
        "setting_notification_heli_order"),
    setting<&C::getIsMysteryCoinShopNotificationEnabled, &C::setIsMysteryCoinShopNotificationEnabled>(
        "store_mystery_introduction_title"),
    setting<&C::getIsGardenNotificationEnabled, &C::setIsGardenNotificationEnabled>("setting_notification_garden"),
    setting<&C::getIsEnableActivityTimeOutAlert, &C::setIsEnableActivityTimeOutAlert>("activity_panel_tutorial_title"),
    setting<&C::getIsBreedingNotificationEnabled, &C::setIsBreedingNotificationEnabled>(
        "setting_notification_breeding"),
    setting<&C::getIsCommunityNotificationEnabled, &C::setIsCommunityNotificationEnabled>("menu_item_community"),
};
}

std::span<const SettingSwitch> getSettingSwitches()
{
    return switches;
}
