#pragma once

#include "Game/UI/Animation/Curve.h"

/// A smooth path through points, walked at an even speed. It needs two points.
class BezierCurve : public Curve
{
public:
    /// More samples for each piece make the speed more even; with none it isn't.
    explicit BezierCurve(int samplesPerSegment);

    void clear() override;
    engine::Point interpolate(float t) override;
    void recalcCurve() override;
    void debugDraw() override { drawPath(); }

private:
    struct Segment
    {
        engine::Point at(float t) const;

        engine::Point start;
        engine::Point firstControl;
        engine::Point secondControl;
        engine::Point end;
    };

    void calculateControlPoints();
    void smooth();

    std::vector<Segment> m_segments;
    std::vector<float> m_lengths; ///< of the way up to the end of each sample
    int m_samples;                ///< for each segment
};
