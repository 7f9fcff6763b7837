/*
 * Lays a black texture with a clear middle over the layer and can hold back touches outside that
 * middle. The texture goes into m_spot, a sprite that is never added to the layer but carries
 * opacity and fades. On each refresh() readSpot() copies the sprite into m_hole, which is what
 * gets drawn, at the point and radius that setup() stored. Scale belongs to the layer itself, so
 * fades run on the sprite while the pop-in runs on the layer.
 */
#include "Game/UI/Fx/LightSpot.h"

#include "Engine/Action/Ease.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Motion.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/Texture.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/GameUtil.h"

#include <algorithm>

using engine::Director;
using engine::Point;

namespace
{
constexpr int usualSize = 128;
}

LightSpot* LightSpot::create(float inner, float outer, int darkness)
{
    auto* const spot = new LightSpot;
    return engine::autoreleased(spot, spot->init({inner, outer, 0, darkness, usualSize}));
}

LightSpot* LightSpot::createOval(float inner, float outer, float spread, float sizeFactor, int darkness)
{
    auto* const spot = new LightSpot;
    // In points along one side: a factor of 1.5 gives 192.
    const int size = static_cast<int>(sizeFactor * static_cast<float>(usualSize));
    return engine::autoreleased(spot, spot->init({inner, outer, spread, darkness, size}));
}

LightSpot::LightSpot() = default;

LightSpot::~LightSpot() = default;

engine::Texture* LightSpot::createTexture(const Shape& shape)
{
    // The texture is built in pixels, while m_size stays in points for setScale().
    const int side = static_cast<int>(static_cast<float>(shape.size) * Director::instance()->getContentScaleFactor());
    const auto half = static_cast<float>(side / 2);
    // The distance of an oval's points counts from both its centres.
    const Point centre(half, half);
    // With a half of 64 and a spread of 1 the centres lie 32 to either side. The line where the
    // distance is 1 then reaches 64 sideways but only about 55 up and down, hence the oval.
    const Point aside(shape.spread * half / 2, 0);
    const auto darkness = static_cast<float>(std::clamp(shape.darkness, 0, 255));
    std::vector<engine::Color4B> pixels;
    for (int y = 0; y < side; ++y)
        for (int x = 0; x < side; ++x)
        {
            const Point place(static_cast<float>(x), static_cast<float>(y));
            const float distance = (place.distance(centre - aside) + place.distance(centre + aside)) / 2 / half;
            // Equal limits give a hard edge and avoid a division by zero. Otherwise darkness grows
            // linearly: with inner 0.5, outer 1 and darkness 100, a point at distance 0.75 is half
            // dark and gets alpha 50.
            const float dark = shape.outer == shape.inner
                                   ? static_cast<float>(distance > shape.inner)
                                   : std::clamp((distance - shape.inner) / (shape.outer - shape.inner), 0.0f, 1.0f);
            pixels.emplace_back(0, 0, 0, static_cast<uint8_t>(dark * darkness + 0.5f));
        }
    auto* const texture = new engine::Texture;
    const auto pixelSide = static_cast<float>(side);
    return engine::autoreleased(texture, texture->initWithPixels(pixels.data(), engine::PixelFormat::RGBA8888, side,
                                                                 side, {pixelSide, pixelSide}));
}

bool LightSpot::init(const Shape& shape)
{
    GlobalData::instance()->setIsLightOn(true);
    // Must be set before readSpot(), because setScale() divides by it.
    m_size = shape.size;
    engine::Texture* const texture = createTexture(shape);
    if (!Layer::init() || !texture)
        return false;
    m_spot = engine::Sprite::create(texture);
    readSpot();
    return true;
}

/// Takes over the sprite's picture and opacity.
void LightSpot::readSpot()
{
    m_hole.initFromSprite(m_spot);
    m_hole.updateBlendFunc();
    // This is also how a radius newly stored by setup() reaches the hole at the next refresh().
    setScale(m_scale);
}

