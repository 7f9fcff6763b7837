#include "Engine/Render/SpriteBatcher.h"

#include "Engine/Base/Array.h"
#include "Engine/Render/GL.h"
#include "Engine/Render/Renderer.h"
#include "Engine/Render/ShaderCache.h"
#include "Engine/Render/ShaderProgram.h"
#include "Engine/Render/Texture.h"
#include "Engine/Render/TextureCache.h"
#include "Engine/Render/TextureExtension.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Node.h"

#include <GLES2/gl2.h>

#include <cstddef>

namespace engine
{
namespace
{
constexpr int maxVertices = 65536; ///< what indices of 16 bits reach
constexpr int maxIndices = maxVertices / 4 * 6;

Vertex transformed(const Mat4& matrix, const Vertex& vertex)
{
    return {matrix.apply(vertex.position), vertex.color, vertex.uv};
}

const void* at(const Vertex* vertices, size_t offset)
{
    return reinterpret_cast<const char*>(vertices) + offset;
}
}

SpriteBatcher* SpriteBatcher::instance()
{
    static SpriteBatcher* const only = new SpriteBatcher;
    return only;
}

void SpriteBatcher::init()
{
    drop();
}

void SpriteBatcher::draw(const DrawStyle& style, const Quad* quads, int count)
{
    if (!gl::contextId())
        return;
    const Mat4& matrix = gl::modelView();
    for (const Quad* quad = quads; quad != quads + count; ++quad)
    {
        Vertex* const out = append(style, 4, 6);
        out[0] = transformed(matrix, quad->bl);
        out[1] = transformed(matrix, quad->br);
        out[2] = transformed(matrix, quad->tl);
        out[3] = transformed(matrix, quad->tr);

        const int first = m_vertexCount - 4;
        uint16_t* const indices = &m_indices[static_cast<size_t>(m_indexCount - 6)];
        constexpr int corners[] = {0, 1, 2, 2, 1, 3};
        for (int i = 0; i < 6; ++i)
            indices[i] = static_cast<uint16_t>(first + corners[i]);
    }
}

void SpriteBatcher::drawTriangles(const DrawStyle& style, const Vertex* vertices, int vertexCount,
                                  const uint16_t* indices, int indexCount)
{
    if (!gl::contextId() || vertexCount <= 0 || indexCount <= 0)
        return;
    if (vertexCount > maxVertices || indexCount > maxIndices)
        return;
    const Mat4& matrix = gl::modelView();
    Vertex* const out = append(style, vertexCount, indexCount);
    for (int i = 0; i < vertexCount; ++i)
        out[i] = transformed(matrix, vertices[i]);

    const int first = m_vertexCount - vertexCount;
    uint16_t* const outIndices = &m_indices[static_cast<size_t>(m_indexCount - indexCount)];
    for (int i = 0; i < indexCount; ++i)
        outIndices[i] = static_cast<uint16_t>(first + indices[i]);
}

/// Room for more of the same style; what is pending in another style is drawn first.
Vertex* SpriteBatcher::append(const DrawStyle& style, int vertexCount, int indexCount)
{
    const bool same = m_texture.get() == style.texture && m_program.get() == style.program && m_blend == style.blend;
    if (!same || m_vertexCount + vertexCount > maxVertices || m_indexCount + indexCount > maxIndices)
        flush();
    if (m_vertexCount == 0)
    {
        m_vertices.resize(maxVertices);
        m_indices.resize(maxIndices);
        m_texture = style.texture;
        m_program = style.program;
        m_blend = style.blend;
    }
    Vertex* const room = &m_vertices[static_cast<size_t>(m_vertexCount)];
    m_vertexCount += vertexCount;
    m_indexCount += indexCount;
    return room;
}

ShaderProgram* SpriteBatcher::chooseProgram() const
{
    const ShaderCache* const cache = ShaderCache::instance();
    if (m_alphaThreshold >= 0)
        return cache->get("ShaderPositionTextureColorAlphaTest");
    ShaderProgram* const usual = cache->get("ShaderPositionTextureColor");
    if (m_program && m_program.get() != usual && m_program->getName())
        return m_program;
    ShaderProgram* const ofTexture =
        m_texture ? TextureCache::instance()->extension().programFor(m_texture->getName()) : nullptr;
    if (ofTexture)
        return ofTexture;
    ShaderProgram* const ofGame = cache->get("draw_batch");
    return ofGame && ofGame->getName() ? ofGame : usual;
}

/// Stands in where a style has no texture.
Texture* SpriteBatcher::whitePixel()
{
    if (!m_white)
    {
        constexpr uint8_t white[] = {255, 255, 255, 255};
        m_white = Ref<Texture>::adopt(new Texture);
        m_white->initWithPixels(white, PixelFormat::RGBA8888, 1, 1, Size(1, 1));
    }
    return m_white;
}

void SpriteBatcher::flush()
{
    if (m_vertexCount == 0 || m_flushing)
        return;
    m_flushing = true;

    ShaderProgram* const program = chooseProgram();
    program->use();
    program->setMatrix(gl::projection());
    if (m_alphaThreshold >= 0)
        program->setUniform(program->uniformLocation("u_alphaThreshold"), m_alphaThreshold);
    gl::enableServerState(gl::blendingFlag);
    gl::blendFunc(m_blend.source, m_blend.destination);
    gl::enableAttributes(gl::positionFlag | gl::colorFlag | gl::texCoordFlag);
    gl::bindTexture((m_texture ? m_texture.get() : whitePixel())->getName());

    const Vertex* const vertices = m_vertices.data();
    glVertexAttribPointer(0, 3, GL_FLOAT, false, sizeof(Vertex), at(vertices, offsetof(Vertex, position)));
    glVertexAttribPointer(1, 4, GL_UNSIGNED_BYTE, true, sizeof(Vertex), at(vertices, offsetof(Vertex, color)));
    glVertexAttribPointer(2, 2, GL_FLOAT, false, sizeof(Vertex), at(vertices, offsetof(Vertex, uv)));
    if (Renderer::isPainting())
        glDrawElements(GL_TRIANGLES, m_indexCount, GL_UNSIGNED_SHORT, m_indices.data());
    ++g_uNumberOfDraws;

    m_flushing = false;
    drop();
}

void SpriteBatcher::drop()
{
    m_vertexCount = 0;
    m_indexCount = 0;
    m_texture = nullptr;
    m_program = nullptr;
}
}
