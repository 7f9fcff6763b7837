#pragma once

#include "Game/Fx/Particles/EmitterBase.h"
#include "Game/Fx/Particles/ParticleBase.h"

#include <memory>
#include <string>
#include <vector>

class SpriteTexture;

/// One rising star, or a streak.
class StarDustParticle : public ParticleBase
{
public:
    enum Kind
    {
        Star = 0,
        Streak = 1
    };

    static StarDustParticle* createParticle(const std::string& parameters, const std::string& starTexture,
                                            const std::string& streakTexture);
    /// A copy of another kind; null for null.
    static StarDustParticle* createParticle(const StarDustParticle* prototype, int kind);
    static void deleteParticle(StarDustParticle* particle);

    void draw() override;
    void update() override;

    static inline ParamBase commonParam; ///< of all stars and streaks
};

/// Stars and streaks over an area that up to four lines outline, as in DustEmitterV2.
class StarDustEmitter : public EmitterBase
{
public:
    StarDustEmitter(const std::string& parameters, const std::string& common, const std::string& particle,
                    const std::string& starTexture, const std::string& streakTexture);
    ~StarDustEmitter() override;

    bool emit() override;
    void reset() override;
    void update() override;
    void render() override;

private:
    std::unique_ptr<StarDustParticle> m_prototype;
    std::vector<std::unique_ptr<StarDustParticle>> m_particles;
};
