/*
 * Cuts textured triangles to an outline that may have inward corners. begin() splits the outline
 * into convex parts that run counterclockwise (with y up), and clip() cuts each triangle against
 * every edge of every part. The parts stay until the next begin(), so one outline serves any
 * number of triangles. All tests rest on the sign of side(), which is why the direction of the
 * outline is settled first.
 */
#include "Engine/Skeleton/SkeletonClipper.h"

#include <algorithm>
#include <cstddef>

namespace engine
{

namespace
{

/// Above 0 when c lies to the left of the way from a to b.
float side(const Point& a, const Point& b, const Point& c)
{
    // Twice the signed area of the triangle: (0, 0), (1, 0), (0, 1) gives 1, and with the last two
    // swapped -1.
    return (b.x - a.x) * (c.y - a.y) - (b.y - a.y) * (c.x - a.x);
}

Point placeOf(const Vertex& vertex)
{
    return {vertex.position.x, vertex.position.y};
}

/// True when the corner can be cut off: it points outwards, and no other corner lies in its triangle.
bool isEar(const std::vector<Point>& outline, size_t corner)
{
    const size_t count = outline.size();
    const Point& before = outline[(corner + count - 1) % count];
    const Point& tip = outline[corner];
    const Point& after = outline[(corner + 1) % count];
    if (side(before, tip, after) <= 0)
        return false;
    // A corner on the triangle's border counts as inside. Those at the same place as its three
    // tips are skipped, so repeated points don't block an ear.
    return std::none_of(outline.begin(), outline.end(),
                        [&](const Point& other)
                        {
                            return other != before && other != tip && other != after && side(before, tip, other) >= 0 &&
                                   side(tip, after, other) >= 0 && side(after, before, other) >= 0;
                        });
}

// Holds for counterclockwise outlines only. Corners on a straight line give 0 and are allowed.
bool isConvex(const std::vector<Point>& outline)
{
    for (size_t i = 0; i < outline.size(); ++i)
    {
        if (side(outline[i], outline[(i + 1) % outline.size()], outline[(i + 2) % outline.size()]) < 0)
            return false;
    }
    return true;
}

// Only x, y and the texture coordinates are blended; whatever else a vertex holds comes from
// `from`.
Vertex between(const Vertex& from, const Vertex& to, float share)
{
    Vertex vertex = from;
    vertex.position.x += (to.position.x - from.position.x) * share;
    vertex.position.y += (to.position.y - from.position.y) * share;
    vertex.uv += (to.uv - from.uv) * share;
    return vertex;
}

/// Keeps what lies to the left of the way from a to b.
std::vector<Vertex> cut(const std::vector<Vertex>& shape, const Point& a, const Point& b)
{
    std::vector<Vertex> left;
    for (size_t i = 0; i < shape.size(); ++i)
    {
        const Vertex& from = shape[i];
        const Vertex& to = shape[(i + 1) % shape.size()];
        const float start = side(a, b, placeOf(from));
        const float end = side(a, b, placeOf(to));
        // A corner exactly on the line is kept here and adds no crossing below, so it doesn't
        // appear twice.
        if (start >= 0)
            left.push_back(from);
        // The signs differ, so the divisor can't be 0. Distances of 3 and -1 put the new corner at
        // 3 / 4 of the way.
        if ((start > 0 && end < 0) || (start < 0 && end > 0))
            left.push_back(between(from, to, start / (start - end)));
    }
    return left;
}

}

void SkeletonClipper::begin(const float* outline, size_t corners)
{
    m_parts.clear();
    Polygon rest(corners);
    float area = 0;
    for (size_t i = 0; i < corners; ++i)
        rest[i] = {outline[i * 2], outline[i * 2 + 1]};
    // Adds up to twice the signed area. A clockwise unit square gives -2 and is reversed, since
    // isEar, isConvex and cut expect the inside on the left.
    for (size_t i = 0; i < corners; ++i)
        area += side(Point(), rest[i], rest[(i + 1) % corners]);
    if (area < 0)
        std::reverse(rest.begin(), rest.end());

    // Each round cuts off one ear and takes one corner away, so the loop ends. An arrowhead of
    // four corners becomes two triangles.
    while (rest.size() > 3 && !isConvex(rest))
    {
        size_t corner = 0;
        while (corner < rest.size() && !isEar(rest, corner))
            ++corner;
        if (corner == rest.size())
            break; // an outline that crosses itself
        const size_t count = rest.size();
        m_parts.push_back({rest[(corner + count - 1) % count], rest[corner], rest[(corner + 1) % count]});
        rest.erase(rest.begin() + static_cast<std::ptrdiff_t>(corner));
    }
    // The convex remainder, or what is left when no ear was found.
    m_parts.push_back(std::move(rest));
}

// Appends to `into` without clearing it. A triangle that reaches over several parts leaves a piece
// for each.
void SkeletonClipper::clip(const Vertex& a, const Vertex& b, const Vertex& c, std::vector<Vertex>& into) const
{
    for (const Polygon& part : m_parts)
    {
        std::vector<Vertex> shape = {a, b, c};
        for (size_t i = 0; i < part.size() && !shape.empty(); ++i)
            shape = cut(shape, part[i], part[(i + 1) % part.size()]);
        // A fan around the first corner: five corners give three triangles, fewer than three give
        // none.
        for (size_t i = 2; i < shape.size(); ++i)
            into.insert(into.end(), {shape[0], shape[i - 1], shape[i]});
    }
}

}
