/*
 * Keeps a stack of render targets, with the frame's own picture at the bottom and pushed textures
 * above it. beginFrame() binds and clears that picture, the scene is drawn, and endFrame() copies
 * it to the surface. Each level has its own projection, scissors and count of open clippings,
 * while GL has one state for all, so that state is set anew at every push and pop. Sprites are
 * batched, so the batcher is flushed before such a change; otherwise they would be drawn under the
 * wrong target or scissor.
 */
#include "Engine/Render/Renderer.h"

#include "Engine/Platform/Log.h"
#include "Engine/Render/GL.h"
#include "Engine/Render/ShaderCache.h"
#include "Engine/Render/ShaderProgram.h"
#include "Engine/Render/SpriteBatcher.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/View.h"

#include <GLES2/gl2.h>
#include <GLES2/gl2ext.h>

#include <algorithm>
#include <cmath>
#include <vector>

namespace engine
{
namespace
{
/// How far, in points, turned nodes may reach towards the viewer and away.
constexpr float depth = 4096;

// Edges instead of a size, so that two rectangles are intersected with plain max and min.
struct PixelRect
{
    int left, bottom, right, top;
};

/// How a target is being clipped by its stencil buffer, or a stencil drawn.
struct Clipping
{
    // When false, the other fields are not set and must not be read.
    bool on = false;
    int function, reference, mask;
    int fail, depthFail, pass;
    int writeMask;
    unsigned char colors[4];
    float alphaThreshold;
};

/// A target in use, with what belongs to it alone.
struct Level
{
    RenderTarget target;
    Mat4 projection;
    // The innermost is last, already cut to those around it, so the last one alone is enough for
    // GL.
    std::vector<PixelRect> scissors;
    unsigned openClippings = 0;
    Clipping below; ///< of the target that waits below this one
};

/// The picture that a frame is drawn into.
struct FrameBuffer
{
    unsigned name = 0;
    unsigned texture = 0;
    unsigned stencil = 0;
    int width = 0;
    int height = 0;
};

struct State
{
    // Holds at least the frame's level at all times; the many calls of back() rely on it.
    std::vector<Level> levels{Level()}; ///< the frame, and the targets pushed above it
    FrameBuffer frame;
    bool isPainting = true;
};

State& state()
{
    // Never destroyed, so objects that go away while the program exits can still use it.
    static State& only = *new State;
    return only;
}

int toPixel(float value)
{
    return static_cast<int>(std::lround(value));
}

/// The viewport's points, from its bottom left, on GL's range of -1 to 1.
Mat4 project(const RenderTarget& target)
{
    Mat4 matrix;
    // Targets pushed just to bind a framebuffer have no size; this avoids dividing by zero for
    // them.
    if (target.points.width <= 0 || target.points.height <= 0)
        return matrix;
    // With a width of 800, x = 0 goes to -1, 400 to 0 and 800 to 1. Elements 12 and 13 hold the
    // shift by -1.
    matrix.m[0] = 2 / target.points.width;
    matrix.m[5] = 2 / target.points.height;
    // The sign turns z around: a point 4096 towards the viewer lands on -1, GL's near side.
    matrix.m[10] = -1 / depth;
    matrix.m[12] = -1;
    matrix.m[13] = -1;
    return matrix;
}

void applyScissor()
{
    // With painting off, drawing code runs as usual, but the scissor lets it touch a single corner
    // pixel of the frame.
    if (!Renderer::isPainting())
    {
        glEnable(GL_SCISSOR_TEST);
        glScissor(0, 0, 1, 1);
        return;
    }
    const std::vector<PixelRect>& scissors = state().levels.back().scissors;
    if (scissors.empty())
    {
        glDisable(GL_SCISSOR_TEST);
        return;
    }
    const PixelRect& rect = scissors.back();
    glEnable(GL_SCISSOR_TEST);
    // Nested rectangles that do not overlap leave right below left. GL rejects negative sizes, so
    // they become 0 and nothing is drawn.
    glScissor(rect.left, rect.bottom, std::max(0, rect.right - rect.left), std::max(0, rect.top - rect.bottom));
}

void applyTarget()
{
    const RenderTarget& target = state().levels.back().target;
    const Rect& viewport = target.viewport;
    // Viewport and scissor belong to the context and not to the framebuffer, so binding alone
    // would keep those of the former target.
    glBindFramebuffer(GL_FRAMEBUFFER, target.framebuffer);
    glViewport(toPixel(viewport.minX()), toPixel(viewport.minY()), toPixel(viewport.size.width),
               toPixel(viewport.size.height));
    applyScissor();
}

/// Takes note of the clipping, and ends it for another target.
Clipping suspendClipping()
{
    Clipping clipping;
    clipping.on = glIsEnabled(GL_STENCIL_TEST);
    if (!clipping.on)
        return clipping;
    // Read from GL itself, so the caller need not know whether a stencil is being drawn or used at
    // the moment.
    glGetIntegerv(GL_STENCIL_FUNC, &clipping.function);
    glGetIntegerv(GL_STENCIL_REF, &clipping.reference);
    glGetIntegerv(GL_STENCIL_VALUE_MASK, &clipping.mask);
    glGetIntegerv(GL_STENCIL_FAIL, &clipping.fail);
    glGetIntegerv(GL_STENCIL_PASS_DEPTH_FAIL, &clipping.depthFail);
    glGetIntegerv(GL_STENCIL_PASS_DEPTH_PASS, &clipping.pass);
    glGetIntegerv(GL_STENCIL_WRITEMASK, &clipping.writeMask);
    glGetBooleanv(GL_COLOR_WRITEMASK, clipping.colors);
    clipping.alphaThreshold = SpriteBatcher::instance()->getAlphaThreshold();

    glDisable(GL_STENCIL_TEST);
    // Clearing obeys the write masks. Left as they were, they could keep the new target from being
    // cleared or drawn into.
    glStencilMask(~0u);
    glColorMask(true, true, true, true);
    SpriteBatcher::instance()->setAlphaThreshold(-1);
    return clipping;
}

void resumeClipping(const Clipping& clipping)
{
    if (!clipping.on)
    {
        // The target just left may have ended with its stencil test still on.
        glDisable(GL_STENCIL_TEST);
        return;
    }
    glEnable(GL_STENCIL_TEST);
    glStencilFunc(static_cast<unsigned>(clipping.function), clipping.reference, static_cast<unsigned>(clipping.mask));
    glStencilOp(static_cast<unsigned>(clipping.fail), static_cast<unsigned>(clipping.depthFail),
                static_cast<unsigned>(clipping.pass));
    glStencilMask(static_cast<unsigned>(clipping.writeMask));
    glColorMask(clipping.colors[0], clipping.colors[1], clipping.colors[2], clipping.colors[3]);
    SpriteBatcher::instance()->setAlphaThreshold(clipping.alphaThreshold);
}

void drop(FrameBuffer& frame)
{
    gl::deleteTexture(frame.texture);
    // On the first frame these names are still 0, which GL ignores.
    glDeleteRenderbuffers(1, &frame.stencil);
    glDeleteFramebuffers(1, &frame.name);
    frame = {};
}

/// The picture has no alpha, so what is read back is as opaque as the screen.
void build(FrameBuffer& frame, int width, int height)
{
    // Noted even if the framebuffer turns out incomplete, so beginFrame() does not build it again
    // every frame.
    frame.width = width;
    frame.height = height;
    glGenTextures(1, &frame.texture);
    {
        const gl::TextureEdit edit(frame.texture);
        glTexImage2D(GL_TEXTURE_2D, 0, GL_RGB, width, height, 0, GL_RGB, GL_UNSIGNED_BYTE, nullptr);
        // The default filter needs mipmaps, and GLES 2 samples sizes that are no powers of two
        // only with clamped edges. Without these settings the copy would be black.
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_NEAREST);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_NEAREST);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    }
    glGenFramebuffers(1, &frame.name);
    glBindFramebuffer(GL_FRAMEBUFFER, frame.name);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, frame.texture, 0);
    // Attaches to the framebuffer bound at that moment, so the binding above has to come first.
    frame.stencil = Renderer::attachStencil(width, height);
    if (glCheckFramebufferStatus(GL_FRAMEBUFFER) != GL_FRAMEBUFFER_COMPLETE)
        logLine(LogLevel::Error, "Renderer", "no framebuffer of %d x %d pixels", width, height);
}

