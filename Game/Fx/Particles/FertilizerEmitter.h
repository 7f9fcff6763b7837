#pragma once

#include "Game/Fx/Particles/EmitterBase.h"
#include "Game/Fx/Particles/ParticleBase.h"

#include <memory>
#include <string>
#include <vector>

class SpriteTexture;

/// One drop of fertilizer, which falls and comes to rest on the soil.
class FertilizerParticle : public ParticleBase
{
public:
    static FertilizerParticle* createParticle(const std::string& parameters, const std::string& texture);
    /// A copy; null for null.
    static FertilizerParticle* createParticle(const FertilizerParticle* prototype);
    static void deleteParticle(FertilizerParticle* particle);

    void draw() override;
    void update() override;

    static inline ParamBase commonParam; ///< gravity, time and soil, the same for all drops
};

/// Throws up fertilizer. It stays active as long as it lives.
class FertilizerEmitter : public EmitterBase
{
public:
    FertilizerEmitter(const std::string& parameters, const std::string& common, const std::string& particle,
                      const std::string& texture);
    ~FertilizerEmitter() override;

    bool emit() override;
    void reset() override;
    void update() override;
    void render() override;

private:
    std::unique_ptr<FertilizerParticle> m_prototype;
    std::vector<std::unique_ptr<FertilizerParticle>> m_particles;
};
