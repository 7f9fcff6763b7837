#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Object.h"

#include <cstddef>
#include <vector>

namespace engine
{
class PointArray;
}

/// The points that bend a spline beside one of its own.
struct ControlPoints
{
    engine::Point incoming; ///< towards the previous point
    engine::Point outgoing; ///< towards the next one
};

/// A smooth path through points that knows its length. It is closed when the first point is also the last.
class BezierSpline : public engine::Object
{
public:
    BezierSpline(engine::PointArray* points, float smoothness);
    BezierSpline(const std::vector<engine::Point>& points, float smoothness);
    BezierSpline(const engine::Point* points, size_t count, float smoothness);

protected:
    void prepare();

    std::vector<engine::Point> m_points;
    std::vector<ControlPoints> m_controlPoints;
    std::vector<float> m_segmentLengths;
    float m_smoothness = 0;
    float m_length = 0;
    bool m_closed = false;
};
