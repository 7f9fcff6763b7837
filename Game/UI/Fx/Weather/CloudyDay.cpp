/*
 * Moves two clouds leftwards across the screen, with rain and lightning if the options ask for
 * them. Almost everything follows from the first cloud's position and opacity: when the rain
 * starts, when each lightning begins, when the clouds fade and when the weather is finished. A
 * tick changes this state and drawWeather only shows it. The rain is a RainyDayV2 of its own,
 * which gets its ticks and draws from here.
 */
#include "Game/UI/Fx/Weather/CloudyDay.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/Weather/RainyDayV2.h"

#include <algorithm>

using engine::Point;
using engine::Sprite;

namespace
{
// Ways of the clouds, in units of the design.
constexpr float start = 320;
constexpr float fadeStart = 120;
constexpr float end = 50;
constexpr float speed = -1.2f; ///< a tick
constexpr float secondIsFaster = 1.2f;
constexpr int fadeInStep = 6;

/// One bolt, which is seen during its first ticks.
struct LightningFrame
{
    // Clouds and bolts are numbered from 1, while the arrays that hold them start at 0.
    int cloud; ///< under which it hangs
    int bolt;  ///< its picture
    int darkTicks;
    int litTicks;
};

// In order of way, as they are started one after another. With a start at 320, the first begins
// when the cloud reaches 265 and the last at 135, still before the fade at 120.
const struct
{
    float way; ///< of the first cloud until it begins
    std::vector<LightningFrame> frames;
} lightnings[] = {
    {55, {{2, 1, 6, 3}, {2, 2, 4, 3}}},  {75, {{1, 1, 8, 4}}},  {120, {{2, 1, 7, 4}, {2, 2, 8, 4}}},
    {165, {{1, 2, 6, 3}, {1, 1, 4, 3}}}, {185, {{2, 2, 8, 4}}},
};

float adjustedX(float x)
{
    return getApp()->getGraphicsContext()->adjustedX(x);
}
}

CloudyDay::CloudyDay() : WeatherBase("CloudyDay") {}

CloudyDay::~CloudyDay() = default;

bool CloudyDay::initWeather()
{
    // Read before the early return, so that thunder also works without rain.
    m_hasThunder = getOption().find("with_thunder") != std::string::npos;
    if (getOption().find("with_rain") == std::string::npos)
        return true;
    m_rain = std::make_unique<RainyDayV2>();
    m_rain->setOption("no_cloud");
    if (m_rain->initWeather())
        m_rain->onStateEnter();
    return true;
}

void CloudyDay::enter()
{
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    m_clouds = {textures->spriteWithFrameNameSafe("cloud3.png"), textures->spriteWithFrameNameSafe("cloud4.png")};
    m_bolts = {textures->spriteWithFrameNameSafe("lightning1.png"),
               textures->spriteWithFrameNameSafe("lightning2.png")};
    for (Sprite* const cloud : m_clouds)
        cloud->setScale(1.5f);
    // The sprites' opacity is itself the counter of the fade-in, so it has to start at 0.
    setCloudOpacity(0);

    m_startX = adjustedX(start);
    const float height = 0.75f * engine::Director::instance()->getWindowSize().height;
    const engine::Size& bolt = m_bolts[0]->getContentSize();
    m_clouds[0]->setPosition(m_startX, height - bolt.height / 2);
    m_clouds[1]->setPosition(m_startX + bolt.width / 2 + m_bolts[1]->getContentSize().width, height);
}

void CloudyDay::setCloudOpacity(int opacity)
{
    for (Sprite* const cloud : m_clouds)
        cloud->setOpacity(static_cast<uint8_t>(std::clamp(opacity, 0, 255)));
}

void CloudyDay::tick()
{
    if (m_isFinished)
        return;
    if (m_isRaining && m_rain)
        m_rain->updateWeather();
    // Runs before moveClouds, so a lightning isn't advanced in the very tick in which it begins.
    updateLightnings();
    moveClouds();
}

