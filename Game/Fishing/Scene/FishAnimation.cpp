/*
 * Moves one fish sprite along a straight line and fades it at both ends. init() adds an invisible,
 * animated sprite to the parent, setSwimParams() gives the way and starts the swim, and draw()
 * moves it on by the seconds it is told. When the time is up, draw() ends the swim, and
 * isStopped() tells the caller that a new way can be set.
 */
#include "Game/Fishing/Scene/FishAnimation.h"

#include "Engine/Action/Flow.h"
#include "Engine/Action/Frames.h"
#include "Engine/Base/Array.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Session/Application/GameApplication.h"

#include <cmath>

FishAnimation::~FishAnimation()
{
    if (m_fish)
        m_fish->removeFromParent();
}

void FishAnimation::init(engine::Node* parent, float scale, bool)
{
    constexpr float secondsPerFrame = 0.15f;
    getApp()->getTextureManager()->loadTextureSheet(
        QMUtils::getAvailableResourcePath("resort/fishingAnimation.plist").c_str());
    engine::Array* const frames = engine::Array::create();
    // A frame that the sheet lacks is left out. With all of them, one round takes 8 * 0.15 = 1.2
    // seconds.
    for (const int number : {0, 1, 0, 2, 0, 1, 0, 2})
        if (auto* const frame =
                engine::SpriteFrameCache::instance()->frame("resort_fish_" + std::to_string(number) + ".png"))
            frames->addObject(frame);
    if (!frames->first())
        return;
    engine::Sprite* const fish = engine::Sprite::create(static_cast<engine::SpriteFrame*>(frames->first()));
    // Stays invisible until draw() sets the opacity of a running swim.
    fish->setOpacity(0);
    fish->setScale(scale);
    fish->runAction(engine::RepeatForever::create(engine::Animate::create(frames, secondsPerFrame)));
    parent->addChild(fish);
    m_fish = fish;
}

// The duration must be above 0, as getCurPos() divides by it. The elapsed time is reset by draw()
// at the end of a swim, not here, so set a new way only once isStopped() is true.
void FishAnimation::setSwimParams(const engine::Point& start, const engine::Point& end, float duration)
{
    m_start = start;
    m_end = end;
    m_duration = duration;
    m_isRunning = true;
}

engine::Point FishAnimation::getCurPos() const
{
    return m_start + (m_end - m_start) * (m_elapsed / m_duration);
}

float FishAnimation::getRotation() const
{
    constexpr float pictureTurn = 185; ///< the fish of the picture swims to the left
    constexpr float degrees = 180 / 3.14159f;
    const engine::Point way = m_end - m_start;
    // Lies from 0 to 90 degrees whatever the signs; the cases below put it back into its quadrant.
    // The way (100, 100) has slope 45 and gives 185 + 180 - 45 = 320.
    const float slope = std::atan(std::abs(way.y / way.x)) * degrees;
    if (way.x > 0 && way.y > 0)
        return pictureTurn + 180 - slope;
    if (way.x < 0 && way.y > 0)
        return pictureTurn + slope;
    if (way.x < 0 && way.y < 0)
        return pictureTurn + 360 - slope;
    return pictureTurn + slope - 180;
}

void FishAnimation::draw(float, float elapsedSeconds)
{
    constexpr float fadingPart = 0.15f; ///< of the way, at each end
    constexpr float opaque = 255;
    if (!m_isRunning || !m_fish)
        return;
    m_fish->setPosition(getCurPos());
    m_fish->setRotation(getRotation());
    const float nearestEnd = std::min(m_elapsed, m_duration - m_elapsed);
    // With a duration of 10 the fade takes 1.5 seconds, so at 0.75 the factor is 0.5 and the
    // opacity 127.
    m_fish->setOpacity(static_cast<uint8_t>(opaque * std::min(1.0f, nearestEnd / (fadingPart * m_duration))));
    // Added after the placing, so that the first call shows the very start of the way.
    m_elapsed += elapsedSeconds;
    if (m_elapsed >= m_duration)
    {
        m_elapsed = 0;
        m_isRunning = false;
    }
}
