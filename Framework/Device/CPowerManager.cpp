/*
 * Tracks in three levels how long the player has been inactive. A scheduled timer compares the
 * time of the last action with two limits, and an action sets the level back to active.
 */
#include "Framework/Device/CPowerManager.h"

#include "Engine/Platform/SteadyClock.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"

using namespace engine;

namespace Zentik
{
namespace
{
constexpr float secondsBetweenLooks = 20;
constexpr int64_t secondsUntilIdle = 60;
constexpr int64_t secondsUntilLongIdle = 70;
}

void CPowerManager::start()
{
    if (!isSupport())
        return;
    m_idleLevel = Active;
    m_savedBrightness = getBrightness();
    m_lastAction = SteadyClock::seconds();
    Director::instance()->getScheduler()->schedule({this, &CPowerManager::onTimer}, secondsBetweenLooks);
}

void CPowerManager::pause()
{
    if (isSupport())
        m_idleLevel = Active;
}

void CPowerManager::resume()
{
    // Counts as an action, so time spent in the background doesn't make the player idle.
    if (isSupport())
        onAction();
}

void CPowerManager::stop()
{
    if (isSupport())
        Director::instance()->getScheduler()->unscheduleAll(this);
}

void CPowerManager::onTimer(float)
{
    const int64_t idle = SteadyClock::seconds() - m_lastAction;
    // A look raises the level by one step at most. Without actions, the look at 60 seconds changes
    // nothing, the one at 80 gives Idle and the one at 100 LongIdle.
    if (m_idleLevel == Active && idle > secondsUntilIdle)
        m_idleLevel = Idle;
    else if (m_idleLevel == Idle && idle > secondsUntilLongIdle)
        m_idleLevel = LongIdle;
}

void CPowerManager::onAction()
{
    m_lastAction = SteadyClock::seconds();
    if (isSupport() && m_idleLevel != Active)
        recover();
}
}
