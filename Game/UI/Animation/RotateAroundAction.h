/*
 * Polar coordinates with conversions both ways, and an interval action that uses them to circle a
 * point.
 */
#pragma once

#include "Engine/Action/Action.h"
#include "Engine/Base/Geometry.h"

struct PolarCoord
{
    float radius = 0;
    float angle = 0; ///< degrees
};

PolarCoord convertCartesianToPolar(const engine::Point& point);
engine::Point convertPolarToCartesian(const PolarCoord& polar);

/// Moves a node once around a centre.
class RotateAroundAction : public engine::IntervalAction
{
public:
    static RotateAroundAction* create(float duration, const engine::Point& centre, bool clockwise);
    bool init(float duration, const engine::Point& centre, bool clockwise);

    // Measures the radius and angle that update builds on, so it has to run first.
    void startWithTarget(engine::Node* target) override;
    void update(float t) override;

private:
    engine::Point m_centre;
    PolarCoord m_start; ///< from the centre
    // Signed: -360 for clockwise, 360 otherwise.
    float m_turn = 0;   ///< degrees
};
