/*
 * Defines the calls that add, remove and reposition the move popup, with no state shared between
 * them here.
 */
#include "Game/MapObject/AreaBase.h"

#include "Engine/Platform/NotBuiltYet.h"

void AreaBase::addMoveSelectionPopup(bool, bool)
{
    NOT_BUILT_YET;
}

void AreaBase::removeMoveSelectionPopup()
{
    NOT_BUILT_YET;
}

void AreaBase::adjustMovePopupPosition(float)
{
    NOT_BUILT_YET;
}
