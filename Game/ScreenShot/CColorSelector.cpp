/*
 * Gives the colour slider its creation, selection, touch and layout methods, with plain default
 * results: null from the factory, false from the yes-or-no methods and value-initialised objects
 * from the two getters that return a colour or a point. Those two return by value, so Color3B and
 * Point must be complete types here.
 */
#include "Game/ScreenShot/CColorSelector.h"

#include "Engine/Base/Color.h"
#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

CColorSelector* CColorSelector::createWithSprites(engine::Sprite*, engine::Sprite*)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CColorSelector::initWithSprites(engine::Sprite*, engine::Sprite*)
{
    NOT_BUILT_YET;
    return false;
}

// The caller gets its own copy, which later changes to the slider can't alter.
engine::Color3B CColorSelector::getSelectedColor() const
{
    NOT_BUILT_YET;
    return {};
}

void CColorSelector::setSelectedColor(const engine::Color3B&)
{
    NOT_BUILT_YET;
}

// A method of this name would hide the update overloads of ControlSlider; the using-declaration in
// the class keeps them callable beside this one.
void CColorSelector::update()
{
    NOT_BUILT_YET;
}

bool CColorSelector::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CColorSelector::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CColorSelector::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

bool CColorSelector::isTouchInside(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

engine::Point CColorSelector::getLocationFromTouch(engine::Touch*)
{
    NOT_BUILT_YET;
    return {};
}

void CColorSelector::needsLayout()
{
    NOT_BUILT_YET;
}
