/*
 * Answers each query with an empty result, 0 for an item or a level and an empty list for the
 * items, and keeps nothing that is passed in.
 */
#include "Game/FortuneWheel/WheelData.h"

#include "Engine/Platform/NotBuiltYet.h"

void WheelData::addWheelItem(int, int)
{
    NOT_BUILT_YET;
}

int WheelData::getWheelItem(int, int) const
{
    NOT_BUILT_YET;
    return 0;
}

const std::vector<int>& WheelData::getVecItems(int) const
{
    NOT_BUILT_YET;
    // The function returns a reference, so the empty vector has to outlive the call. As a static
    // it is made once and shared by all callers.
    static std::vector<int> none;
    return none;
}

int WheelData::getLevelOfItemId(int) const
{
    NOT_BUILT_YET;
    return 0;
}
