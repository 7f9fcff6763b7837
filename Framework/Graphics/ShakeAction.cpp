#include "Framework/Graphics/ShakeAction.h"

#include "Engine/Platform/Random.h"
#include "Engine/Scene/Node.h"

using namespace engine;

namespace
{
constexpr Point pivot(0.85f, 0.85f);
}

float fgRangeRand(float low, float high)
{
    return low + static_cast<float>((high - low) * (Random::next() * 0x1p-31));
}

ShakeAction* ShakeAction::actionWithDuration(float duration, float strength)
{
    return actionWithDuration(duration, strength, strength);
}

ShakeAction* ShakeAction::actionWithDuration(float duration, float strengthX, float strengthY)
{
    return make<ShakeAction>(duration, strengthX, strengthY);
}

bool ShakeAction::init(float duration, float strengthX, float strengthY)
{
    m_strengthX = strengthX;
    m_strengthY = strengthY;
    return initWithDuration(duration);
}

Object* ShakeAction::copyWithZone(void*)
{
    auto* const copy = new ShakeAction;
    copy->init(getDuration(), m_strengthX, m_strengthY);
    return copy;
}

void ShakeAction::startWithTarget(Node* target)
{
    IntervalAction::startWithTarget(target);
    m_start = target->getPosition();
}

void ShakeAction::update(float)
{
    shake();
}

Point ShakeAction::shake()
{
    const float dx = fgRangeRand(-m_strengthX, m_strengthX);
    const float dy = fgRangeRand(-m_strengthY, m_strengthY);
    getTarget()->setPosition(m_start + Point(dx, dy));
    return {dx, dy};
}

void ShakeAction::stop()
{
    if (getTarget())
        getTarget()->setPosition(m_start);
    IntervalAction::stop();
}

ShakeExtAction* ShakeExtAction::actionWithDuration(float duration, float strength, bool pivot)
{
    return actionWithDuration(duration, strength, strength, pivot);
}

ShakeExtAction* ShakeExtAction::actionWithDuration(float duration, float strengthX, float strengthY, bool pivot)
{
    auto* const action = make<ShakeExtAction>(duration, strengthX, strengthY);
    if (action)
        action->m_hasPivot = pivot;
    return action;
}
