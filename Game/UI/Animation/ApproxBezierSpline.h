#pragma once

#include "Game/UI/Animation/BezierSpline.h"

namespace engine
{
class PointArray;
}

/// The spline as short lines, for scripts that walk along it.
class ApproxBezierSpline : public BezierSpline
{
public:
    static ApproxBezierSpline* create(engine::PointArray* points, float smoothness);
    ApproxBezierSpline(const std::vector<engine::Point>& points, float smoothness);

    void buildPoints();
    /// From 0 at the start to 1 at the end.
    engine::Point getPoint(float proportion) const;
    /// Of one of the approximation's own points; 0 for any other.
    float getProportion(const engine::Point& point) const;
    float getApproxLength() const { return m_ways.empty() ? 0 : m_ways.back(); }

private:
    void addPoint(const engine::Point& point);

    std::vector<engine::Point> m_line;
    std::vector<float> m_ways; ///< from the start to each point of the line
};
