/*
 * Holds a given number of fireworks ready and sends them up in bursts from a wandering launch
 * point. init() fills m_waiting and onEnter() starts a repeating half-second timer. Each tick then
 * moves fireworks from that list to the layer's children, and once both are empty the next tick
 * takes the layer off its parent.
 */
#include "Game/UI/Fx/Fireworks.h"

#include "Engine/Platform/Random.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/UI/Fx/CFireworkNode.h"

#include <algorithm>
#include <cmath>

namespace
{
constexpr float secondsBetweenBursts = 0.5f;
constexpr int fireworkZOrder = 10;

/// Some eighths of the range further on, and round again, but never at the very edge.
float wander(float from, float range, float lowest, float highest)
{
    // The step is 0 to 6 eighths of the range. With a range of 800, 700 plus two eighths is 900,
    // which wraps round to 100; one eighth would give 800, which wraps to 0 and is raised to the
    // lowest share, 80 for 0.1.
    const float to = std::trunc(from + range * static_cast<float>(engine::Random::next() % 7) * 0.125f);
    return std::clamp(std::fmod(to, std::max(1.0f, std::trunc(range))), lowest * range, highest * range);
}
}

Fireworks* Fireworks::create(int count)
{
    return engine::make<Fireworks>(count);
}

Fireworks::~Fireworks() = default;

bool Fireworks::init(int count)
{
    if (!Layer::init())
        return false;
    for (int i = 0; i < count; ++i)
        if (CFireworkNode* const firework = CFireworkNode::create())
            m_waiting.emplace_back(firework);
    return true;
}

void Fireworks::onEnter()
{
    Layer::onEnter();
    schedule({this, &Fireworks::fireworkBurst}, secondsBetweenBursts);
}

void Fireworks::moveLaunchPoint()
{
    const engine::Size window = engine::Director::instance()->getWindowSize();
    m_launchPoint.x = wander(m_launchPoint.x, window.width, 0.1f, 0.9f);
    m_launchPoint.y = wander(m_launchPoint.y, window.height, 0.25f, 0.9f);
}

void Fireworks::fireworkBurst(float)
{
    // The layer stays until the last firework has burnt out.
    if (m_waiting.empty() && !getChildCount())
        removeFromParent();
    while (!m_waiting.empty())
    {
        // The local reference keeps the firework alive between leaving the list and joining the
        // layer.
        const engine::Ref<CFireworkNode> firework = m_waiting.back();
        m_waiting.pop_back();
        moveLaunchPoint();
        firework->setPosition(m_launchPoint);
        addChild(firework, fireworkZOrder);
        firework->playFirework(true, 0);
        // Half the time the burst goes on, so a tick launches at least one firework and on average
        // two while enough are waiting.
        if (engine::Random::next() % 10 >= 5)
            break;
    }
}

static const auto binding =
    engine::ScriptClass<Fireworks, engine::Layer>("Game", "Fireworks").function("create", &Fireworks::create);
