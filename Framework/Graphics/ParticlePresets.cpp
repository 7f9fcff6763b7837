/*
 * Sets up ready-made particle effects. Each init() passes a fixed particle count to
 * initWithTotalParticles(), which first lets the base class set itself up, then hands a table of
 * settings to apply() and at last sets what the table doesn't hold, such as position or picture.
 * If the base class fails, nothing more is set and the caller gets false. Touch, laser and star
 * load a picture file by a fixed name, while the active sparkles look theirs up by name in several
 * places.
 */
#include "Framework/Graphics/ParticlePresets.h"

#include "Engine/Platform/Log.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Render/Texture.h"
#include "Engine/Render/TextureCache.h"
#include "Engine/Scene/Director.h"
#include "engine-additions/TextureSet.h"

#include <utility>

using namespace engine;

namespace
{
// These are the counts init() passes on. Rain, fertilizer and firework also work out their rate
// from the count; the others have a fixed rate, so there a change here must be weighed against
// rate and life.
constexpr unsigned rainDrops = 1000;
constexpr unsigned fertilizerGrains = 30;
constexpr unsigned snowFlakes = 1000;
constexpr unsigned fireworkSparks = 800;
constexpr unsigned touchSparkles = 10;
constexpr unsigned laserSparkles = 100;
constexpr unsigned stars = 200;

const char* const sparkle = "star_special.png";

/// A value and how far it varies either way.
struct Spread
{
    // A preset may give one number only, as in {253}; var then stays 0 and all particles get the
    // same value.
    float value = 0;
    float var = 0;
};

/// What the presets differ in. Seconds, points, degrees.
struct Preset
{
    // A preset that names no duration therefore runs on: rain, snow and the active sparkles do.
    float duration = ParticleSystem::endless;
    float rate = 0; ///< particles a second
    Spread life, angle, speed;
    Point gravity;
    Spread radialAccel, tangentialAccel;
    Spread startSize, endSize;
    // The zeros belong to startColorVar alone. A startColor that a preset leaves out is whatever
    // an empty Color4F is, and the same goes for endColor below.
    Color4F startColor, startColorVar = {0, 0, 0, 0};
    Color4F endColor, endColorVar = {0, 0, 0, 0};
    Spread startSpin, endSpin;
    bool isAdditive = false;
};

// Writes every setting, also those a preset leaves out, so nothing of an earlier setup remains in
// them. Position, its variation and the picture are not part of Preset and have to be set
// separately.
void apply(ParticleSystem& system, const Preset& preset)
{
    system.setDuration(preset.duration);
    system.setEmissionRate(preset.rate);
    system.setLife(preset.life.value);
    system.setLifeVar(preset.life.var);
    system.setAngle(preset.angle.value);
    system.setAngleVar(preset.angle.var);
    system.setSpeed(preset.speed.value);
    system.setSpeedVar(preset.speed.var);
    system.setGravity(preset.gravity);
    system.setRadialAccel(preset.radialAccel.value);
    system.setRadialAccelVar(preset.radialAccel.var);
    system.setTangentialAccel(preset.tangentialAccel.value);
    system.setTangentialAccelVar(preset.tangentialAccel.var);
    system.setStartSize(preset.startSize.value);
    system.setStartSizeVar(preset.startSize.var);
    system.setEndSize(preset.endSize.value);
    system.setEndSizeVar(preset.endSize.var);
    system.setStartColor(preset.startColor);
    system.setStartColorVar(preset.startColorVar);
    system.setEndColor(preset.endColor);
    system.setEndColorVar(preset.endColorVar);
    system.setStartSpin(preset.startSpin.value);
    system.setStartSpinVar(preset.startSpin.var);
    system.setEndSpin(preset.endSpin.value);
    system.setEndSpinVar(preset.endSpin.var);
    system.setAdditive(preset.isAdditive);
}

// posVar spreads the starting points around the emitter: {5, 5} means up to 5 points either way on
// both axes, and an empty one lets all particles start in the same place.
void moveAlong(ParticleSystem& system, const Point& posVar)
{
    system.setPosVar(posVar);
    system.setPositionType(ParticleSystem::PositionType::Relative);
}

/// A random part of a colour: one of so many values from `low` on, where 255 is full.
float randomPart(int steps, int low)
{
    // With 200 steps from 56 the whole numbers run from 56 to 255, so the result lies between 0.22
    // and 1. Dividing by 255.0 and not 255 keeps the fraction.
    return static_cast<float>((Random::next() % steps + low) / 255.0);
}

/// The region of a texture that holds the picture, also where it is stored turned.
void setPart(ParticleSystem& system, Texture* texture, Rect rect, bool isRotated)
{
    // The rect comes with the size of the upright picture. Stored turned, a picture of 20 x 50
    // covers 50 x 20 in the texture. Only the local copy is changed.
    if (isRotated)
        std::swap(rect.size.width, rect.size.height);
    system.setTextureWithRect(texture, rect);
}

/// Without its file an effect would just not be seen, so the log tells.
Texture* loadPicture(const char* file)
{
    Texture* const texture = TextureCache::instance()->load(file);
    if (!texture)
        logLine(LogLevel::Error, "texture", "no picture \"%s\"", file);
    return texture;
}

/// From the runtime atlas, a file or a sheet, whichever has it.
void setPicture(ParticleSystem& system, const std::string& name)
{
    // The first place that knows the name wins, so a picture in the atlas hides a file or a sheet
    // frame of the same name. If none knows it, the system's texture is left alone.
    TextureSet* const atlas = TextureSet::sharedInstance();
    Rect rect;
    // isRotate() isn't told which picture is meant, so ask it right after getTexture(), before any
    // other lookup in the atlas.
    if (Texture* const texture = atlas->getTexture(name, rect, false))
        setPart(system, texture, rect, atlas->isRotate());
    else if (Texture* const file = TextureCache::instance()->load(name))
        system.setTexture(file);
    else if (const SpriteFrame* const frame = SpriteFrameCache::instance()->frame(name))
        setPart(system, frame->getTexture(), frame->getRect(), frame->isRotated());
}
}

