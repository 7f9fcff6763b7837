#pragma once

#include "Game/UI/Fx/Particles/EmitterBase.h"

#include <vector>

/// An emitter whose particles are copies of one prototype.
template <class Particle> class ParticleEmitter : public EmitterBase
{
public:
    ParticleEmitter(const std::string& parameters, const Particle& prototype) : m_prototype(prototype)
    {
        parseData(parameters);
    }

    void reset() override
    {
        m_particles.clear();
        U("active", 1);
        U("size", 0);
        U("index", 0);
    }

    void render() override
    {
        for (Particle& particle : m_particles)
            particle.draw();
    }

protected:
    /// All that it may emit is out.
    bool isSpent() const { return Q("index") >= Q("capacity"); }
    Particle& add() { return m_particles.emplace_back(m_prototype); }
    void countEmitted(int count) { U("index", Q("index") + static_cast<float>(count)); }

    void updateParticles()
    {
        for (Particle& particle : m_particles)
            particle.update();
    }
    void countParticles() { U("size", static_cast<float>(m_particles.size())); }

    /// One tick of an effect that is over with its last particle.
    void updateUntilOver()
    {
        if (Q("active") == 0)
            return;
        updateParticles();
        std::erase_if(m_particles, [](const Particle& particle) { return particle.isOver(); });
        emit();
        countParticles();
        if (m_particles.empty())
            U("active", 0);
    }

    std::vector<Particle> m_particles;

private:
    Particle m_prototype;
};
