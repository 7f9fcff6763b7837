/*
 * Builds the coffee house on top of a constructable building and answers its scene, touch and
 * bubble calls. Hit tests, touch starts and skin loading report false, and the rest return
 * nothing.
 */
#include "Game/CoffeeHouse/CCoffeeHouse.h"

#include "Engine/Platform/NotBuiltYet.h"

// The area record goes to the base class first, so the base is complete before this body runs.
CCoffeeHouse::CCoffeeHouse(AreaData* record) : ConstructableBuilding(record)
{
    NOT_BUILT_YET;
}

CCoffeeHouse::~CCoffeeHouse() = default;

void CCoffeeHouse::onEnter()
{
    NOT_BUILT_YET;
}

void CCoffeeHouse::onExit()
{
    NOT_BUILT_YET;
}

bool CCoffeeHouse::loadBuildingSkin()
{
    NOT_BUILT_YET;
    return false;
}

void CCoffeeHouse::addMoveSelectionPopup(bool, bool)
{
    NOT_BUILT_YET;
}

void CCoffeeHouse::setObjectHighlight(bool)
{
    NOT_BUILT_YET;
}

void CCoffeeHouse::rotateObject()
{
    NOT_BUILT_YET;
}

// Both overloads give the same answer, so a touch and a bare point agree.
bool CCoffeeHouse::isAreaBaseTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

bool CCoffeeHouse::isAreaBaseTouched(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

// By the usual ccTouch convention, false means the touch is not claimed.
bool CCoffeeHouse::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CCoffeeHouse::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CCoffeeHouse::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CCoffeeHouse::openUI()
{
    NOT_BUILT_YET;
}

void CCoffeeHouse::updateWithIcon(bool)
{
    NOT_BUILT_YET;
}

bool CCoffeeHouse::isInBoardBoundingBox(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

void CCoffeeHouse::setIdle(bool)
{
    NOT_BUILT_YET;
}

// The node is neither added nor kept, so it stays with the caller.
void CCoffeeHouse::showBubble(engine::Node*, float)
{
    NOT_BUILT_YET;
}

void CCoffeeHouse::hideBubble()
{
    NOT_BUILT_YET;
}

void CCoffeeHouse::setBubbleHandler(int)
{
    NOT_BUILT_YET;
}
