/*
 * Covers a slider built from two sprites and three labels, with its value, its progress and its
 * touch handling. The factory gives null, the init and setValue methods give false, and both
 * progress getters give 0.
 */
#include "Game/GiftBoxLayers/CGiftSlider.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

// Takes the same seven arguments as the longer init. The two sprites share a type, as do the three
// labels, so only their order tells them apart.
CGiftSlider* CGiftSlider::create(int, int, engine::Sprite*, engine::Sprite*, engine::Label*, engine::Label*,
                                 engine::Label*)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CGiftSlider::init(int, int, engine::Sprite*, engine::Sprite*, engine::Label*, engine::Label*, engine::Label*)
{
    NOT_BUILT_YET;
    return false;
}

// Overloads the longer init and takes no sprites or labels, so a call without arguments lands
// here.
bool CGiftSlider::init()
{
    NOT_BUILT_YET;
    return false;
}

bool CGiftSlider::setValue(int)
{
    NOT_BUILT_YET;
    return false;
}

// Kept apart from setValue so that callers can choose between them by name. Both report a bool.
bool CGiftSlider::setValueWithOutUpdate(int)
{
    NOT_BUILT_YET;
    return false;
}

// Takes a bool, so a float such as a frame time would convert silently, and any value but zero
// would become true.
void CGiftSlider::update(bool)
{
    NOT_BUILT_YET;
}

float CGiftSlider::getProgress()
{
    NOT_BUILT_YET;
    return 0;
}

float CGiftSlider::getProgressFrontScale()
{
    NOT_BUILT_YET;
    return 0;
}

// Returns the point by value, so the result does not depend on the touch object staying alive.
engine::Point CGiftSlider::getPointFromTouch(engine::Touch*)
{
    NOT_BUILT_YET;
    return {};
}

void CGiftSlider::slideBegin(engine::Touch*)
{
    NOT_BUILT_YET;
}

void CGiftSlider::slideMove(engine::Touch*)
{
    NOT_BUILT_YET;
}

void CGiftSlider::slideEnd(engine::Touch*)
{
    NOT_BUILT_YET;
}
