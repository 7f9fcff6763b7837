#pragma once

#include "Game/Animation/BezierSpline.h"

/// The spline as short lines, for scripts that walk along it.
class ApproxBezierSpline : public BezierSpline
{
public:
    static ApproxBezierSpline* create(engine::PointArray* points, float smoothness);
    ApproxBezierSpline(engine::PointArray* points, float smoothness);

    void buildPoints();
    /// From 0 at the start to 1 at the end.
    engine::Point getPoint(float proportion) const;
    /// Of one of the approximation's own points; 0 for any other.
    float getProportion(const engine::Point& point) const;
    float getApproxLength() const { return m_approxLength; }

private:
    std::vector<engine::Point> m_line;
    std::vector<float> m_pieceLengths;
    float m_approxLength = 0;
};
