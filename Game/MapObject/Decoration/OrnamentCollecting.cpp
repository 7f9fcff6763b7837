/*
 * Holds the part of Ornament that deals with collecting items and rewards. The bodies consist of
 * the NOT_BUILT_YET marker and, where due, a fixed result: false for the questions, zero for the
 * numbers, an empty string for the reward's name. None of them calls another, so the answers
 * aren't derived from one another.
 */
#include "Game/MapObject/Decoration/Ornament.h"

#include "Engine/Platform/NotBuiltYet.h"

// Separate from isCanCollect below: neither calls the other, so a change to one rule doesn't reach
// the other.
bool Ornament::canCollectItem()
{
    NOT_BUILT_YET;
    return false;
}

void Ornament::checkAndAddItemIcon()
{
    NOT_BUILT_YET;
}

void Ornament::showItemIcon(float)
{
    NOT_BUILT_YET;
}

// Zero is a possible count, so callers must not divide by it or take it that there is at least one
// item.
int Ornament::randomItemCount()
{
    NOT_BUILT_YET;
    return 0;
}

int Ornament::getFireBuff()
{
    NOT_BUILT_YET;
    return 0;
}

void Ornament::collectItems()
{
    NOT_BUILT_YET;
}

void Ornament::rewardItemsAction()
{
    NOT_BUILT_YET;
}

std::string Ornament::getRewardItemName()
{
    NOT_BUILT_YET;
    return {};
}

void Ornament::quickCollectItems()
{
    NOT_BUILT_YET;
}

bool Ornament::isAviariesPark() const
{
    NOT_BUILT_YET;
    return false;
}

void Ornament::respondMapTileUnlocked(int)
{
    NOT_BUILT_YET;
}

bool Ornament::isCanCollect()
{
    NOT_BUILT_YET;
    return false;
}

bool Ornament::collectItemIconShowed()
{
    NOT_BUILT_YET;
    return false;
}

void Ornament::setIsFloating(bool)
{
    NOT_BUILT_YET;
}

bool Ornament::readyToRemoveForLimitedItem()
{
    NOT_BUILT_YET;
    return false;
}
