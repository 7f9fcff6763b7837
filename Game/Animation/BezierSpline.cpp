/*
 * Constructs a BezierSpline from a point array, a vector or a raw pointer with a count. No
 * constructor calls prepare or copies its points, so the members keep their initial values: empty
 * vectors, zero lengths and m_closed false.
 */
#include "Game/Animation/BezierSpline.h"

#include "Engine/Platform/NotBuiltYet.h"

BezierSpline::BezierSpline(engine::PointArray*, float)
{
    NOT_BUILT_YET;
}

BezierSpline::BezierSpline(const std::vector<engine::Point>&, float)
{
    NOT_BUILT_YET;
}

// The count travels separately because a raw pointer doesn't carry its length.
BezierSpline::BezierSpline(const engine::Point*, size_t, float)
{
    NOT_BUILT_YET;
}

void BezierSpline::prepare()
{
    NOT_BUILT_YET;
}
