#include "Game/FacebookRelatedLayers/FacebookNeighbor.h"

#include "Engine/Platform/NotBuiltYet.h"

FacebookNeighbor* FacebookNeighbor::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool FacebookNeighbor::init()
{
    NOT_BUILT_YET;
    return false;
}
