/*
 * Shows a picture through a clipping window that widens while the picture grows more opaque.
 * m_progress drives both: uncover() raises it on every second tick until the picture is opaque,
 * five stars then twinkle, and fade() lowers it until nothing is seen. enter() has to come first,
 * since it creates the nodes that resetWeather() and the ticks use without a check.
 */
#include "Game/UI/Fx/Weather/RainbowDay.h"

#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Render/ClippingNode.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteBatcher.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Session/Application/GameApplication.h"

#include <algorithm>

using engine::Point;
using engine::Sprite;

namespace
{
constexpr float hidden = -0.6f;
constexpr float uncovered = 6.4f; ///< and fully visible
constexpr float uncoverStep = 1.5f;
constexpr float fadeStep = 0.375f;

/// The part of the window in which the rainbow shows. It grows from the left, slanting.
class Uncovered : public engine::Node
{
public:
    void draw() override
    {
        const Zentik::CGraphicsContext& graphics = *getApp()->getGraphicsContext();
        const auto corner = [&](float x, float y) {
            return engine::Vertex{{graphics.adjustedX(x), graphics.adjustedY(y), 0}, {0, 0, 255, 255}, {}};
        };
        // At progress 0 the last two corners are (-285, 0) and (-45, -120), the same as the first
        // two, so the shape has no width. Each further unit moves them by 40 and 20.
        const engine::Quad shape = {corner(-285, 0), corner(-45, -120),
                                    corner((progress - 3) * 40 - 165, (progress + 3) * 20 - 60),
                                    corner((progress + 3) * 40 - 165, (progress - 3) * 20 - 60)};
        engine::SpriteBatcher::instance()->draw({}, &shape);
    }

    float progress = hidden;
};
}

RainbowDay::RainbowDay() : WeatherBase("RainbowDay") {}

RainbowDay::~RainbowDay()
{
    // A weather that is destroyed in mid-play has had no onStateLeave(), so the onExit() that
    // pairs with onEnter() happens here. isOnStage() keeps it from running twice.
    leave();
}

void RainbowDay::enter()
{
    m_rainbow = getApp()->getTextureManager()->spriteWithFrameNameSafe("rainbow.png");
    m_window = engine::ClippingNode::create(engine::autoreleased(new Uncovered));
    const engine::Size size = engine::Director::instance()->getWindowSize();
    m_window->setPosition(size.width / 2, size.height / 2);
    m_window->addChild(m_rainbow);
    // It is drawn by hand and stands in no scene, but its stars twinkle all the same.
    m_window->onEnter();
    resetWeather();
    playWeatherSound("rainbow.mp3", false);
}

void RainbowDay::leave()
{
    if (m_window && m_window->isOnStage())
        m_window->onExit();
}

void RainbowDay::resetWeather()
{
    setProgress(hidden);
    m_isFading = false;
    m_isBetweenSteps = false;
}

void RainbowDay::updateRainbow()
{
    // The first star that has twinkled ends the show.
    if (m_twinkle && !m_twinkle->getRunningActionCount())
        m_isFading = true;
    if (m_isFading)
        fade();
    else if (m_progress <= uncovered)
        uncover();
}

void RainbowDay::uncover()
{
    // Every second call moves on, so progress goes -0.6, 0.9, 2.4, 3.9, 5.4, 6.9 in ten ticks. The
    // last value is above uncovered: opacity is then 255, and the stars are added just once.
    m_isBetweenSteps = !m_isBetweenSteps;
    if (m_isBetweenSteps)
        return;
    setProgress(m_progress + uncoverStep);
    static_cast<Uncovered*>(m_window->getStencil())->progress = m_progress;
    if (m_rainbow->getOpacity() < 255)
        return;
    for (const auto& [x, y] : {Point(60, 150), Point(80, 70), Point(130, 120), Point(140, 210), Point(230, 180)})
        addTwinkle(x, y);
}

void RainbowDay::fade()
{
    if (m_isFinished)
        return;
    // From 6.9 this takes 19 ticks: after 18 of them progress is 0.15 and opacity 6, and the next
    // gives -0.225 and 0.
    setProgress(m_progress - fadeStep);
    m_isFinished = !m_rainbow->getOpacity();
}

void RainbowDay::setProgress(float progress)
{
    m_progress = progress;
    // Progress runs from below 0 to above uncovered, so the clamp keeps the result within a
    // uint8_t. 0.9 gives 36.
    m_rainbow->setOpacity(static_cast<uint8_t>(std::clamp(progress / uncovered * 255 + 0.5f, 0.0f, 255.0f)));
}

void RainbowDay::addTwinkle(float x, float y)
{
    const Zentik::CGraphicsContext& graphics = *getApp()->getGraphicsContext();
    m_twinkle = getApp()->getTextureManager()->spriteWithFrameNameSafe("rainbow_star.png");
    m_twinkle->setScale(2);
    m_twinkle->setOpacity(0);
    m_twinkle->setPosition(graphics.adjustedX(x), graphics.adjustedY(y));
    m_rainbow->addChild(m_twinkle);
    // Three rounds of half a second. When they are done the star has no running action, and
    // updateRainbow() starts the fade.
    m_twinkle->runAction(engine::Repeat::create(
        engine::Sequence::create({engine::FadeIn::create(0.25f), engine::FadeOut::create(0.25f)}), 3));
}

void RainbowDay::drawWeather()
{
    if (m_progress > 0)
        m_window->visit();
}
