/*
 * Supplies the base behaviour of Curve, which BezierCurve overrides in part. Points passed in are
 * not kept, interpolate gives a default point, and getIndex gives 0 for any position.
 */
#include "Game/Animation/Curve.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

void Curve::addPoint(const engine::Point&)
{
    NOT_BUILT_YET;
}

void Curve::clear()
{
    NOT_BUILT_YET;
}

void Curve::updatePoint(int, const engine::Point&)
{
    NOT_BUILT_YET;
}

engine::Point Curve::interpolate(float)
{
    NOT_BUILT_YET;
    return {};
}

void Curve::insertPoint(int, const engine::Point&)
{
    NOT_BUILT_YET;
}

// As 0 comes back for any input, it says nothing about how many points exist.
int Curve::getIndex(float)
{
    NOT_BUILT_YET;
    return 0;
}
