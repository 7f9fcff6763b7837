#pragma once

#include "Engine/Base/Geometry.h"

namespace engine
{
/// Where drawing goes: a framebuffer, and how points map to its pixels.
struct RenderTarget
{
    unsigned framebuffer = 0;
    Rect viewport;       ///< pixels
    Size points;         ///< what the viewport shows
    Point zoom = {1, 1}; ///< of the picture, about the viewport's centre
};

/// The frame as a whole. Nothing here does anything without a GL context.
class Renderer
{
public:
    /// Opens a frame of the director's view: an empty picture in a framebuffer of our own.
    static void beginFrame();
    /// Draws what is pending and copies the picture to the surface. The surface swaps its buffers itself.
    static void endFrame();

    /// Draws into another target until the matching pop: framebuffer, viewport, matrices and scissors are restored.
    static void pushTarget(const RenderTarget& target);
    static void popTarget();
    /// True inside a pushed target, where visits must not number the nodes.
    static bool isInsideTarget();
};
}
