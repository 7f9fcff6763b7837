/*
 * Runs one pass of reminders: it empties the shared queue, lets each schedule function add its
 * own, and sends what waits at the end. Each reminder gets its real send time and priority from
 * the notification context. Those of priority 0 go to the device at once; the others wait for
 * sendInQueueNotification.
 */
#include "Game/Common/Notification/CNotificationCenter.h"

#include "Game/Common/Notification/NotificationDispatch.h"
#include "Game/Common/Notification/NotificationSchedulers.h"
#include "Game/Common/Notification/ReminderTexts.h"
#include "Game/Farm/Scene/GameScene.h"

void CNotificationCenter::scheduleLocalNotifications()
{
    // In this order: asking for the settings makes the controllers, which find no saved values before the game starts.
    if (!GameScene::hasInstance() || !getNotificationContext().getIsNotifSettingParsed())
        return;

    // Entries of an earlier pass must go first, or the send at the end would find them again.
    getNotificationQueue().clear();
    scheduleLoginNotification();
    scheduleMatureNotification();
    schedulePowerFullNotification();
    scheduleBatchProducingNotification();
    scheduleFishingPierNotification();
    scheduleNetFishing();
    scheduleDailyBonusAndCalendarNotification();
    scheduleLimitStoryNotification();
    scheduleNormalDiscountExpirationNotification();
    scheduleLuaFunctionNotification();
    scheduleMysteryCoinStoreNotification();
    sendInQueueNotification();
}

void CNotificationCenter::scheduleNotificationOrEnqueue(int delay, const char* text, NOTIFICATION_TYPE type)
{
    if (!text || !*text || delay < 1)
        return;

    bool movedOutOfProtect = false;
    const int sendTime = getNotificationContext().getActualSendTime(delay, type, movedOutOfProtect);
    const int priority = getNotificationContext().getNotifPriority(type);
    const bool comesAlways = priority == 0;
    if (comesAlways)
        actualScheduleNotification(sendTime, text, type);
    // Those already sent are queued too, marked as such. The key is the delay asked for, not the
    // send time, so a later reminder with the same delay replaces the entry.
    getNotificationQueue()[delay] = {type, text, comesAlways, sendTime, priority};
}
