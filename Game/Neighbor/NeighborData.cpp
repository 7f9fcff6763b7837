/*
 * Two setters that keep nothing and a text getter, independent of each other.
 */
#include "Game/Neighbor/NeighborData.h"

#include "Engine/Platform/NotBuiltYet.h"

void NeighborData::setHelpedTime(int)
{
    NOT_BUILT_YET;
}

// The result points to a string literal with static storage, so a caller may keep the pointer but
// must not free or modify it.
const char* NeighborData::getTimeRemainingStr() const
{
    NOT_BUILT_YET;
    return "";
}

void NeighborData::setPlayerData(PlayerData*)
{
    NOT_BUILT_YET;
}
