/*
 * Pairs two coordinate conversions with an action that takes a point and a bool. Both conversions
 * return a default value whatever they are given, so converting there and back does not restore
 * the input. The action methods do not use them.
 */
#include "Game/Animation/RotateAroundAction.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

PolarCoord convertCartesianToPolar(const engine::Point&)
{
    NOT_BUILT_YET;
    return {};
}

engine::Point convertPolarToCartesian(const PolarCoord&)
{
    NOT_BUILT_YET;
    return {};
}

// Returns null without calling init, so callers must test it.
RotateAroundAction* RotateAroundAction::create(float, const engine::Point&, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool RotateAroundAction::init(float, const engine::Point&, bool)
{
    NOT_BUILT_YET;
    return false;
}

void RotateAroundAction::startWithTarget(engine::Node*)
{
    NOT_BUILT_YET;
}

void RotateAroundAction::update(float)
{
    NOT_BUILT_YET;
}
