#pragma once

#include "Game/UI/Fx/Particles/ParticleBase.h"
#include "Game/UI/Fx/Particles/ParticleEmitter.h"

/// One drop of fertilizer, which falls and comes to rest on the soil.
class FertilizerParticle : public ParticleBase
{
public:
    /// The common numbers are gravity, time and soil, the same for all drops.
    FertilizerParticle(const std::string& parameters, const std::string& common, const char* picture);

    void draw() override;
    void update() override;

private:
    static inline ParamBase commonParam;

    std::shared_ptr<SpriteTexture> m_picture;
    int m_opacity = 255;
};

/// Throws up fertilizer. It stays active as long as it lives.
class FertilizerEmitter : public ParticleEmitter<FertilizerParticle>
{
public:
    using ParticleEmitter::ParticleEmitter;
    bool emit() override;
    void update() override;
};
