#pragma once

#include "Engine/Scene/Layer.h"
#include "Framework/Graphics/SpriteTexture.h"

#include <cstdint>

/// Darkens the window except for a soft hole around a point, which may also be all that takes touches. It shows only
/// while GlobalData::getIsLightOn() is true, and making one switches that on.
class LightSpot : public engine::Layer
{
public:
    /// Inner and outer are fractions of the radius between which it grows dark. Null without a texture.
    static LightSpot* create(float inner, float outer, int darkness = 100);
    /// Wider than tall.
    static LightSpot* createOval(float inner, float outer, float spread, float sizeFactor, int darkness = 100);
    LightSpot();
    ~LightSpot() override;

    /// Moves the hole to a point of the layer. Locked, touches beside it go nowhere.
    void setup(float x, float y, float radius, bool lockTouch, bool fadeIn, bool popIn);
    float getX() const { return m_x; }
    float getY() const { return m_y; }
    float getRadius() const { return m_radius; }
    bool isInLightArea(const engine::Point& point) const;

    void setOpacity(uint8_t opacity);
    /// Runs on the hole: a fade changes the darkness.
    engine::Action* runAction(engine::Action* action) override;
    /// Of its touches.
    void setPriority(int priority);
    int getPriority() const { return m_priority; }
    void setLockTouch(bool lock) { m_lockTouch = lock; }
    void setLockAllTouch(bool lock) { m_lockAllTouch = lock; }
    bool isLockingTouch() const { return isVisible() && (m_lockTouch || m_lockAllTouch); }

    /// The hole has one scale for both directions; only this and setScaleX() change it.
    void setScale(float scale) override;
    void setScaleX(float scale) override { setScale(scale); }
    void setScaleY(float) override {}
    float getScale() const override { return m_scale; }
    float getScaleX() const override { return m_scale; }
    float getScaleY() const override { return m_scale; }

    void onEnter() override;
    void onExit() override;
    void refresh() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch*, engine::Event*) override {}
    void ccTouchEnded(engine::Touch*, engine::Event*) override {}

    /// The hole's texture: clear within the inner part of its half, dark beyond the outer one.
    struct Shape
    {
        float inner;
        float outer;
        float spread; ///< 0 is round
        int darkness;
        int size; ///< points
    };
    /// Null when there is no memory for it.
    static engine::Texture* createTexture(const Shape& shape);

private:
    using engine::Layer::init;
    bool init(const Shape& shape);
    void listen();
    void readSpot();

    engine::Ref<engine::Sprite> m_spot; ///< not on stage, but its fades run
    SpriteTexture m_hole;
    int m_size = 0; ///< of the hole's texture, points

    float m_x = 0;
    float m_y = 0;
    float m_radius = 0;
    float m_scale = 1;
    int m_priority = -129;
    bool m_lockTouch = false;
    bool m_lockAllTouch = false;
};
