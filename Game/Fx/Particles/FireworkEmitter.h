#pragma once

#include "Game/Fx/Particles/EmitterBase.h"
#include "Game/Fx/Particles/ParticleBase.h"

#include <memory>
#include <string>
#include <vector>

class SpriteTexture;

/// One ray of a burst.
class FireworkParticle : public ParticleBase
{
public:
    static FireworkParticle* createParticle(const std::string& parameters, const std::string& texture);
    /// A copy; null for null.
    static FireworkParticle* createParticle(const FireworkParticle* prototype);
    static void deleteParticle(FireworkParticle* particle);

    void draw() override;
    void update() override;
};

/// One burst of rays, which grow and fade together.
class FireworkEmitter : public EmitterBase
{
public:
    FireworkEmitter(const std::string& parameters, const std::string& particle, const std::string& texture);
    ~FireworkEmitter() override;

    bool emit() override;
    void reset() override;
    void update() override;
    void render() override;

private:
    std::unique_ptr<FireworkParticle> m_prototype;
    std::vector<std::unique_ptr<FireworkParticle>> m_particles;
};
