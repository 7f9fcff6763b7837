#pragma once

#include "Engine/Render/Vertex.h"

#include <cstdint>
#include <vector>

namespace engine
{
struct DrawStyle;
}

/// A growing batch of quads that one call draws. The corners of a quad span two triangles from the first one.
class GlobalRenderItem
{
public:
    /// Room for so many quads. What is in it stays.
    void setQuadsNum(int quads);
    /// Four corners for each quad.
    void addVertexBuffer(const engine::Vertex* corners, int quads);
    /// The room stays.
    void clear() { m_corners.clear(); }
    int getCount() const { return static_cast<int>(m_corners.size() / 4); }
    /// Under the matrix of the moment.
    void draw(const engine::DrawStyle& style) const;

private:
    std::vector<engine::Vertex> m_corners;
    std::vector<uint16_t> m_indices; ///< for the whole room
};
