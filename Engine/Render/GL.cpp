/*
 * Wraps the GL calls of the renderer and keeps a matrix stack of its own in memory. Sprites are
 * collected elsewhere, so changes of state first draw the pending ones through flushSprites; they
 * were meant for the old state. Without a context flushSprites refuses and the change is skipped.
 * Textures, blending and attributes are remembered to spare repeated calls, so code that changes
 * them directly must call invalidateState afterwards. contextCreated and contextLost start and end
 * the time in which GL is used.
 */
#include "Engine/Render/GL.h"

#include "Engine/Render/Renderer.h"
#include "Engine/Render/ShaderProgram.h"
#include "Engine/Render/SpriteBatcher.h"
#include "Engine/Render/Texture.h"
#include "Engine/Render/TextureCache.h"
#include "Engine/Render/TextureExtension.h"

#include <GLES2/gl2.h>

#include <cmath>
#include <numbers>

namespace engine::gl
{
namespace
{
// No real value equals this, so the next setting always reaches GL.
constexpr unsigned unknown = ~0u;
constexpr int units = 8;

/// What GL was last told, so that it isn't told twice.
struct State
{
    unsigned textures[units];
    unsigned unit;
    unsigned blendSource, blendDestination;
    unsigned attributes;
    unsigned blending;

