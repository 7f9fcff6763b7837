/*
 * The sweep methods of NeighborLayer, each holding only the NOT_BUILT_YET marker; no sweep flag is
 * stored or read.
 */
#include "Game/Neighbor/ListPanel/NeighborLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void NeighborLayer::refreshSweep(bool)
{
    NOT_BUILT_YET;
}

void NeighborLayer::setSweepMode(bool)
{
    NOT_BUILT_YET;
}

void NeighborLayer::initSweep()
{
    NOT_BUILT_YET;
}

// Does not go through setSweepMode, and neither of them updates the button through
// setSweepButtonState.
void NeighborLayer::toggleSweepMode()
{
    NOT_BUILT_YET;
}

void NeighborLayer::setSweepButtonState()
{
    NOT_BUILT_YET;
}

void NeighborLayer::showSweepTips()
{
    NOT_BUILT_YET;
}
