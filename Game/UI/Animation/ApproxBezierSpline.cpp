/*
 * Turns the segments of a spline into a chain of short straight lines and finds places on it by
 * the share of the way walked. The constructor builds the chain once, after the base has made the
 * segments. m_line and m_ways grow together in addPoint, so an index found in one is valid in the
 * other.
 */
#include "Game/UI/Animation/ApproxBezierSpline.h"

#include "Engine/Base/Values.h"
#include "Engine/Script/ScriptClass.h"

#include <algorithm>

using engine::Point;

ApproxBezierSpline* ApproxBezierSpline::create(engine::PointArray* points, float smoothness)
{
    return points ? engine::autoreleased(new ApproxBezierSpline(points->getPoints(), smoothness)) : nullptr;
}

ApproxBezierSpline::ApproxBezierSpline(const std::vector<Point>& points, float smoothness)
    : BezierSpline(points, smoothness)
{
    buildPoints();
}

void ApproxBezierSpline::addPoint(const Point& point)
{
    m_ways.push_back(m_line.empty() ? 0 : m_ways.back() + point.distance(m_line.back()));
    m_line.push_back(point);
}

void ApproxBezierSpline::buildPoints()
{
    constexpr int sampled = 5;
    constexpr float steps = 7;
    m_line.clear();
    m_ways.clear();
    // Without smoothness the points themselves are the line, and no samples are needed.
    if (m_smoothness <= 0 || m_segments.empty())
    {
        for (const Point& point : m_points)
            addPoint(point);
        return;
    }
    addPoint(m_segments.front().start);
    for (const Segment& segment : m_segments)
    {
        // The samples leave out the segment's end, which is added exactly afterwards. Its start is
        // already there as the end of the previous segment.
        for (int i = 1; i <= sampled; ++i)
            addPoint(segment.at(static_cast<float>(i) / steps));
        addPoint(segment.end);
    }
}

Point ApproxBezierSpline::getPoint(float proportion) const
{
    if (m_line.size() < 2)
        return {};
    if (proportion <= 0)
        return m_line.front();
    if (proportion >= 1)
        return m_line.back();
    // With ways of 0, 4 and 10, a proportion of 0.7 is a way of 7. The search stops at 10, and the
    // result lies halfway between the second and third points.
    const float way = proportion * getApproxLength();
    const auto end = static_cast<size_t>(std::ranges::lower_bound(m_ways, way) - m_ways.begin());
    // This happens when all points coincide and the whole way is 0. Past it, the way before is
    // smaller than the one found, so the division below is never by 0.
    if (end == 0)
        return m_line.front();
    const float part = (way - m_ways[end - 1]) / (m_ways[end] - m_ways[end - 1]);
    return m_line[end - 1] + (m_line[end] - m_line[end - 1]) * part;
}

float ApproxBezierSpline::getProportion(const Point& point) const
{
    // The first match counts, so the shared start and end of a closed spline gives 0.
    const auto found = std::ranges::find(m_line, point);
    if (found == m_line.end() || getApproxLength() == 0)
        return 0;
    return m_ways[static_cast<size_t>(found - m_line.begin())] / getApproxLength();
}

static const auto binding = engine::ScriptClass<ApproxBezierSpline, BezierSpline>("Game", "ApproxBezierSpline")
                                .function("create", &ApproxBezierSpline::create)
                                .method("buildPoints", &ApproxBezierSpline::buildPoints)
                                .method("getPoint", &ApproxBezierSpline::getPoint)
                                .method("getProportion", &ApproxBezierSpline::getProportion)
                                .method("getApproxLength", &ApproxBezierSpline::getApproxLength);
