#pragma once

#include "Engine/Render/Vertex.h"

#include <vector>

namespace engine
{

/// Cuts triangles to an outline of any shape.
class SkeletonClipper
{
public:
    /// `outline` holds x and y of each corner.
    void begin(const float* outline, size_t corners);
    void end() { m_parts.clear(); }
    bool isActive() const { return !m_parts.empty(); }

    /// Appends the triangles that are left of this one, three vertices each.
    void clip(const Vertex& a, const Vertex& b, const Vertex& c, std::vector<Vertex>& into) const;

private:
    using Polygon = std::vector<Point>;

    std::vector<Polygon> m_parts; ///< convex, counter-clockwise
};

}
