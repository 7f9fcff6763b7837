#pragma once

#include "Engine/Particle/ParticleSystem.h"

/// Short bright burst between the two materials of a dish.
class CParticleBlending : public engine::ParticleSystem
{
public:
    static CParticleBlending* create();

    bool init() override;
    bool initWithTotalParticles(unsigned count) override;
};