void copyToSurface(const FrameBuffer& frame)
{
    static constexpr float corners[] = {-1, -1, 1, -1, -1, 1, 1, 1};
    static constexpr float uvs[] = {0, 0, 1, 0, 0, 1, 1, 1};

    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    // The whole surface, not just the view's viewport, so any margins around it are copied too.
    glViewport(0, 0, frame.width, frame.height);
    glDisable(GL_SCISSOR_TEST);
    gl::stencilTest(false);
    gl::colorMask(true);
    // Blending is off, so the picture replaces what the surface held.
    gl::enableServerState(0);
    gl::enableAttributes(gl::positionFlag | gl::texCoordFlag);

    ShaderProgram* const program = ShaderCache::instance()->get("ShaderPositionTexture");
    program->use();
    // The corners are already on GL's range of -1 to 1.
    program->setMatrix(Mat4());
    gl::bindTexture(frame.texture);
    glVertexAttribPointer(0, 2, GL_FLOAT, false, 0, corners);
    glVertexAttribPointer(2, 2, GL_FLOAT, false, 0, uvs);
    glDrawArrays(GL_TRIANGLE_STRIP, 0, 4);
    gl::bindTexture(0);
    gl::enableServerState(gl::blendingFlag);
}
}

void Renderer::beginFrame()
{
    const View* const view = Director::instance()->getView();
    if (!gl::contextId() || !view)
        return;
    const int width = static_cast<int>(view->getFrameSize().width);
    const int height = static_cast<int>(view->getFrameSize().height);
    if (width <= 0 || height <= 0)
        return;

    SpriteBatcher::instance()->flush();
    FrameBuffer& frame = state().frame;
    // Also true after forgetTargets(), which sets the noted size to 0.
    if (frame.width != width || frame.height != height)
    {
        drop(frame);
        build(frame, width, height);
    }
    state().levels.resize(1);
    Level& level = state().levels[0];
    level.scissors.clear();
    level.openClippings = 0;
    level.target = {frame.name, view->getViewport(), view->getDesignResolution()};
    level.projection = project(level.target);
    // Must precede the clearing: it binds the picture and, as the scissors are empty now, lets the
    // whole of it be cleared. GL's clear pays no heed to the viewport.
    applyTarget();
    if (isPainting())
        gl::clear(0, 0, 0, 1);
    gl::enableServerState(gl::blendingFlag);
}

