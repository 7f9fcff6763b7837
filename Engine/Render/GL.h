#pragma once

#include "Engine/Base/Geometry.h"

#include <cstdint>
#include <string>
#include <vector>

/// Direct drawing. All of it draws the pending sprites first, so that they keep the state that they were drawn under.
/// Names and numbers are those of GL ES 2.0.
namespace engine::gl
{
// The context

/// The surface calls this once for each new GL context, as soon as it is current. Textures and programs of the one
/// before are gone, and come back on their next use.
void contextCreated();
/// The surface calls this when its context is gone or about to go.
void contextLost();
/// The number of the present context; 0 without one. GL names are valid only in the context that made them.
unsigned contextId();
std::string version();
/// Forgets what is known of GL's state, after foreign code has changed it.
void invalidateState();

// State

/// 0 unbinds.
void bindTexture(unsigned name, int unit = 0);
/// What is bound to unit 0.
unsigned boundTexture();
/// Binds a texture to unit 0 only to fill it or to set it up. The one before comes back, and nothing pending is drawn.
class TextureEdit
{
public:
    explicit TextureEdit(unsigned name);
    ~TextureEdit();
    TextureEdit(const TextureEdit&) = delete;
    TextureEdit& operator=(const TextureEdit&) = delete;

private:
    unsigned m_before;
};
/// Must stand in for glDeleteTextures, since a deleted name can come back as another texture.
void deleteTexture(unsigned name);
/// The engine's own drawing sets (GL_ONE, GL_ONE_MINUS_SRC_ALPHA). Invalid factors are replaced by these.
void blendFunc(unsigned source, unsigned destination);

constexpr unsigned positionFlag = 1; ///< attribute 0, "a_position"
constexpr unsigned colorFlag = 2;    ///< attribute 1, "a_color"
constexpr unsigned texCoordFlag = 4; ///< attribute 2, "a_texCoord"
void enableAttributes(unsigned flags);

constexpr unsigned blendingFlag = 8;
void enableServerState(unsigned flags);

/// A rectangle in points of the present target. Nested ones intersect.
void pushScissor(const Rect& points);
void popScissor();

void stencilTest(bool on);
void stencilFunc(unsigned function, int reference, unsigned mask);
void stencilOp(unsigned fail, unsigned depthFail, unsigned pass);
void stencilMask(unsigned mask);
void clearStencil(int value = 0);
void colorMask(bool on);
void depthTest(bool on);
void lineWidth(float width);
void clear(float r, float g, float b, float a);
void finish();

/// The present target's pixels, four bytes each, bottom row first. Empty without a context.
std::vector<uint8_t> readPixels(int x, int y, int width, int height);

// The matrix stack

void pushMatrix();
/// The new matrix begins with the transform.
void pushMatrix(const AffineTransform& transform);
void popMatrix();
void loadIdentity();
void translate(float x, float y, float z);
void scale(float x, float y, float z);
void rotate(float degrees, float x, float y, float z);
void multiply(const Mat4& matrix);
void multiply(const AffineTransform& transform);
const Mat4& modelView();
const Mat4& projection();
}
