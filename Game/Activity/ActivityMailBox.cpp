/*
 * Gives the activity mailbox its bodies, with the area record going to AreaBase and the rest
 * running NOT_BUILT_YET. Bubble and bunny have separate show and hide methods, and neither pair
 * records whether its picture is visible. The hit tests come in two forms, for a touch and for a
 * point, and all answer false.
 */
#include "Game/Activity/ActivityMailBox.h"

#include "Engine/Platform/NotBuiltYet.h"

// The record goes to the base unchecked, before the body runs, so what AreaBase demands of it is
// also demanded of the caller here.
ActivityMailBox::ActivityMailBox(AreaData* record) : AreaBase(record)
{
    NOT_BUILT_YET;
}

ActivityMailBox::~ActivityMailBox() = default;

void ActivityMailBox::checkStatus()
{
    NOT_BUILT_YET;
}

void ActivityMailBox::showBubble()
{
    NOT_BUILT_YET;
}

void ActivityMailBox::hideBubble()
{
    NOT_BUILT_YET;
}

void ActivityMailBox::showBunny()
{
    NOT_BUILT_YET;
}

void ActivityMailBox::hideBunny()
{
    NOT_BUILT_YET;
}

void ActivityMailBox::openUI()
{
    NOT_BUILT_YET;
}

bool ActivityMailBox::isInBoardBoundingBox(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

// Overload for a bare point. It does not share code with the touch version, so a change to one has
// to be made in the other or the two will disagree about the same spot.
bool ActivityMailBox::isInBoardBoundingBox(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

bool ActivityMailBox::isAreaBaseTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

// Also independent of its touch overload, and of isInBoardBoundingBox: a hit on the board does not
// count as a hit on the area by itself.
bool ActivityMailBox::isAreaBaseTouched(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

bool ActivityMailBox::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void ActivityMailBox::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void ActivityMailBox::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}
