#pragma once

#include "Game/UI/Fx/Particles/ParticleBase.h"
#include "Game/UI/Fx/Particles/ParticleEmitter.h"

/// One puff of a dust cloud. It waits for its turn, and drifts while it fades in and out.
class DustParticle : public ParticleBase
{
public:
    DustParticle(const std::string& parameters, const char* picture);

    /// Chooses its look and speed at random, within the emitter's limits.
    void vary(const EmitterBase& emitter);
    void draw() override { drawPicture(*m_picture, Q("scale")); }
    void update() override;
    bool isOver() const { return Q("die") != 0; }

protected:
    virtual void move();
    void drawPicture(SpriteTexture& picture, float scale) const;

    std::shared_ptr<SpriteTexture> m_picture;
};

/// A cloud of dust that builds upwards.
class DustEmitter : public ParticleEmitter<DustParticle>
{
public:
    using ParticleEmitter::ParticleEmitter;
    bool emit() override;
    void update() override { updateUntilOver(); }
};
