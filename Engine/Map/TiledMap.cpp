/*
 * Makes a node with one child for each layer of a map file that can be built. A layer's tileset is
 * looked up before its node is made, because making the node empties the ids that the lookup
 * reads. A layer that fails is left out and the map still loads.
 */
#include "Engine/Map/TiledMap.h"

#include "Engine/Map/MapInfo.h"
#include "Engine/Map/TileLayer.h"
#include "Engine/Scene/Director.h"

namespace engine
{
TiledMap* TiledMap::create(const char* tmxFile)
{
    TiledMap* map = new TiledMap;
    return autoreleased(map, map->initWithFile(tmxFile));
}

bool TiledMap::initWithFile(const char* tmxFile)
{
    MapInfo* info = tmxFile ? MapInfo::create(tmxFile) : nullptr;
    if (!info)
        return false;

    m_columns = info->columns;
    m_rows = info->rows;
    const float tilesAlongEdge = static_cast<float>(m_columns + m_rows);
    const Size halfTile(static_cast<float>(info->tileWidth) / 2, static_cast<float>(info->tileHeight) / 2);
    setContentSize(halfTile * tilesAlongEdge / Director::instance()->getContentScaleFactor());

    int index = 0;
    for (LayerInfo* layerInfo : info->layers)
    {
        TileLayer* layer = parseLayer(layerInfo, info);
        if (!layer)
            continue;
        layer->setVisible(layerInfo->visible);
        // The index serves as both z order and tag and counts only layers that were made, so a
        // failed one leaves no gap.
        addChild(layer, index, index);
        ++index;
    }
    return true;
}

TileLayer* TiledMap::parseLayer(LayerInfo* layerInfo, MapInfo* map)
{
    TileLayer* layer = TileLayer::create(tilesetForLayer(layerInfo, map), layerInfo, map);
    if (layer)
        layer->setupTiles();
    return layer;
}

TilesetInfo* TiledMap::tilesetForLayer(LayerInfo* layer, MapInfo* map) const
{
    // The first id that has a tileset decides for the whole layer. Walking back from the highest
    // first id finds the right one: with first ids 1 and 101, id 150 gives the second and 40 the
    // first.
    for (const uint32_t id : layer->tiles)
        for (auto tileset = map->tilesets.rbegin(); id && tileset != map->tilesets.rend(); ++tileset)
            if (id >= (*tileset)->firstId)
                return *tileset;
    return nullptr;
}
}
