#pragma once

#include "Game/UI/Fx/Particles/EmitterContainer.h"

#include <array>
#include <map>

/// Two corners of a footprint, numbered 0, 1, 3, 2 around it, in either order.
struct IndexPair
{
    int a = 0;
    int b = 0;

    bool operator==(const IndexPair& other) const
    {
        return (a == other.a && b == other.b) || (a == other.b && b == other.a);
    }
    /// The four edges differ in their sums. The two diagonals count as one pair.
    bool operator<(const IndexPair& other) const { return a + b < other.a + other.b; }
};

/// Shows an effect along the chosen edges of a footprint.
class OutlineContainer : public EmitterContainer
{
public:
    /// From the container's position.
    void setVertices(const engine::Point& p0, const engine::Point& p1, const engine::Point& p2, const engine::Point& p3)
    {
        m_vertices = {p0, p1, p2, p3};
    }
    /// Off at first.
    void setLineState(int a, int b, bool on);
    bool getLineState(int a, int b) const;

protected:
    using EmitterContainer::EmitterContainer;
    void prepare(EmitterBase& emitter) const override;

private:
    std::array<engine::Point, 4> m_vertices;
    std::map<IndexPair, bool> m_lines;
};