void Renderer::endFrame()
{
    const FrameBuffer& frame = state().frame;
    if (!gl::contextId() || !frame.name)
        return;
    SpriteBatcher::instance()->flush();
    // The context was checked above. Without one popTarget() would do nothing and this loop would
    // not end.
    while (isInsideTarget())
        popTarget();
    state().levels[0].scissors.clear();
    if (state().isPainting)
        copyToSurface(frame);
    // The copy has bound the surface and switched the scissor off; this goes back to the frame's
    // picture.
    applyTarget();
}

void Renderer::setPainting(bool painting)
{
    // Only notes the wish. It takes effect when the scissor is next applied, at the latest in the
    // next frame that begins.
    state().isPainting = painting;
}

bool Renderer::isPainting()
{
    // Targets above the frame are painted regardless, because a texture keeps its picture for
    // later frames.
    return state().isPainting || isInsideTarget();
}

void Renderer::pushTarget(const RenderTarget& target)
{
    if (!gl::contextId())
        return;
    SpriteBatcher::instance()->flush();
    // The clipping of the target below is read and ended before the new one is bound, and stored
    // in the new level, where popTarget() finds it.
    state().levels.push_back({target, project(target), {}, 0, suspendClipping()});
    applyTarget();
    gl::pushMatrix();
    // Drawing in the new target starts from its own origin, whatever node was being visited.
    gl::loadIdentity();
}

