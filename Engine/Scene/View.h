#pragma once

#include "Engine/Base/Geometry.h"

namespace engine
{
/// The surface, and how the game's points lie on its pixels.
class View
{
public:
    static constexpr int fillScreen = 1; ///< no borders; the longer side of the design is cut off evenly
    static constexpr int showAll = 2;    ///< the whole design, with borders

    /// Surface pixels.
    void setFrameSize(const Size& pixels);
    const Size& getFrameSize() const { return m_frameSize; }
    /// Surface pixels for each point in which the device itself measures its screen.
    void setDeviceScale(float scale) { m_deviceScale = scale; }
    float getDeviceScale() const { return m_deviceScale; }

    /// Sets the scales too.
    void setDesignResolution(float width, float height, int policy);
    /// The frame's pixels as long as none is set.
    const Size& getDesignResolution() const;

    /// Pixels a point.
    void setScale(float x, float y);
    float getScaleX() const { return m_scaleX; }
    float getScaleY() const { return m_scaleY; }

    /// Where the design lies on the surface: pixels, origin bottom left. Larger than the surface when it fills it.
    Rect getViewport() const;

    /// From surface pixels to points, both with their origin top left.
    Point toPoints(const Point& pixel) const;

private:
    void fit();

    Size m_frameSize;
    float m_deviceScale = 1;
    Size m_design;
    float m_scaleX = 1;
    float m_scaleY = 1;
    int m_policy = 0;
};
}
