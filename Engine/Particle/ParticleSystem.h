#pragma once

#include "Engine/Base/Color.h"
#include "Engine/Render/Vertex.h"
#include "Engine/Scene/Node.h"

#include <vector>

namespace engine
{

class Texture;

/// One particle on its way. Positions count from the place of the emitter when it was born.
struct Particle
{
    Point position;
    Point emitter; ///< where the emitter was in its layer
    Color4F color;
    Color4F colorStep; ///< all steps are a second's
    float size = 0;
    float sizeStep = 0;
    float rotation = 0; ///< degrees, clockwise
    float rotationStep = 0;
    float timeLeft = 0; ///< seconds

    // By gravity.
    Point velocity;
    float radialAccel = 0;
    float tangentialAccel = 0;

    // Around the emitter.
    float angle = 0; ///< radians, counter-clockwise
    float angleStep = 0;
    float radius = 0;
    float radiusStep = 0;
};

/// Throws out many small pictures that fly, turn, change colour and fade.
///
/// Seconds, points, degrees (0 is right, counter-clockwise), colours from 0 to 1. A property with a "Var" beside it
/// varies by up to that much either way.
class ParticleSystem : public Node
{
public:
    enum class PositionType
    {
        Free,     ///< living particles stay where they are in the nearest layer above, which the player may pan
        Relative, ///< they move along with the emitter
        Grouped   ///< as Relative
    };
    static constexpr float endless = -1;          ///< a duration
    static constexpr float sizeStaysTheSame = -1; ///< an end size

    static ParticleSystem* create(unsigned totalParticles);

    ParticleSystem();
    ~ParticleSystem() override;

    bool init() override;
    virtual bool initWithTotalParticles(unsigned total);

    void update(float dt) override;
    void draw() override;

    /// Starts afresh: no particle, no time gone.
    void resetSystem();
    /// Lets the living particles finish and throws out no more.
    void stopSystem();
    bool isActive() const { return m_active; }
    unsigned getParticleCount() const { return static_cast<unsigned>(m_particles.size()); }

    virtual void setTexture(Texture* texture);
    /// Shows a part of the texture, in points.
    virtual void setTextureWithRect(Texture* texture, const Rect& rect);
    Texture* getTexture() const { return m_texture.get(); }

    /// Additive: source alpha and one. Otherwise what suits the texture, unless a blending was set by hand.
    void setAdditive(bool additive);
    bool isAdditive() const;
    void setBlendFunc(const BlendFunc& blend);
    BlendFunc getBlendFunc() const;

    /// 20,000 at the most.
    void setTotalParticles(unsigned total);
    unsigned getTotalParticles() const { return m_totalParticles; }
    /// Particles a second, while fewer than the total live.
    void setEmissionRate(float rate) { m_emissionRate = rate; }
    float getEmissionRate() const { return m_emissionRate; }
    void setDuration(float duration) { m_duration = duration; }
    float getDuration() const { return m_duration; }
    /// 0: thrown out and drawn by gravity; anything else: circling the emitter.
    void setEmitterMode(int mode) { m_emitterMode = mode; }
    int getEmitterMode() const { return m_emitterMode; }
    void setPositionType(PositionType type) { m_positionType = type; }
    PositionType getPositionType() const { return m_positionType; }
    /// Leaves its parent, with clean-up, after the last particle.
    void setAutoRemoveOnFinish(bool remove) { m_autoRemoveOnFinish = remove; }
    bool isAutoRemoveOnFinish() const { return m_autoRemoveOnFinish; }

    void setPosVar(const Point& var) { m_posVar = var; }
    Point getPosVar() const { return m_posVar; }
    void setGravity(const Point& gravity) { m_gravity = gravity; }
    Point getGravity() const { return m_gravity; }

    void setLife(float value) { m_life.value = value; }
    float getLife() const { return m_life.value; }
    void setLifeVar(float var) { m_life.var = var; }
    float getLifeVar() const { return m_life.var; }
    void setAngle(float value) { m_angle.value = value; }
    float getAngle() const { return m_angle.value; }
    void setAngleVar(float var) { m_angle.var = var; }
    float getAngleVar() const { return m_angle.var; }
    void setSpeed(float value) { m_speed.value = value; }
    float getSpeed() const { return m_speed.value; }
    void setSpeedVar(float var) { m_speed.var = var; }
    float getSpeedVar() const { return m_speed.var; }
    void setRadialAccel(float value) { m_radialAccel.value = value; }
    float getRadialAccel() const { return m_radialAccel.value; }
    void setRadialAccelVar(float var) { m_radialAccel.var = var; }
    float getRadialAccelVar() const { return m_radialAccel.var; }
    void setTangentialAccel(float value) { m_tangentialAccel.value = value; }
    float getTangentialAccel() const { return m_tangentialAccel.value; }
    void setTangentialAccelVar(float var) { m_tangentialAccel.var = var; }
    float getTangentialAccelVar() const { return m_tangentialAccel.var; }

