/*
 * Defines a map object built on ContructableAreaBase, with its animations, touch tests and
 * material functions. Touch, skin and completion questions return false and canUseMaterial returns
 * 0, each after NOT_BUILT_YET.
 */
#include "Game/MapObject/Building/Kitchen.h"

#include "Engine/Platform/NotBuiltYet.h"

// The record travels up two levels: ContructableAreaBase hands it on to AreaBase, so both are
// constructed before this body runs.
Kitchen::Kitchen(AreaData* record) : ContructableAreaBase(record)
{
    NOT_BUILT_YET;
}

Kitchen::~Kitchen() = default;

void Kitchen::openUI()
{
    NOT_BUILT_YET;
}

void Kitchen::playMoveUpAnimation()
{
    NOT_BUILT_YET;
}

void Kitchen::playMoveDownAnimation()
{
    NOT_BUILT_YET;
}

void Kitchen::playUpgradeAnimation()
{
    NOT_BUILT_YET;
}

bool Kitchen::isInScaledBoundingBox(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

// Has the same answer as the overload for touches, and the two should change together.
bool Kitchen::isInScaledBoundingBox(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

bool Kitchen::loadBuildingSkin()
{
    NOT_BUILT_YET;
    return false;
}

void Kitchen::addMoveSelectionPopup(bool, bool)
{
    NOT_BUILT_YET;
}

void Kitchen::setObjectHighlight(bool)
{
    NOT_BUILT_YET;
}

void Kitchen::rotateObject()
{
    NOT_BUILT_YET;
}

bool Kitchen::isAreaBaseTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

bool Kitchen::isAreaBaseTouched(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

bool Kitchen::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void Kitchen::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void Kitchen::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

int Kitchen::canUseMaterial(int)
{
    NOT_BUILT_YET;
    // No item id is accepted in any amount, whatever has been passed to useMaterial before.
    return 0;
}

void Kitchen::useMaterial(int, int)
{
    NOT_BUILT_YET;
}

bool Kitchen::checkIfComplete()
{
    NOT_BUILT_YET;
    return false;
}

void Kitchen::assembleIncompleteUI()
{
    NOT_BUILT_YET;
}
