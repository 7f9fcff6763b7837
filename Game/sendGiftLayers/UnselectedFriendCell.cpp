/*
 * Defines a cell's factory, set-up and setters for player, gray state and required level. The
 * factory returns null and init() false; the setters report nothing back.
 */
#include "Game/sendGiftLayers/UnselectedFriendCell.h"

#include "Engine/Platform/NotBuiltYet.h"

UnselectedFriendCell* UnselectedFriendCell::create(PlayerData*, engine::Node*)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool UnselectedFriendCell::init()
{
    NOT_BUILT_YET;
    return false;
}

void UnselectedFriendCell::setPlayer(PlayerData*)
{
    NOT_BUILT_YET;
}

void UnselectedFriendCell::setGray(bool)
{
    NOT_BUILT_YET;
}

void UnselectedFriendCell::checkStatusByCloseFriendLevel(int)
{
    NOT_BUILT_YET;
}