    void setStartSize(float value) { m_startSize.value = value; }
    float getStartSize() const { return m_startSize.value; }
    void setStartSizeVar(float var) { m_startSize.var = var; }
    float getStartSizeVar() const { return m_startSize.var; }
    void setEndSize(float value) { m_endSize.value = value; }
    float getEndSize() const { return m_endSize.value; }
    void setEndSizeVar(float var) { m_endSize.var = var; }
    float getEndSizeVar() const { return m_endSize.var; }
    void setStartSpin(float value) { m_startSpin.value = value; }
    float getStartSpin() const { return m_startSpin.value; }
    void setStartSpinVar(float var) { m_startSpin.var = var; }
    float getStartSpinVar() const { return m_startSpin.var; }
    void setEndSpin(float value) { m_endSpin.value = value; }
    float getEndSpin() const { return m_endSpin.value; }
    void setEndSpinVar(float var) { m_endSpin.var = var; }
    float getEndSpinVar() const { return m_endSpin.var; }

    void setStartColor(const Color4F& value) { m_startColor = value; }
    Color4F getStartColor() const { return m_startColor; }
    void setStartColorVar(const Color4F& var) { m_startColorVar = var; }
    Color4F getStartColorVar() const { return m_startColorVar; }
    void setEndColor(const Color4F& value) { m_endColor = value; }
    Color4F getEndColor() const { return m_endColor; }
    void setEndColorVar(const Color4F& var) { m_endColorVar = var; }
    Color4F getEndColorVar() const { return m_endColorVar; }

    void setStartRadius(float value) { m_startRadius.value = value; }
    float getStartRadius() const { return m_startRadius.value; }
    void setStartRadiusVar(float var) { m_startRadius.var = var; }
    float getStartRadiusVar() const { return m_startRadius.var; }
    void setEndRadius(float value) { m_endRadius.value = value; }
    float getEndRadius() const { return m_endRadius.value; }
    void setEndRadiusVar(float var) { m_endRadius.var = var; }
    float getEndRadiusVar() const { return m_endRadius.var; }
    void setRotatePerSecond(float value) { m_rotatePerSecond.value = value; }
    float getRotatePerSecond() const { return m_rotatePerSecond.value; }
    void setRotatePerSecondVar(float var) { m_rotatePerSecond.var = var; }
    float getRotatePerSecondVar() const { return m_rotatePerSecond.var; }

protected:
    /// Makes the particle's corners; called for each living one after its move, with its place in this node's space.
    /// A subclass may change its colour first.
    virtual void updateQuad(Particle& particle, const Point& position);

private:
    struct Spread
    {
        float value = 0;
        float var = 0;

        float pick() const;
    };

    AffineTransform nodeToLayer() const;
    void emit(float dt);
    Particle born() const;
    void move(Particle& particle, float dt) const;
    void makeQuads();
    bool isColorMultiplied() const;

    Ref<Texture> m_texture;
    Rect m_textureRect; ///< points
    BlendFunc m_blend;
    std::vector<Particle> m_particles;
    std::vector<Quad> m_quads;
    Rect m_uvs;
    AffineTransform m_toLayer; ///< from here to where free particles stay, as of the last update

    Spread m_life, m_angle, m_speed, m_radialAccel, m_tangentialAccel;
    Spread m_startSize, m_endSize, m_startSpin, m_endSpin;
    Spread m_startRadius, m_endRadius, m_rotatePerSecond;
    Color4F m_startColor = {0, 0, 0, 0};
    Color4F m_startColorVar = {0, 0, 0, 0};
    Color4F m_endColor = {0, 0, 0, 0};
    Color4F m_endColorVar = {0, 0, 0, 0};
    Point m_posVar, m_gravity;

    unsigned m_totalParticles = 0;
    float m_emissionRate = 0;
    float m_duration = 0;
    float m_elapsed = 0;
    float m_owed = 0; ///< particles due, with the fraction of the next one
    int m_emitterMode = 0;
    PositionType m_positionType = PositionType::Free;
    bool m_blendByHand = false;
    bool m_autoRemoveOnFinish = false;
    bool m_active = true;
};

}
