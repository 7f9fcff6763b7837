#pragma once

#include "Engine/Action/Action.h"
#include "Engine/Base/Geometry.h"

/// A random number from `low` up to, but not including, `high`.
float fgRangeRand(float low, float high);

/// Shakes a node around its place, and puts it back there at the end.
class ShakeAction : public engine::IntervalAction
{
public:
    static ShakeAction* actionWithDuration(float duration, float strength);
    static ShakeAction* actionWithDuration(float duration, float strengthX, float strengthY);
    bool init(float duration, float strengthX, float strengthY);

    void startWithTarget(engine::Node* target) override;
    void stop() override;
    void update(float t) override;

protected:
    /// Moves the node to a new random place, and answers how far from its own.
    engine::Point shake();

private:
    engine::Point m_start;
    float m_strengthX = 0;
    float m_strengthY = 0;
};

/// Shakes a node and lets it wobble: about its anchor, or with `pivot` about a point near its upper right corner.
class ShakeExtAction : public ShakeAction
{
public:
    static ShakeExtAction* actionWithDuration(float duration, float strength, bool pivot);
    static ShakeExtAction* actionWithDuration(float duration, float strengthX, float strengthY, bool pivot);

    void startWithTarget(engine::Node* target) override;
    void stop() override;
    void update(float t) override;

private:
    engine::Point m_anchor; ///< before the shaking, like the rotation
    engine::Point m_shift;  ///< that the pivot asks for
    float m_rotation = 0;
    bool m_hasPivot = false;
};
