#include "Game/Common/Notification/NotificationDispatch.h"

#include "Engine/Platform/NotBuiltYet.h"

NotificationQueue& getNotificationQueue()
{
    NOT_BUILT_YET;
    static NotificationQueue none{};
    return none;
}

void actualScheduleNotification(int, const char*, NOTIFICATION_TYPE)
{
    NOT_BUILT_YET;
}

void sendInQueueNotification()
{
    NOT_BUILT_YET;
}

void getNotificationInPeriod(NotificationQueue::iterator, NotificationQueue::iterator&, NOTIF_POLICY&)
{
    NOT_BUILT_YET;
}

void sendNotificationInPeriod(NotificationQueue::iterator, NotificationQueue::iterator, NOTIF_POLICY)
{
    NOT_BUILT_YET;
}
