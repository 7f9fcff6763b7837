/*
 * Draws a cubic Hermite curve through the points, with tangents that recalcCurve must renew
 * whenever the points change.
 */
#include "Game/UI/Animation/SplineCurve.h"

using engine::Point;

void SplineCurve::recalcCurve()
{
    const size_t count = m_points.size();
    if (count < 2)
        return;
    m_tangents.resize(count);
    // An end has one neighbour and stands in for the other, which halves its tangent's span.
    for (size_t i = 0; i < count; ++i)
        m_tangents[i] = (m_points[i + 1 == count ? i : i + 1] - m_points[i == 0 ? 0 : i - 1]) * 0.5f;
    // Equal ends make a closed path, so both get one tangent and the seam has no kink.
    if (m_points.front() == m_points.back())
        m_tangents.front() = m_tangents.back() = (m_points[1] - m_points[count - 2]) * 0.5f;
}

Point SplineCurve::interpolate(float t)
{
    const int index = getIndex(t);
    return interpolate(index, static_cast<float>(getNumPoints() - 1) * t - static_cast<float>(index));
}

Point SplineCurve::interpolate(int index, float t)
{
    const auto i = static_cast<size_t>(index);
    if (i + 1 >= m_points.size())
        return m_points.back();
    const float squared = t * t;
    const float cubed = squared * t;
    return m_points[i] * (2 * cubed - 3 * squared + 1) + m_points[i + 1] * (3 * squared - 2 * cubed) +
           m_tangents[i] * (cubed - 2 * squared + t) + m_tangents[i + 1] * (cubed - squared);
}
