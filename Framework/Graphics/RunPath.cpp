/*
 * Keeps a reference to a list of points for a timed action. A copy shares that same list, so
 * changes to it show in both.
 */
#include "Framework/Graphics/RunPath.h"

#include "Engine/Base/Values.h"

using namespace engine;

RunPath* RunPath::create(float duration, PointArray* points)
{
    return make<RunPath>(duration, points);
}

RunPath::~RunPath() = default;

bool RunPath::init(float duration, PointArray* points)
{
    m_points = points;
    return initWithDuration(duration);
}

Object* RunPath::copyWithZone(void*)
{
    auto* const copy = new RunPath;
    copy->init(getDuration(), m_points);
    return copy;
}
