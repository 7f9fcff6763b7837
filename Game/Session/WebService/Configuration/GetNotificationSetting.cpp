/*
 * Turns the notification section of a document into rules on the one notification context that the
 * controllers share. The old rules are cleared first, then the general times and counts are read,
 * then one setting for each usable notification. The context is marked as parsed only at the end,
 * so an early return never sets that flag.
 */
#include "Game/Session/WebService/Configuration/GetNotificationSetting.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Notification/CNotificationContext.h"

namespace
{
CNotificationContext* context()
{
    return controllers()->getNotificationContext();
}
}

void GetNotificationSetting::process(Zentik::IDataObject* root)
{
    // Without a dictionary the earlier rules stay as they are. Further down, a missing
    // notification_config returns after they have been cleared.
    if (!root || !root->isDictionary())
        return;
    context()->clear();
    Zentik::IDataObject* const config = Zentik::getMember(root->getObject("data"), "notification_config");
    if (!config || !config->isDictionary())
        return;
    parseGeneralConfig(config->getObject("sys_conf"));
    parseNotificationConfig(config->getObject("notific_conf"));
    context()->setIsNotifSettingParsed(true);
}

void GetNotificationSetting::parseGeneralConfig(Zentik::IDataObject* config)
{
    // Leaves only this method: process still reads the notifications and sets the flag.
    if (!config || !config->isDictionary())
        return;
    const auto number = [config](const char* key) { return config->tryGetInt32(key, 0); };
    context()->setNotifProtectTimeStart(number("protect_time_start"));
    context()->setNotifProtectTimeEnd(number("protect_time_end"));
    // The first protected period has setters of its own, the second and third become policies. A
    // missing bound counts as 0. The edges are updated once all three periods are in.
    context()->addPolicy(number("protect_time2_start"), number("protect_time2_end"));
    context()->addPolicy(number("protect_time3_start"), number("protect_time3_end"));
    context()->updateTimeEdgeVec();
    context()->setNotifProtectRemainCount(number("protect_time_sequence_pop_number"));
    context()->setNotifControlRemainCount(number("protect_time2_sequence_pop_number"));
    context()->setNotifInterval(number("rest_cool_down_time"));
}

void GetNotificationSetting::parseNotificationConfig(Zentik::IDataObject* notifications)
{
    for (Zentik::IDataObject* const item : Zentik::DataElements(notifications))
    {
        const NOTIFICATION_TYPE type = CNotificationContext::getNotificationType(item->getString("id", ""));
        // "A" comes first.
        const int priority = *item->getString("default_priority", "") - 'A';
        // "A" gives 0 and "C" gives 2. An empty text gives 0 - 65 = -65, so a notification without
        // a priority is skipped.
        if (type == NotificationTypeNone || priority < 0 || !item->hasKey("enable"))
            continue;
        NotifSetting setting;
        setting.m_nPriority = priority;
        setting.m_bEnable = item->tryGetBool("enable");
        // These ids go to the context, not to this setting, so the lists of all notifications end
        // up together.
        for (Zentik::IDataObject* const id : Zentik::DataElements(item->getObject("blacklist")))
            context()->addNotificationBlacklist(id->tryGetInt32());
        setting.m_nReminderTime = item->tryGetInt32("reminder_time", 0);
        setting.m_nReminderDays = item->tryGetInt32("reminder_days", 0);
        if (Zentik::IDataObject* const discount = item->getObject("option_normal_discount");
            discount && type == NotificationTypeDiscount)
            setting.m_nEndMinutes = discount->tryGetInt32("minutes_before_discount_offline", 0);
        if (Zentik::IDataObject* const story = item->getObject("option_limit_story");
            story && type == NotificationTypeLimitedStory)
        {
            setting.m_nStartDay = story->tryGetInt32("days_after_story_online", 0);
            setting.m_nEndDay = story->tryGetInt32("days_before_story_offline", 0);
        }
        context()->addNotificationSetting(type, setting);
    }
}
