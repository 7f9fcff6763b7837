/*
 * Two classes with the same three methods, each pair giving the same results: null from create,
 * false from init and zero as the cell height.
 */
#include "Game/Neighbor/Guide/NeighborTipsLayerData.h"

#include "Engine/Platform/NotBuiltYet.h"

NeighborTipsLayerData* NeighborTipsLayerData::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool NeighborTipsLayerData::init()
{
    NOT_BUILT_YET;
    return false;
}

// The integer 0 converts to 0.0f. A caller that divides by this height has to guard against zero.
float NeighborTipsLayerData::scrollCellHeight() const
{
    NOT_BUILT_YET;
    return 0;
}

BuddyTipsLayerData* BuddyTipsLayerData::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool BuddyTipsLayerData::init()
{
    NOT_BUILT_YET;
    return false;
}

float BuddyTipsLayerData::scrollCellHeight() const
{
    NOT_BUILT_YET;
    return 0;
}
