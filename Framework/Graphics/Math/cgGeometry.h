#pragma once

#include "Framework/Graphics/Math/cgVector.h"

#include <array>

namespace cgMath
{
/// Where two lines cross, given by two points each. False for parallel ones.
bool LSI0(const cgVector<2>& a1, const cgVector<2>& a2, const cgVector<2>& b1, const cgVector<2>& b2, cgVector<2>& out);
/// The same for two segments: false, too, when they don't reach each other.
bool LSI1(const cgVector<2>& a1, const cgVector<2>& a2, const cgVector<2>& b1, const cgVector<2>& b2, cgVector<2>& out);

/// A line in space through a point.
class cgLine
{
public:
    cgLine() = default;
    cgLine(const cgVector<3>& position, const cgVector<3>& direction);

    void SetPos(const cgVector<3>& position) { m_position = position; }
    /// Any length will do.
    void SetDir(const cgVector<3>& direction);
    const cgVector<3>& GetPos() const { return m_position; }
    const cgVector<3>& GetDir() const { return m_direction; }
    cgVector<3> ClosetPoint(const cgVector<3>& point) const;

private:
    cgVector<3> m_position;
    cgVector<3> m_direction;
};

/// A plane in space: a x + b y + c z + d = 0, with (a, b, c) of length 1.
class cgPlane
{
public:
    cgPlane() = default;
    cgPlane(float a, float b, float c, float d) { Set(a, b, c, d); }
    cgPlane(const cgVector<3>& point, const cgVector<3>& normal) { Set(point, normal); }
    cgPlane(const cgVector<3>& p1, const cgVector<3>& p2, const cgVector<3>& p3) { Set(p1, p2, p3); }

    void Set(float a, float b, float c, float d);
    void Set(const cgVector<3>& point, const cgVector<3>& normal);
    void Set(const cgVector<3>& p1, const cgVector<3>& p2, const cgVector<3>& p3);

    cgVector<3> GetNormal() const;
    /// a, b, c and d.
    const float* GetEquation() const { return m_equation.data(); }
    cgVector<3> ClosetPoint(const cgVector<3>& point) const;

private:
    std::array<float, 4> m_equation{};
};

/// Four flat corners with coordinates between them: (0, 0) is corner 0, (1, 0) corner 1, (1, 1) corner 2.
class cgQuad2D
{
public:
    cgQuad2D() = default;
    cgQuad2D(const cgVector<2>& c0, const cgVector<2>& c1, const cgVector<2>& c2, const cgVector<2>& c3);

    void Set(const cgVector<2>& c0, const cgVector<2>& c1, const cgVector<2>& c2, const cgVector<2>& c3);
    const cgVector<2>& GetVertex(int i) const { return m_corners[static_cast<size_t>(i)]; }

    cgVector<2> BLerp(float u, float v) const;
    /// The way back. Answers u too.
    float InvertBLerp(const cgVector<2>& point, float& u, float& v) const;

private:
    std::array<cgVector<2>, 4> m_corners;
};

/// A triangle in space.
class cgTriangle
{
public:
    cgTriangle() = default;
    cgTriangle(const cgVector<3>& c0, const cgVector<3>& c1, const cgVector<3>& c2) { Set(c0, c1, c2); }

    void Set(const cgVector<3>& c0, const cgVector<3>& c1, const cgVector<3>& c2) { m_corners = {c0, c1, c2}; }
    const cgVector<3>& GetVertex(int i) const { return m_corners[static_cast<size_t>(i)]; }
    cgVector<3> GetNormal() const;
    cgPlane GetPlane() const;

private:
    std::array<cgVector<3>, 3> m_corners;
};
}
