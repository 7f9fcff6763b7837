/*
 * Gives CNotificationInterface bodies that run NOT_BUILT_YET and keep no area.
 */
#include "Game/Common/Notification/CNotificationInterface.h"

#include "Engine/Platform/NotBuiltYet.h"

void CNotificationInterface::addToNotify(AreaBase*)
{
    NOT_BUILT_YET;
}

void CNotificationInterface::doNotify()
{
    NOT_BUILT_YET;
}
