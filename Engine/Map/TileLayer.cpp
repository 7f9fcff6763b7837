/*
 * Builds the textured quads of one map layer and draws them. The layer must be initialised before
 * its quads are set up, because that step takes over the ids, loads the picture and writes its
 * real size into the tileset, from which the rectangles are cut. The finished quads lie in the
 * node's own space and go to the sprite batcher at each draw. The atlas can also draw itself with
 * direct GL calls, in batches that 16-bit indices can reach.
 */
#include "Engine/Map/TileLayer.h"

#include "Engine/Map/MapInfo.h"
#include "Engine/Render/GL.h"
#include "Engine/Render/Renderer.h"
#include "Engine/Render/SpriteBatcher.h"
#include "Engine/Render/Texture.h"
#include "Engine/Render/TextureCache.h"
#include "Engine/Scene/Director.h"

#include <GLES2/gl2.h>

#include <algorithm>
#include <utility>

namespace engine
{
namespace
{
/// As many as 16-bit indices can count.
constexpr int mostQuadsADraw = 65536 / 4;

const std::vector<uint16_t>& quadIndices()
{
    // Made on first use and then shared. Corners come in the order bottom left, bottom right, top
    // left, top right, so the second quad gets 4, 5, 6, 6, 5, 7. The highest index is 65535, which
    // just fits.
    static const std::vector<uint16_t> indices = []
    {
        std::vector<uint16_t> all;
        for (int corner = 0; corner < mostQuadsADraw * 4; corner += 4)
            for (const int next : {0, 1, 2, 2, 1, 3})
                all.push_back(static_cast<uint16_t>(corner + next));
        return all;
    }();
    return indices;
}
}

void QuadAtlas::draw() const
{
    if (!gl::contextId())
        return;
    // This draws the pending sprites, too.
    gl::enableAttributes(gl::positionFlag | gl::colorFlag | gl::texCoordFlag);
    for (int first = 0; first < count(); first += mostQuadsADraw)
    {
        // The attribute pointers move on with each batch because the indices start at 0 again:
        // 20000 quads go out as 16384 and 3616.
        const Vertex& corner = m_quads[static_cast<size_t>(first)].bl;
        glVertexAttribPointer(0, 3, GL_FLOAT, GL_FALSE, sizeof(Vertex), &corner.position);
        glVertexAttribPointer(1, 4, GL_UNSIGNED_BYTE, GL_TRUE, sizeof(Vertex), &corner.color);
        glVertexAttribPointer(2, 2, GL_FLOAT, GL_FALSE, sizeof(Vertex), &corner.uv);
        const int quads = std::min(count() - first, mostQuadsADraw);
        if (Renderer::isPainting())
            glDrawElements(GL_TRIANGLES, quads * 6, GL_UNSIGNED_SHORT, quadIndices().data());
        ++g_uNumberOfDraws;
    }
}

TileLayer* TileLayer::create(TilesetInfo* tileset, LayerInfo* layer, MapInfo* map)
{
    TileLayer* node = new TileLayer;
    return autoreleased(node, node->initWithTilesetInfo(tileset, layer, map));
}

TileLayer::TileLayer() = default;
TileLayer::~TileLayer() = default;

bool TileLayer::initWithTilesetInfo(TilesetInfo* tileset, LayerInfo* layer, MapInfo* map)
{
    if (!layer || !map)
        return false;
    // Leaves the layer record without ids, so whatever needs them, such as the search for a
    // tileset, has to run before.
    m_tiles = std::exchange(layer->tiles, {});
    m_columns = layer->columns;
    m_rows = layer->rows;
    m_opacity = layer->opacity;
    m_tileWidth = map->tileWidth;
    m_tileHeight = map->tileHeight;
    // Each column and each row widens the diamond by half a tile: 10 by 10 tiles of 64 by 32
    // pixels take 640 by 320.
    const Size halfTile(static_cast<float>(m_tileWidth) / 2, static_cast<float>(m_tileHeight) / 2);
    setContentSize(halfTile * static_cast<float>(m_columns + m_rows) / Director::instance()->getContentScaleFactor());
    if (!tileset)
        return true;

    m_tileset = tileset;
    m_texture = TextureCache::instance()->load(tileset->picture);
    if (!m_texture)
        return false;
    m_blend = m_texture->getBlendFunc();
    // Replaces the size stated in the map file, since texture coordinates have to be shares of the
    // picture as loaded.
    tileset->pictureWidth = m_texture->getPixelsWide();
    tileset->pictureHeight = m_texture->getPixelsHigh();
    return true;
}

void TileLayer::setupTiles()
{
    m_atlas.clear();
    if (!m_texture)
        return;

    const float factor = Director::instance()->getContentScaleFactor();
    // Premultiplied colours must be dimmed together with alpha: opacity 128 gives 128 in all four
    // channels, otherwise the colour stays 255.
    const uint8_t shade = m_texture->hasPremultipliedAlpha() ? m_opacity : 255;
    const Color4B color(shade, shade, shade, m_opacity);
    const Size picture(static_cast<float>(m_tileset->pictureWidth), static_cast<float>(m_tileset->pictureHeight));
    for (int row = 0; row < m_rows; ++row)
        for (int column = 0; column < m_columns; ++column)
        {
            const Rect tile = m_tileset->rectForTile(m_tiles[static_cast<size_t>(row * m_columns + column)]);
            // Skips empty cells and ids beyond this one tileset.
            if (tile == Rect())
                continue;
            // The lower left corner. Columns lead right and down, rows left and down, and the
            // offsets keep both coordinates from going negative. With 3 columns, 2 rows, tiles of
            // 64 by 32 and factor 1, the first tile lies at (32, 48) and the last at (64, 0).
            const Point low = Point(static_cast<float>((m_rows - 1 + column - row) * m_tileWidth),
                                    static_cast<float>((m_columns + m_rows - 2 - column - row) * m_tileHeight)) /
                              (2 * factor);
            // Uses the size of the tileset's tile, not the map's, so a taller tile rises above its
            // cell.
            const Point high = low + Point(tile.size.width, tile.size.height) / factor;
            const Point topLeft(tile.minX() / picture.width, tile.minY() / picture.height);
            const Point bottomRight(tile.maxX() / picture.width, tile.maxY() / picture.height);
            // The picture's rows run downwards while y runs upwards, so the low corners take the
            // bottom coordinate.
            m_atlas.add({{{low.x, low.y, 0}, color, {topLeft.x, bottomRight.y}},
                         {{high.x, low.y, 0}, color, bottomRight},
                         {{low.x, high.y, 0}, color, topLeft},
                         {{high.x, high.y, 0}, color, {bottomRight.x, topLeft.y}}});
        }
}

void TileLayer::draw()
{
    if (m_atlas.count() > 0)
        SpriteBatcher::instance()->draw({m_texture, m_blend, getShaderProgram()}, m_atlas.getQuads(), m_atlas.count());
}
}
