/*
 * Sets up a particle system that throws glowing orange sparks out from a point near the bottom
 * centre of the window. The work is in initWithTotalParticles, which init calls with 300
 * particles.
 */
#include "Game/Houses/Kitchen/CParticleBlending.h"

#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Session/Application/GameApplication.h"

CParticleBlending* CParticleBlending::create()
{
    return engine::make<CParticleBlending>();
}

bool CParticleBlending::init()
{
    return initWithTotalParticles(300);
}

bool CParticleBlending::initWithTotalParticles(unsigned count)
{
    // The base class has to succeed first, since the emission rate below is worked out from its
    // particle total.
    if (!ParticleSystem::initWithTotalParticles(count))
        return false;
    const auto scaled = [](float length) { return getApp()->getGraphicsContext()->adjustedScale(length); };
    setEmitterMode(0);
    setDuration(endless);
    setGravity({0, 0});
    setRadialAccel(0);
    setRadialAccelVar(0);
    setSpeed(scaled(112));
    setSpeedVar(scaled(388.1f));
    setAngle(0);
    setAngleVar(360);
    setPosition(engine::Director::instance()->getWindowSize().width / 2, 60);
    setPosVar({20, 20});
    setLife(0.592f);
    setLifeVar(0.329f);
    setStartSize(scaled(16));
    setStartSizeVar(scaled(32));
    setEndSize(0);
    setEndSizeVar(0);
    setStartColor({0.89f, 0.56f, 0.36f, 1});
    setStartColorVar({0.2f, 0.2f, 0.2f, 0.5f});
    setEndColor({0.74f, 0.31f, 0, 0.31f});
    setEndColorVar({0, 0, 0, 0});
    // Reads the life set above, so it has to follow setLife: 300 particles / 0.592 gives about 507
    // a second.
    setEmissionRate(static_cast<float>(getTotalParticles()) / getLife());
    setAdditive(true);
    return true;
}
