/*
 * A kind of neighbour cell whose create gives null, whose size is a default Size and whose init
 * steps give false. The remaining handlers hold only the NOT_BUILT_YET marker, so a click or touch
 * changes nothing in the cell.
 */
#include "Game/Neighbor/ListPanel/NeighborCellNormal.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Neighbor/ListPanel/NeighborCellBase.h"

// Takes no third number, unlike the create of CloseFriendCell, so the two are not called alike.
NeighborCellNormal* NeighborCellNormal::create(CellType, PlayerData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Size NeighborCellNormal::getCellSize()
{
    NOT_BUILT_YET;
    return {};
}

void NeighborCellNormal::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

// With false the touch stays unclaimed, and under the cocos2d convention ccTouchEnded is then not
// called for it.
bool NeighborCellNormal::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void NeighborCellNormal::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

bool NeighborCellNormal::initCellBg()
{
    NOT_BUILT_YET;
    return false;
}

void NeighborCellNormal::removeNeighbor()
{
    NOT_BUILT_YET;
}

bool NeighborCellNormal::initAvatar()
{
    NOT_BUILT_YET;
    return false;
}

void NeighborCellNormal::checkBoxClicked(engine::Object*)
{
    NOT_BUILT_YET;
}
