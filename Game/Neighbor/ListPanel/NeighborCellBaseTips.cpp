/*
 * More methods of NeighborCellBase, kept apart from NeighborCellBase.cpp; they hold the
 * NOT_BUILT_YET marker, and createTipNodes gives null.
 */
#include "Game/Neighbor/ListPanel/NeighborCellBase.h"

#include "Engine/Platform/NotBuiltYet.h"

void NeighborCellBase::showTapTips(engine::Touch*)
{
    NOT_BUILT_YET;
}

// Null is not the same as an empty array: a caller must test the pointer before looping over it.
engine::Array* NeighborCellBase::createTipNodes()
{
    NOT_BUILT_YET;
    return nullptr;
}

void NeighborCellBase::toggleFavorite(engine::Object*)
{
    NOT_BUILT_YET;
}

void NeighborCellBase::addFromTips(engine::Object*)
{
    NOT_BUILT_YET;
}
