#pragma once

#include "Engine/Action/Action.h"

namespace engine
{
/// How the progress of an eased action runs. "Out" is "in" mirrored.
enum class Curve
{
    Linear,
    In, ///< with a rate
    Out,
    InOut,
    BackIn,
    BackOut,
    BackInOut,
    SineIn,
    SineOut,
    SineInOut,
    ExponentialIn,
    ExponentialOut,
    ExponentialInOut,
    ElasticIn, ///< with a period
    ElasticOut,
    ElasticInOut
};

/// The curve's value at a progress from 0 to 1. The parameter is the rate (a power) or the period; the others ignore
/// it.
float easedProgress(Curve curve, float progress, float parameter);

/// Runs any other action along a curve.
class Ease : public IntervalAction
{
public:
    static Ease* create(IntervalAction* action, Curve curve);
    static Ease* create(IntervalAction* action, Curve curve, float parameter);

    IntervalAction* getInnerAction() const { return m_action; }

    void startWithTarget(Node* target) override;
    void stop() override;
    void settle(Node* node) override;
    void advanceTo(double seconds) override;
    IntervalAction* reverse() override;

private:
    Ref<IntervalAction> m_action;
    Curve m_curve = Curve::Linear;
    float m_parameter = 0;
};
}
