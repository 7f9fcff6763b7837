/*
 * Draws a texture with a clear disc, scaled to a centre and radius that can change. Moves and
 * resizes are actions that change the three named floats, and draw() reads those floats anew each
 * time. The sprite holds only the picture and its opacity; it is no child of the layer, so
 * entering, leaving and cleaning up are passed on to it by hand.
 */
#include "Game/Guides/Tutorial/UI/LightSpotEx.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Render/Texture.h"
#include "Framework/Graphics/ChangeTo.h"
#include "Game/UI/Fx/LightSpot.h"

#include <string_view>

namespace
{
constexpr int textureSize = 128; ///< points
}

LightSpotEx* LightSpotEx::create()
{
    return engine::make<LightSpotEx>();
}

LightSpotEx::~LightSpotEx() = default;

bool LightSpotEx::init()
{
    constexpr float inner = 0.65f;
    constexpr float outer = 0.95f;
    constexpr int darkness = 128;
    engine::Texture* const texture = LightSpot::createTexture({inner, outer, 0, darkness, textureSize});
    if (!Layer::init() || !texture)
        return false;
    m_sprite = engine::Sprite::create(texture);
    return m_sprite;
}

void LightSpotEx::setup(float x, float y, float radius)
{
    m_x = x;
    m_y = y;
    m_radius = radius;
}

void LightSpotEx::moveTo(float x, float y, float duration)
{
    runAction(ChangeTo<float>::create(duration, "light_x", x));
    runAction(ChangeTo<float>::create(duration, "light_y", y));
}

void LightSpotEx::scaleTo(float radius, float duration)
{
    runAction(ChangeTo<float>::create(duration, "light_radius", radius));
}

void LightSpotEx::setOpacity(unsigned char opacity)
{
    m_sprite->setOpacity(opacity);
}

float* LightSpotEx::findProperty(const char* name)
{
    const std::string_view property = name;
    // An unknown name gives null, so the setter does nothing and the getter leaves the caller's
    // value alone.
    return property == "light_x"        ? &m_x
           : property == "light_y"      ? &m_y
           : property == "light_radius" ? &m_radius
                                        : nullptr;
}

void LightSpotEx::setProperty(const char* name, const float& value)
{
    if (float* const property = findProperty(name))
        *property = value;
}

void LightSpotEx::getProperty(const char* name, float& value) const
{
    if (const float* const property = const_cast<LightSpotEx*>(this)->findProperty(name))
        value = *property;
}

engine::Action* LightSpotEx::runAction(engine::Action* action)
{
    // The moving floats belong to this layer, but a fade has to change the sprite's opacity, so it
    // runs there.
    if (dynamic_cast<ChangeTo<float>*>(action))
        return Layer::runAction(action);
    return m_sprite->runAction(action);
}

void LightSpotEx::onEnter()
{
    Layer::onEnter();
    m_sprite->onEnter();
}

void LightSpotEx::onExit()
{
    m_sprite->onExit();
    m_sprite->cleanup();
    Layer::onExit();
}

void LightSpotEx::draw()
{
    constexpr float noDisc = 1.0f / 256;
    if (!m_isOn)
        return;
    // A radius of 64 draws the 128-point texture at scale 1, and 32 at 0.5. At zero or less it
    // shrinks to half a point instead of to nothing.
    const float scale = m_radius > 0 ? 2 * m_radius / static_cast<float>(textureSize) : noDisc;
    m_quad.initFromSprite(m_sprite);
    m_quad.updateBlendFunc();
    m_quad.setScale(scale, scale);
    m_quad.drawAtFull(m_x, m_y);
}
