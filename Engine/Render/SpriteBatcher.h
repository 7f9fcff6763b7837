#pragma once

#include "Engine/Base/Color.h"
#include "Engine/Render/Vertex.h"

#include <cstdint>

namespace engine
{
class Node;
class ShaderProgram;
class Texture;

/// What neighbouring quads must have in common to become one draw call.
struct DrawStyle
{
    Texture* texture = nullptr; ///< none: the corners' colours alone
    BlendFunc blend;
    ShaderProgram* program = nullptr; ///< none: the standard one
};

/// Collects what nodes draw and hands it to the graphics card in as few draw calls as possible.
/// Corners are transformed by the matrix of the moment, so a node can be drawn many times in a frame.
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

    /// Draws the node's children under its transform, each with its whole visit.
    void batchDraw(Node* node, bool sorted, bool checked);

    // Switches of the mask layers. They are kept for their readers and change no picture.
    void setMaskLayerRendered(bool rendered) { m_maskLayerRendered = rendered; }
    bool isMaskLayerRendered() const { return m_maskLayerRendered; }
    void clearMask() { m_maskLayerRendered = false; }
    void setCheckInVisible(bool check) { m_checkInVisible = check; }
    bool isCheckInVisible() const { return m_checkInVisible; }
    void setRenderMask(bool mask) { m_renderMask = mask; }
    bool isRenderMask() const { return m_renderMask; }

private:
    SpriteBatcher() = default;

    float m_alphaThreshold = -1;
    bool m_maskLayerRendered = false;
    bool m_checkInVisible = false;
    bool m_renderMask = false;
};
}
