/*
 * Gives SplineCurve two ways to ask for a position, both of which return a default point.
 */
#include "Game/Animation/SplineCurve.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

// A lone int argument converts to float and comes here; the overload below is chosen by its second
// argument.
engine::Point SplineCurve::interpolate(float)
{
    NOT_BUILT_YET;
    return {};
}

engine::Point SplineCurve::interpolate(int, float)
{
    NOT_BUILT_YET;
    return {};
}

void SplineCurve::recalcCurve()
{
    NOT_BUILT_YET;
}

void SplineCurve::debugDraw()
{
    NOT_BUILT_YET;
}
