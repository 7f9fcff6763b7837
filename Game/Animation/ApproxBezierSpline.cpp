/*
 * Passes the points and smoothness on to BezierSpline and adds its own queries, which answer with
 * a default point or 0. Since buildPoints fills neither m_line nor m_pieceLengths, getApproxLength
 * keeps its initial 0.
 */
#include "Game/Animation/ApproxBezierSpline.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

// Callers must test the result before use, since it is null for any input.
ApproxBezierSpline* ApproxBezierSpline::create(engine::PointArray*, float)
{
    NOT_BUILT_YET;
    return nullptr;
}

// The base constructor runs first and is the only receiver of both arguments.
ApproxBezierSpline::ApproxBezierSpline(engine::PointArray* points, float smoothness) : BezierSpline(points, smoothness)
{
    NOT_BUILT_YET;
}

void ApproxBezierSpline::buildPoints()
{
    NOT_BUILT_YET;
}

engine::Point ApproxBezierSpline::getPoint(float) const
{
    NOT_BUILT_YET;
    return {};
}

// A result of 0 is ambiguous: it is the proportion of the start and also the answer for a point
// that isn't on the line.
float ApproxBezierSpline::getProportion(const engine::Point&) const
{
    NOT_BUILT_YET;
    return 0;
}
