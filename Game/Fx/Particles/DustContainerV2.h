#pragma once

#include "Engine/Scene/Node.h"
#include "Game/Fx/Particles/IndexPair.h"

#include <array>

class EmitterBase;

/// Shows dust puffs along the chosen edges of a footprint. Place it, start it, and then add it to its parent.
class DustContainerV2 : public engine::Node
{
public:
    DustContainerV2();
    ~DustContainerV2() override;

    /// From the container's position.
    void setVertices(const engine::Point& p0, const engine::Point& p1, const engine::Point& p2,
                     const engine::Point& p3);
    /// Off at first.
    void setLineState(int a, int b, bool on);
    bool getLineState(int a, int b) const;

    void onAnimationEnter();
    void onAnimationExit();
    void update(float dt) override;
    void draw() override;

private:
    std::array<engine::Point, 4> m_vertices;
    LineStates m_lines;
};
