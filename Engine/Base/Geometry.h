/*
 * Plain value types for 2D layout and drawing: points, sizes, rectangles and the transforms that
 * carry them from one coordinate system to another. AffineTransform does the 2D work, and Mat4
 * takes one over into the 4 by 4 form, leaving z as it is. The two chain in opposite directions:
 * a.concatenate(b) acts like Mat4(b) * Mat4(a). Nothing here checks its input, apart from
 * inverse(), which handles a transform that cannot be undone.
 */
#pragma once

#include <algorithm>
#include <cmath>

namespace engine
{
/// Points, with the origin at the bottom left.
struct Point
{
    float x = 0;
    float y = 0;

    constexpr Point() = default;
    constexpr Point(float x_, float y_) : x(x_), y(y_) {}

    constexpr Point operator+(const Point& other) const { return {x + other.x, y + other.y}; }
    constexpr Point operator-(const Point& other) const { return {x - other.x, y - other.y}; }
    constexpr Point operator-() const { return {-x, -y}; }
    constexpr Point operator*(float factor) const { return {x * factor, y * factor}; }
    constexpr Point operator/(float divisor) const { return {x / divisor, y / divisor}; }
    constexpr Point& operator+=(const Point& other) { return *this = *this + other; }
    constexpr Point& operator-=(const Point& other) { return *this = *this - other; }
    // Compares exactly, without tolerance: two points that were calculated in different ways can
    // differ by rounding alone.
    constexpr bool operator==(const Point&) const = default;

    float length() const { return std::hypot(x, y); }
    float distance(const Point& other) const { return (*this - other).length(); }
    constexpr Point midpoint(const Point& other) const { return (*this + other) * 0.5f; }
};

struct Size
{
    float width = 0;
    float height = 0;

    constexpr Size() = default;
    constexpr Size(float width_, float height_) : width(width_), height(height_) {}

    constexpr Size operator*(float factor) const { return {width * factor, height * factor}; }
    constexpr Size operator/(float divisor) const { return {width / divisor, height / divisor}; }
    constexpr bool operator==(const Size&) const = default;
};

/// Its edges count as inside.
struct Rect
{
    Point origin;
    Size size;

    constexpr Rect() = default;
    constexpr Rect(const Point& origin_, const Size& size_) : origin(origin_), size(size_) {}
    constexpr Rect(float x, float y, float width, float height) : origin(x, y), size(width, height) {}

    constexpr float minX() const { return origin.x; }
    constexpr float midX() const { return origin.x + size.width * 0.5f; }
    constexpr float maxX() const { return origin.x + size.width; }
    constexpr float minY() const { return origin.y; }
    constexpr float midY() const { return origin.y + size.height * 0.5f; }
    constexpr float maxY() const { return origin.y + size.height; }

    // With a negative width or height the lower bound lies above the upper one, so no point is
    // inside.
    constexpr bool contains(const Point& point) const
    {
        return point.x >= minX() && point.x <= maxX() && point.y >= minY() && point.y <= maxY();
    }
    // Touching is enough: a rectangle from x = 0 to 10 meets one from 10 to 20 if their heights
    // meet as well.
    constexpr bool intersects(const Rect& other) const
    {
        return minX() <= other.maxX() && other.minX() <= maxX() && minY() <= other.maxY() && other.minY() <= maxY();
    }
    constexpr bool operator==(const Rect&) const = default;
};

/// x' = a x + c y + tx, y' = b x + d y + ty
struct AffineTransform
{
    float a = 1;
    float b = 0;
    float c = 0;
    float d = 1;
    float tx = 0;
    float ty = 0;

