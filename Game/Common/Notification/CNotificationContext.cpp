#include "Game/Common/Notification/CNotificationContext.h"

#include "Engine/Platform/NotBuiltYet.h"

void CNotificationContext::clear()
{
    NOT_BUILT_YET;
}

const NotifSetting* CNotificationContext::getNotifSetting(NOTIFICATION_TYPE) const
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CNotificationContext::willSendLcoalNotification(NOTIFICATION_TYPE) const
{
    NOT_BUILT_YET;
    return false;
}

int CNotificationContext::getReminderTime(NOTIFICATION_TYPE) const
{
    NOT_BUILT_YET;
    return 0;
}

int CNotificationContext::getNotifPriority(NOTIFICATION_TYPE) const
{
    NOT_BUILT_YET;
    return 0;
}

NOTIFICATION_TYPE CNotificationContext::getNotificationType(const char*)
{
    NOT_BUILT_YET;
    return {};
}

void CNotificationContext::addNotificationBlacklist(int)
{
    NOT_BUILT_YET;
}

bool CNotificationContext::isInBlacklist(int) const
{
    NOT_BUILT_YET;
    return false;
}

void CNotificationContext::addPolicy(int, int)
{
    NOT_BUILT_YET;
}

void CNotificationContext::updateTimeEdgeVec()
{
    NOT_BUILT_YET;
}

int CNotificationContext::getActualSendTime(const int&, NOTIFICATION_TYPE, bool&) const
{
    NOT_BUILT_YET;
    return 0;
}

void CNotificationContext::getPeriod(int, int&, int&, NOTIF_POLICY&) const
{
    NOT_BUILT_YET;
}

void CNotificationContext::pushToTimeEdgeVec(int)
{
    NOT_BUILT_YET;
}
