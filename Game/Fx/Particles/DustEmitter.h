#pragma once

#include "Game/Fx/Particles/EmitterBase.h"
#include "Game/Fx/Particles/ParticleBase.h"

#include <memory>
#include <string>
#include <vector>

class SpriteTexture;

/// One puff of a dust cloud.
class DustParticle : public ParticleBase
{
public:
    static DustParticle* createParticle(const std::string& parameters, const std::string& texture);
    /// A copy; null for null.
    static DustParticle* createParticle(const DustParticle* prototype);
    static void deleteParticle(DustParticle* particle);

    void draw() override;
    void update() override;

    static inline ParamBase commonParam; ///< of all puffs
};

/// A cloud of dust that builds upwards.
class DustEmitter : public EmitterBase
{
public:
    DustEmitter(const std::string& parameters, const std::string& common, const std::string& particle,
                const std::string& texture);
    ~DustEmitter() override;

    bool emit() override;
    void reset() override;
    void update() override;
    void render() override;

private:
    std::unique_ptr<DustParticle> m_prototype;
    std::vector<std::unique_ptr<DustParticle>> m_particles;
};
