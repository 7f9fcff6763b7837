/*
 * Plays a fixed series of particle emitters, created together when the weather enters and started
 * one by one as the tick count reaches their start. m_started splits the list: emitters below it
 * are updated and drawn, the others wait. The playing phase lasts until no emitter is active, and
 * leaving drops them all.
 */
#include "Game/UI/Fx/Weather/FireworkDayV2.h"

#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/Particles/EmitterBase.h"

#include <algorithm>
#include <cmath>

namespace
{
// Sorted by startTick, because tick() stops at the first launch that isn't due yet. The index also
// links a launch with its emitter.
constexpr struct
{
    float x; ///< in units of the design
    float y;
    float scale;
    int startTick;
} launches[] = {{100, 200, 1, 2},     {260, 80, 0.6f, 3}, {240, 160, 1, 6},     {400, 220, 0.5f, 9},
                {120, 100, 0.9f, 14}, {100, 220, 1, 20},  {150, 100, 0.7f, 27}, {380, 200, 0.8f, 29}};
// An index into launches: the sound plays once, with the second firework on tick 3.
constexpr size_t loudOne = 1;
}

FireworkDayV2::FireworkDayV2() : WeatherBase("FireworkDayV2") {}

FireworkDayV2::~FireworkDayV2() = default;

void FireworkDayV2::enter()
{
    const Zentik::CGraphicsContext& graphics = *getApp()->getGraphicsContext();
    for (const auto& launch : launches)
    {
        const auto& firework = m_fireworks.emplace_back(createEmitter("FireworkEmitter"));
        firework->U("x", std::trunc(graphics.adjustedX(launch.x)));
        firework->U("y", std::trunc(graphics.adjustedY(launch.y)));
        firework->U("scale", launch.scale);
    }
}

void FireworkDayV2::leave()
{
    m_fireworks.clear();
    // tick() and drawWeather() can still run after this and index the list up to m_started, so it
    // must be zero once the list is empty.
    m_started = 0;
}

void FireworkDayV2::resetWeather()
{
    m_ticks = 0;
    m_started = 0;
    for (const auto& firework : m_fireworks)
        firework->reset();
}

void FireworkDayV2::tick()
{
    ++m_ticks;
    for (; m_started < m_fireworks.size() && m_ticks >= launches[m_started].startTick; ++m_started)
        if (m_started == loudOne)
            getApp()->getAudioService()->playEffect("celebration_fireworks.mp3");
    for (size_t i = 0; i < m_started; ++i)
        m_fireworks[i]->update();
}

bool FireworkDayV2::tickExecute()
{
    return std::ranges::all_of(m_fireworks, [](const auto& firework) { return firework->Q("active") == 0; });
}

void FireworkDayV2::drawWeather()
{
    for (size_t i = 0; i < m_started; ++i)
        m_fireworks[i]->render();
}