void LightSpot::setScale(float scale)
{
    m_scale = scale;
    // Scales the texture to the hole's diameter: a radius of 100 on 128 points gives 1.5625.
    // Without a radius the hole shrinks to half a point instead of to a scale of 0.
    const float full = (m_radius > 0 ? 2 * m_radius : 0.5f) / static_cast<float>(m_size);
    m_hole.setScale(full * scale, full * scale);
}

void LightSpot::setup(float x, float y, float radius, bool lockTouch, bool fadeIn, bool popIn)
{
    setVisible(true);
    m_x = x;
    m_y = y;
    m_radius = radius;
    m_lockTouch = lockTouch;
    stopAllActions();
    if (fadeIn)
    {
        m_spot->setOpacity(50);
        m_spot->runAction(engine::FadeTo::create(0.3f, 255));
    }
    if (!popIn)
        return;
    setScale(1.5f);
    // Goes past the override on purpose: runAction() would scale m_spot, whose scale readSpot()
    // replaces with m_scale. On the layer, the action works through setScale().
    Layer::runAction(engine::Ease::create(engine::ScaleTo::create(0.5f, 1), engine::Curve::BackOut));
}

bool LightSpot::isInLightArea(const Point& point) const
{
    // Tests a plain circle of the stored radius, whatever the texture's spread or the current
    // scale. The rim itself counts as outside, so a radius of 0 contains no point.
    return point.distance({m_x, m_y}) < m_radius;
}

void LightSpot::setOpacity(uint8_t opacity)
{
    m_spot->setOpacity(opacity);
}

engine::Action* LightSpot::runAction(engine::Action* action)
{
    return m_spot->runAction(action);
}

void LightSpot::refresh()
{
    if (!GlobalData::instance()->getIsLightOn())
        return;
    readSpot();
    m_hole.drawAtFull(m_x, m_y);
}

void LightSpot::listen()
{
    startTouches(this, true);
}

void LightSpot::setPriority(int priority)
{
    m_priority = priority;
    // Off stage it is enough to store the value, as onEnter() calls listen() later. On stage,
    // listening has to be started anew after the change.
    if (!isOnStage())
        return;
    stopTouches(this);
    listen();
}

void LightSpot::onEnter()
{
    listen();
    Layer::onEnter();
    // The sprite has no parent to pass this on, so entering and leaving the stage are handed to it
    // here and in onExit(); its fades depend on that.
    m_spot->onEnter();
}

void LightSpot::onExit()
{
    stopTouches(this);
    m_spot->onExit();
    m_spot->cleanup();
    Layer::onExit();
}

bool LightSpot::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    if (!isVisible())
        return false;
    // With a hole of radius 50 at (200, 100) and m_lockTouch set, a touch at (240, 100) passes
    // through and one at (260, 100) is taken. Swallowing is set anew for each touch to match.
    const bool isTaken = m_lockAllTouch || (m_lockTouch && !isInLightArea(convertTouchToNodeSpace(touch)));
    GameUtil::setSwallowTouchEventEnabled(static_cast<engine::TouchDelegate*>(this), isTaken);
    return isTaken;
}

// The 100 repeats the default darkness from the header, since a function pointer carries no
// default arguments. Change both together.
static const auto binding = engine::ScriptClass<LightSpot, engine::Layer>("Game", "LightSpot")
                                .function("create", &LightSpot::create, 100)
                                .method("setup", &LightSpot::setup)
                                .method("getX", &LightSpot::getX)
                                .method("getY", &LightSpot::getY)
                                .method("getRadius", &LightSpot::getRadius)
                                .method("setOpacity", &LightSpot::setOpacity)
                                .method("setPriority", &LightSpot::setPriority)
                                .method("getPriority", &LightSpot::getPriority)
                                .method("isInLightArea", &LightSpot::isInLightArea);
