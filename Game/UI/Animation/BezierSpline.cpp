/*
 * Joins points with Bezier segments and adds up their lengths. The constructor drops the repeated
 * point of a closed spline, has prepare place two controls beside each point, and builds the
 * segments from them. Segments with two equal controls are treated as quadratic, the others as
 * cubic. All of it happens once, in the constructor.
 */
#include "Game/UI/Animation/BezierSpline.h"

#include "Engine/Script/ScriptClass.h"

using engine::Point;

BezierSpline::BezierSpline(const std::vector<Point>& points, float smoothness)
    : m_points(points), m_smoothness(smoothness)
{
    const bool isClosed = points.size() > 1 && points.front() == points.back();
    if (isClosed)
        m_points.pop_back();
    // The repeated point must be gone by now, because prepare finds neighbours by wrapping around
    // the count.
    const std::vector<ControlPoints> controls = prepare(isClosed);
    const size_t count = m_points.size();
    // An open spline has one segment fewer than points; a closed one has as many. Given A, B, C
    // and A, three points are kept, and the third segment leads from C back to A.
    for (size_t i = 0; i + !isClosed < count; ++i)
    {
        const size_t next = (i + 1) % count;
        m_segments.push_back({m_points[i], controls[i].outgoing, controls[next].incoming, m_points[next]});
        m_length += m_segments.back().length();
    }
}

/// The neighbours of a point give its direction, and their distances how far its controls reach.
std::vector<ControlPoints> BezierSpline::prepare(bool isClosed) const
{
    const size_t count = m_points.size();
    std::vector<ControlPoints> controls;
    // Controls that lie on the point itself stay where nothing below replaces them, as when both
    // neighbours coincide with it.
    for (const Point& point : m_points)
        controls.push_back({point, point});
    if (count < 2)
        return controls;
    for (size_t i = isClosed ? 0 : 1; i + !isClosed < count; ++i)
    {
        const Point& point = m_points[i];
        const Point& previous = m_points[(i + count - 1) % count];
        const Point& next = m_points[(i + 1) % count];
        const float back = point.distance(previous);
        const float ahead = next.distance(point);
        if (back + ahead == 0)
            continue;
        // On a straight line with 10 behind, 30 ahead and a smoothness of 0.5, the direction has a
        // length of 0.5. The controls then lie 5 behind the point and 15 ahead of it.
        const Point direction = (next - previous) * (m_smoothness / (back + ahead));
        controls[i] = {point - direction * back, point + direction * ahead};
    }
    if (!isClosed)
    {
        // An end has a neighbour on one side only, so it borrows the control across its segment,
        // which makes that segment quadratic. With two points the order matters: both controls
        // become the second point, and the segment is a straight line.
        controls.front().outgoing = controls[1].incoming;
        controls.back().incoming = controls[count - 2].outgoing;
    }
    return controls;
}

Point BezierSpline::Segment::at(float t) const
{
    const float rest = 1 - t;
    if (hasOneControl())
        return start * (rest * rest) + firstControl * (2 * rest * t) + end * (t * t);
    return start * (rest * rest * rest) + firstControl * (3 * rest * rest * t) + secondControl * (3 * rest * t * t) +
           end * (t * t * t);
}

Point BezierSpline::Segment::velocityAt(float t) const
{
    const float rest = 1 - t;
    if (hasOneControl())
        return ((firstControl - start) * rest + (end - firstControl) * t) * 2;
    return ((firstControl - start) * (rest * rest) + (secondControl - firstControl) * (2 * rest * t) +
            (end - secondControl) * (t * t)) *
           3;
}

/// By Simpson's rule.
float BezierSpline::Segment::length() const
{
    // Simpson's rule needs an even number of steps. The weights add up to 1 + 10 * 4 + 9 * 2 + 1 =
    // 60, and dividing by 20 and 3 cancels them, so a constant speed of 10 gives a length of 10.
    constexpr int steps = 20;
    float sum = velocityAt(0).length() + velocityAt(1).length();
    for (int i = 1; i < steps; ++i)
        sum += velocityAt(static_cast<float>(i) / steps).length() * (i % 2 ? 4 : 2);
    return sum / steps / 3;
}

static const auto controls = engine::ScriptClass<ControlPoints>("Game", "ControlPoints")
                                 .field("incoming", &ControlPoints::incoming)
                                 .field("outgoing", &ControlPoints::outgoing);
static const auto binding = engine::ScriptClass<BezierSpline, engine::Object>("Game", "BezierSpline");
