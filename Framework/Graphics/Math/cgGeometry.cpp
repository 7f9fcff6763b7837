/*
 * Answers questions about flat lines and quadrilaterals and about lines, planes and triangles in
 * space. The two intersection tests share a helper that turns the picture so that the first line
 * becomes an axis. Lines keep a unit direction and planes are scaled to a unit normal, which lets
 * the nearest-point methods use a dot product as a distance without dividing. Triangles take their
 * normal and plane from the same order of corners, so both face the same way.
 */
#include "Framework/Graphics/Math/cgGeometry.h"

namespace cgMath
{
namespace
{
float cross(const cgVector<2>& a, const cgVector<2>& b)
{
    // Positive when b is turned counterclockwise from a, with the second axis pointing up, and
    // zero when they are parallel.
    return a[0] * b[1] - a[1] * b[0];
}

/// Line b as seen from line a, which then begins at the origin and goes along the first axis.
struct Crossing
{
    cgVector<2> direction; ///< of line a
    float length = 0;      ///< of line a
    cgVector<2> b1;
    cgVector<2> b2;

    Crossing(const cgVector<2>& a1, const cgVector<2>& a2, const cgVector<2>& from, const cgVector<2>& to)
    {
        direction = a2 - a1;
        length = direction.Magnitude();
        // The length must not be zero; both callers turn away equal end points first.
        direction = direction / length;
        b1 = seenFrom(from - a1);
        b2 = seenFrom(to - a1);
    }
    cgVector<2> seenFrom(const cgVector<2>& way) const
    {
        // The dot product tells how far along line a the point lies, the cross product how far
        // beside it.
        return vec(cgVector<2>::Dot(direction, way), cross(direction, way));
    }
    /// How far along line a.
    float distance() const { return b2[0] + (b1[0] - b2[0]) * b2[1] / (b2[1] - b1[1]); }
};
}

// Treats both as endless lines. Parallel ones give false, and out is written only on success.
bool LSI0(const cgVector<2>& a1, const cgVector<2>& a2, const cgVector<2>& b1, const cgVector<2>& b2, cgVector<2>& out)
{
    if (a1 == a2 || b1 == b2)
        return false;
    const Crossing crossing(a1, a2, b1, b2);
    if (Equal(crossing.b1[1], crossing.b2[1]))
        return false;
    // Seen from line a, b from (2, -1) to (4, 3) crosses at 4 + (2 - 4) * 3 / (3 + 1) = 2.5.
    out = a1 + crossing.direction * crossing.distance();
    return true;
}

// Here the crossing has to lie within both segments. The ends of b must be on different sides of
// a, which also keeps the divisor in distance() from being zero.
bool LSI1(const cgVector<2>& a1, const cgVector<2>& a2, const cgVector<2>& b1, const cgVector<2>& b2, cgVector<2>& out)
{
    if (a1 == a2 || b1 == b2)
        return false;
    const Crossing crossing(a1, a2, b1, b2);
    // An end that lies on the line counts as above it.
    if ((crossing.b1[1] < 0) == (crossing.b2[1] < 0))
        return false;
    const float distance = crossing.distance();
    if (distance < 0 || distance > crossing.length)
        return false;
    out = a1 + crossing.direction * distance;
    return true;
}

// Lines

cgLine::cgLine(const cgVector<3>& position, const cgVector<3>& direction) : m_position(position)
{
    SetDir(direction);
}

void cgLine::SetDir(const cgVector<3>& direction)
{
    m_direction = direction;
    m_direction.Normalize();
}

cgVector<3> cgLine::ClosetPoint(const cgVector<3>& point) const
{
    // The dot product is a length along the line only because the direction has length 1.
    return m_position + cgVector<3>::Dot(m_direction, point - m_position) * m_direction;
}

// Planes

void cgPlane::Set(float a, float b, float c, float d)
{
    // Describes the points with a x + b y + c z + d = 0. Scaling all four numbers keeps the plane:
    // (0, 0, 2, -6) becomes (0, 0, 1, -3).
    m_equation = {a, b, c, d};
    const float magnitude = GetNormal().Magnitude();
    // A zero normal, as from three points on one line, stays as it is because it can't be scaled
    // to 1.
    if (Equal(magnitude, 0) || Equal(magnitude, 1))
        return;
    for (float& number : m_equation)
        number *= 1 / magnitude;
}

void cgPlane::Set(const cgVector<3>& point, const cgVector<3>& normal)
{
    Set(normal[0], normal[1], normal[2], -cgVector<3>::Dot(point, normal));
}

void cgPlane::Set(const cgVector<3>& p1, const cgVector<3>& p2, const cgVector<3>& p3)
{
    Set(p1, cgVector<3>::Cross(p2 - p1, p3 - p1));
}

cgVector<3> cgPlane::GetNormal() const
{
    return vec(m_equation[0], m_equation[1], m_equation[2]);
}

cgVector<3> cgPlane::ClosetPoint(const cgVector<3>& point) const
{
    const cgVector<3> normal = GetNormal();
    // The bracket is the signed distance: (1, 2, 5) is 2 above the plane (0, 0, 1, -3) and lands
    // on (1, 2, 3).
    return point - (cgVector<3>::Dot(point, normal) + m_equation[3]) * normal;
}

// Four corners

cgQuad2D::cgQuad2D(const cgVector<2>& c0, const cgVector<2>& c1, const cgVector<2>& c2, const cgVector<2>& c3)
{
    Set(c0, c1, c2, c3);
}

void cgQuad2D::Set(const cgVector<2>& c0, const cgVector<2>& c1, const cgVector<2>& c2, const cgVector<2>& c3)
{
    m_corners = {c0, c1, c2, c3};
}

cgVector<2> cgQuad2D::BLerp(float u, float v) const
{
    const auto& [c0, c1, c2, c3] = m_corners;
    // The corners go round, so the far side runs from c3 to c2 to keep u pointing the same way on
    // both sides.
    return cgVector<2>::Lerp(cgVector<2>::Lerp(c0, c1, u), cgVector<2>::Lerp(c3, c2, u), v);
}

float cgQuad2D::InvertBLerp(const cgVector<2>& point, float& u, float& v) const
{
    // A double holds the product of two floats without rounding, so small differences between
    // products survive.
    const auto exactCross = [](const cgVector<2>& a, const cgVector<2>& b)
    { return static_cast<double>(a[0]) * b[1] - static_cast<double>(a[1]) * b[0]; };
    const auto& [c0, c1, c2, c3] = m_corners;
    const cgVector<2> e1 = c3 - c0;
    const cgVector<2> e2 = c2 - c1;
    const cgVector<2> q0 = point - c0;
    const cgVector<2> q1 = point - c1;

    // v solves a v² + b v + c = 0. With clockwise corners the other root is meant, which is this one of -a, -b and -c.
    // The form of the root is the one that doesn't subtract nearly equal numbers.
    const double turn = exactCross(c2 - c0, c3 - c1) < 0 ? -1 : 1;
    // The equation says that the point lies on one line with the places at v on the sides c0-c3
    // and c1-c2. In the unit square, (0.25, 0.5) gives a = 0, b = -1 and c = 0.5, so v = 2 * 0.5 /
    // (1 + 1) = 0.5.
    const double a = turn * exactCross(e1, e2);
    const double b = turn * (exactCross(e2, q0) - exactCross(e1, q1));
    const double c = turn * exactCross(q0, q1);
    // When no v fits the point, the root is NaN, and so are both results.
    const double root = std::sqrt(b * b - 4 * a * c);
    v = static_cast<float>(b > 0 ? (root + b) / (-2 * a) : 2 * c / (root - b));

    const cgVector<2> left = cgVector<2>::Lerp(c0, c3, v);
    const cgVector<2> across = cgVector<2>::Lerp(c1, c2, v) - left;
    // Projects the point onto the connection at v. Nothing is clamped, so values outside 0 to 1
    // tell of a point outside.
    u = cgVector<2>::Dot(point - left, across) / cgVector<2>::Dot(across, across);
    return u;
}

// Triangles

cgVector<3> cgTriangle::GetNormal() const
{
    // Swapping two corners flips the normal.
    cgVector<3> normal = cgVector<3>::Cross(m_corners[1] - m_corners[0], m_corners[2] - m_corners[0]);
    normal.Normalize();
    return normal;
}

cgPlane cgTriangle::GetPlane() const
{
    return {m_corners[0], m_corners[1], m_corners[2]};
}
}
