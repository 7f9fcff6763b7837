/*
 * Collects quads and triangle meshes as transformed vertices in main memory and sends each run of
 * compatible shapes to GL as one indexed draw call. Before a shape is written, prepare either lets
 * take add its texture to the current run, or flushes and has begin start a new one. put then
 * writes the corners with the texture number that take left in m_texture. flush sets program,
 * blending and textures, draws, and drop empties the run. Reserving must therefore come before
 * writing, and the counts move on last.
 */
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

#include <bit>
#include <cstddef>

namespace engine
{
namespace
{
constexpr int maxVertices = 65536; ///< what indices of 16 bits reach
// Six indices to four vertices make 98304, so a run of quads reaches both limits together.
constexpr int maxIndices = maxVertices / 4 * 6;

// The position in this list is also the texture unit. flush sets no value for the first, as GL
// starts sampler uniforms at 0.
constexpr const char* samplers[] = {"CC_Texture0", "CC_Texture1", "CC_Texture2", "CC_Texture3"};

Color4B multipliedByAlpha(const Color4B& color)
{
    // Adding 127 rounds to the nearest: 201 at alpha 128 is 25728 / 255 = 100.9 and becomes 101,
    // where plain division would give 100.
    const auto multiplied = [&](int channel) { return static_cast<uint8_t>((channel * color.a + 127) / 255); };
    return {multiplied(color.r), multiplied(color.g), multiplied(color.b), color.a};
}

// Judges by the last sampler alone; a program that has it is taken to have those before it.
bool takesSeveral(ShaderProgram& program)
{
    return program.uniformLocation(samplers[std::size(samplers) - 1]) >= 0;
}

template <class T> void makeRoom(std::vector<T>& all, int count)
{
    // Sizes go up to powers of two and don't shrink, so 5 elements make 8. The vector's size is
    // capacity here; the member counts tell how much is in use.
    if (const auto needed = static_cast<size_t>(count); needed > all.size())
        all.resize(std::bit_ceil(needed));
}

const void* at(const Vertex* vertices, size_t offset)
{
    // The vertices lie in client memory, so GL gets real addresses, not offsets into a buffer
    // object.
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
    const Mat4 matrix = gl::modelView();
    for (const Quad* quad = quads; quad != quads + count; ++quad)
    {
        // Asked for every quad, so a long list splits by itself: 16384 quads fill the 65536
        // vertices, and the next one starts a new run.
        prepare(style, 4, 6);
        // Taken after prepare, which may move the vector's memory and, by flushing, set the count
        // back to 0.
        Vertex* const vertices = &m_vertices[static_cast<size_t>(m_vertexCount)];
        put(vertices[0], quad->bl, matrix);
        put(vertices[1], quad->br, matrix);
        put(vertices[2], quad->tl, matrix);
        put(vertices[3], quad->tr, matrix);

        // Two counterclockwise triangles that share the edge from bottom right to top left. A quad
        // whose first vertex is 8 gets 8, 9, 10, 10, 9, 11.
        constexpr int corners[] = {0, 1, 2, 2, 1, 3};
        uint16_t* const indices = &m_indices[static_cast<size_t>(m_indexCount)];
        for (int i = 0; i < 6; ++i)
            indices[i] = static_cast<uint16_t>(m_vertexCount + corners[i]);
        m_vertexCount += 4;
        m_indexCount += 6;
    }
}

void SpriteBatcher::drawTriangles(const DrawStyle& style, const Vertex* vertices, int vertexCount,
                                  const uint16_t* indices, int indexCount)
{
    if (!gl::contextId() || vertexCount <= 0 || indexCount <= 0)
        return;
    // A mesh isn't split, so one that exceeds a whole run can't be drawn even after a flush.
    if (vertexCount > maxVertices || indexCount > maxIndices)
        return;
    const Mat4 matrix = gl::modelView();
    prepare(style, vertexCount, indexCount);
    for (int i = 0; i < vertexCount; ++i)
        put(m_vertices[static_cast<size_t>(m_vertexCount + i)], vertices[i], matrix);
    // The caller's indices count from its own first vertex and must stay below vertexCount; here
    // they are moved behind what is already pending.
    for (int i = 0; i < indexCount; ++i)
        m_indices[static_cast<size_t>(m_indexCount + i)] = static_cast<uint16_t>(m_vertexCount + indices[i]);
    m_vertexCount += vertexCount;
    m_indexCount += indexCount;
}

void SpriteBatcher::put(Vertex& into, const Vertex& corner, const Mat4& matrix) const
{
    const Vec3 place = matrix.apply(corner.position);
    // The transformed z is given up for the texture number. Texture 1 gives z 1, or 4 + 1 = 5 when
    // its alpha lies in texture 2. In that case the corner's colour is multiplied by its alpha,
    // too, to match the GL_ONE that take puts in place of GL_SRC_ALPHA.
    const int number = m_isAlphaApart ? mostTextures + m_texture : m_texture;
    into = {{place.x, place.y, static_cast<float>(number)},
            m_isAlphaApart ? multipliedByAlpha(corner.color) : corner.color,
            corner.uv};
}

/// Makes room for more of this style. What is pending in another one is drawn first.
void SpriteBatcher::prepare(const DrawStyle& style, int vertexCount, int indexCount)
{
    // The same texture and blending as last time need no search. take stands last because it
    // changes the run, and that makes sense only once program and room are known to fit.
    const bool goesOn = m_vertexCount > 0 && m_wanted.get() == style.program &&
                        m_vertexCount + vertexCount <= maxVertices && m_indexCount + indexCount <= maxIndices &&
                        ((m_textures[m_texture].get() == style.texture && m_wantedBlend == style.blend) || take(style));
    if (!goesOn)
    {
        flush();
        begin(style);
    }
    makeRoom(m_vertices, m_vertexCount + vertexCount);
    makeRoom(m_indices, m_indexCount + indexCount);
}

void SpriteBatcher::begin(const DrawStyle& style)
{
    m_program = chooseProgram(style);
    m_wanted = style.program;
    // Must be set before take, which reads it. The result of take isn't needed: an empty run
    // adopts the blending instead of comparing it, and alpha is looked up only if there is room
    // for several textures.
    m_textureRoom = takesSeveral(*m_program) ? mostTextures : 1;
    take(style);
}

/// Goes on with another texture, or another blending that comes to the same, in the same draw call. False when that
/// can't have it.
bool SpriteBatcher::take(const DrawStyle& style)
{
    // After a lost context the texture reads its picture now, and that draws what is pending.
    const int pending = m_vertexCount;
    const unsigned name = style.texture ? style.texture->getName() : 0;
    // The run that this texture was to join has been drawn and emptied, so prepare has to begin a
    // new one.
    if (m_vertexCount != pending)
        return false;

    Texture* const alpha = name && m_textureRoom > 1 ? TextureCache::instance()->extension().alphaOf(name) : nullptr;
    // With its alpha apart a picture comes out already multiplied, so GL_ONE does the work of
    // GL_SRC_ALPHA. It can then share a call with pictures drawn with GL_ONE and the same
    // destination.
    BlendFunc blend = style.blend;
    if (alpha && blend.source == GL_SRC_ALPHA)
        blend.source = GL_ONE;
    if (m_textureCount == 0)
        m_blend = blend;
    int number = 0;
    // No texture counts as an entry, too: null is found like any other, and flush binds the white
    // pixel for it.
    while (number < m_textureCount && m_textures[number].get() != style.texture)
        ++number;
    const bool isNew = number == m_textureCount;
    // A picture with its alpha apart takes two neighbouring places. With 3 of 4 taken, 3 + 2 is
    // too many, and the answer is false.
    const int needed = !isNew ? 0 : alpha ? 2 : 1;
    if (m_blend != blend || m_textureCount + needed > m_textureRoom)
        return false;

    // Written only after the checks, so a refusal leaves the pending run as it was, ready for
    // flush.
    m_textures[number] = style.texture;
    if (alpha)
        m_textures[number + 1] = alpha;
    m_textureCount += needed;
    m_texture = number;
    m_isAlphaApart = alpha;
    // The blending as asked for, not as converted, because prepare compares it with the next
    // style.
    m_wantedBlend = style.blend;
    return true;
}

// The first match wins: the alpha test, the style's own program if it differs from the usual one
// and has a GL name, a "draw_batch" for several textures, the program the extension has for this
// texture, a "draw_batch" for one texture, and last the usual one.
ShaderProgram* SpriteBatcher::chooseProgram(const DrawStyle& style) const
{
    const ShaderCache* const cache = ShaderCache::instance();
    if (m_alphaThreshold >= 0)
        return cache->get("ShaderPositionTextureColorAlphaTest");
    ShaderProgram* const usual = cache->get("ShaderPositionTextureColor");
    if (style.program && style.program != usual && style.program->getName())
        return style.program;
    ShaderProgram* const ofGame = cache->get("draw_batch");
    // After takeSingleTextures a "draw_batch" with several samplers is passed over altogether.
    const bool hasGameOne = ofGame && ofGame->getName() && (m_takesSeveral || !takesSeveral(*ofGame));
    if (hasGameOne && takesSeveral(*ofGame))
        return ofGame;
    ShaderProgram* const ofTexture =
        style.texture ? TextureCache::instance()->extension().programFor(style.texture->getName()) : nullptr;
    if (ofTexture)
        return ofTexture;
    return hasGameOne ? ofGame : usual;
}

/// Stands in where a style has no texture.
Texture* SpriteBatcher::whitePixel()
{
    // Made once and kept. Its pixel stays in memory, so getName can upload it again after a lost
    // context.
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
    // Calls below can come back here, such as getName when it restores a lost picture. The flag
    // makes the inner call return instead of drawing the same run twice.
    m_flushing = true;

    // Comes first, as GL sets uniforms on the program in use.
    m_program->use();
    m_program->setMatrix(gl::projection());
    if (m_alphaThreshold >= 0)
        m_program->setUniform(m_program->uniformLocation("u_alphaThreshold"), m_alphaThreshold);
    gl::enableServerState(gl::blendingFlag);
    gl::blendFunc(m_blend.source, m_blend.destination);
    gl::enableAttributes(gl::positionFlag | gl::colorFlag | gl::texCoordFlag);
    for (int i = 0; i < m_textureRoom; ++i)
    {
        // Also units that nothing needs now: the picture that is being drawn may still be bound there.
        Texture* const texture = m_textures[i < m_textureCount ? i : 0];
        gl::bindTexture((texture ? texture : whitePixel())->getName(), i);
        if (i > 0)
            m_program->setUniform(m_program->uniformLocation(samplers[i]), i);
    }

    const Vertex* const vertices = m_vertices.data();
    glVertexAttribPointer(0, 3, GL_FLOAT, false, sizeof(Vertex), at(vertices, offsetof(Vertex, position)));
    // Normalised, so that bytes from 0 to 255 reach the shader as 0 to 1.
    glVertexAttribPointer(1, 4, GL_UNSIGNED_BYTE, true, sizeof(Vertex), at(vertices, offsetof(Vertex, color)));
    glVertexAttribPointer(2, 2, GL_FLOAT, false, sizeof(Vertex), at(vertices, offsetof(Vertex, uv)));
    // While the renderer isn't painting, only the GL draw is left out; the run is still counted
    // and dropped.
    if (Renderer::isPainting())
        glDrawElements(GL_TRIANGLES, m_indexCount, GL_UNSIGNED_SHORT, m_indices.data());
    ++g_uNumberOfDraws;

    m_flushing = false;
    drop();
}

void SpriteBatcher::drop()
{
    // The vectors keep their memory for the next run. m_texture and m_wantedBlend may stay as they
    // are, since prepare looks at them only when vertices are pending.
    m_vertexCount = 0;
    m_indexCount = 0;
    m_textureCount = 0;
    m_textureRoom = 0;
    for (Ref<Texture>& texture : m_textures)
        texture = nullptr;
    m_wanted = nullptr;
    m_program = nullptr;
}
}