    State() { forget(); }
    void forget()
    {
        std::fill(std::begin(textures), std::end(textures), unknown);
        unit = blendSource = blendDestination = attributes = blending = unknown;
    }
};

struct Context
{
    // 0 without a context. Ids count up through latest, so a name from a lost context can be told
    // by its id.
    unsigned id = 0;
    unsigned latest = 0;
    State state;
    std::vector<Mat4> matrices{Mat4()};
};

Context& context()
{
    // Never deleted, so objects that are destroyed at the program's end can still use it.
    static Context& only = *new Context;
    return only;
}

constexpr bool isBlendFactor(unsigned factor)
{
    return factor <= GL_ONE || (factor >= GL_SRC_COLOR && factor <= GL_ONE_MINUS_DST_COLOR) ||
           (factor >= GL_CONSTANT_COLOR && factor <= GL_ONE_MINUS_CONSTANT_ALPHA);
}

/// Draws the pending sprites. False without a GL context.
bool flushSprites()
{
    if (!context().id)
        return false;
    SpriteBatcher::instance()->flush();
    return true;
}

void selectUnit(int unit)
{
    State& state = context().state;
    if (state.unit == static_cast<unsigned>(unit))
        return;
    state.unit = static_cast<unsigned>(unit);
    glActiveTexture(GL_TEXTURE0 + state.unit);
}

/// The transform acts first.
Mat4 product(const Mat4& matrix, const AffineTransform& transform)
{
    const float* const m = matrix.m;
    const auto& [a, b, c, d, tx, ty] = transform;
    Mat4 result = matrix;
    for (int row = 0; row < 4; ++row)
        result.m[row] = m[row] * a + m[4 + row] * b;
    for (int row = 0; row < 4; ++row)
        result.m[4 + row] = m[row] * c + m[4 + row] * d;
    // Reads from the old matrix, not the result, whose first columns are already overwritten. The
    // third column stays, as the transform leaves z alone.
    for (int row = 0; row < 4; ++row)
        result.m[12 + row] = m[row] * tx + m[4 + row] * ty + m[12 + row];
    return result;
}

void enable(unsigned capability, bool on)
{
    if (!flushSprites())
        return;
    if (on)
        glEnable(capability);
    else
        glDisable(capability);
}
}

void contextCreated()
{
    // Clears up after a context that went without notice; does nothing if there was none.
    contextLost();
    context().id = ++context().latest;
    invalidateState();
}

void contextLost()
{
    if (!context().id)
        return;
    // Goes first, so that flushSprites refuses during the calls below: the old context's names are
    // no longer valid.
    context().id = 0;
    SpriteBatcher::instance()->drop();
    ShaderProgram::forgetCurrent();
    Renderer::forgetTargets();
    Texture::forgetAll();
}

unsigned contextId()
{
    return context().id;
}

std::string version()
{
    const auto* const text = context().id ? reinterpret_cast<const char*>(glGetString(GL_VERSION)) : nullptr;
    return text ? text : "";
}

void invalidateState()
{
    if (!flushSprites())
        return;
    context().state.forget();
    ShaderProgram::forgetCurrent();
    // Rows are packed without gaps: five RGB pixels take 15 bytes, where GL's default would expect
    // 16.
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    glPixelStorei(GL_PACK_ALIGNMENT, 1);
}

void bindTexture(unsigned name, int unit)
{
    // Flushes even when the texture turns out to be bound already.
    if (!flushSprites() || unit < 0 || unit >= units)
        return;
    unsigned& bound = context().state.textures[unit];
    if (bound == name)
        return;
    selectUnit(unit);
    glBindTexture(GL_TEXTURE_2D, name);
    bound = name;
    if (unit == 0)
        TextureCache::instance()->extension().textureBound(name, ShaderProgram::getCurrent());
}

unsigned boundTexture()
{
    const unsigned name = context().state.textures[0];
    // Also 0 while it isn't known what is bound.
    return name == unknown ? 0 : name;
}

// Binds past the remembered state, which stays true because the destructor puts the earlier
// texture back. The edits must therefore end in reverse order, and bindTexture has no place
// between.
TextureEdit::TextureEdit(unsigned name) : m_before(context().state.textures[0])
{
    selectUnit(0);
    glBindTexture(GL_TEXTURE_2D, name);
}

TextureEdit::~TextureEdit()
{
    selectUnit(0);
    // If the earlier texture is unknown, the entry stays unknown and the next bindTexture binds in
    // any case.
    if (m_before != unknown)
        glBindTexture(GL_TEXTURE_2D, m_before);
}

void deleteTexture(unsigned name)
{
    if (!name || !flushSprites())
        return;
    // GL may hand out a deleted name again. If it were still remembered, bindTexture would skip
    // the new texture.
    for (unsigned& bound : context().state.textures)
        if (bound == name)
            bound = unknown;
    TextureCache::instance()->extension().textureDeleted(name);
    glDeleteTextures(1, &name);
}

void blendFunc(unsigned source, unsigned destination)
{
    if (!flushSprites())
        return;
    // Blendings come from files and scripts, too.
    if (!isBlendFactor(source) || !isBlendFactor(destination))
    {
        // Anything that is no blend factor falls back to premultiplied blending.
        source = GL_ONE;
        destination = GL_ONE_MINUS_SRC_ALPHA;
    }
    State& state = context().state;
    if (state.blendSource == source && state.blendDestination == destination)
        return;
    state.blendSource = source;
    state.blendDestination = destination;
    // Coverage adds up in full, so that what is drawn into a texture comes out premultiplied.
    const unsigned alphaSource = source == GL_SRC_ALPHA ? GL_ONE : source;
    // A source alpha of 0.5 on an empty target leaves 0.5; with GL_SRC_ALPHA for the alpha it
    // would be 0.25.
    glBlendFuncSeparate(source, destination, alphaSource, destination);
}

void enableAttributes(unsigned flags)
{
    if (!flushSprites())
        return;
    State& state = context().state;
    if (state.attributes == flags)
        return;
    for (unsigned index = 0; index < 3; ++index)
    {
        // Flags of 5 turn on attributes 0 and 2 and turn off 1.
        if (flags & 1u << index)
            glEnableVertexAttribArray(index);
        else
            glDisableVertexAttribArray(index);
    }
    state.attributes = flags;
}

void enableServerState(unsigned flags)
{
    // The other flags are ignored here.
    const unsigned blending = flags & blendingFlag;
    if (!flushSprites() || context().state.blending == blending)
        return;
    context().state.blending = blending;
    enable(GL_BLEND, blending);
}

void stencilTest(bool on)
{
    enable(GL_STENCIL_TEST, on);
}

void stencilFunc(unsigned function, int reference, unsigned mask)
{
    if (flushSprites())
        glStencilFunc(function, reference, mask);
}

void stencilOp(unsigned fail, unsigned depthFail, unsigned pass)
{
    if (flushSprites())
        glStencilOp(fail, depthFail, pass);
}

void stencilMask(unsigned mask)
{
    if (flushSprites())
        glStencilMask(mask);
}

void clearStencil(int value)
{
    if (!flushSprites())
        return;
    // The clear obeys the stencil mask, so callers set that first to spare other bits.
    glClearStencil(value);
    glClear(GL_STENCIL_BUFFER_BIT);
}

void colorMask(bool on)
{
    if (flushSprites())
        glColorMask(on, on, on, on);
}

void depthTest(bool on)
{
    enable(GL_DEPTH_TEST, on);
}

void lineWidth(float width)
{
    if (flushSprites())
        glLineWidth(width);
}

void clear(float r, float g, float b, float a)
{
    if (!flushSprites())
        return;
    glClearColor(r, g, b, a);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
}

void finish()
{
    if (flushSprites())
        glFinish();
}

std::vector<uint8_t> readPixels(int x, int y, int width, int height)
{
    if (width <= 0 || height <= 0 || !flushSprites())
        return {};
    std::vector<uint8_t> pixels(static_cast<size_t>(width) * static_cast<size_t>(height) * 4);
    // GL starts with the bottom row, so the picture comes out upside down for top-first readers.
    glReadPixels(x, y, width, height, GL_RGBA, GL_UNSIGNED_BYTE, pixels.data());
    return pixels;
}

void pushMatrix()
{
    pushMatrix(AffineTransform());
}

void pushMatrix(const AffineTransform& transform)
{
    std::vector<Mat4>& matrices = context().matrices;
    matrices.push_back(product(matrices.back(), transform));
}

void popMatrix()
{
    // The last matrix stays, so back() is valid even after one pop too many.
    if (context().matrices.size() > 1)
        context().matrices.pop_back();
}

void loadIdentity()
{
    context().matrices.back() = Mat4();
}

void translate(float x, float y, float z)
{
    // Multiplies by a translation in place; only the last column changes.
    float* const m = context().matrices.back().m;
    for (int row = 0; row < 4; ++row)
        m[12 + row] += m[row] * x + m[4 + row] * y + m[8 + row] * z;
}

void scale(float x, float y, float z)
{
    float* const m = context().matrices.back().m;
    for (int row = 0; row < 4; ++row)
    {
        m[row] *= x;
        m[4 + row] *= y;
        m[8 + row] *= z;
    }
}

void rotate(float degrees, float x, float y, float z)
{
    const float length = std::sqrt(x * x + y * y + z * z);
    // An axis without length gives no direction to turn about, and would divide by zero.
    if (length == 0)
        return;
    x /= length;
    y /= length;
    z /= length;
    const float angle = degrees * std::numbers::pi_v<float> / 180;
    const float c = std::cos(angle);
    const float s = std::sin(angle);
    const float rest = 1 - c;
    Mat4 turn;
    // Column by column; the fourth keeps the identity's values. 90 degrees about z makes the first
    // column 0, 1, 0, so x turns to y.
    const float columns[12] = {x * x * rest + c,     y * x * rest + z * s, x * z * rest - y * s, 0,
                               x * y * rest - z * s, y * y * rest + c,     y * z * rest + x * s, 0,
                               x * z * rest + y * s, y * z * rest - x * s, z * z * rest + c,     0};
    std::copy(std::begin(columns), std::end(columns), turn.m);
    multiply(turn);
}

void multiply(const Mat4& matrix)
{
    Mat4& top = context().matrices.back();
    // The new matrix goes on the right and acts on points before what was there.
    top = top * matrix;
}

void multiply(const AffineTransform& transform)
{
    Mat4& top = context().matrices.back();
    top = product(top, transform);
}

const Mat4& modelView()
{
    // Refers into the stack: a push may move it, so copy it to keep it.
    return context().matrices.back();
}
}
