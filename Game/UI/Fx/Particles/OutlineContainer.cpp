/*
 * Remembers which edges are on and writes their ends into the emitter's line numbers. That happens
 * once, as the effect starts, so later changes don't reach a running effect.
 */
#include "Game/UI/Fx/Particles/OutlineContainer.h"

#include "Game/UI/Fx/Particles/EmitterBase.h"

void OutlineContainer::setLineState(int a, int b, bool on)
{
    m_lines[{a, b}] = on;
}

bool OutlineContainer::getLineState(int a, int b) const
{
    const auto found = m_lines.find({a, b});
    return found != m_lines.end() && found->second;
}

void OutlineContainer::prepare(EmitterBase& emitter) const
{
    int number = 0;
    for (const auto& [ends, on] : m_lines)
    {
        if (!on)
            continue;
        // Edges that are off use up no number: with only 0-2 and 2-3 on, these become line1 and
        // line2.
        const std::string line = "line" + std::to_string(++number) + "_";
        const engine::Point& from = m_vertices.at(static_cast<size_t>(ends.a));
        const engine::Point& to = m_vertices.at(static_cast<size_t>(ends.b));
        emitter.U(line + "x0", from.x);
        emitter.U(line + "y0", from.y);
        emitter.U(line + "x1", to.x);
        emitter.U(line + "y1", to.y);
    }
}
