#pragma once

#include "Game/UI/Animation/Curve.h"

/// A smooth path through points; the neighbours of each give its direction there.
class SplineCurve : public Curve
{
public:
    engine::Point interpolate(float t) override;
    /// A place on the piece after the point at the index.
    engine::Point interpolate(int index, float t);
    void recalcCurve() override;
    void debugDraw() override { drawPath(); }

private:
    std::vector<engine::Point> m_tangents;
};
