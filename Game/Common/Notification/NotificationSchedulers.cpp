/*
 * Works out the reminders for the player's return, for the daily bonus and for features that live
 * in scripts. The first two check that their type is switched on, then hand one delay in seconds
 * per day to remind(), for as many days as the setting asks. The script features are only started
 * here: each one that is switched on and unlocked by level schedules its own reminders.
 */
#include "Game/Common/Notification/NotificationSchedulers.h"

#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Notification/ReminderTexts.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ServerSeconds.h"

#include <algorithm>
#include <ctime>

namespace
{
constexpr int day = 86400; ///< seconds

/// On how many days in a row the player is reminded.
int getDays(NOTIFICATION_TYPE type)
{
    // A type without a setting counts as one day, and so does a setting of 0 or less.
    const NotifSetting* const setting = getNotificationContext().getNotifSetting(type);
    return setting ? std::max(setting->m_nReminderDays, 1) : 1;
}

void remindByScripts(const char* name)
{
    // Its script may drop it.
    const engine::Ref<Zentik::CFeature> feature = getApp()->getFeatureManager()->getFeature(name);
    if (feature && GlobalData::instance()->getPlayerData()->getLevel() >= feature->getUnlcoklevel())
        feature->scheduleFeatureLocalNotif();
}
}

void scheduleLoginNotification()
{
    if (!isReminderOn(NotificationTypeLogout))
        return;
    for (int i = 1; i <= getDays(NotificationTypeLogout); ++i)
    {
        const std::string key = "notific_logout_" + std::to_string(i) + "_days";
        // The product is formed in 64 bits because 24856 days no longer fit an int; remind() drops
        // such a delay.
        remind(static_cast<int64_t>(day) * i, getReminderText(key.c_str()), NotificationTypeLogout);
    }
}

void scheduleDailyBonusAndCalendarNotification()
{
    if (!isReminderOn(NotificationTypeDailyBonus))
        return;
    constexpr int afterMidnight = 120;
    const time_t now = getServerSeconds();
    tm local{};
    localtime_r(&now, &local);
    // Seconds from now until 00:02 tomorrow in the device's time zone. At 22:30 this is 86400 +
    // 120 - 79200 - 1800 = 5520, or 92 minutes. The seconds of the current minute are left out, so
    // it can come up to a minute later.
    const int first = day + afterMidnight - 3600 * local.tm_hour - 60 * local.tm_min;
    for (int i = 0; i < getDays(NotificationTypeDailyBonus); ++i)
        remind(first + static_cast<int64_t>(day) * i, getReminderText("notific_dailybonus_calendar"),
               NotificationTypeDailyBonus);
}

void scheduleLuaFunctionNotification()
{
    const ConfigData& wishes = *GlobalData::instance()->getConfigData();
    // All conditions are evaluated before the first script runs, so a script can't change whether
    // a later feature gets its turn.
    const std::pair<const char*, bool> features[] = {
        {"gallery", wishes.getIsGalleryNotificationEnabled() && isReminderOn(NotificationTypeGallery)},
        {"garden", wishes.getIsGardenNotificationEnabled() &&
                       (isReminderOn(NotificationTypeGardenPot) || isReminderOn(NotificationTypeAllGardenPots))},
        {"custom_activity", wishes.getIsEnableActivityTimeOutAlert() && isReminderOn(NotificationTypeMonkeyBoost)},
        {"pet_team", isReminderOn(NotificationTypePetTeam)},
        {"resort_order", isReminderOn(NotificationTypeResortOrder)},
        {"seafood", wishes.getIsSeafoodHouseNotificationEnabled() && isReminderOn(NotificationTypeSeafoodHouse)},
        {"lucky_wheel", isReminderOn(NotificationTypeLuckyWheel)}};
    for (const auto& [name, isOn] : features)
        if (isOn)
            remindByScripts(name);
    // Runs whatever the table above says.
    CLuaHelper::executeGlobalFunction("npc_system/launcher.lua", "npcSystem_scheduleNotification");
}
