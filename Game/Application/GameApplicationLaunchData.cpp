/*
 * Covers the link and the notifications that brought the player here; the lookup returns an empty
 * string for any key.
 */
#include "Game/Application/GameApplication.h"

#include "Engine/Platform/NotBuiltYet.h"

std::string GameApplication::getOpenUrlQueryValue(const std::string&) const
{
    NOT_BUILT_YET;
    return {};
}

void GameApplication::recordLocalNotification()
{
    NOT_BUILT_YET;
}

void GameApplication::recordRemoteNotification()
{
    NOT_BUILT_YET;
}
