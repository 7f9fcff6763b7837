/*
 * Groups the lookups for child items and slots, which are const, around the one non-const member,
 * addChildItem. The results are fixed at false, null or 0.
 */
#include "Game/AreaCombine/CombineConfig.h"

#include "Engine/Platform/NotBuiltYet.h"

void CombineConfig::addChildItem(int, int, int)
{
    NOT_BUILT_YET;
}

bool CombineConfig::isChildItem(int) const
{
    NOT_BUILT_YET;
    return false;
}

// The entry is const for the caller, who has to check for null before reading it.
const ChildItemConfig* CombineConfig::getChildItemConfig(int, int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

int CombineConfig::getChildItemExtraCP(int, int) const
{
    NOT_BUILT_YET;
    return 0;
}

int CombineConfig::getSlotIdx(int) const
{
    NOT_BUILT_YET;
    return 0;
}

// Test the bool before using the vector, which isn't written: one passed in with 3 old entries
// still has those 3 after false.
bool CombineConfig::getChildItemSlotIdx(int, std::vector<int>&) const
{
    NOT_BUILT_YET;
    return false;
}

bool CombineConfig::getItemsVectorOnSlot(int, std::vector<int>&) const
{
    NOT_BUILT_YET;
    return false;
}

engine::Array* CombineConfig::getItemsOnSlot(int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

// Has a namesake in CombineController that takes two ints instead of one.
int CombineConfig::getOneChildIdOfSlot(int) const
{
    NOT_BUILT_YET;
    return 0;
}
