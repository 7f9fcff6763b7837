#pragma once

#include "Game/UI/Fx/Particles/ParticleBase.h"
#include "Game/UI/Fx/Particles/ParticleEmitter.h"

/// One ray of a burst.
class FireworkParticle : public ParticleBase
{
public:
    FireworkParticle(const std::string& parameters, const char* picture);

    void draw() override;
    void update() override;

private:
    std::shared_ptr<SpriteTexture> m_picture;
};

/// One burst of rays, which grow and fade together.
class FireworkEmitter : public ParticleEmitter<FireworkParticle>
{
public:
    using ParticleEmitter::ParticleEmitter;
    bool emit() override;
    void reset() override;
    void update() override;
    void render() override;
};
