/*
 * Holds the slot queries of one combine record. All but detachItem are const, so they can be asked
 * through a const CombineData.
 */
#include "Game/AreaCombine/CombineData.h"

#include "Engine/Platform/NotBuiltYet.h"

int CombineData::getItemInSlot(int) const
{
    NOT_BUILT_YET;
    return 0;
}

bool CombineData::detachItem(int)
{
    NOT_BUILT_YET;
    return false;
}

int CombineData::getSlotIdxOfItem(int) const
{
    NOT_BUILT_YET;
    return 0;
}

bool CombineData::isObjAttached(int) const
{
    NOT_BUILT_YET;
    return false;
}

// A count of 0 agrees with getFirstItem giving 0 and isObjAttached giving false.
int CombineData::getItemsCount() const
{
    NOT_BUILT_YET;
    return 0;
}

int CombineData::getFirstItem() const
{
    NOT_BUILT_YET;
    return 0;
}
