#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Object.h"

#include <vector>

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
    BezierSpline(const std::vector<engine::Point>& points, float smoothness);

    float getLength() const { return m_length; }

protected:
    struct Segment
    {
        engine::Point at(float t) const;
        engine::Point velocityAt(float t) const;
        float length() const;
        /// Then it is a curve with this one control.
        bool hasOneControl() const { return firstControl == secondControl; }

        engine::Point start;
        engine::Point firstControl;
        engine::Point secondControl;
        engine::Point end;
    };

    std::vector<engine::Point> m_points; ///< a closed spline's last one isn't repeated
    std::vector<Segment> m_segments;
    float m_smoothness = 0;

private:
    std::vector<ControlPoints> prepare(bool isClosed) const;

    float m_length = 0;
};
