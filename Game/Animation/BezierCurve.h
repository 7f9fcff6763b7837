#pragma once

#include "Game/Animation/Curve.h"

/// A smooth path through points, walked at an even speed. It needs two points.
class BezierCurve : public Curve
{
public:
    /// More samples for each piece make the speed more even; with none it isn't.
    explicit BezierCurve(int samplesPerSegment);

    void clear() override;
    engine::Point interpolate(float t) override;
    void recalcCurve() override;
    void debugDraw() override;

private:
    /// One piece, with the differences that its evaluation needs.
    struct Segment
    {
        engine::Point start;
        engine::Point firstControl;
        engine::Point secondControl;
        engine::Point end;
        engine::Point endFromStart;
        engine::Point secondFromStart;
        engine::Point firstFromStart;
    };

    void populateBeziers(bool closed, bool fixedRatios, float tension);
    void populateAnchors();
    void populateRatios(bool fixedRatios);
    void calculateControlPoints(bool fixedRatios, float tension);
    void smooth(int samples);

    std::vector<Segment> m_segments;
};
