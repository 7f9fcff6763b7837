/*
 * Fits the design resolution to the surface and converts pixels to points. setFrameSize() and
 * setDesignResolution() both end in fit(), so either may come first; without a policy the frame's
 * own pixels count as the design.
 */
#include "Engine/Scene/View.h"

#include <algorithm>

namespace engine
{
void View::setFrameSize(const Size& pixels)
{
    m_frameSize = pixels;
    fit();
}

void View::setDesignResolution(float width, float height, int policy)
{
    m_design = {width, height};
    m_policy = policy;
    fit();
}

const Size& View::getDesignResolution() const
{
    return m_policy ? m_design : m_frameSize;
}

void View::fit()
{
    if (!m_policy || m_design.width <= 0 || m_design.height <= 0 || m_frameSize.width <= 0 || m_frameSize.height <= 0)
        return;
    const float x = m_frameSize.width / m_design.width;
    const float y = m_frameSize.height / m_design.height;
    // A frame of 1920 x 1080 and a design of 960 x 640 give 2 and 1.6875: filling takes 2 and
    // overhangs by 100 pixels above and below, otherwise 1.6875 leaves borders of 150 at the
    // sides.
    const float scale = m_policy == fillScreen ? std::max(x, y) : std::min(x, y);
    setScale(scale, scale);
}

void View::setScale(float x, float y)
{
    m_scaleX = x;
    m_scaleY = y;
}

Rect View::getViewport() const
{
    const Size& design = getDesignResolution();
    const Size pixels(design.width * m_scaleX, design.height * m_scaleY);
    return {(m_frameSize.width - pixels.width) / 2, (m_frameSize.height - pixels.height) / 2, pixels.width,
            pixels.height};
}

Point View::toPoints(const Point& pixel) const
{
    // The borders are as wide above as below, so this holds for both origins.
    const Point origin = getViewport().origin;
    return {(pixel.x - origin.x) / m_scaleX, (pixel.y - origin.y) / m_scaleY};
}
}
