/*
 * Bends the time of another action. advanceTo() turns elapsed seconds into progress, sends it
 * through easedProgress() and gives the inner action the resulting seconds, which may lie below 0
 * or beyond its duration. The inner action is started, stopped and settled along with the ease but
 * never stepped itself. Out curves are computed from the in form by mirroring, in-out curves from
 * two halves.
 */
#include "Engine/Action/Ease.h"

#include <cmath>
#include <numbers>

namespace engine
{
namespace
{
constexpr float pi = std::numbers::pi_v<float>;
constexpr float defaultPeriod = 0.3f;
constexpr float defaultRate = 2;
constexpr float overshoot = 1.70158f;

float elasticIn(float t, float period)
{
    // Swings with growing strength and ends at 1: for t = 1 the power is 1 and the sine, at minus
    // a quarter turn, is -1.
    return -std::exp2(10 * (t - 1)) * std::sin((t - 1 - period / 4) * 2 * pi / period);
}

/// The "in" form of each curve.
float in(Curve curve, float t, float parameter)
{
    switch (curve)
    {
    case Curve::In:
        return std::pow(t, parameter);
    case Curve::BackIn:
        // Goes below 0 first: t = 0.5 gives 0.25 * (1.35079 - 1.70158), about -0.088.
        return t * t * ((overshoot + 1) * t - overshoot);
    case Curve::SineIn:
        return 1 - std::cos(t * pi / 2);
    case Curve::ExponentialIn:
        return std::exp2(10 * (t - 1));
    case Curve::ElasticIn:
        return elasticIn(t, parameter);
    default:
        return t;
    }
}

float inOutBack(float t)
{
    constexpr float wider = overshoot * 1.525f;
    return t * t * ((wider + 1) * t - wider);
}

/// Half of the way with the "in" form, the other half mirrored.
template <class In> float inOut(float t, In half)
{
    // With squares, t = 0.25 gives 0.5 * 0.5 / 2 = 0.125, and t = 0.75 gives 1 - 0.125 = 0.875.
    return t < 0.5f ? half(2 * t) / 2 : 1 - half(2 - 2 * t) / 2;
}
}

float easedProgress(Curve curve, float t, float parameter)
{
    // The ends are passed through, since not all curves meet them: the exponential one would begin
    // at 2^-10 instead of 0.
    if (t <= 0 || t >= 1 || curve == Curve::Linear)
        return t;
    const auto form = [parameter](Curve shape) { return [=](float at) { return in(shape, at, parameter); }; };
    switch (curve)
    {
    case Curve::Out:
        return 1 - in(Curve::In, 1 - t, parameter);
    case Curve::BackOut:
        return 1 - in(Curve::BackIn, 1 - t, parameter);
    case Curve::SineOut:
        return 1 - in(Curve::SineIn, 1 - t, parameter);
    case Curve::ExponentialOut:
        return 1 - in(Curve::ExponentialIn, 1 - t, parameter);
    case Curve::ElasticOut:
        return 1 - in(Curve::ElasticIn, 1 - t, parameter);
    case Curve::InOut:
        return inOut(t, form(Curve::In));
    case Curve::BackInOut:
        return inOut(t, inOutBack);
    case Curve::SineInOut:
        return inOut(t, form(Curve::SineIn));
    case Curve::ExponentialInOut:
        return inOut(t, form(Curve::ExponentialIn));
    case Curve::ElasticInOut:
        return inOut(t, form(Curve::ElasticIn));
    default:
        return in(curve, t, parameter);
    }
}

Ease* Ease::create(IntervalAction* action, Curve curve)
{
    switch (curve)
    {
    case Curve::ElasticIn:
    case Curve::ElasticOut:
        return create(action, curve, defaultPeriod);
    case Curve::ElasticInOut:
        return create(action, curve, defaultPeriod * 1.5f);
    default:
        return create(action, curve, defaultRate);
    }
}

Ease* Ease::create(IntervalAction* action, Curve curve, float parameter)
{
    if (!action)
        return nullptr;
    auto* const ease = new Ease;
    ease->m_action = action;
    ease->m_curve = curve;
    // elasticIn() divides by the period, which therefore must not be 0.
    ease->m_parameter = parameter > 0 ? parameter : 1;
    ease->setSeconds(action->getSeconds());
    return autoreleased(ease);
}

void Ease::startWithTarget(Node* target)
{
    IntervalAction::startWithTarget(target);
    m_action->startWithTarget(target);
}

void Ease::stop()
{
    m_action->stop();
    IntervalAction::stop();
}

void Ease::settle(Node* node)
{
    m_action->settle(node);
}

void Ease::advanceTo(double seconds)
{
    const double duration = getSeconds();
    // For an endless action the division gives 0, and 0 times infinity isn't a number, so its time
    // passes unbent.
    if (duration > 0 && !std::isinf(duration))
        seconds = easedProgress(m_curve, static_cast<float>(seconds / duration), m_parameter) * duration;
    m_action->advanceTo(seconds);
    setHeld(m_action->isHeld());
}

IntervalAction* Ease::reverse()
{
    // An inner action without a reverse gives null, which create() passes on.
    return create(m_action->reverse(), m_curve, m_parameter);
}
}
