/*
 * Lays a smooth chain of cubic Bezier segments through the points and walks it by distance.
 * recalcCurve makes the segments, gives them their controls and then measures them. interpolate
 * reads only those results while there are segments, so changed points take effect through another
 * recalcCurve.
 */
#include "Game/UI/Animation/BezierCurve.h"

#include <algorithm>

using engine::Point;

BezierCurve::BezierCurve(int samplesPerSegment) : m_samples(samplesPerSegment)
{
    m_autoCalculate = false;
}

void BezierCurve::clear()
{
    Curve::clear();
    m_segments.clear();
    m_lengths.clear();
}

Point BezierCurve::Segment::at(float t) const
{
    const float rest = 1 - t;
    return start * (rest * rest * rest) + firstControl * (3 * rest * rest * t) + secondControl * (3 * rest * t * t) +
           end * (t * t * t);
}

void BezierCurve::recalcCurve()
{
    if (m_points.size() < 2)
        return;
    m_segments.clear();
    for (size_t i = 1; i < m_points.size(); ++i)
        m_segments.push_back({m_points[i - 1], {}, {}, m_points[i]});
    calculateControlPoints();

    // The outer pieces of a closed curve only give their neighbours a direction.
    if (m_points.front() == m_points.back() && m_segments.size() > 1)
    {
        m_segments.erase(m_segments.begin());
        // A curve of two segments loses just the first, so that one is always left to walk on.
        if (m_segments.size() > 1)
            m_segments.pop_back();
    }
    // The lengths are counted per remaining segment, so they can be measured only after the outer
    // ones are gone.
    smooth();
}

void BezierCurve::calculateControlPoints()
{
    constexpr float tension = 1.3f;
    // Carries the control behind one joint over to the next segment. Both controls of a joint lie
    // on one line through its point, which keeps the path free of corners there.
    Point outgoing = m_points.front();
    for (size_t i = 0; i + 1 < m_segments.size(); ++i)
    {
        const Point& point = m_segments[i].end;
        const Point back = point - m_segments[i].start;
        const Point ahead = m_segments[i + 1].end - point;
        // Coinciding points count as 1 apart, which avoids a division by 0.
        const float backLength = back == Point() ? 1 : back.length();
        const float aheadLength = ahead == Point() ? 1 : ahead.length();
        // The sum of two unit vectors: 2 when the path goes straight on, 0 when it turns back. A
        // sharper turn therefore gives a longer reach. Straight on with 10 on both sides, the
        // reach is 20 * 1.3 * 0.25 / 2 = 3.25.
        const float straightness = (ahead / aheadLength + back / backLength).length();
        const float reach = (backLength + aheadLength) * tension * 0.25f / (straightness == 0 ? 0.5f : straightness);
        const Point before = point - back * (reach / backLength);
        const Point after = point + ahead * (reach / aheadLength);

        // Both are shifted so that the point lies between them, nearer to the control of the shorter side.
        const float weight = (3 * backLength / (backLength + aheadLength) + 0.5f) / 4;
        const Point shift = point - (before + (after - before) * weight);
        m_segments[i].firstControl = i == 0 ? m_points[0] + (before + shift - m_points[0]) * 0.6f : outgoing;
        m_segments[i].secondControl = before + shift;
        outgoing = after + shift;
    }
    // No joint follows, so the second control lies 40% of the way from the first to the end. With
    // a single segment the loop didn't run, and the first control is the start itself.
    Segment& last = m_segments.back();
    last.firstControl = outgoing;
    last.secondControl = outgoing + (last.end - outgoing) * 0.4f;
}

void BezierCurve::smooth()
{
    m_lengths.clear();
    float length = 0;
    for (const Segment& segment : m_segments)
    {
        Point previous = segment.start;
        for (int i = 1; i <= m_samples; ++i)
        {
            const Point point = segment.at(static_cast<float>(i) / static_cast<float>(m_samples));
            length += point.distance(previous);
            // The sum runs on across segments, so the index of an entry tells both its segment and
            // its sample.
            m_lengths.push_back(length);
            previous = point;
        }
    }
}

Point BezierCurve::interpolate(float t)
{
    if (m_segments.empty())
        return m_points.empty() ? Point() : m_points.front();

    // In segments: the whole part says which one, the fraction where on it.
    float place = t * static_cast<float>(m_segments.size());
    if (!m_lengths.empty())
    {
        // With two samples per segment and lengths of 1, 2, 4 and 8, a t of 0.75 is a way of 6.
        // That is halfway through the fourth sample, so the place is 3.5 / 2 = 1.75: the second
        // segment at 0.75.
        const float way = t * m_lengths.back();
        const auto sample = std::min(std::ranges::upper_bound(m_lengths, way), m_lengths.end() - 1);
        const float before = sample == m_lengths.begin() ? 0 : *(sample - 1);
        const float part = *sample > before ? (way - before) / (*sample - before) : 0;
        place = (static_cast<float>(sample - m_lengths.begin()) + part) / static_cast<float>(m_samples);
    }
    // At a t of 1 the place equals the number of segments. The last one is kept then, with 1 as
    // the fraction on it.
    const int index = std::clamp(static_cast<int>(place), 0, static_cast<int>(m_segments.size()) - 1);
    return m_segments[static_cast<size_t>(index)].at(place - static_cast<float>(index));
}
