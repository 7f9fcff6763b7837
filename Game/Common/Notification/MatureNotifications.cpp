/*
 * Gives the mature notifications for seeds, wood trees, trees, machines, production houses and
 * collectable items bodies that run NOT_BUILT_YET, with fixed results: an empty text, false for
 * the type check and 0 for the remaining time. Below them stand the free functions that schedule,
 * create and destroy.
 */
#include "Game/Common/Notification/MatureNotifications.h"

#include "Engine/Platform/NotBuiltYet.h"

void CSeedsMatureNotification::doNotify()
{
    NOT_BUILT_YET;
}

std::string CSeedsMatureNotification::getNotificationText(int)
{
    NOT_BUILT_YET;
    // An empty text is one that CNotificationCenter::scheduleNotificationOrEnqueue drops.
    return {};
}

bool CSeedsMatureNotification::isRightType(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

int CSeedsMatureNotification::getRemainingTime(AreaBase*)
{
    NOT_BUILT_YET;
    // As a delay, 0 is dropped by scheduleNotificationOrEnqueue too, which wants at least 1.
    return 0;
}

void CWoodTreeMatureNotification::doNotify()
{
    NOT_BUILT_YET;
}

std::string CWoodTreeMatureNotification::getNotificationText(int)
{
    NOT_BUILT_YET;
    return {};
}

bool CWoodTreeMatureNotification::isRightType(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

int CWoodTreeMatureNotification::getRemainingTime(AreaBase*)
{
    NOT_BUILT_YET;
    return 0;
}

void CTreeMatureNotification::doNotify()
{
    NOT_BUILT_YET;
}

std::string CTreeMatureNotification::getNotificationText(int)
{
    NOT_BUILT_YET;
    return {};
}

bool CTreeMatureNotification::isRightType(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

int CTreeMatureNotification::getRemainingTime(AreaBase*)
{
    NOT_BUILT_YET;
    return 0;
}

void CMachineMatureNotification::doNotify()
{
    NOT_BUILT_YET;
}

std::string CMachineMatureNotification::getNotificationText(int)
{
    NOT_BUILT_YET;
    return {};
}

bool CMachineMatureNotification::isRightType(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

int CMachineMatureNotification::getRemainingTime(AreaBase*)
{
    NOT_BUILT_YET;
    return 0;
}

// Of the classes here, only this one has its own addToNotify.
void CProductionHouseNotification::addToNotify(AreaBase*)
{
    NOT_BUILT_YET;
}

void CProductionHouseNotification::doNotify()
{
    NOT_BUILT_YET;
}

std::string CProductionHouseNotification::getNotificationText(int)
{
    NOT_BUILT_YET;
    return {};
}

bool CProductionHouseNotification::isRightType(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

int CProductionHouseNotification::getRemainingTime(AreaBase*)
{
    NOT_BUILT_YET;
    return 0;
}

std::string CCollectableItemNotification::getNotificationText(int)
{
    NOT_BUILT_YET;
    return {};
}

bool CCollectableItemNotification::isRightType(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

int CCollectableItemNotification::getRemainingTime(AreaBase*)
{
    NOT_BUILT_YET;
    return 0;
}

// CNotificationCenter::scheduleLocalNotifications calls a function of this name after the login
// reminder and before the one for full power.
void scheduleMatureNotification()
{
    NOT_BUILT_YET;
}

CNotificationInterface* createMatureNotifications()
{
    NOT_BUILT_YET;
    // Null, so check it before calling doNotify on the result.
    return nullptr;
}

void destroyMatureNotifications(CNotificationInterface*)
{
    NOT_BUILT_YET;
}
