#pragma once

#include "Engine/Particle/ParticleSystem.h"

#include <string>

/// Rain over the whole window.
class ParticleRain : public engine::ParticleSystem
{
public:
    static ParticleRain* node();
    bool init() override;
    bool initWithTotalParticles(unsigned count) override;
};

/// A short shower of fertilizer grains.
class ParticleFertilize : public engine::ParticleSystem
{
public:
    static ParticleFertilize* node();
    bool init() override;
    bool initWithTotalParticles(unsigned count) override;
};

/// Slow snow. With a snow alpha below 1 its flakes grow fainter with every frame.
class ParticleSnow : public engine::ParticleSystem
{
public:
    static ParticleSnow* node();
    bool init() override;
    bool initWithTotalParticles(unsigned count) override;

    void setSnowAlpha(float alpha) { m_snowAlpha = alpha; }
    float getSnowAlpha() const { return m_snowAlpha; }

protected:
    void updateQuad(engine::Particle& particle, const engine::Point& position) override;

private:
    float m_snowAlpha = 1;
};

/// One burst of a firework.
class ParticleFirework : public engine::ParticleSystem
{
public:
    static ParticleFirework* node();
    bool init() override;
    bool initWithTotalParticles(unsigned count) override;
};

/// Coloured sparkles where a finger touched.
class ParticleTouch : public engine::ParticleSystem
{
public:
    bool init() override;
    bool initWithTotalParticles(unsigned count) override;
};

/// Coloured sparkles of a laser beam.
class ParticleLaser : public engine::ParticleSystem
{
public:
    bool init() override;
    bool initWithTotalParticles(unsigned count) override;
};

/// Sparkles that rise from an active map object.
class ParticleActive : public engine::ParticleSystem
{
public:
    static ParticleActive* initWithNumber(unsigned count, const std::string& imageName);
    using engine::ParticleSystem::initWithTotalParticles;
    /// An empty name stands for the usual star.
    bool initWithTotalParticles(unsigned count, const std::string& imageName);
};

/// A burst of small stars.
class ParticleStar : public engine::ParticleSystem
{
public:
    bool init() override;
    bool initWithTotalParticles(unsigned count) override;
};
