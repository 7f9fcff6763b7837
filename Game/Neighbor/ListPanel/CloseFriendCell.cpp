/*
 * A cell type whose methods consist of the NOT_BUILT_YET marker and a neutral result: null from
 * create, false from the init steps, zero from getConfirmType and a default Size. init does not
 * run the separate init steps, and no method stores anything for another to read.
 */
#include "Game/Neighbor/ListPanel/CloseFriendCell.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Neighbor/ListPanel/NeighborCellBase.h"

// The type, player and number are not passed on to the constructor, and a caller has to test the
// result before using it.
CloseFriendCell* CloseFriendCell::create(CellType, PlayerData*, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

CloseFriendCell::CloseFriendCell(int)
{
    NOT_BUILT_YET;
}

// The size is returned by value and does not depend on any cell's contents.
engine::Size CloseFriendCell::getCellSize()
{
    NOT_BUILT_YET;
    return {};
}

bool CloseFriendCell::init()
{
    NOT_BUILT_YET;
    return false;
}

// The result is a plain int, as is the argument of showConfirmWindow, so the compiler does not
// check that a number passed there is a confirm type.
int CloseFriendCell::getConfirmType() const
{
    NOT_BUILT_YET;
    return 0;
}

void CloseFriendCell::showConfirmWindow(int)
{
    NOT_BUILT_YET;
}

void CloseFriendCell::refreshButton()
{
    NOT_BUILT_YET;
}

void CloseFriendCell::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

// False tells the layout reader, by the CocosBuilder convention, that this object did not take the
// named node.
bool CloseFriendCell::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

bool CloseFriendCell::initCellBg()
{
    NOT_BUILT_YET;
    return false;
}

void CloseFriendCell::removeNeighbor()
{
    NOT_BUILT_YET;
}

bool CloseFriendCell::initAvatar()
{
    NOT_BUILT_YET;
    return false;
}

bool CloseFriendCell::initMenu()
{
    NOT_BUILT_YET;
    return false;
}

bool CloseFriendCell::initPropertiesIcon()
{
    NOT_BUILT_YET;
    return false;
}

void CloseFriendCell::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}
