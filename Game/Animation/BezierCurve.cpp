/*
 * Implements the Curve interface for BezierCurve, with private steps for its segments. No step
 * calls another and m_segments stays empty, so interpolate yields a default point for any t.
 */
#include "Game/Animation/BezierCurve.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

// The sample count is not stored, so two curves built with different counts behave alike.
BezierCurve::BezierCurve(int)
{
    NOT_BUILT_YET;
}

void BezierCurve::clear()
{
    NOT_BUILT_YET;
}

engine::Point BezierCurve::interpolate(float)
{
    NOT_BUILT_YET;
    return {};
}

// Does not go through the populate methods, calculateControlPoints or smooth; each runs only if
// called by name.
void BezierCurve::recalcCurve()
{
    NOT_BUILT_YET;
}

void BezierCurve::debugDraw()
{
    NOT_BUILT_YET;
}

void BezierCurve::populateBeziers(bool, bool, float)
{
    NOT_BUILT_YET;
}

void BezierCurve::populateAnchors()
{
    NOT_BUILT_YET;
}

void BezierCurve::populateRatios(bool)
{
    NOT_BUILT_YET;
}

void BezierCurve::calculateControlPoints(bool, float)
{
    NOT_BUILT_YET;
}

void BezierCurve::smooth(int)
{
    NOT_BUILT_YET;
}
