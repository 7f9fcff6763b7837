/*
 * Defines touch handling, hit tests, check marks and click effects for AreaBase. Hit tests come in
 * pairs, one for a Touch and one for a Point. Each returns false on its own, without turning the
 * touch into a point for its partner.
 */
#include "Game/MapObject/AreaBase.h"

#include "Engine/Platform/NotBuiltYet.h"

// False is returned for every touch, and neither pointer is read.
bool AreaBase::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void AreaBase::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void AreaBase::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

bool AreaBase::isInBoundingBox(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

bool AreaBase::isInBoundingBox(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

bool AreaBase::isTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

// A subclass that declares just one isTouched() hides the other for calls through its own type,
// unless it adds a using-declaration.
bool AreaBase::isTouched(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

bool AreaBase::isAreaBaseTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

bool AreaBase::isAreaBaseTouched(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

// Returns 0, which is neither positive nor negative, so a caller that tests the sign takes neither
// side.
float AreaBase::leftOrRight(const engine::Point&, const engine::Point&, const engine::Point&)
{
    NOT_BUILT_YET;
    return 0;
}

void AreaBase::setTouchEnabled(bool)
{
    NOT_BUILT_YET;
}

void AreaBase::startLongPressSchedule(engine::Touch*)
{
    NOT_BUILT_YET;
}

void AreaBase::registerScriptTappedHandler(int)
{
    NOT_BUILT_YET;
}

void AreaBase::unregisterScriptTappedHandler()
{
    NOT_BUILT_YET;
}

bool AreaBase::isUsing()
{
    NOT_BUILT_YET;
    return false;
}

bool AreaBase::isCanCollect()
{
    NOT_BUILT_YET;
    return false;
}

void AreaBase::performCustomActions(int)
{
    NOT_BUILT_YET;
}

void AreaBase::setLastTaped(bool)
{
    NOT_BUILT_YET;
}

void AreaBase::setChecked(bool)
{
    NOT_BUILT_YET;
}

// Does not follow setChecked(): after setChecked(true) the result is still false.
bool AreaBase::isChecked()
{
    NOT_BUILT_YET;
    return false;
}

void AreaBase::setCheckedIconVisible(bool)
{
    NOT_BUILT_YET;
}

void AreaBase::setMultiCheckEnabled(bool)
{
    NOT_BUILT_YET;
}

// Likewise independent of setMultiCheckEnabled().
bool AreaBase::isMultiCheckEnabled()
{
    NOT_BUILT_YET;
    return false;
}

void AreaBase::showTouchArrow()
{
    NOT_BUILT_YET;
}

void AreaBase::removeTouchArrow()
{
    NOT_BUILT_YET;
}

void AreaBase::showRegisterFx()
{
    NOT_BUILT_YET;
}

void AreaBase::hideRegisterFx()
{
    NOT_BUILT_YET;
}

void AreaBase::playClickFx()
{
    NOT_BUILT_YET;
}

void AreaBase::resetClickFx()
{
    NOT_BUILT_YET;
}
