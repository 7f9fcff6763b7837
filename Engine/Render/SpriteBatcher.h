#pragma once

#include "Engine/Base/Color.h"
#include "Engine/Base/Object.h"
#include "Engine/Render/Vertex.h"

#include <cstdint>
#include <vector>

namespace engine
{
struct Mat4;
class Node;
class ShaderProgram;
class Texture;

/// What neighbouring quads must have in common to become one draw call. Plain ones may differ in their textures.
struct DrawStyle
{
    Texture* texture = nullptr; ///< none: the corners' colours alone
    BlendFunc blend;
    ShaderProgram* program = nullptr; ///< none: the standard one
};

/// Collects what nodes draw and hands it to the graphics card in as few draw calls as possible.
/// Corners are transformed by the matrix of the moment, so a node can be drawn many times in a frame.
///
/// Plain pictures are drawn by the game's program "draw_batch", if there is one. With the samplers "CC_Texture0" to
/// "CC_Texture3" it gets several textures in one call; the z of each corner is the number of its texture. From 4 on it
/// is that of colours whose alpha lies in the next texture, and the result must be multiplied by it.
class SpriteBatcher
{
public:
    static SpriteBatcher* instance();
    void init();

    void draw(const DrawStyle& style, const Quad* quads, int count = 1);
    /// Any other shape: three indices a triangle, counted from the first of these vertices.
    void drawTriangles(const DrawStyle& style, const Vertex* vertices, int vertexCount, const uint16_t* indices,
                       int indexCount);

    /// Draws what is still pending. Call it before raw GL; everything in namespace gl does so by itself.
    void flush();

    /// From now on only what is less transparent than this is drawn, whatever its program. Stencils need it; a negative
    /// value, as at first, ends it.
    void setAlphaThreshold(float threshold)
    {
        flush();
        m_alphaThreshold = threshold;
    }
    float getAlphaThreshold() const { return m_alphaThreshold; }

    /// From now on each draw call has one texture. Without a graphics card that is faster: there, each pixel looks into
    /// all textures of its program.
    void takeSingleTextures() { m_takesSeveral = false; }

    /// Forgets what is pending, with a lost GL context.
    void drop();

private:
    SpriteBatcher() = default;
    static constexpr int mostTextures = 4;

    void prepare(const DrawStyle& style, int vertexCount, int indexCount);
    void begin(const DrawStyle& style);
    bool take(const DrawStyle& style);
    void put(Vertex& into, const Vertex& corner, const Mat4& matrix) const;
    ShaderProgram* chooseProgram(const DrawStyle& style) const;
    Texture* whitePixel();

    // What is pending, and what it shares.
    std::vector<Vertex> m_vertices;
    std::vector<uint16_t> m_indices;
    int m_vertexCount = 0;
    int m_indexCount = 0;
    Ref<Texture> m_textures[mostTextures];
    int m_textureCount = 0;
    int m_textureRoom = 0;        ///< how many the program takes
    Ref<ShaderProgram> m_wanted;  ///< as the styles have it
    Ref<ShaderProgram> m_program; ///< the one that draws
    BlendFunc m_blend;
    bool m_flushing = false;

    // The latest style.
    int m_texture = 0;           ///< its number
    bool m_isAlphaApart = false; ///< in the next texture
    BlendFunc m_wantedBlend;

    Ref<Texture> m_white;
    float m_alphaThreshold = -1;
    bool m_takesSeveral = true;
};
}