/// They gather speed as they come, and fade again before they reach the border.
void CloudyDay::moveClouds()
{
    float pace = adjustedX(speed);
    const float before = m_clouds[0]->getPositionX();
    const bool isComing = before > adjustedX(fadeStart);
    if (isComing)
    {
        // Steps of 6 reach 255 after 43 ticks.
        const int opacity = std::min(255, m_clouds[0]->getOpacity() + fadeInStep);
        setCloudOpacity(opacity);
        // Rain waits for full clouds. This isn't touched again once they fade, so the rain lasts
        // until the end.
        m_isRaining = opacity == 255;
        // In the first tick the pace is only 6/255 of the full one.
        pace *= static_cast<float>(opacity) / 255;
    }
    const float x = before + pace;
    m_clouds[0]->setPositionX(x);
    m_clouds[1]->setPositionX(m_clouds[1]->getPositionX() + pace * secondIsFaster);
    // Falls with the way that is left between 120 and 50: at 85 the opacity is 127. Past 50 the
    // value is negative, and setCloudOpacity clamps it to 0.
    if (!isComing)
        setCloudOpacity(static_cast<int>((x - adjustedX(end)) * 255 / adjustedX(fadeStart - end)));
    m_isFinished = x < adjustedX(end);

    // The number of lightnings begun is also the index of the next one, so its check must come
    // before the table is read. A loop rather than a single test lets one tick start several.
    while (m_hasThunder && m_lightnings.size() < std::size(lightnings) &&
           x <= m_startX - adjustedX(lightnings[m_lightnings.size()].way))
        m_lightnings.emplace_back();
}

void CloudyDay::updateLightnings()
{
    for (size_t i = 0; i < m_lightnings.size(); ++i)
    {
        // Entry i of m_lightnings belongs to entry i of the table. For that reason finished ones
        // stay in the list, with frame equal to the number of frames.
        const std::vector<LightningFrame>& frames = lightnings[i].frames;
        LightningAnimation& lightning = m_lightnings[i];
        if (lightning.frame == frames.size())
            continue;
        const LightningFrame& frame = frames[lightning.frame];
        // Lit and dark ticks together make the length of a frame: with 6 dark and 3 lit, the ninth
        // tick moves on to the next.
        if (++lightning.tick < frame.darkTicks + frame.litTicks)
            continue;
        ++lightning.frame;
        lightning.tick = 0;
    }
}

void CloudyDay::drawLightnings()
{
    for (size_t i = 0; i < m_lightnings.size(); ++i)
    {
        const std::vector<LightningFrame>& frames = lightnings[i].frames;
        const LightningAnimation& lightning = m_lightnings[i];
        // The lit ticks come first: with 3 of them the bolt shows at tick 0, 1 and 2. The test for
        // the end must precede the access to the frame.
        if (lightning.frame == frames.size() || lightning.tick >= frames[lightning.frame].litTicks)
            continue;
        const LightningFrame& frame = frames[lightning.frame];
        // Lightnings share the two bolt sprites, so each is placed right before it is drawn.
        adjustLightningPos(frame.cloud, frame.bolt);
        m_bolts[static_cast<size_t>(frame.bolt - 1)]->visit();
    }
}

/// Hangs a bolt under a cloud, both 1 or 2. The first cloud is the farther one.
void CloudyDay::adjustLightningPos(int cloudNumber, int boltNumber)
{
    constexpr float overlap = 15;
    const Sprite& cloud = *m_clouds[static_cast<size_t>(cloudNumber - 1)];
    Sprite& bolt = *m_bolts[static_cast<size_t>(boltNumber - 1)];
    const float scale = cloudNumber == 1 ? 0.5f : 1;
    // The distance between the two centres at which cloud and bolt just touch. A bolt 100 high
    // under cloud 1, itself 60 high, gives (50 + 60) / 2 = 55, and the overlap leaves 40.
    const float drop = (bolt.getContentSize().height * scale + cloud.getContentSize().height) / 2;
    bolt.setScale(scale);
    bolt.setPosition(cloud.getPosition() - Point(0, drop - overlap));
}

void CloudyDay::drawWeather()
{
    // The overlay is drawn even when the clouds are gone.
    m_overlay.draw();
    if (m_isFinished)
        return;
    if (m_isRaining && m_rain)
        m_rain->drawWeather();
    drawLightnings();
    // The clouds come after the bolts and so cover their upper ends.
    for (Sprite* const cloud : m_clouds)
        cloud->visit();
}
