#pragma once

#include "Engine/Base/Color.h"
#include "Engine/Render/Vertex.h"
#include "Engine/Scene/Node.h"

#include <cstdint>
#include <vector>

namespace engine
{

class LayerInfo;
class MapInfo;
class Texture;
class TilesetInfo;

/// Quads that never change.
class QuadAtlas
{
public:
    void add(const Quad& quad) { m_quads.push_back(quad); }
    void clear() { m_quads.clear(); }
    int count() const { return static_cast<int>(m_quads.size()); }
    const Quad* getQuads() const { return m_quads.data(); }

    /// At once, with the program, uniforms, textures and blending that the caller has set.
    void draw() const;

private:
    std::vector<Quad> m_quads;
};

/// One layer of a tiled map.
class TileLayer : public Node
{
public:
    static TileLayer* create(TilesetInfo* tileset, LayerInfo* layer, MapInfo* map);

    TileLayer();
    ~TileLayer() override;

    /// Takes the tile array of the layer over. Without a tileset the layer is empty; false when its picture is missing.
    virtual bool initWithTilesetInfo(TilesetInfo* tileset, LayerInfo* layer, MapInfo* map);
    /// Makes the quads of all tiles.
    void setupTiles();

    void draw() override;

    QuadAtlas* getAtlas() { return &m_atlas; }
    Texture* getTexture() const { return m_texture.get(); }

    void setBlendFunc(const BlendFunc& blend) { m_blend = blend; }
    BlendFunc getBlendFunc() const { return m_blend; }

private:
    Ref<Texture> m_texture;
    Ref<TilesetInfo> m_tileset;
    std::vector<uint32_t> m_tiles;
    QuadAtlas m_atlas;
    BlendFunc m_blend;
    int m_columns = 0;
    int m_rows = 0;
    int m_tileWidth = 0; ///< of the map, pixels
    int m_tileHeight = 0;
    uint8_t m_opacity = 255;
};

}
