#include "Game/Fishing/Items/CFishHistory.h"

#include "Engine/Platform/NotBuiltYet.h"

CFishHistory::CFishHistory(CFishConfig*)
{
    NOT_BUILT_YET;
}

CFishHistory::~CFishHistory() = default;

void CFishHistory::setTotalCaughtCount(int)
{
    NOT_BUILT_YET;
}

void CFishHistory::setMinTappedCount(int)
{
    NOT_BUILT_YET;
}

void CFishHistory::setMaxWeight(float)
{
    NOT_BUILT_YET;
}

int CFishHistory::getFishLevel() const
{
    NOT_BUILT_YET;
    return 0;
}

int CFishHistory::getAllStarsNum() const
{
    NOT_BUILT_YET;
    return 0;
}
