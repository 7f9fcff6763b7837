/*
 * Keeps the player's on/off settings in two stores, the device's UserDefaults and
 * ServerStoredData. The notification switches in the table also live in members:
 * loadNotificationSwitches() fills these from the device, and their setters go through
 * setNotification(), which changes member and store together. The other settings have no copy
 * here, so their getters ask a store on every call. A getter and its setter must agree on key and
 * type. The alert on mobile downloads is the one setting that its setter writes to both stores.
 */
#include "Game/Common/ConfigData.h"

#include "Engine/Files/UserDefaults.h"
#include "Game/Common/ServerStoredData.h"

#include <utility>

namespace
{
// Saved values are found by these exact strings. Changing one makes a choice that was already
// saved fall back to the default.
constexpr char activityTimeOutKey[] = "Setting_activity_timeout_alert_enabled";
constexpr char npcAndPetKey[] = "Setting_pet_and_npc_showedup_in_neighbor";
constexpr char mobileDownloadKey[] = "Setting_alert_on_mobile_download";
constexpr char productionHouseKey[] = "Setting_Production_AutoSwitch";

// The instance is dereferenced without a check, so UserDefaults must be available before any of
// these settings is read or written.
engine::UserDefaults& onDevice()
{
    return *engine::UserDefaults::instance();
}

ServerStoredData& onServer()
{
    return *ServerStoredData::instance();
}
}

// Notifications

const ConfigData::NotificationSwitch ConfigData::s_notificationSwitches[] = {
    {&ConfigData::m_isPlantMatureNotificationEnabled, "Setting_PlantMatureNotification"},
    {&ConfigData::m_isTreeMatureNotificationEnabled, "Setting_TreeMatureNotification"},
    {&ConfigData::m_isPowerNotificationEnabled, "Setting_PowerNotification"},
    {&ConfigData::m_isCollectableItemNotificationEnabled, "Setting_Collectable"},
    {&ConfigData::m_isBatchProducingNotificationEnabled, "Setting_Producing"},
    {&ConfigData::m_isFishingPierNotificationEnabled, "Setting_FishingPierNotification"},
    {&ConfigData::m_isSeafoodHouseNotificationEnabled, "Setting_SeafoodHouseNotification"},
    {&ConfigData::m_isBeautyShopNotificationEnabled, "Setting_BeautyShopNotification"},
    {&ConfigData::m_isCleanDecoFbNotificationEnabled, "Setting_CleanDeco_Notify"},
    {&ConfigData::m_isProductionHouseNotificationEnabled, "Setting_Prod_Hou"},
    {&ConfigData::m_isHelicopterNotificationEnabled, "Setting_Heli"},
    {&ConfigData::m_isGalleryNotificationEnabled, "Setting_Gall"},
    {&ConfigData::m_isMysteryCoinShopNotificationEnabled, "Setting_Mystery_CoinShop"},
    {&ConfigData::m_isGardenNotificationEnabled, "Setting_Gard"},
};

// Overwrites all members of the table. A switch that was never saved on this device comes out as
// on.
void ConfigData::loadNotificationSwitches()
{
    // Here value is a pointer to a member, not a bool, so this->*value picks the field of this
    // object that belongs to the key.
    for (const auto& [value, key] : s_notificationSwitches)
        this->*value = onDevice().getBool(key, true);
}

// Finds the key by comparing member pointers, so callers name only the member. For example,
// setIsGardenNotificationEnabled(false) clears m_isGardenNotificationEnabled, then the last row of
// the table matches and false is saved under "Setting_Gard". A member without a row would change
// in memory only and lose its value with the object.
void ConfigData::setNotification(bool ConfigData::*value, bool on)
{
    this->*value = on;
    for (const NotificationSwitch& known : s_notificationSwitches)
        if (known.value == value)
            onDevice().setBool(known.key, on);
}

// A new switch of this kind needs a row in the table besides its setter, since the row is what
// gets it loaded and saved.
void ConfigData::setIsPlantMatureNotificationEnabled(bool on)
{
    setNotification(&ConfigData::m_isPlantMatureNotificationEnabled, on);
}

