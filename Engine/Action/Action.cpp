/*
 * Turns frame time into progress: step() moves a clock on, advanceTo() divides it by the duration,
 * and update() gets the result.
 */
#include "Engine/Action/Action.h"

#include "Engine/Action/ActionManager.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Node.h"

#include <algorithm>

namespace engine
{
void Action::setTarget(Node* target)
{
    m_target = target;
}

void Action::startWithTarget(Node* target)
{
    m_target = target;
    ++m_run;
}

void Action::stop()
{
    m_target = nullptr;
    ++m_run;
}

bool IntervalAction::initWithDuration(float seconds)
{
    m_duration = std::max(seconds, 0.f);
    return true;
}

void IntervalAction::update(float) {}

IntervalAction* IntervalAction::reverse()
{
    return nullptr;
}

void IntervalAction::startWithTarget(Node* target)
{
    m_elapsed = 0;
    m_isHeld = false;
    m_clock = 0;
    Action::startWithTarget(target);
}

void IntervalAction::step(float dt)
{
    // Stops the clock at the duration, so that the last step ends at exactly 1: 0.9 of 1 second
    // plus 0.3 gives 1, not 1.2.
    m_clock = std::min(m_clock + dt, m_duration);
    advanceTo(m_clock);
}

bool IntervalAction::isDone() const
{
    // A held action isn't done though its clock has run out: the rest of its step still has to
    // run.
    return m_clock >= m_duration && !m_isHeld;
}

bool IntervalAction::isNodePaused() const
{
    return Director::instance()->getActionManager()->isPaused(getTarget());
}

void IntervalAction::advanceTo(double seconds)
{
    m_elapsed = seconds;
    update(m_duration > 0 ? static_cast<float>(seconds / m_duration) : 1.f);
}
}
