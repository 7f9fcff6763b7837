/*
 * Holds the cell's touch handlers and showTapTipsLayer(), apart from the rest of the class; each
 * body is the NOT_BUILT_YET marker.
 */
#include "Game/MapObject/Upgrade/IncompleteLevelUpUICell.h"

#include "Engine/Platform/NotBuiltYet.h"

bool IncompleteLevelUpUICell::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    // The same answer for each touch, as neither the touch nor the event is read.
    return false;
}

void IncompleteLevelUpUICell::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUICell::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUICell::showTapTipsLayer(const engine::Point&, int)
{
    NOT_BUILT_YET;
}
