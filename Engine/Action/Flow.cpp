/*
 * Builds timelines out of other actions. Sequence runs its list one after another, Parallel side
 * by side and Repeat one action round after round, while Show, Hide, Place and RemoveSelf do their
 * work in update() with a duration left at 0. The containers don't step their actions: advanceTo()
 * gets the time since the container's own start and hands on the part that belongs to each action,
 * starting and stopping it on the way. As a call-back can stop or restart the container or pause
 * the node, they compare getRun() and look at the held and paused states before they go on.
 */
#include "Engine/Action/Flow.h"

#include "Engine/Base/Array.h"
#include "Engine/Scene/Node.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace engine
{
namespace
{
/// Seconds. Shorter rounds that go on for ever take one frame each.
constexpr double shortestRound = 0.001;

/// A single step happens at once, even where a curve begins by going back.
bool hasPassed(double seconds, double duration)
{
    // An elapsed time of -0.1 counts as passed for a duration of 0, where the second comparison
    // alone would say no.
    return duration <= 0 || seconds >= duration;
}

using Actions = std::vector<Ref<IntervalAction>>;

Actions collect(std::initializer_list<IntervalAction*> list)
{
    Actions actions;
    for (IntervalAction* action : list)
        if (action)
            actions.emplace_back(action);
    return actions;
}

Actions collect(const Array* list)
{
    Actions actions;
    if (!list)
        return actions;
    // Null objects and those that aren't interval actions are left out.
    for (Object* object : *list)
        if (auto* const action = dynamic_cast<IntervalAction*>(object))
            actions.emplace_back(action);
    return actions;
}
}

// Single steps

Delay* Delay::create(float seconds)
{
    auto* const action = new Delay;
    return autoreleased(action, action->initWithDuration(seconds));
}

Show* Show::create()
{
    return autoreleased(new Show);
}

void Show::update(float)
{
    if (Node* const node = getTarget())
        node->setVisible(true);
}

Hide* Hide::create()
{
    return autoreleased(new Hide);
}

void Hide::update(float)
{
    if (Node* const node = getTarget())
        node->setVisible(false);
}

Place* Place::create(const Point& position)
{
    auto* const action = new Place;
    action->m_position = position;
    return autoreleased(action);
}

void Place::update(float)
{
    if (Node* const node = getTarget())
        node->setPosition(m_position);
}

RemoveSelf* RemoveSelf::create(bool cleanup)
{
    auto* const action = new RemoveSelf;
    action->m_cleanup = cleanup;
    return autoreleased(action);
}

void RemoveSelf::update(float)
{
    if (Node* const node = getTarget())
        node->removeFromParent(m_cleanup);
}

// Sequence

Sequence* Sequence::create(std::initializer_list<IntervalAction*> actions)
{
    auto* const sequence = new Sequence;
    return autoreleased(sequence, sequence->initWithActions(collect(actions)));
}

Sequence* Sequence::create(const Array* actions)
{
    auto* const sequence = new Sequence;
    return autoreleased(sequence, sequence->initWithActions(collect(actions)));
}

bool Sequence::initWithActions(std::vector<Ref<IntervalAction>> actions)
{
    m_actions = std::move(actions);
    double sum = 0;
    for (const IntervalAction* action : m_actions)
        sum += action->getSeconds();
    // One endless action makes the sum infinite, so the sequence never reaches an end.
    setSeconds(sum);
    return true;
}

void Sequence::startWithTarget(Node* target)
{
    IntervalAction::startWithTarget(target);
    m_current = 0;
    m_currentStart = 0;
    m_started = false;
}

void Sequence::stop()
{
    // m_started is true only while m_current is a valid index, so an empty or finished sequence
    // has nothing to stop.
    if (m_started)
        m_actions[m_current]->stop();
    m_started = false;
    IntervalAction::stop();
}

void Sequence::settle(Node* node)
{
    for (const Ref<IntervalAction>& action : m_actions)
        action->settle(node);
}

void Sequence::advanceTo(double seconds)
{
    // A changed run means that a call-back has stopped or restarted the sequence; the fields then
    // belong to the new run and must be left alone.
    const unsigned run = getRun();
    setHeld(false);
    // The last one takes what curves add at the end, unless it is a single step, which happens once.
    const bool isAtEnd = seconds >= getSeconds();
    // One call may cross several steps: with 1, 0 and 2 seconds, 1.5 finishes the first, runs the
    // second and puts the third at 0.5.
    while (m_current < m_actions.size())
    {
        IntervalAction& action = *m_actions[m_current];
        if (!m_started)
        {
            m_started = true;
            action.startWithTarget(getTarget());
            if (run != getRun())
                return;
        }
        const double duration = action.getSeconds();
        const bool isLast = m_current + 1 == m_actions.size();
        const double elapsed = seconds - m_currentStart;
        const bool isOver = isAtEnd || hasPassed(elapsed, duration);
        if (!isOver || (isLast && duration > 0))
        {
            // With a last action of 2 seconds in a sequence of 5, a curve's 5.3 becomes 2.3. This
            // action isn't stopped here but in stop().
            action.advanceTo(isLast && isAtEnd ? duration + (seconds - getSeconds()) : elapsed);
            setHeld(run == getRun() && action.isHeld());
            return;
        }
        action.advanceTo(duration);
        if (run != getRun() || setHeld(action.isHeld()))
            return;
        // Moved on before action.stop(): if that call stops the sequence, stop() won't stop the
        // same action twice.
        m_started = false;
        ++m_current;
        m_currentStart += duration;
        action.stop();
        if (run != getRun() || setHeld(m_current < m_actions.size() && isNodePaused()))
            return;
    }
}

// Parallel

Parallel* Parallel::create(std::initializer_list<IntervalAction*> actions)
{
    auto* const parallel = new Parallel;
    return autoreleased(parallel, parallel->initWithActions(collect(actions)));
}

Parallel* Parallel::create(const Array* actions)
{
    auto* const parallel = new Parallel;
    return autoreleased(parallel, parallel->initWithActions(collect(actions)));
}

bool Parallel::initWithActions(const std::vector<Ref<IntervalAction>>& actions)
{
    double longest = 0;
    for (const Ref<IntervalAction>& action : actions)
    {
        m_actions.push_back({action});
        longest = std::max(longest, action->getSeconds());
    }
    setSeconds(longest);
    return true;
}

void Parallel::startWithTarget(Node* target)
{
    IntervalAction::startWithTarget(target);
    // Read after the base call, which changes it.
    const unsigned run = getRun();
    for (Entry& entry : m_actions)
    {
        entry.isDone = false;
        entry.action->startWithTarget(target);
        if (run != getRun())
            return;
    }
}

void Parallel::stop()
{
    // Marked before the call, so that a nested stop() skips the entry.
    for (Entry& entry : m_actions)
        if (!std::exchange(entry.isDone, true))
            entry.action->stop();
    IntervalAction::stop();
}

void Parallel::settle(Node* node)
{
    for (const Entry& entry : m_actions)
        entry.action->settle(node);
}

void Parallel::advanceTo(double seconds)
{
    const unsigned run = getRun();
    setHeld(false);
    for (Entry& entry : m_actions)
    {
        if (entry.isDone)
            continue;
        // The longest take what curves add at the end; the others are over by then.
        const double duration = entry.action->getSeconds();
        // Of 1 and 3 seconds, the shorter is over at 1, gets exactly 1 and is stopped; the longer
        // runs until stop().
        const bool isOver = duration <= 0 || (seconds >= duration && duration < getSeconds());
        entry.action->advanceTo(isOver ? duration : seconds);
        if (run != getRun())
            return;
        // A held action stays open, and the next step puts it at its end again to finish the rest.
        if (isOver && !entry.action->isHeld())
        {
            entry.isDone = true;
            entry.action->stop();
        }
        // While the node is paused, the entries further down wait for a later step.
        if (run != getRun() || setHeld(isNodePaused()))
            return;
    }
}

// Repeat

Repeat* Repeat::create(IntervalAction* action, int times)
{
    auto* const repeat = new Repeat;
    // Negative counts become 0; the repeat is then done in its first step without ever starting
    // the action.
    return autoreleased(repeat, repeat->initWithAction(action, std::max(times, 0)));
}

RepeatForever* RepeatForever::create(IntervalAction* action)
{
    auto* const repeat = new RepeatForever;
    return autoreleased(repeat, repeat->initWithAction(action, std::numeric_limits<double>::infinity()));
}

bool Repeat::initWithAction(IntervalAction* action, double times)
{
    if (!action)
        return false;
    m_action = action;
    m_times = times;
    // For ever, even when one round takes no time.
    setSeconds(std::isinf(times) ? times : times > 0 ? times * action->getSeconds() : 0);
    return true;
}

void Repeat::startWithTarget(Node* target)
{
    IntervalAction::startWithTarget(target);
    m_round = 0;
    m_roundStart = 0;
    if (m_times > 0)
        m_action->startWithTarget(target);
}

void Repeat::stop()
{
    // Once the rounds are used up, or with none at all, there is nothing left to stop.
    if (m_round < m_times)
        m_action->stop();
    IntervalAction::stop();
}

void Repeat::settle(Node* node)
{
    m_action->settle(node);
}

void Repeat::advanceTo(double seconds)
{
    const unsigned run = getRun();
    const double duration = m_action->getSeconds();
    const bool isAtEnd = seconds >= getSeconds();
    setHeld(false);
    while (m_round < m_times)
    {
        const bool isLast = m_round + 1 == m_times;
        const double elapsed = seconds - m_roundStart;
        const bool isOver = isAtEnd || hasPassed(elapsed, duration);
        if (!isOver || (isLast && duration > 0))
        {
            // Three rounds of 2 seconds and a curve's 6.2 put the last round at 2.2.
            m_action->advanceTo(isLast && isAtEnd ? duration + (seconds - getSeconds()) : elapsed);
            setHeld(run == getRun() && m_action->isHeld());
            return;
        }

        m_action->advanceTo(duration);
        if (run != getRun() || setHeld(m_action->isHeld()))
            return;
        m_action->stop();
        if (run != getRun())
            return;
        ++m_round;
        m_roundStart += duration;
        // Only a last round without duration gets here, and no further one may start.
        if (isLast)
            return;
        m_action->startWithTarget(getTarget());
        if (run != getRun() || setHeld(isNodePaused()))
            return;
        // Without this, rounds of 0 seconds would loop for ever in one frame. Moving the start to
        // now also drops the leftover time: at 0.0005 seconds a round, a frame of 0.016 runs one
        // round, not 32.
        if (duration < shortestRound && std::isinf(m_times))
        {
            m_roundStart = seconds;
            return;
        }
    }
}
}