ParticleRain* ParticleRain::node()
{
    return make<ParticleRain>();
}

bool ParticleRain::init()
{
    return initWithTotalParticles(rainDrops);
}

bool ParticleRain::initWithTotalParticles(unsigned count)
{
    if (!ParticleSystem::initWithTotalParticles(count))
        return false;
    // Half the count a second at an average life of 2 seconds keeps about the whole count in the
    // air: 500 a second make 1000 drops. Change life and rate together.
    apply(*this, {.rate = static_cast<float>(count) / 2,
                  .life = {2, 1.1f},
                  .angle = {253},
                  .speed = {413, 45},
                  .gravity = {0, -162},
                  .startSize = {64, 4},
                  .endSize = {16},
                  .startSpin = {30},
                  .endSpin = {30},
                  .isAdditive = true});
    const Size window = Director::instance()->getWindowSize();
    setPosition({window.width / 2, window.height});
    // The angle of 253 is 17 degrees off straight down, so drops drift sideways, and they start
    // well beyond both edges. In a window 1000 wide they start between -1000 and 2000.
    setPosVar({window.width * 1.5f, 0});
    return true;
}

ParticleFertilize* ParticleFertilize::node()
{
    return make<ParticleFertilize>();
}

bool ParticleFertilize::init()
{
    return initWithTotalParticles(fertilizerGrains);
}

