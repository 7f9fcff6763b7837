/*
 * Turns an action's progress into a number between two ends and hands it to a native and a script
 * handler. startWithTarget() has to run before update(), because it works out the distance to
 * cover.
 */
#include "Framework/Graphics/RunNumber.h"

#include "Engine/Base/Values.h"

using namespace engine;

RunNumber* RunNumber::create(float duration, float from, float to)
{
    return make<RunNumber>(duration, from, to);
}

bool RunNumber::init(float duration, float from, float to)
{
    m_from = from;
    m_to = to;
    return initWithDuration(duration);
}

Object* RunNumber::copyWithZone(void*)
{
    auto* const copy = new RunNumber;
    copy->init(getDuration(), m_from, m_to);
    return copy;
}

void RunNumber::startWithTarget(Node* target)
{
    IntervalAction::startWithTarget(target);
    m_delta = m_to - m_from;
}

void RunNumber::update(float t)
{
    // From 10 to 20, a t of 0.25 reports 12.5.
    Float* const number = Float::create(m_from + m_delta * t);
    m_handler(number);
    m_script.call({number});
}
