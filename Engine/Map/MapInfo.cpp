/*
 * Turns the XML of a map into tileset and layer records. The header is read first, then the
 * tilesets, then the layers, and the first fault ends the reading; its text goes back to the
 * creating call, which logs it. Sizes are checked before memory is reserved from them, and the
 * layers share one budget of tiles. Tile ids come either as packed bytes or as comma-separated
 * text, and both readers fill a list that already has its final length.
 */
#include "Engine/Map/MapInfo.h"

#include "Engine/Files/Base64.h"
#include "Engine/Files/DamagedFiles.h"
#include "Engine/Files/Files.h"
#include "Engine/Platform/Log.h"

#include <pugixml.hpp>
#include <zlib.h>

#include <algorithm>
#include <cctype>
#include <charconv>
#include <string_view>

namespace engine
{
namespace
{
constexpr int mostTilesASide = 4096;
constexpr int mostTiles = 1 << 20; ///< of all layers together
constexpr int largestTile = 4096;

// Both ends count as sound. When `most` lies below `least`, no number passes, which is how a
// used-up budget refuses a layer.
bool isSound(int number, int least, int most)
{
    return number >= least && number <= most;
}

// The list must have its final length on entry, since the expected number of bytes, four for a
// tile, is taken from it.
bool readPacked(const pugi::xml_node& data, std::vector<uint32_t>& tiles)
{
    std::string packed;
    std::vector<uint8_t> bytes(tiles.size() * 4);
    // Goes in as the room in the buffer and comes out as the bytes written. Longer data makes
    // `uncompress` fail, and shorter data is caught by the comparison with the buffer's size.
    uLongf size = bytes.size();
    if (std::string_view(data.attribute("compression").value()) != "zlib" || !decodeBase64(data.text().get(), packed) ||
        uncompress(bytes.data(), &size, reinterpret_cast<const Bytef*>(packed.data()), packed.size()) != Z_OK ||
        size != bytes.size())
        return false;
    for (size_t i = 0; i < tiles.size(); ++i)
    {
        const uint8_t* id = &bytes[i * 4];
        // The lowest byte comes first on any machine: 5, 1, 0, 0 gives 5 + 256 = 261. The top byte
        // is widened before the shift, because from 128 on it would not fit a signed int.
        tiles[i] = id[0] | id[1] << 8 | id[2] << 16 | static_cast<uint32_t>(id[3]) << 24;
    }
    return true;
}

// Succeeds only with exactly as many numbers as the list is long. For three tiles "1, 2,3" passes,
// while "1,2,3," fails at the comma left over.
bool readCommaSeparated(std::string_view text, std::vector<uint32_t>& tiles)
{
    const char* at = text.data();
    const char* const end = at + text.size();
    const auto skip = [&](auto&& unwanted) { at = std::find_if_not(at, end, unwanted); };
    const auto isSpace = [](unsigned char letter) { return std::isspace(letter) != 0; };
    for (size_t i = 0; i < tiles.size(); ++i)
    {
        skip(isSpace);
        // Steps over the comma as part of the test; the first number has none before it.
        if (i > 0 && (at == end || *at++ != ','))
            return false;
        skip(isSpace);
        // `from_chars` skips no spaces itself, and for this unsigned type it refuses a minus sign
        // and a number too large for 32 bits.
        const auto [next, error] = std::from_chars(at, end, tiles[i]);
        if (error != std::errc())
            return false;
        at = next;
    }
    skip(isSpace);
    return at == end;
}

/// `room` is how many tiles the map may still have.
Ref<LayerInfo> readLayer(const pugi::xml_node& node, int& room)
{
    auto layer = Ref<LayerInfo>::adopt(new LayerInfo);
    layer->name = node.attribute("name").value();
    layer->columns = node.attribute("width").as_int();
    layer->rows = node.attribute("height").as_int();
    layer->visible = node.attribute("visible").as_bool(true);
    // In this order, what is no number counts as 0.
    const float opacity = std::min(1.f, std::max(0.f, node.attribute("opacity").as_float(1)));
    // The fraction is cut off, so 0.5 becomes 127.
    layer->opacity = static_cast<uint8_t>(opacity * 255);
    // Columns are checked first, so the division is never by zero. Dividing the room, instead of
    // multiplying the sides, keeps the product from overflowing: with 1048576 tiles left and 4096
    // columns, at most 256 rows pass.
    if (!isSound(layer->columns, 1, mostTilesASide) || !isSound(layer->rows, 1, room / layer->columns))
        return nullptr;
    room -= layer->columns * layer->rows;

    layer->tiles.resize(static_cast<size_t>(layer->columns) * static_cast<size_t>(layer->rows));
    const pugi::xml_node data = node.child("data");
    const std::string_view encoding = data.attribute("encoding").value();
    // Any other encoding, or none at all, makes the layer unreadable.
    const bool isRead = encoding == "csv" ? readCommaSeparated(data.text().get(), layer->tiles)
                                          : encoding == "base64" && readPacked(data, layer->tiles);
    return isRead ? layer : nullptr;
}

/// The picture lies beside the map, or where the game finds its pictures.
std::string picturePath(const std::string& mapFile, const std::string& picture)
{
    // Without a slash, `rfind` gives `npos`, and adding 1 wraps to 0, so the folder is empty.
    // "maps/a.tmx" with "b.png" gives "maps/b.png".
    const std::string beside = mapFile.substr(0, mapFile.rfind('/') + 1) + picture;
    return Files::exists(beside) ? beside : picture;
}

Ref<TilesetInfo> readTileset(const pugi::xml_node& node, const std::string& mapFile)
{
    auto tileset = Ref<TilesetInfo>::adopt(new TilesetInfo);
    const pugi::xml_node image = node.child("image");
    tileset->name = node.attribute("name").value();
    tileset->picture = picturePath(mapFile, image.attribute("source").value());
    tileset->firstId = node.attribute("firstgid").as_uint(1);
    tileset->tileWidth = node.attribute("tilewidth").as_int();
    tileset->tileHeight = node.attribute("tileheight").as_int();
    tileset->spacing = node.attribute("spacing").as_int();
    tileset->margin = node.attribute("margin").as_int();
    tileset->pictureWidth = image.attribute("width").as_int();
    tileset->pictureHeight = image.attribute("height").as_int();
    // The picture's size is not checked here; a picture too small for one tile gives empty
    // rectangles later.
    return isSound(tileset->tileWidth, 1, largestTile) && isSound(tileset->tileHeight, 1, largestTile) &&
                   isSound(tileset->spacing, 0, largestTile) && isSound(tileset->margin, 0, largestTile) && image
               ? tileset
               : nullptr;
}
}

Rect TilesetInfo::rectForTile(uint32_t id) const
{
    // A row of n tiles has n - 1 gaps, so one spacing is added before dividing. With a width of
    // 128, margin 1, spacing 2 and tiles of 30, that is 128 / 32 = 4 columns.
    const int columns = (pictureWidth - 2 * margin + spacing) / (tileWidth + spacing);
    const int rows = (pictureHeight - 2 * margin + spacing) / (tileHeight + spacing);
    // The id is compared with the first id before the subtraction, which would wrap around for a
    // smaller one.
    if (columns <= 0 || rows <= 0 || id < firstId || id - firstId >= static_cast<uint32_t>(columns * rows))
        return {};
    // Counts from 0 along the rows. In the example above index 5 is column 1 of row 1, so its x is
    // 1 + 1 * 32 = 33.
    const int index = static_cast<int>(id - firstId);
    return {static_cast<float>(margin + index % columns * (tileWidth + spacing)),
            static_cast<float>(margin + index / columns * (tileHeight + spacing)), static_cast<float>(tileWidth),
            static_cast<float>(tileHeight)};
}

MapInfo* MapInfo::create(const std::string& file)
{
    MapInfo* info = new MapInfo;
    const char* fault = info->read(Files::fullPath(file));
    if (fault)
        logLine(LogLevel::Error, "Map", "%s: %s", file.c_str(), fault);
    return autoreleased(info, !fault);
}

const char* MapInfo::read(const std::string& path)
{
    std::string bytes;
    pugi::xml_document document;
    if (!Files::read(path, bytes))
        return "no such map";
    if (!document.load_buffer(bytes.data(), bytes.size()))
    {
        // Only a file that was read but is no valid XML is noted as damaged, not a missing one.
        noteDamaged(path);
        return "damaged map";
    }

    const pugi::xml_node map = document.child("map");
    columns = map.attribute("width").as_int();
    rows = map.attribute("height").as_int();
    tileWidth = map.attribute("tilewidth").as_int();
    tileHeight = map.attribute("tileheight").as_int();
    // pugixml answers for missing elements and attributes with empty values, so a file without a
    // map element ends here, too.
    if (std::string_view(map.attribute("orientation").value()) != "isometric" || !isSound(columns, 1, mostTilesASide) ||
        !isSound(rows, 1, mostTilesASide) || !isSound(tileWidth, 1, largestTile) ||
        !isSound(tileHeight, 1, largestTile))
        return "no isometric map";

    for (const pugi::xml_node& node : map.children("tileset"))
    {
        // A failed entry stays in the list as null, but the fault then keeps the caller from
        // getting this object.
        tilesets.push_back(readTileset(node, path));
        if (!tilesets.back())
            return "unreadable tileset";
    }
    int room = mostTiles;
    for (const pugi::xml_node& node : map.children("layer"))
    {
        layers.push_back(readLayer(node, room));
        if (!layers.back())
            return "unreadable layer";
    }
    // Finding the tileset of an id depends on this order.
    std::sort(tilesets.begin(), tilesets.end(),
              [](const Ref<TilesetInfo>& a, const Ref<TilesetInfo>& b) { return a->firstId < b->firstId; });
    return nullptr;
}
}
