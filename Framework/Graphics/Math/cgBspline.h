#pragma once

#include "Framework/Graphics/Math/cgVector.h"

#include <vector>

namespace cgMath
{
/// A smooth curve through points in space: the n-th is reached at the parameter n. With fewer than three points it is
/// nothing but the origin.
class cgBspline
{
public:
    cgBspline() = default;
    cgBspline(const std::vector<cgVector<3>>& points, bool closed) { Init(points, closed); }
    void Init(const std::vector<cgVector<3>>& points, bool closed);

    // Prepare() has to follow changes of the points.

    void Add(const cgVector<3>& point) { m_points.push_back(point); }
    void Delete(int index);
    cgVector<3>& operator[](int i) { return m_points[static_cast<size_t>(i)]; }
    const cgVector<3>& operator[](int i) const { return m_points[static_cast<size_t>(i)]; }
    int Size() const { return static_cast<int>(m_points.size()); }
    void Prepare();
    void Clear();

    /// Whether the curve goes on to its first point. Prepares by itself.
    void Closed(bool closed);
    bool IsClosed() const { return m_isClosed; }

    /// An open curve goes on straight beyond its ends.
    cgVector<3> Get(float x) const;
    /// The same, quicker for who asks along the curve.
    cgVector<3> StatefulGet(float x) const;

    // The steps of both. They count along the prepared points.

    cgVector<3> LeftExtrapolation(float x) const;
    cgVector<3> RightExtrapolation(float x) const;
    cgVector<3> Interpolation(float x, int segment) const;
    int Search(float x) const;

private:
    void solveSecond();
    template <class F> cgVector<3> evaluate(float x, F&& findSegment) const;

    mutable int m_lastSegment = -1;
    bool m_isClosed = false;
    std::vector<cgVector<3>> m_points;
    std::vector<cgVector<3>> m_second;   ///< derivatives, one for each prepared point
    std::vector<cgVector<3>> m_prepared; ///< a closed curve has some of its points again at both ends
};

/// A point of a Bézier curve with one or two points beside its ends.
cgVector<3> bezier2(const cgVector<3>& p0, const cgVector<3>& p1, const cgVector<3>& p2, float t);
cgVector<3> bezier3(const cgVector<3>& p0, const cgVector<3>& p1, const cgVector<3>& p2, const cgVector<3>& p3,
                    float t);
}
