#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Object.h"

#include <cstdint>
#include <string>
#include <vector>

namespace engine
{

/// The picture that tiles are cut from, row by row.
class TilesetInfo : public Object
{
public:
    /// Where a tile lies in the picture, in pixels. Empty when the tileset has no such tile.
    Rect rectForTile(uint32_t id) const;

    std::string name;
    std::string picture;  ///< path
    uint32_t firstId = 1; ///< the id of the first tile
    int tileWidth = 0;    ///< pixels, as are the next ones
    int tileHeight = 0;
    int spacing = 0;
    int margin = 0;
    int pictureWidth = 0;
    int pictureHeight = 0;
};

/// One layer of tiles.
class LayerInfo : public Object
{
public:
    std::string name;
    int columns = 0;
    int rows = 0;
    bool visible = true;
    uint8_t opacity = 255;
    std::vector<uint32_t> tiles; ///< ids, top row first; 0 is empty
};

/// What a tiled map file says.
class MapInfo : public Object
{
public:
    /// Null, with a log line, when the file is no isometric map or is damaged.
    static MapInfo* create(const std::string& file);

    int columns = 0;
    int rows = 0;
    int tileWidth = 0; ///< pixels
    int tileHeight = 0;
    std::vector<Ref<TilesetInfo>> tilesets; ///< by ascending first id
    std::vector<Ref<LayerInfo>> layers;     ///< in drawing order

private:
    /// What is wrong with the file; null when nothing is.
    const char* read(const std::string& path);
};

}
