/*
 * Offers a spot from two floats or an oval from four, each with an int at the end, and gives null
 * for both. isInLightArea() and ccTouchBegan() answer false, so no point counts as lit and no
 * touch is claimed.
 */
#include "Game/Fx/LightSpot.h"

#include "Engine/Platform/NotBuiltYet.h"

LightSpot* LightSpot::create(float, float, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

LightSpot* LightSpot::createOval(float, float, float, float, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

LightSpot::LightSpot()
{
    NOT_BUILT_YET;
}

LightSpot::~LightSpot() = default;

// Three floats and three bools in a row, so a swapped pair compiles without notice.
void LightSpot::setup(float, float, float, bool, bool, bool)
{
    NOT_BUILT_YET;
}

bool LightSpot::isInLightArea(const engine::Point&) const
{
    NOT_BUILT_YET;
    return false;
}

void LightSpot::setOpacity(uint8_t)
{
    NOT_BUILT_YET;
}

// The result is null and not the action passed in, so keep that pointer and do not chain on the
// result.
engine::Action* LightSpot::runAction(engine::Action*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void LightSpot::setPriority(int)
{
    NOT_BUILT_YET;
}

void LightSpot::setScale(float)
{
    NOT_BUILT_YET;
}

void LightSpot::onEnter()
{
    NOT_BUILT_YET;
}

void LightSpot::onExit()
{
    NOT_BUILT_YET;
}

void LightSpot::refresh()
{
    NOT_BUILT_YET;
}

bool LightSpot::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

bool LightSpot::init(float, float)
{
    NOT_BUILT_YET;
    return false;
}