bool ParticleFertilize::initWithTotalParticles(unsigned count)
{
    if (!ParticleSystem::initWithTotalParticles(count))
        return false;
    // With the rate equal to the count and a duration of 1 second, each of the 30 grains goes out
    // once. At a content scale of 1, gravity alone would stop a grain's rise after 250 / 480 =
    // 0.52 seconds, so it goes up and comes down again within its life of 1 second.
    apply(*this, {.duration = 1,
                  .rate = static_cast<float>(count),
                  .life = {1},
                  .angle = {90, 8},
                  .speed = {250},
                  .gravity = {0, -480 * Director::instance()->getContentScaleFactor()},
                  .radialAccel = {20},
                  .startSize = {8},
                  .endSize = {sizeStaysTheSame},
                  .startColor = {0.5f, 0.5f, 0.5f, 1},
                  .startColorVar = {0.5f, 0.5f, 0.5f, 0},
                  .endColor = {0.1f, 0.1f, 0.1f, 0.8f},
                  .endColorVar = {0.1f, 0.1f, 0.1f, 0}});
    // Not taken from the window, as for rain and snow: where the shower goes up is left to whoever
    // places the node.
    setPosition({});
    return true;
}

ParticleSnow* ParticleSnow::node()
{
    return make<ParticleSnow>();
}

bool ParticleSnow::init()
{
    return initWithTotalParticles(snowFlakes);
}

bool ParticleSnow::initWithTotalParticles(unsigned count)
{
    if (!ParticleSystem::initWithTotalParticles(count))
        return false;
    // Here the rate doesn't follow the count. 5 flakes a second that live 45 seconds make about
    // 225 at a time, and 300 if all lived the full 60, so a greater count brings no more snow.
    apply(*this, {.rate = 5,
                  .life = {45, 15},
                  .angle = {-90, 10},
                  .speed = {10, 2},
                  .gravity = {0, -2},
                  .radialAccel = {0, 2},
                  .tangentialAccel = {0, 2},
                  .startSize = {10, 4},
                  .endSize = {sizeStaysTheSame},
                  .endColor = {1, 1, 1, 0}});
    const Size window = Director::instance()->getWindowSize();
    setPosition({window.width / 2, window.height});
    // Half a window either way from the middle covers exactly its width.
    setPosVar({window.width / 2, 0});
    return true;
}

void ParticleSnow::updateQuad(Particle& particle, const Point& position)
{
    // The factor changes the particle's own colour, so it adds up over the calls: 0.9 leaves 0.9,
    // then 0.81, then 0.73 of it. With 1 nothing changes. Other code that sets the colour later
    // undoes the fading.
    for (float* const part : {&particle.color.r, &particle.color.g, &particle.color.b, &particle.color.a})
        *part *= m_snowAlpha;
    // Comes last, so that the base class already gets the dimmed colour.
    ParticleSystem::updateQuad(particle, position);
}

ParticleFirework* ParticleFirework::node()
{
    return make<ParticleFirework>();
}

bool ParticleFirework::init()
{
    return initWithTotalParticles(fireworkSparks);
}

bool ParticleFirework::initWithTotalParticles(unsigned count)
{
    if (!ParticleSystem::initWithTotalParticles(count))
        return false;
    // Angles from 0 to 720 take in every direction, and speeds of 242 to 244 hardly differ, so the
    // sparks fly out as a ring. Blending is additive, where the black of endColor adds no light:
    // the sparks go dark although their alpha ends at 0.84.
    apply(*this, {.duration = 0.01f,
                  .rate = static_cast<float>(count) / 2,
                  .life = {2, 1.1f},
                  .angle = {360, 360},
                  .speed = {243, 1},
                  .gravity = {0, -162},
                  .startSize = {34, 38},
                  .endSize = {14},
                  .startColor = {0.89f, 0.56f, 0.36f, 1},
                  .startColorVar = {0.2f, 0.2f, 0.2f, 0.5f},
                  .endColor = {0, 0, 0, 0.84f},
                  .isAdditive = true});
    const Size window = Director::instance()->getWindowSize();
    setPosition({window.width / 2, window.height / 2});
    return true;
}

bool ParticleTouch::init()
{
    return initWithTotalParticles(touchSparkles);
}

