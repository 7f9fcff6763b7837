#pragma once

#include "Game/Fx/Particles/EmitterBase.h"
#include "Game/Fx/Particles/ParticleBase.h"

#include <memory>
#include <string>
#include <vector>

class SpriteTexture;

/// One puff that rises from a line.
class DustParticleV2 : public ParticleBase
{
public:
    static DustParticleV2* createParticle(const std::string& parameters, const std::string& texture);
    /// A copy; null for null.
    static DustParticleV2* createParticle(const DustParticleV2* prototype);
    static void deleteParticle(DustParticleV2* particle);

    void draw() override;
    void update() override;

    static inline ParamBase commonParam; ///< of all puffs
};

/// Dust puffs along up to four lines, whose ends are the numbers "line1_x0" to "line4_y1".
class DustEmitterV2 : public EmitterBase
{
public:
    DustEmitterV2(const std::string& parameters, const std::string& common, const std::string& particle,
                  const std::string& texture);
    ~DustEmitterV2() override;

    bool emit() override;
    void reset() override;
    void update() override;
    void render() override;

private:
    std::unique_ptr<DustParticleV2> m_prototype;
    std::vector<std::unique_ptr<DustParticleV2>> m_particles;
};
