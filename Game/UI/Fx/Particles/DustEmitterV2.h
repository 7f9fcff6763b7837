#pragma once

#include "Engine/Base/Geometry.h"
#include "Game/UI/Fx/Particles/DustEmitter.h"

/// One puff that rises from a line.
class DustParticleV2 : public DustParticle
{
public:
    using DustParticle::DustParticle;
    void draw() override;

protected:
    void move() override { add("y", Q("speed")); }
};

/// Up to four lines between the ends "line1_x0", "line1_y0", "line1_x1", "line1_y1" to "line4_y1" of an emitter.
class DustLines
{
public:
    struct Line
    {
        engine::Point from;
        engine::Point to;
    };

    /// The first one without its ends is also the end of the list.
    explicit DustLines(const EmitterBase& emitter);

    bool isEmpty() const { return m_lines.empty(); }
    const Line& pick() const;
    /// How many particles of an emitter's capacity fit on all lines together.
    int countFor(float capacity) const;
    /// A random step up or down, the further the longer the lines.
    float scatter(float damp) const;

private:
    std::vector<Line> m_lines;
    float m_share = 0; ///< the length, in units that a whole capacity is for
};

/// Dust puffs along lines.
class DustEmitterV2 : public ParticleEmitter<DustParticleV2>
{
public:
    using ParticleEmitter::ParticleEmitter;
    bool emit() override;
    void update() override { updateUntilOver(); }
};