bool ParticleTouch::initWithTotalParticles(unsigned count)
{
    if (!ParticleSystem::initWithTotalParticles(count))
        return false;
    // Drawn once for the whole system, and the preset gives no colour variation, so all sparkles
    // of one touch share a tint. Blue starts at 128, which keeps the tint from getting too dark.
    const float red = randomPart(200, 56);
    const float green = randomPart(255, 0);
    const float blue = randomPart(128, 128);
    // 20 a second for half a second make 10 sparkles, just the count that init() passes. Raise one
    // and the other has to follow.
    apply(*this, {.duration = 0.5f,
                  .rate = 20,
                  .life = {0.5f, 0.01f},
                  .angle = {0, 360},
                  .speed = {10, 5},
                  .startSize = {15},
                  .endSize = {2},
                  .startColor = {red, green, blue, 0.8f},
                  .endColor = {1, 1, 1, 0},
                  .endSpin = {90, 10}});
    moveAlong(*this, {5, 5});
    setTexture(loadPicture(sparkle));
    // This depends on the duration being limited, as an endless system doesn't finish. Don't hold
    // a plain pointer to the node beyond its end.
    setAutoRemoveOnFinish(true);
    return true;
}

bool ParticleLaser::init()
{
    return initWithTotalParticles(laserSparkles);
}

bool ParticleLaser::initWithTotalParticles(unsigned count)
{
    if (!ParticleSystem::initWithTotalParticles(count))
        return false;
    const float red = randomPart(200, 56);
    const float blue = randomPart(200, 56);
    // 100 a second for 1 second make the 100 of init(). Green is fixed at about half, so only red
    // and blue differ from beam to beam.
    apply(*this, {.duration = 1,
                  .rate = 100,
                  .life = {1, 0.01f},
                  .angle = {0, 360},
                  .speed = {120, 5},
                  .startSize = {15},
                  .endSize = {2},
                  .startColor = {red, 128 / 255.0f, blue, 0.8f},
                  .endColor = {1, 1, 1, 0},
                  .startSpin = {0, 5},
                  .endSpin = {300, 10}});
    moveAlong(*this, {5, 5});
    setTexture(loadPicture(sparkle));
    setAutoRemoveOnFinish(true);
    return true;
}

ParticleActive* ParticleActive::initWithNumber(unsigned count, const std::string& imageName)
{
    auto* const particles = new ParticleActive;
    // The node goes in together with the outcome of its init, so a failure is dealt with there.
    return autoreleased(particles, particles->initWithTotalParticles(count, imageName));
}

// Only this overload applies the preset. The one that takes just a count is the base class's own
// and leaves the sparkles without settings or picture.
bool ParticleActive::initWithTotalParticles(unsigned count, const std::string& imageName)
{
    if (!ParticleSystem::initWithTotalParticles(count))
        return false;
    // At 30 points a second for about 1.5 seconds, a sparkle rises some 45 points.
    apply(*this, {.rate = static_cast<float>(count),
                  .life = {1.5f, 0.25f},
                  .angle = {90},
                  .speed = {30, 5},
                  .startSize = {12},
                  .endSize = {8},
                  .endSpin = {180, 10}});
    moveAlong(*this, {30, 5});
    setPicture(*this, imageName.empty() ? "star_quickGrowing.png" : imageName);
    return true;
}

bool ParticleStar::init()
{
    return initWithTotalParticles(stars);
}

bool ParticleStar::initWithTotalParticles(unsigned count)
{
    if (!ParticleSystem::initWithTotalParticles(count))
        return false;
    // 25 a second for 1.9 seconds make about 47 stars, and as none lives longer than half a
    // second, only a dozen show at once. The count of 200 is no limit here.
    apply(*this, {.duration = 1.9f,
                  .rate = 25,
                  .life = {0.4f, 0.1f},
                  .angle = {0, 360},
                  .speed = {80, 20},
                  .startSize = {15},
                  .endSize = {5},
                  .endColor = {1, 1, 1, 0}});
    moveAlong(*this, {});
    setTexture(loadPicture("star_particle.png"));
    return true;
}
