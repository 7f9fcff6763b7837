/*
 * Moves a node by a fresh random offset on each update, measured from the position it had when the
 * action started. startWithTarget() has to run first, since it records what the updates and stop()
 * work from. The extended action also uses the horizontal offset as an angle, and may move the
 * anchor while it runs.
 */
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
    // The factor is 2 to the power of -31. With a strength of 6, a draw of 2^30 gives a half, and
    // so an offset of -6 + 12 * 0.5 = 0.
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
    // Counted from m_start and not from the current position, so the offsets don't add up and the
    // node can't drift away.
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

/// The new anchor must not move the node on screen.
void ShakeExtAction::startWithTarget(Node* target)
{
    // Has to come before the pivot is applied: the base class records the position that belongs to
    // the old anchor, and stop() restores both.
    ShakeAction::startWithTarget(target);
    m_anchor = target->getAnchorPoint();
    m_rotation = target->getRotation();
    // Cleared because update() adds the shift with or without a pivot.
    m_shift = {};
    if (!m_hasPivot)
        return;
    const Size size = target->getContentSize();
    // The pivot's place in the parent. For an unscaled, unturned node of 100 by 100 at (50, 50)
    // with a centred anchor it is (85, 85), which makes the shift (35, 35).
    const Point place = target->getNodeToParentTransform().apply({pivot.x * size.width, pivot.y * size.height});
    m_shift = place - target->getPosition();
    target->setAnchorPoint(pivot);
    target->setPosition(place);
}

void ShakeExtAction::update(float)
{
    const Point way = shake();
    // shake() places the node for the old anchor, so the shift has to be added again each time.
    getTarget()->setPosition(getTarget()->getPosition() + m_shift);
    getTarget()->setRotation(way.x);
}

void ShakeExtAction::stop()
{
    if (getTarget())
    {
        getTarget()->setAnchorPoint(m_anchor);
        getTarget()->setRotation(m_rotation);
    }
    ShakeAction::stop();
}
