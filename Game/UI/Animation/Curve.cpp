/*
 * Keeps the points of a path and finds the place for a t from 0 to 1, where each piece between two
 * points takes an equal share of t whatever its length.
 */
#include "Game/UI/Animation/Curve.h"

#include "Engine/Render/Primitives.h"

using engine::Point;
using engine::Primitives;

void Curve::addPoint(const Point& point)
{
    m_points.push_back(point);
    pointsChanged();
}

void Curve::insertPoint(int index, const Point& point)
{
    // The new point lands at index + 1, so -1 puts it at the front.
    m_points.insert(m_points.begin() + index + 1, point);
    pointsChanged();
}

void Curve::updatePoint(int index, const Point& point)
{
    m_points[static_cast<size_t>(index)] = point;
    pointsChanged();
}

void Curve::clear()
{
    m_points.clear();
}

void Curve::pointsChanged()
{
    if (m_autoCalculate)
        recalcCurve();
}

int Curve::getIndex(float t)
{
    return static_cast<int>(static_cast<float>(getNumPoints() - 1) * t);
}

// Needs at least one point. With 5 points and t = 0.6, 4 * 0.6 = 2.4 gives index 2 and part 0.4,
// so the place is 40% of the way from point 2 to point 3.
Point Curve::interpolate(float t)
{
    const int index = getIndex(t);
    if (index >= getNumPoints() - 1)
        return m_points.back();
    const float part = static_cast<float>(getNumPoints() - 1) * t - static_cast<float>(index);
    return getPoint(index) + (getPoint(index + 1) - getPoint(index)) * part;
}

void Curve::drawPath()
{
    Primitives::setColor(1, 0, 0, 1);
    for (const Point& point : m_points)
        Primitives::circle(point, 32, 16);
    Primitives::setColor(1, 0, 1, 1);
    const int pieces = 30 * getNumPoints();
    for (int i = 0; i < pieces; ++i)
        Primitives::line(interpolate(static_cast<float>(i) / static_cast<float>(pieces)),
                         interpolate(static_cast<float>(i + 1) / static_cast<float>(pieces)));
    Primitives::init();
}