void ConfigData::setIsTreeMatureNotificationEnabled(bool on)
{
    setNotification(&ConfigData::m_isTreeMatureNotificationEnabled, on);
}

void ConfigData::setIsPowerNotificationEnabled(bool on)
{
    setNotification(&ConfigData::m_isPowerNotificationEnabled, on);
}

void ConfigData::setIsCollectableItemNotificationEnabled(bool on)
{
    setNotification(&ConfigData::m_isCollectableItemNotificationEnabled, on);
}

void ConfigData::setIsBatchProducingNotificationEnabled(bool on)
{
    setNotification(&ConfigData::m_isBatchProducingNotificationEnabled, on);
}

void ConfigData::setIsFishingPierNotificationEnabled(bool on)
{
    setNotification(&ConfigData::m_isFishingPierNotificationEnabled, on);
}

void ConfigData::setIsSeafoodHouseNotificationEnabled(bool on)
{
    setNotification(&ConfigData::m_isSeafoodHouseNotificationEnabled, on);
}

void ConfigData::setIsBeautyShopNotificationEnabled(bool on)
{
    setNotification(&ConfigData::m_isBeautyShopNotificationEnabled, on);
}

void ConfigData::setIsCleanDecoFbNotificationEnabled(bool on)
{
    setNotification(&ConfigData::m_isCleanDecoFbNotificationEnabled, on);
}

void ConfigData::setIsProductionHouseNotificationEnabled(bool on)
{
    setNotification(&ConfigData::m_isProductionHouseNotificationEnabled, on);
}

void ConfigData::setIsHelicopterNotificationEnabled(bool on)
{
    setNotification(&ConfigData::m_isHelicopterNotificationEnabled, on);
}

void ConfigData::setIsGalleryNotificationEnabled(bool on)
{
    setNotification(&ConfigData::m_isGalleryNotificationEnabled, on);
}

void ConfigData::setIsMysteryCoinShopNotificationEnabled(bool on)
{
    setNotification(&ConfigData::m_isMysteryCoinShopNotificationEnabled, on);
}

void ConfigData::setIsGardenNotificationEnabled(bool on)
{
    setNotification(&ConfigData::m_isGardenNotificationEnabled, on);
}

// Other settings on the device

bool ConfigData::getIsEnableActivityTimeOutAlert() const
{
    return onDevice().getBool(activityTimeOutKey, true);
}

void ConfigData::setIsEnableActivityTimeOutAlert(bool on)
{
    onDevice().setBool(activityTimeOutKey, on);
}

bool ConfigData::getShowNpcAndPetInNeighbor() const
{
    return onDevice().getBool(npcAndPetKey, true);
}

void ConfigData::setShowNpcAndPetInNeighbor(bool on)
{
    onDevice().setBool(npcAndPetKey, on);
}

// Settings on the server

bool ConfigData::getNeedGuideMaterial() const
{
    // The key is written out again in the setter. Both must stay equal, or a saved choice isn't
    // read back; the same holds for the pairs below.
    return onServer().getBoolForKey("material_guide_switch", true);
}

void ConfigData::setNeedGuideMaterial(bool on)
{
    onServer().setBoolForKey("material_guide_switch", on);
}

bool ConfigData::getIsCombineMessage() const
{
    return onServer().getBoolForKey("Setting_CombineMessage", true);
}

void ConfigData::setIsCombineMessage(bool on)
{
    onServer().setBoolForKey("Setting_CombineMessage", on);
}

bool ConfigData::getKitchenAutoSwitchEnabled() const
{
    return onServer().getBoolForKey("Setting_Kitchen_AutoSwitch", true);
}

void ConfigData::setKitchenAutoSwitchEnabled(bool on)
{
    onServer().setBoolForKey("Setting_Kitchen_AutoSwitch", on);
}

bool ConfigData::getIsBreedingNotificationEnabled() const
{
    return onServer().getBoolForKey("setting_notification_breeding", true);
}

