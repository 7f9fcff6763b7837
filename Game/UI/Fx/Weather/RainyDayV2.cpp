/*
 * Darkens the sky, lets a fixed set of drops fall and splash six times, then brightens the sky
 * again. The drops are made once on entering and move only in the playing phase. updateRain()
 * counts a wave when its last drop has splashed and then puts all drops back to their start, so
 * the waves look alike.
 */
#include "Game/UI/Fx/Weather/RainyDayV2.h"

#include "Engine/Platform/Random.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Session/Application/GameApplication.h"

#include <algorithm>

namespace
{
constexpr int waveCount = 6;
constexpr int maxRainDrop = 500;
constexpr float areaForDrop = 1024;
constexpr float scalarSpeed = 0.05f; ///< of the fall in a tick
constexpr int delayNum = 2;          ///< ticks for each frame of the splash

float randomBelow(float limit)
{
    // The limit is cut to a whole number and kept at 1 or more, as a remainder by zero is
    // undefined.
    return static_cast<float>(engine::Random::next() % std::max(1, static_cast<int>(limit)));
}
}

bool RainyDayV2::initWeather()
{
    // Full darkness takes 32 ticks with this step.
    m_overlay.setStep(4);
    if (getOption() == "instant_cloud")
        m_overlay.setAlpha(DarkeningOverlay::darkest);
    return true;
}

void RainyDayV2::resetWeather()
{
    m_overlay.setAlpha(0);
    m_overlay.setStep(2);
}

void RainyDayV2::enter()
{
    for (size_t i = 0; i < m_pictures.size(); ++i)
    {
        const std::string name = "rain_ani" + std::to_string(i) + ".png";
        m_pictures[i].initFromSprite(getApp()->getTextureManager()->spriteWithFrameNameSafe(name.c_str()));
        m_pictures[i].updateBlendFunc();
    }
    const engine::Size window = engine::Director::instance()->getWindowSize();
    m_fall = {-window.width / 4, -window.height * 3 / 4};
    // A window of 480 by 320 gets 150 drops; from an area of 512000 on, the cap of 500 holds.
    m_drops.resize(std::min(static_cast<size_t>(window.width * window.height / areaForDrop), size_t{maxRainDrop}));
    std::ranges::generate(m_drops, [this] { return makeDrop(); });
}

RainyDayV2::RainDrop RainyDayV2::makeDrop() const
{
    // Worked back from the landing place: start plus m_fall gives an x within the window's width
    // and a y that is adjustedY(10) or higher.
    const float lowest = getApp()->getGraphicsContext()->adjustedY(10) - m_fall.y;
    // A head start of up to 0.299 spreads the landings over several ticks.
    const float progress = randomBelow(300) / 1000;
    const float width = engine::Director::instance()->getWindowSize().width;
    return {{randomBelow(width) - m_fall.x, lowest + randomBelow(lowest)}, progress, progress};
}

void RainyDayV2::execute()
{
    m_isFalling = true;
    const std::string sound = GlobalData::instance()->getWeatherAudioEffect();
    if (sound.empty())
        return;
    playWeatherSound(sound.c_str(), true);
    GlobalData::instance()->setWeatherAudioEffect("");
}

void RainyDayV2::leave()
{
    m_isFalling = false;
    stopWeatherSound();
}

bool RainyDayV2::tickEnter()
{
    // With "instant_cloud" the veil is at its darkest already, so darken() is true on the first
    // tick.
    return getOption() == "no_cloud" || m_overlay.darken();
}

bool RainyDayV2::tickExecute()
{
    updateRain();
    return m_wavesDone == waveCount;
}

bool RainyDayV2::tickLeave()
{
    return getOption() == "no_cloud" || getOption() == "instant_cloud" || m_overlay.brighten();
}

void RainyDayV2::updateRain()
{
    bool isWaveOver = true;
    for (RainDrop& drop : m_drops)
    {
        if (drop.frame == frameCount)
            continue;
        isWaveOver = false;
        if (drop.frame == 0)
        {
            // min() makes the end exactly 1, which the comparison below relies on. The five splash
            // frames then take two ticks each, so a drop is done ten ticks after it lands.
            drop.progress = std::min(1.0f, drop.progress + scalarSpeed);
            drop.frame = drop.progress == 1;
        }
        else if (++drop.delay == delayNum)
        {
            ++drop.frame;
            drop.delay = 0;
        }
    }
    if (!isWaveOver)
        return;
    ++m_wavesDone;
    // frame and delay are left out and so fall back to 0.
    for (RainDrop& drop : m_drops)
        drop = {drop.start, drop.startProgress, drop.startProgress};
}

void RainyDayV2::drawRain()
{
    for (const RainDrop& drop : m_drops)
        if (drop.frame < frameCount)
        {
            const engine::Point place = drop.start + m_fall * drop.progress;
            m_pictures[static_cast<size_t>(drop.frame)].drawAt(place.x, place.y);
        }
}

void RainyDayV2::drawWeather()
{
    m_overlay.draw();
    if (m_isFalling)
        drawRain();
}
