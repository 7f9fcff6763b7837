#pragma once

#include "Engine/Base/Geometry.h"

#include <vector>

/// A path through points, walked from 0 to 1. This one is a plain polyline.
class Curve
{
public:
    Curve() = default;
    virtual ~Curve() = default;

    virtual void addPoint(const engine::Point& point);
    virtual void clear();
    virtual void updatePoint(int index, const engine::Point& point);
    virtual engine::Point interpolate(float t);
    /// Comes after the point at the index.
    virtual void insertPoint(int index, const engine::Point& point);
    /// The piece on which t lies.
    virtual int getIndex(float t);
    /// Needed after changes unless it is done automatically.
    virtual void recalcCurve() {}
    virtual void debugDraw() {}

    const engine::Point& getPoint(int index) const { return m_points[static_cast<size_t>(index)]; }
    int getNumPoints() const { return static_cast<int>(m_points.size()); }
    void setAutoCalculate(bool automatic) { m_autoCalculate = automatic; }
    bool isAutoCalculate() const { return m_autoCalculate; }

protected:
    /// The points, and the way between them.
    void drawPath();

    std::vector<engine::Point> m_points;
    bool m_autoCalculate = true;

private:
    void pointsChanged();
};
