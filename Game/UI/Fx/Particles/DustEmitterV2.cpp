/*
 * Scatters dust puffs over as many as four lines given by the emitter's named numbers. Each emit()
 * reads the lines afresh into a DustLines, which sets the number of puffs by total length and
 * picks a line for each puff. The puffs then rise straight up and otherwise live like those of
 * DustEmitter.
 */
#include "Game/UI/Fx/Particles/DustEmitterV2.h"

#include "Engine/Platform/Random.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/Math/cgMath.h"

using cgMath::Rand;

void DustParticleV2::draw()
{
    drawPicture(*m_picture, Q("scale") / Zentik::getEngine()->getGraphicsContext()->adjustedScale(1));
}

DustLines::DustLines(const EmitterBase& emitter)
{
    constexpr int unset = -999999;
    constexpr float lengthForCapacity = 200;
    for (const char* const line : {"line1_", "line2_", "line3_", "line4_"})
    {
        const auto get = [&](const char* end) { return emitter.Q(std::string(line) + end); };
        const Line ends{{get("x0"), get("y0")}, {get("x1"), get("y1")}};
        for (const float place : {ends.from.x, ends.from.y, ends.to.x, ends.to.y})
            if (static_cast<int>(place) == unset)
                return;
        m_lines.push_back(ends);
        // Lines of 300 and 100 add up to a share of 2, so a capacity of 20 yields 40 puffs.
        m_share += ends.from.distance(ends.to) / lengthForCapacity;
    }
}

const DustLines::Line& DustLines::pick() const
{
    // Each line is equally likely whatever its length, so short lines are covered more densely.
    // The list must not be empty, which emit() checks first.
    return m_lines[static_cast<size_t>(engine::Random::next()) % m_lines.size()];
}

int DustLines::countFor(float capacity) const
{
    return static_cast<int>(capacity * m_share);
}

float DustLines::scatter(float damp) const
{
    // A share of 2 and a damp of 10 shift a puff by up to 10 either way.
    return m_share * Rand(-0.5f, 0.5f) * damp;
}

bool DustEmitterV2::emit()
{
    const DustLines lines(*this);
    if (isSpent() || lines.isEmpty())
        return false;
    const int count = lines.countFor(Q("capacity"));
    for (int i = 0; i < count; ++i)
    {
        const DustLines::Line& line = lines.pick();
        const engine::Point place = line.from + (line.to - line.from) * Rand(0, 1);
        DustParticleV2& puff = add();
        puff.vary(*this);
        puff.U("x", place.x);
        puff.U("y", place.y + lines.scatter(Q("damp_y")));
    }
    countEmitted(count);
    return true;
}
