#pragma once

#include "Game/UI/Fx/Particles/DustEmitterV2.h"

/// One rising star, or a streak.
class StarDustParticle : public DustParticleV2
{
public:
    StarDustParticle(const std::string& parameters, const char* star, const char* streak);

    /// It is a star until then.
    void becomeStreak();
    void draw() override { drawPicture(*m_picture, Q("scale")); }

private:
    std::shared_ptr<SpriteTexture> m_streak;
};

/// Stars and streaks all over the figure that lines make around the emitter's place.
class StarDustEmitter : public ParticleEmitter<StarDustParticle>
{
public:
    using ParticleEmitter::ParticleEmitter;
    bool emit() override;
    void update() override { updateUntilOver(); }
};
