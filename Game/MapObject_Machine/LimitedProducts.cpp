#include "Game/MapObject_Machine/LimitedProducts.h"

#include "Engine/Platform/NotBuiltYet.h"

namespace LimitedProducts
{
bool isReady()
{
    NOT_BUILT_YET;
    return false;
}

bool isLimitedItem(int)
{
    NOT_BUILT_YET;
    return false;
}

bool isActiveLimitedItem(int)
{
    NOT_BUILT_YET;
    return false;
}

bool isInLimitedList(int)
{
    NOT_BUILT_YET;
    return false;
}

bool getLeftTimeStr(std::string&)
{
    NOT_BUILT_YET;
    return false;
}
}
