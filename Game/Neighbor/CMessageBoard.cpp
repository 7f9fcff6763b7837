/*
 * A building whose constructor hands its area data to ConstructableBuilding; taps at home and at a
 * neighbour's have separate handlers.
 */
#include "Game/Neighbor/CMessageBoard.h"

#include "Engine/Platform/NotBuiltYet.h"

CMessageBoard* CMessageBoard::create(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

CMessageBoard::CMessageBoard(AreaData* data) : ConstructableBuilding(data) {}

void CMessageBoard::onTappedInHome()
{
    NOT_BUILT_YET;
}

void CMessageBoard::onTappedInNeighbor()
{
    NOT_BUILT_YET;
}
