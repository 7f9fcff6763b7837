/*
 * Runs a cubic curve through given points, one unit of the parameter apart. Prepare() copies the
 * points, wrapped around for a closed curve, and solves for the second derivative at each copy.
 * Get() and StatefulGet() share evaluate(), which picks a straight extension or a cubic piece and
 * differs only in how the segment is found. Evaluation reads the prepared copies, so edits to the
 * points show only after Prepare().
 */
#include "Framework/Graphics/Math/cgBspline.h"

namespace cgMath
{
namespace
{
constexpr int leastPoints = 3;
/// A closed curve has so many of its points again before its first and behind its last.
constexpr int wrapped = 4;
}

void cgBspline::Init(const std::vector<cgVector<3>>& points, bool closed)
{
    m_points = points;
    m_isClosed = closed;
    Prepare();
}

void cgBspline::Delete(int index)
{
    if (index >= 0 && index < Size())
        m_points.erase(m_points.begin() + index);
}

// Resets the closed flag as well, so the curve is open afterwards.
void cgBspline::Clear()
{
    *this = {};
}

void cgBspline::Closed(bool closed)
{
    // With an unchanged flag nothing is prepared, so pending edits of the points still need
    // Prepare().
    if (closed == m_isClosed)
        return;
    m_isClosed = closed;
    Prepare();
}

void cgBspline::Prepare()
{
    // A segment remembered from the old points could lie beyond the new ones.
    m_lastSegment = -1;
    m_prepared.clear();
    const int count = Size();
    if (count < leastPoints)
        return;

    // Adding 2 * count keeps the remainder from being negative: with 3 points, -4 becomes 2, the
    // last point.
    if (m_isClosed)
        for (int i = -wrapped; i < count + wrapped; ++i)
            m_prepared.push_back((*this)[(i + 2 * count) % count]);
    else
        m_prepared = m_points;
    solveSecond();
}

/// The curve bends nowhere at its ends; each point in between ties its neighbours' bends together.
void cgBspline::solveSecond()
{
    const size_t count = m_prepared.size();
    const auto& p = m_prepared;
    std::vector<float> factor(count);
    m_second.assign(count, {});
    for (size_t i = 1; i + 1 < count; ++i)
    {
        // Eliminates forwards in 0.5 * m[i-1] + 2 * m[i] + 0.5 * m[i+1] = bend. The pivot stays
        // above 1.8, so the division is always possible. For the heights 0, 1, 0 the bend is -6,
        // the pivot 2 and the middle derivative -3.
        const float pivot = 0.5f * factor[i - 1] + 2;
        factor[i] = -0.5f / pivot;
        const cgVector<3> bend = 3 * (p[i + 1] - 2 * p[i] + p[i - 1]);
        m_second[i] = (bend - 0.5f * m_second[i - 1]) / pivot;
    }
    // Stops before 0 to leave the first derivative at zero. At least three points are needed, or
    // count - 2 could wrap.
    for (size_t i = count - 2; i > 0; --i)
        m_second[i] = factor[i] * m_second[i + 1] + m_second[i];
}

template <class F> cgVector<3> cgBspline::evaluate(float x, F&& findSegment) const
{
    if (Size() < leastPoints || m_prepared.empty())
        return {};
    if (m_isClosed)
        x += wrapped;
    if (x < 0)
        return LeftExtrapolation(x);
    // The last point itself goes this way too, so Interpolation() never reads past the end.
    if (x >= static_cast<float>(m_prepared.size() - 1))
        return RightExtrapolation(x);
    return Interpolation(x, findSegment(x));
}

cgVector<3> cgBspline::Get(float x) const
{
    return evaluate(x, [this](float at) { return Search(at); });
}

cgVector<3> cgBspline::StatefulGet(float x) const
{
    return evaluate(x,
                    [this](float at)
                    {
                        // Both ends belong to a segment; at a shared point the two neighbours give
                        // the same value.
                        const auto lies = [at](int segment)
                        { return static_cast<float>(segment) <= at && at <= static_cast<float>(segment + 1); };
                        // This cache is written although the method is const, so threads that
                        // share a curve must take turns.
                        const int last = m_lastSegment;
                        if (last < 0)
                            m_lastSegment = Search(at);
                        else if (lies(last))
                            m_lastSegment = last;
                        else if (last < static_cast<int>(m_prepared.size()) - 2 && lies(last + 1))
                            m_lastSegment = last + 1;
                        else if (last >= 1 && lies(last - 1))
                            m_lastSegment = last - 1;
                        else
                            m_lastSegment = Search(at);
                        return m_lastSegment;
                    });
}

cgVector<3> cgBspline::LeftExtrapolation(float x) const
{
    const auto& p = m_prepared;
    // The factor of x is the slope of the first cubic at its start, so the curve goes over into
    // the line without a kink.
    return p[0] + x * (p[1] - p[0] - m_second[1] / 6);
}

cgVector<3> cgBspline::RightExtrapolation(float x) const
{
    const auto& p = m_prepared;
    const size_t last = p.size() - 1;
    return p[last] + (x - static_cast<float>(last)) * (p[last] - p[last - 1] + m_second[last - 1] / 6);
}

cgVector<3> cgBspline::Interpolation(float x, int segment) const
{
    const auto i = static_cast<size_t>(segment);
    // a and b are the weights of the two ends and add up to 1. At x = 2.25 in segment 2 they are
    // 0.75 and 0.25. The cubic terms vanish at both ends, so the points are met exactly.
    const float a = static_cast<float>(segment + 1) - x;
    const float b = x - static_cast<float>(segment);
    return a * m_prepared[i] + b * m_prepared[i + 1] +
           ((a * a * a - a) * m_second[i] + (b * b * b - b) * m_second[i + 1]) / 6;
}

int cgBspline::Search(float x) const
{
    int low = 0;
    int high = static_cast<int>(m_prepared.size()) - 1;
    // x stays between low and high. With 6 points and x = 3.2, low goes 0, 2, 3, then high becomes
    // 4 and the result is 3.
    while (high - low > 1)
    {
        const int middle = (low + high) / 2;
        (x < static_cast<float>(middle) ? high : low) = middle;
    }
    return low;
}

cgVector<3> bezier2(const cgVector<3>& p0, const cgVector<3>& p1, const cgVector<3>& p2, float t)
{
    // The weights add up to 1: at t = 0.5 they are 0.25, 0.5 and 0.25.
    const double s = 1.0 - t;
    return static_cast<float>(s * s) * p0 + static_cast<float>(2 * s * t) * p1 +
           static_cast<float>(static_cast<double>(t) * t) * p2;
}

cgVector<3> bezier3(const cgVector<3>& p0, const cgVector<3>& p1, const cgVector<3>& p2, const cgVector<3>& p3, float t)
{
    const double s = 1.0 - t;
    const double u = t;
    return static_cast<float>(s * s * s) * p0 + static_cast<float>(3 * s * s * u) * p1 +
           static_cast<float>(3 * s * u * u) * p2 + static_cast<float>(u * u * u) * p3;
}
}
