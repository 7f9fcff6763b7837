/*
 * Scatters stars and an equal number of streaks over the area between the lines and the emitter's
 * place. Both are the same kind of particle, and a streak only has another picture and no spin.
 */
#include "Game/UI/Fx/Particles/StarDustEmitter.h"

#include "Framework/Graphics/Math/cgMath.h"

using cgMath::Rand;

StarDustParticle::StarDustParticle(const std::string& parameters, const char* star, const char* streak)
    : DustParticleV2(parameters, star), m_streak(particlePicture(streak))
{
}

void StarDustParticle::becomeStreak()
{
    m_picture = m_streak;
    U("rot_speed", 0);
}

bool StarDustEmitter::emit()
{
    const DustLines lines(*this);
    if (isSpent() || lines.isEmpty())
        return false;
    const int count = lines.countFor(Q("capacity"));
    // The first half of the particles stay stars, the second half become streaks. Only the stars
    // count towards capacity.
    for (int i = 0; i < 2 * count; ++i)
    {
        const DustLines::Line& line = lines.pick();
        const float t = Rand(0, 1);
        StarDustParticle& particle = add();
        particle.vary(*this);
        // The random factors pull a point of the line towards the origin, which fills the figure
        // instead of tracing its edge.
        particle.U("x", (1 - t) * line.from.x * Rand(0, 1) + t * line.to.x * Rand(0, 1));
        particle.U("y", (1 - t) * line.from.y * Rand(0, 1) + t * line.to.y * Rand(0, 1) + lines.scatter(Q("damp_y")));
        if (i >= count)
            particle.becomeStreak();
    }
    countEmitted(count);
    return true;
}