    constexpr Point apply(const Point& point) const
    {
        return {a * point.x + c * point.y + tx, b * point.x + d * point.y + ty};
    }
    /// The upright rectangle around the transformed one.
    constexpr Rect apply(const Rect& rect) const
    {
        // All four corners are needed, since a rotation can make any of them the outermost. A
        // quarter turn (a = 0, b = 1, c = -1, d = 0) takes a 2 by 1 rectangle at the origin to one
        // at (-1, 0), 1 wide and 2 high.
        const Point corners[] = {apply(rect.origin), apply(Point(rect.maxX(), rect.minY())),
                                 apply(Point(rect.minX(), rect.maxY())), apply(Point(rect.maxX(), rect.maxY()))};
        // Starts from a real corner, as starting from zero would stretch the result to the origin.
        Point low = corners[0];
        Point high = corners[0];
        for (const Point& corner : corners)
        {
            low = {std::min(low.x, corner.x), std::min(low.y, corner.y)};
            high = {std::max(high.x, corner.x), std::max(high.y, corner.y)};
        }
        return {low, Size(high.x - low.x, high.y - low.y)};
    }

    /// This one first, then the next: a child's place in its parent, then the parent's in the world.
    constexpr AffineTransform concatenate(const AffineTransform& next) const
    {
        // The order matters. Doubling and then moving by 10 takes x = 1 to 12, with tx = 10;
        // moving first and then doubling gives 22, with tx = 20.
        return {next.a * a + next.c * b,
                next.b * a + next.d * b,
                next.a * c + next.c * d,
                next.b * c + next.d * d,
                next.a * tx + next.c * ty + next.tx,
                next.b * tx + next.d * ty + next.ty};
    }

    /// The way back. What was scaled to nothing has none: every point then lands far outside.
    constexpr AffineTransform inverse() const
    {
        constexpr float faraway = -1e9f;
        const float determinant = a * d - b * c;
        // Only an exact zero is caught, which keeps the division below from dividing by it; a tiny
        // determinant still gives a very large inverse.
        if (determinant == 0)
            return {0, 0, 0, 0, faraway, faraway};
        const float scale = 1 / determinant;
        // For doubling and a move by 10 along x, the determinant is 4, a becomes 0.5 and tx
        // becomes -5, so 14 goes back to 2.
        return {d * scale, -b * scale, -c * scale, a * scale, (c * ty - d * tx) * scale, (b * tx - a * ty) * scale};
    }

    constexpr bool operator==(const AffineTransform&) const = default;
};

struct Vec3
{
    float x = 0;
    float y = 0;
    float z = 0;

    constexpr bool operator==(const Vec3&) const = default;
};

/// Column by column, as OpenGL wants it; a new one changes nothing.
struct Mat4
{
    float m[16] = {1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1};

    constexpr Mat4() = default;
    // Each group of four is a column, so the translation ends up in m[12] and m[13].
    explicit constexpr Mat4(const AffineTransform& t) : m{t.a, t.b, 0, 0, t.c, t.d, 0, 0, 0, 0, 1, 0, t.tx, t.ty, 0, 1}
    {
    }

    /// The right one acts first.
    constexpr Mat4 operator*(const Mat4& right) const
    {
        // Starts as the identity, but each of the 16 elements is overwritten below.
        Mat4 product;
        for (int column = 0; column < 4; ++column)
            for (int row = 0; row < 4; ++row)
            {
                float sum = 0;
                for (int i = 0; i < 4; ++i)
                    sum += m[i * 4 + row] * right.m[column * 4 + i];
                product.m[column * 4 + row] = sum;
            }
        return product;
    }

    // Takes v as a position with w = 1 and leaves out the bottom row. Nothing is divided by w, so
    // a perspective matrix does not get its foreshortening here.
    constexpr Vec3 apply(const Vec3& v) const
    {
        return {m[0] * v.x + m[4] * v.y + m[8] * v.z + m[12], m[1] * v.x + m[5] * v.y + m[9] * v.z + m[13],
                m[2] * v.x + m[6] * v.y + m[10] * v.z + m[14]};
    }

    constexpr bool operator==(const Mat4&) const = default;
};
}
