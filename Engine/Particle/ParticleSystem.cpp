/*
 * Runs a particle emitter. Each update moves the living particles, removes the expired ones, emits
 * new ones and rebuilds a quad for each; draw() only hands the finished quads over, so a new
 * texture rectangle shows after the next update. Positions are relative to the emitter. With the
 * Free type a particle also remembers where in the layer the emitter stood at its birth, which
 * lets it stay behind when the emitter moves on.
 */
#include "Engine/Particle/ParticleSystem.h"

#include "Engine/Platform/Log.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/ShaderProgram.h"
#include "Engine/Render/SpriteBatcher.h"
#include "Engine/Render/Texture.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Layer.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace engine
{
namespace
{
constexpr float radians = std::numbers::pi_v<float> / 180;
constexpr BlendFunc additiveBlend = {0x0302, 1};

/// After the nodes that the emitter may follow.
constexpr int updatePriority = 1;

Point onCircle(float angle, float radius)
{
    return {std::cos(angle) * radius, std::sin(angle) * radius};
}

float channel(float value, float var)
{
    // The variance goes to both sides: 0.5 with 0.2 gives 0.3 to 0.7, while 0.9 with 0.2 ends at
    // 1.
    return std::clamp(value + var * Random::between(-1, 1), 0.f, 1.f);
}

Color4F pickColor(const Color4F& value, const Color4F& var)
{
    return {channel(value.r, var.r), channel(value.g, var.g), channel(value.b, var.b), channel(value.a, var.a)};
}

uint8_t toByte(float value)
{
    // Adding 0.5 rounds to the nearest byte, so 0.5 becomes 128. The clamp comes first because a
    // float outside the byte's range has no defined conversion.
    return static_cast<uint8_t>(std::clamp(value, 0.f, 1.f) * 255 + 0.5f);
}
}

float ParticleSystem::Spread::pick() const
{
    // Not limited: 1 with a variance of 2 can give -1. born() cuts lifetimes and sizes off at 0
    // itself.
    return value + var * Random::between(-1, 1);
}

ParticleSystem* ParticleSystem::create(unsigned totalParticles)
{
    ParticleSystem* system = new ParticleSystem;
    return autoreleased(system, system->initWithTotalParticles(totalParticles));
}

ParticleSystem::ParticleSystem() = default;
ParticleSystem::~ParticleSystem() = default;

bool ParticleSystem::init()
{
    return initWithTotalParticles(0);
}

bool ParticleSystem::initWithTotalParticles(unsigned total)
{
    setTotalParticles(total);
    scheduleUpdate(updatePriority);
    return true;
}

void ParticleSystem::setTotalParticles(unsigned total)
{
    constexpr unsigned most = 20000;
    if (total > most)
        logLine(LogLevel::Error, "Particle", "%u particles at once are too many: %u must do", total, most);
    // A lower limit removes no living particle; emit() just finds no room until enough have
    // expired.
    m_totalParticles = std::min(total, most);
}

void ParticleSystem::resetSystem()
{
    m_particles.clear();
    m_quads.clear();
    m_elapsed = 0;
    m_owed = 0;
    m_active = true;
}

void ParticleSystem::stopSystem()
{
    // Stops only the emission. Living particles go on to the end of their time.
    m_active = false;
}

void ParticleSystem::setTexture(Texture* texture)
{
    setTextureWithRect(texture, texture ? Rect({}, texture->getContentSize()) : Rect());
}

void ParticleSystem::setTextureWithRect(Texture* texture, const Rect& rect)
{
    m_texture = texture;
    m_textureRect = rect;
}

void ParticleSystem::setAdditive(bool additive)
{
    // False gives the choice back to the texture, as m_blend is then not read.
    m_blendByHand = additive;
    m_blend = additiveBlend;
}

bool ParticleSystem::isAdditive() const
{
    return getBlendFunc() == additiveBlend;
}

void ParticleSystem::setBlendFunc(const BlendFunc& blend)
{
    m_blendByHand = true;
    m_blend = blend;
}

BlendFunc ParticleSystem::getBlendFunc() const
{
    if (m_blendByHand)
        return m_blend;
    return m_texture ? m_texture->getBlendFunc() : BlendFunc{};
}

/// Without a layer the world takes its place.
AffineTransform ParticleSystem::nodeToLayer() const
{
    AffineTransform transform = getNodeToParentTransform();
    // Ends below the nearest layer and leaves its own transform out, so free particles still move
    // along when the layer scrolls.
    for (const Node* above = getParent(); above && !dynamic_cast<const Layer*>(above); above = above->getParent())
        transform = transform.concatenate(above->getNodeToParentTransform());
    return transform;
}

void ParticleSystem::update(float dt)
{
    // Taken once, before emit() and makeQuads(), so that both use the same transform and a new
    // particle appears exactly at the emitter.
    if (m_positionType == PositionType::Free)
        m_toLayer = nodeToLayer();
    for (Particle& particle : m_particles)
        move(particle, dt);
    std::erase_if(m_particles, [](const Particle& particle) { return particle.timeLeft <= 0; });
    // Comes after the moving and removing, so a new particle is first drawn at its place of birth,
    // even one with a lifetime of 0.
    if (m_active)
        emit(dt);
    makeQuads();

    // Must stay last: the removal may let go of the last reference to the system.
    if (m_autoRemoveOnFinish && !m_active && m_particles.empty())
        removeFromParent();
}

void ParticleSystem::emit(float dt)
{
    // Counts only the part of the step that lies within the duration: with a duration of 1, 0.9
    // elapsed and a step of 0.3, particles are emitted for 0.1. The step must not be negative.
    const float time = m_duration == endless ? dt : std::clamp(m_duration - m_elapsed, 0.f, dt);
    m_elapsed += dt;
    if (m_duration != endless && m_elapsed >= m_duration)
        m_active = false;

    // What finds no room is not made up for later.
    const float room = static_cast<float>(m_totalParticles) - static_cast<float>(m_particles.size());
    // Fractions carry over: 50 a second at 60 updates a second owes 0.83, which emits nothing,
    // then 1.67, which emits one and keeps 0.67. The room is negative after the limit was lowered
    // below the number of living particles, hence the inner max.
    m_owed = std::clamp(m_owed + m_emissionRate * time, 0.f, std::max(room, 0.f));
    for (; m_owed >= 1; --m_owed)
        m_particles.push_back(born());
}

Particle ParticleSystem::born() const
{
    Particle particle;
    particle.timeLeft = std::max(0.f, m_life.pick());
    // Turns a whole change into a rate: from size 10 to 30 in 2 seconds is 10 a second. A lifetime
    // of 0 gives a rate of 0 instead of a division by zero.
    const float perSecond = particle.timeLeft > 0 ? 1 / particle.timeLeft : 0;

    particle.position = {m_posVar.x * Random::between(-1, 1), m_posVar.y * Random::between(-1, 1)};
    if (m_positionType == PositionType::Free)
        particle.emitter = m_toLayer.apply(Point());

    const Color4F end = pickColor(m_endColor, m_endColorVar);
    const Color4F start = pickColor(m_startColor, m_startColorVar);
    particle.color = start;
    particle.colorStep = {(end.r - start.r) * perSecond, (end.g - start.g) * perSecond, (end.b - start.b) * perSecond,
                          (end.a - start.a) * perSecond};

    particle.size = std::max(0.f, m_startSize.pick());
    if (m_endSize.value != sizeStaysTheSame)
        particle.sizeStep = (std::max(0.f, m_endSize.pick()) - particle.size) * perSecond;
    particle.rotation = m_startSpin.pick();
    particle.rotationStep = (m_endSpin.pick() - particle.rotation) * perSecond;

    particle.angle = m_angle.pick() * radians;
    if (m_emitterMode == 0)
    {
        particle.velocity = onCircle(particle.angle, m_speed.pick());
        particle.radialAccel = m_radialAccel.pick();
        particle.tangentialAccel = m_tangentialAccel.pick();
        return particle;
    }
    particle.radius = m_startRadius.pick();
    particle.radiusStep = (m_endRadius.pick() - particle.radius) * perSecond;
    particle.angleStep = m_rotatePerSecond.pick() * radians;
    // The circle is added to the scattered start, which thus becomes its centre.
    particle.position += onCircle(particle.angle, particle.radius);
    return particle;
}

void ParticleSystem::move(Particle& particle, float dt) const
{
    particle.timeLeft -= dt;
    if (m_emitterMode == 0)
    {
        const float distance = particle.position.length();
        // At the emitter itself there is no direction, so both accelerations drop out and only
        // gravity acts.
        const Point outwards = distance > 0 ? particle.position / distance : Point();
        const Point sideways(-outwards.y, outwards.x);
        particle.velocity += (m_gravity + outwards * particle.radialAccel + sideways * particle.tangentialAccel) * dt;
        particle.position += particle.velocity * dt;
    }
    else
    {
        // The position holds centre and circle in one. The old offset has to come off before angle
        // and radius change, or the centre would drift.
        particle.position -= onCircle(particle.angle, particle.radius);
        particle.angle += particle.angleStep * dt;
        particle.radius += particle.radiusStep * dt;
        particle.position += onCircle(particle.angle, particle.radius);
    }

    particle.color.r += particle.colorStep.r * dt;
    particle.color.g += particle.colorStep.g * dt;
    particle.color.b += particle.colorStep.b * dt;
    particle.color.a += particle.colorStep.a * dt;
    particle.size = std::max(0.f, particle.size + particle.sizeStep * dt);
    particle.rotation += particle.rotationStep * dt;
}

void ParticleSystem::makeQuads()
{
    // Cleared before the check, so that without a texture or particles no old quads are left to
    // draw.
    m_quads.clear();
    if (!m_texture || m_particles.empty())
        return;
    // The rectangle is in points and the texture's size in pixels. At a factor of 2, a texture 512
    // pixels wide is 256 points, so a rectangle at 64 with a width of 128 starts at 0.25 and spans
    // 0.5.
    const float factor = Director::instance()->getContentScaleFactor();
    const float wide = static_cast<float>(std::max(1, m_texture->getPixelsWide())) / factor;
    const float high = static_cast<float>(std::max(1, m_texture->getPixelsHigh())) / factor;
    m_uvs = {m_textureRect.minX() / wide, m_textureRect.minY() / high, m_textureRect.size.width / wide,
             m_textureRect.size.height / high};

    const bool isFree = m_positionType == PositionType::Free;
    const AffineTransform fromLayer = isFree ? m_toLayer.inverse() : AffineTransform();
    // Brings the place of birth into the emitter's present coordinates: if the emitter has moved
    // 10 to the right, the particle is shifted by -10 and stays where it was. Its offset from
    // there still turns and scales with the emitter.
    for (Particle& particle : m_particles)
        updateQuad(particle, isFree ? particle.position + fromLayer.apply(particle.emitter) : particle.position);
}

/// The colours of a premultiplied picture take the opacity in, where the blending doesn't.
bool ParticleSystem::isColorMultiplied() const
{
    // Needs a texture, which makeQuads() checks before any quad is made.
    return m_texture->hasPremultipliedAlpha() && getBlendFunc().source == 1;
}

void ParticleSystem::updateQuad(Particle& particle, const Point& position)
{
    const Color4F& color = particle.color;
    // At an opacity of 0.5 a full red becomes 128 instead of 255; the opacity itself is 128 either
    // way.
    const float share = isColorMultiplied() ? std::clamp(color.a, 0.f, 1.f) : 1;
    const Color4B bytes(toByte(color.r * share), toByte(color.g * share), toByte(color.b * share), toByte(color.a));

    // Half an edge, with up a quarter turn from it: size 20 without rotation gives (10, 0) and (0,
    // 10). The minus makes positive rotations clockwise. The quad is square whatever the shape of
    // the texture rectangle.
    const Point right = onCircle(-particle.rotation * radians, particle.size / 2);
    const Point up(-right.y, right.x);
    const auto corner = [&](const Point& at, float u, float v) { return Vertex{{at.x, at.y, 0}, bytes, {u, v}}; };
    // Lower left, lower right, upper left, upper right. The lower corners take the larger v, as
    // the texture's rows run downwards.
    m_quads.push_back({corner(position - right - up, m_uvs.minX(), m_uvs.maxY()),
                       corner(position + right - up, m_uvs.maxX(), m_uvs.maxY()),
                       corner(position - right + up, m_uvs.minX(), m_uvs.minY()),
                       corner(position + right + up, m_uvs.maxX(), m_uvs.minY())});
}

void ParticleSystem::draw()
{
    // All particles share texture, blending and shader, so one call draws them.
    if (m_texture && !m_quads.empty())
        SpriteBatcher::instance()->draw({m_texture, getBlendFunc(), getShaderProgram()}, m_quads.data(),
                                        static_cast<int>(m_quads.size()));
}
}
