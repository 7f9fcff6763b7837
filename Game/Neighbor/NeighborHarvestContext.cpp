/*
 * A context with load, save and reset, each holding only the NOT_BUILT_YET marker. The constructor
 * calls none of them, so making a context does not load one.
 */
#include "Game/Neighbor/NeighborHarvestContext.h"

#include "Engine/Platform/NotBuiltYet.h"

NeighborHarvestContext::NeighborHarvestContext()
{
    NOT_BUILT_YET;
}

void NeighborHarvestContext::load()
{
    NOT_BUILT_YET;
}

void NeighborHarvestContext::save()
{
    NOT_BUILT_YET;
}

void NeighborHarvestContext::reset()
{
    NOT_BUILT_YET;
}
