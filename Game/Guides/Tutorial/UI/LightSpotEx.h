#pragma once

#include "Engine/Scene/Layer.h"
#include "Framework/Graphics/PropertyProtocol.h"
#include "Framework/Graphics/SpriteTexture.h"

/// Draws darkness with a soft clear disc that can move.
class LightSpotEx : public engine::Layer, public PropertyProtocol<float>
{
public:
    static LightSpotEx* create();
    ~LightSpotEx() override;
    bool init() override;

    void setup(float x, float y, float radius);
    void moveTo(float x, float y, float duration);
    void scaleTo(float radius, float duration);
    void setOpacity(unsigned char opacity);
    float getX() const { return m_x; }
    float getY() const { return m_y; }
    float getRadius() const { return m_radius; }
    /// Off, it draws nothing.
    void toggle() { m_isOn = !m_isOn; }
    bool isOn() const { return m_isOn; }

    /// "light_x", "light_y" and "light_radius".
    void setProperty(const char* name, const float& value) override;
    void getProperty(const char* name, float& value) const override;
    /// A property's action runs on the spot, any other on its picture.
    engine::Action* runAction(engine::Action* action) override;
    void onEnter() override;
    void onExit() override;
    void draw() override;

private:
    float* findProperty(const char* name);

    engine::Ref<engine::Sprite> m_sprite; ///< not on stage, but its fades run
    SpriteTexture m_quad;
    float m_x = 0;
    float m_y = 0;
    float m_radius = 0;
    bool m_isOn = true;
};
