#include "Game/Common/Notification/CNotificationCenter.h"

#include "Engine/Platform/NotBuiltYet.h"

void CNotificationCenter::scheduleLocalNotifications()
{
    NOT_BUILT_YET;
}

void CNotificationCenter::scheduleNotificationOrEnqueue(int, const char*, NOTIFICATION_TYPE)
{
    NOT_BUILT_YET;
}