void ConfigData::setIsBreedingNotificationEnabled(bool on)
{
    onServer().setBoolForKey("setting_notification_breeding", on);
}

bool ConfigData::getIsCommunityNotificationEnabled() const
{
    return onServer().getBoolForKey("setting_notification_community", true);
}

void ConfigData::setIsCommunityNotificationEnabled(bool on)
{
    onServer().setBoolForKey("setting_notification_community", on);
}

bool ConfigData::getIsPetNewMatchOpend() const
{
    return onServer().getBoolForKey("setting_pet_new_match_opend", true);
}

void ConfigData::setIsPetNewMatchOpend(bool on)
{
    onServer().setBoolForKey("setting_pet_new_match_opend", on);
}

bool ConfigData::getIsPetAutoDigChestOpend() const
{
    return onServer().getBoolForKey("setting_pet_auto_dig_chest_opend", true);
}

void ConfigData::setIsPetAutoDigChestOpend(bool on)
{
    onServer().setBoolForKey("setting_pet_auto_dig_chest_opend", on);
}

bool ConfigData::getIsShowingInfoToNeighbor() const
{
    return onServer().getBoolForKey("show_switch", true);
}

void ConfigData::setIsShowingInfoToNeighbor(bool on)
{
    onServer().setBoolForKey("show_switch", on);
}

bool ConfigData::getAlwaysAutoParticipateFarmCom() const
{
    // Off until it has been saved as on, while the settings just above start as on.
    return onServer().getBoolForKey("Setting_always_auto_participate", false);
}

void ConfigData::setAlwaysAutoParticipateFarmCom(bool on)
{
    onServer().setBoolForKey("Setting_always_auto_participate", on);
}

bool ConfigData::getIsShowVavuzuHouseExterior() const
{
    // Stored as a number: only 1 counts as shown, so 0, a missing value and something like 2 all
    // read as false.
    return onServer().getIntegerForKey("show_vavuzu_house_exterior", 0) == 1;
}

void ConfigData::setShowVavuzuHouseExterior(bool on)
{
    // The bool converts to 1 or 0, which is what the getter's comparison with 1 relies on.
    onServer().setIntegerForKey("show_vavuzu_house_exterior", on);
}

bool ConfigData::getIsShowAdBalloon() const
{
    // A missing value reads as 1 here, so the balloon shows until 0 is saved.
    return onServer().getIntegerForKey("setting_show_ad_balloon", 1) == 1;
}

void ConfigData::setShowAdBalloon(bool on)
{
    onServer().setIntegerForKey("setting_show_ad_balloon", on);
}

// std::exchange sets the flag and returns its old value, so only the first call on this object
// gets false and goes on to the getter. The getter's result is dropped on purpose; the call
// matters for its side effect.
void ConfigData::initialize()
{
    // Asking moves a value from the device to the server.
    if (!std::exchange(m_isInitialized, true))
        getIsProductionHouseAutoSwitchEnabled();
}

bool ConfigData::getIsProductionHouseAutoSwitchEnabled() const
{
    return onServer().getBoolAndCheckLocal(productionHouseKey, false);
}

// Writes to the server's store only; the device is looked at solely when reading.
void ConfigData::setIsProductionHouseAutoSwitchEnabled(bool on)
{
    onServer().setBoolForKey(productionHouseKey, on);
}

bool ConfigData::getWillAlertOnNonWifiDownload() const
{
    // Both stores must say yes. A false on the device decides at once, without asking the server,
    // and a value missing from either counts as true.
    return onDevice().getBool(mobileDownloadKey, true) && onServer().getBoolForKey(mobileDownloadKey, true);
}

// Has to reach both stores because the getter joins them with "and": with true on the server and
// an old false on the device, the alert would stay off.
void ConfigData::setWillAlertOnNonWifiDownload(bool on)
{
    onServer().setBoolForKey(mobileDownloadKey, on);
    // Writes to the device only on a difference. On a device with nothing saved, true equals the
    // default and leaves no entry, while false is written.
    if (onDevice().getBool(mobileDownloadKey, true) != on)
        onDevice().setBool(mobileDownloadKey, on);
}
