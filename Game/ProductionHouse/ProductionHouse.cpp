#include "Game/ProductionHouse/ProductionHouse.h"

#include "Engine/Platform/NotBuiltYet.h"

bool ProductionHouse::inProducing()
{
    NOT_BUILT_YET;
    return false;
}

int ProductionHouse::getRemainingTime()
{
    NOT_BUILT_YET;
    return 0;
}
