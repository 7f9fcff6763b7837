/*
 * Collects quads as four corners each and draws them in one call, through an index list that grows
 * with the room and outlives clearing.
 */
#include "Game/Farm/Map/GlobalRenderItem.h"

#include "Engine/Render/SpriteBatcher.h"

#include <algorithm>

void GlobalRenderItem::setQuadsNum(int quads)
{
    m_corners.reserve(static_cast<size_t>(quads) * 4);
    // Starts after the quads that already have indices: with room for 2, the next one begins at
    // corner 8 and adds 8, 9, 10, 8, 10, 11.
    for (int first = static_cast<int>(m_indices.size() / 6) * 4; first < quads * 4; first += 4)
        for (const int corner : {0, 1, 2, 0, 2, 3})
            m_indices.push_back(static_cast<uint16_t>(first + corner));
}

void GlobalRenderItem::addVertexBuffer(const engine::Vertex* corners, int quads)
{
    const int needed = getCount() + quads;
    const int room = static_cast<int>(m_indices.size() / 6);
    if (needed > room)
        setQuadsNum(std::max(needed, 2 * room));
    m_corners.insert(m_corners.end(), corners, corners + quads * 4);
}

void GlobalRenderItem::draw(const engine::DrawStyle& style) const
{
    if (!m_corners.empty())
        engine::SpriteBatcher::instance()->drawTriangles(style, m_corners.data(), getCount() * 4, m_indices.data(),
                                                         getCount() * 6);
}
