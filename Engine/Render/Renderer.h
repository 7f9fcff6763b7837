#pragma once

#include "Engine/Base/Geometry.h"

namespace engine
{
/// Where drawing goes: a framebuffer, and how points map to its pixels.
struct RenderTarget
{
    unsigned framebuffer = 0;
    Rect viewport; ///< pixels
    Size points;   ///< what the viewport shows
};

/// The frame as a whole, and the targets drawn into meanwhile. Nothing here does anything without a GL context.
class Renderer
{
public:
    /// Opens a frame of the director's view: an empty picture in a framebuffer of our own.
    static void beginFrame();
    /// Draws what is pending and copies the picture to the surface, which swaps its buffers itself.
    /// The picture can be read until the next frame begins.
    static void endFrame();
    /// Off: frames do everything but colour their pixels, for tests that look at few of them.
    static void setPainting(bool painting);
    /// Whether a draw call colours anything now: it does inside a pushed target, too.
    static bool isPainting();

    /// Draws into another target until the matching pop: framebuffer, viewport, matrices, scissors and stencils are
    /// restored.
    static void pushTarget(const RenderTarget& target);
    static void popTarget();
    /// True inside a pushed target, where visits must not number the nodes.
    static bool isInsideTarget();

    /// The bits of the present target's stencil buffer that clip now, for those who clip by them.
    static unsigned& openClippings();
    /// Gives the bound framebuffer a depth and stencil buffer. Answers GL's name of it, which the caller deletes.
    static unsigned attachStencil(int width, int height);
    /// All framebuffers are gone with their GL context.
    static void forgetTargets();
};
}
