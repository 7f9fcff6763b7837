#include "Game/Fishing/Items/CFishFloat.h"

#include "Engine/Platform/NotBuiltYet.h"

int CFishFloat::getCostBait() const
{
    NOT_BUILT_YET;
    return 0;
}

int CFishFloat::getCostTC() const
{
    NOT_BUILT_YET;
    return 0;
}

int CFishFloat::getBoostBaitCost()
{
    NOT_BUILT_YET;
    return 0;
}

void CFishFloat::getBoostAdditional(int&, int&)
{
    NOT_BUILT_YET;
}

std::vector<int> CFishFloat::getFishIds()
{
    NOT_BUILT_YET;
    return {};
}

bool CFishFloat::canBoost()
{
    NOT_BUILT_YET;
    return false;
}