void Renderer::popTarget()
{
    if (!gl::contextId() || !isInsideTarget())
        return;
    // Flushed while this target is still bound and its matrix in place. The clipping is then
    // resumed before pop_back(), which destroys the record of it.
    SpriteBatcher::instance()->flush();
    gl::popMatrix();
    resumeClipping(state().levels.back().below);
    state().levels.pop_back();
    applyTarget();
}

bool Renderer::isInsideTarget()
{
    return state().levels.size() > 1;
}

unsigned& Renderer::openClippings()
{
    // The reference points into the vector, so it must not be kept across a push or pop of
    // targets.
    return state().levels.back().openClippings;
}

unsigned Renderer::attachStencil(int width, int height)
{
    unsigned name = 0;
    glGenRenderbuffers(1, &name);
    glBindRenderbuffer(GL_RENDERBUFFER, name);
    // One buffer holds depth and stencil together and is attached twice, as GLES 2 has no joint
    // attachment point. The caller owns the name returned.
    glRenderbufferStorage(GL_RENDERBUFFER, GL_DEPTH24_STENCIL8_OES, width, height);
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_RENDERBUFFER, name);
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_STENCIL_ATTACHMENT, GL_RENDERBUFFER, name);
    glBindRenderbuffer(GL_RENDERBUFFER, 0);
    return name;
}

void Renderer::forgetTargets()
{
    // Deletes nothing in GL, so it fits names whose context is already gone. The next beginFrame()
    // builds a new picture; the painting flag stays.
    state().levels.assign(1, Level());
    state().frame = {};
}

// What depends on the present target.
namespace gl
{
const Mat4& projection()
{
    return state().levels.back().projection;
}

void pushScissor(const Rect& points)
{
    if (!contextId())
        return;
    SpriteBatcher::instance()->flush();
    Level& level = state().levels.back();
    const Rect& viewport = level.target.viewport;
    const Size& shown = level.target.points;
    // Pixels per point. If 800 points fill a viewport 1600 pixels wide that starts at 100, a
    // rectangle from x = 50 to 150 covers pixels 200 to 400.
    const float scaleX = shown.width > 0 ? viewport.size.width / shown.width : 1;
    const float scaleY = shown.height > 0 ? viewport.size.height / shown.height : 1;
    PixelRect rect = {
        toPixel(viewport.minX() + points.minX() * scaleX), toPixel(viewport.minY() + points.minY() * scaleY),
        toPixel(viewport.minX() + points.maxX() * scaleX), toPixel(viewport.minY() + points.maxY() * scaleY)};
    if (!level.scissors.empty())
    {
        const PixelRect& outer = level.scissors.back();
        // An inner rectangle cannot reach beyond the outer one: 300 to 500 inside 200 to 400
        // leaves 300 to 400.
        rect = {std::max(rect.left, outer.left), std::max(rect.bottom, outer.bottom), std::min(rect.right, outer.right),
                std::min(rect.top, outer.top)};
    }
    // Pushed even when nothing is left of it, so that each popScissor() still matches its push.
    level.scissors.push_back(rect);
    applyScissor();
}

void popScissor()
{
    std::vector<PixelRect>& scissors = state().levels.back().scissors;
    if (!contextId() || scissors.empty())
        return;
    // The waiting sprites were drawn under the rectangle that is about to go.
    SpriteBatcher::instance()->flush();
    scissors.pop_back();
    applyScissor();
}
}
}
