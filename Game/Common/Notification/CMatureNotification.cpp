/*
 * Gives CMatureNotification bodies that run NOT_BUILT_YET; addToNotify keeps no area, and
 * getSorted returns an empty list.
 */
#include "Game/Common/Notification/CMatureNotification.h"

#include "Engine/Platform/NotBuiltYet.h"

void CMatureNotification::addToNotify(AreaBase*)
{
    NOT_BUILT_YET;
}

void CMatureNotification::doNotify()
{
    NOT_BUILT_YET;
}

std::vector<std::pair<int, int>> CMatureNotification::getSorted() const
{
    NOT_BUILT_YET;
    return {};
}
