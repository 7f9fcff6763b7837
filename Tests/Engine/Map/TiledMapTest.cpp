/*
 * Writes small maps and one tile picture into the writable folder, loads them and checks what
 * comes out. Good maps are compared by their pixels on a stage or by the number of tiles in the
 * layer's atlas, while damaged ones must give null and one line on stderr. One helper builds the
 * map text around a given data element, so a test varies just the part it is about.
 */
#include "Engine/Map/TiledMap.h"

#include "Engine/Files/Files.h"
#include "Engine/Map/MapInfo.h"
#include "Engine/Map/TileLayer.h"
#include "Engine/Render/Texture.h"
#include "Engine/Render/TextureCache.h"
#include "Tests/Support/Paint.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

#include <algorithm>

using namespace engine;

namespace
{
const std::string commaSeparated = R"(<data encoding="csv">1,2,3,
4,0,1</data>)";
/// The same tiles.
const std::string packed =
    "<data encoding=\"base64\" compression=\"zlib\">\n eJxjZGBgYAJiZiBmYYAARiAGAAC8AAw=\n</data>";

/// Three columns and two rows of tiles that are four wide and two high, cut from a picture with four of them.
std::string mapFile(const std::string& name, const std::string& data, const std::string& orientation = "isometric",
                    const std::string& columns = "3")
{
    const std::string path = Files::getWritablePath() + name + ".tmx";
    // The layer keeps its 3 by 2 cells whatever the map's columns say, so the data still fits it
    // when a test widens the map.
    Files::replace(path, "<map orientation=\"" + orientation + "\" width=\"" + columns +
                             "\" height=\"2\" tilewidth=\"4\" tileheight=\"2\">"
                             "<tileset firstgid=\"1\" tilewidth=\"4\" tileheight=\"2\"><image source=\"tiles.png\"/>"
                             "</tileset><layer width=\"3\" height=\"2\">" +
                             data + "</layer></map>");
    // Each letter is one pixel, so the 8 by 4 picture yields the diamonds 1 red, 2 green, 3 blue
    // and 4 yellow.
    paintFile(Files::getWritablePath() + "tiles.png", {".RR..GG.", "RRRRGGGG", ".BB..YY.", "BBBBYYYY"});
    return path;
}

TileLayer* firstLayer(TiledMap* map)
{
    return dynamic_cast<TileLayer*>(map->childByTag(0));
}
}

TEST(TiledMap, DrawsItsTilesInPlaceFromTheTopRowDown)
{
    Stage stage;
    for (const std::string& data : {commaSeparated, packed})
    {
        TiledMap* map = TiledMap::create(mapFile("map", data).c_str());
        ASSERT_TRUE(map);
        // (3 + 2) * 4 / 2 wide and (3 + 2) * 2 / 2 high.
        EXPECT_EQ(map->getContentSize(), Size(10, 5));
        TileLayer* layer = firstLayer(map);
        ASSERT_TRUE(layer);
        layer->getTexture()->setAliased();
        // Six cells, of which the 0 is empty.
        EXPECT_EQ(layer->getAtlas()->count(), 5);
        map->setPosition(10, 10);
        stage.add(map);
        stage.run();
        // Later tiles cover earlier ones: the lower row of tile 1 is RRRR, but its ends lie under
        // the green tile and the yellow one.
        EXPECT_EQ(seen(stage, 10, 10, 10, 5), (Painting{"...RR.....", //
                                                        ".YYRRGG...", //
                                                        "YYYYGGGBB.", //
                                                        ".....RRBBB", //
                                                        "....RRRR.."}));
        map->removeFromParent();
    }
}

TEST(TiledMap, ADamagedFileGivesNoMapAndOneLine)
{
    std::string zeros = "0";
    // 1024 * 1024 zeros, as many as the giant layer has cells, so its data is not refused for a
    // wrong count.
    for (int i = 1; i < 1 << 20; ++i)
        zeros += ",0";
    const std::string cases[] = {
        Files::getWritablePath() + "missing.tmx",
        mapFile("square", commaSeparated, "orthogonal"),
        mapFile("wide", commaSeparated, "isometric", "2147483647"),
        mapFile("few", "<data encoding=\"csv\">1,2,3,4,0</data>"),
        mapFile("many", "<data encoding=\"csv\">1,2,3,4,0,1,1</data>"),
        mapFile("word", "<data encoding=\"csv\">1,2,3,4,0,x</data>"),
        mapFile("cut", "<data encoding=\"base64\" compression=\"zlib\">eJxjZGBgYAJi</data>"),
        mapFile("letters", "<data encoding=\"base64\" compression=\"zlib\">eJx*</data>"),
        mapFile("unclosed", "<data encoding=\"csv\">1,2"),
        mapFile("untold", "<data>1,2,3,4,0,1</data>"),
        mapFile("giant", commaSeparated + R"(</layer><layer width="1024" height="1024"><data encoding="csv">)" + zeros +
                             "</data>"),
    };
    for (const std::string& path : cases)
    {
        testing::internal::CaptureStderr();
        EXPECT_EQ(TiledMap::create(path.c_str()), nullptr) << path;
        const std::string log = testing::internal::GetCapturedStderr();
        EXPECT_EQ(std::count(log.begin(), log.end(), '\n'), 1) << path << "\n" << log;
    }
    EXPECT_EQ(TiledMap::create(nullptr), nullptr);
}

TEST(TiledMap, ATileBeyondItsTilesetStaysEmpty)
{
    Stage stage;
    // The picture holds tiles 1 to 4, so 5 is the first number beyond it, and 4294967295 would be
    // -1 as a signed 32-bit integer. Just the last cell is drawn.
    const std::string path = mapFile("beyond", "<data encoding=\"csv\">5,4294967295,0,0,0,4</data>");
    TiledMap* map = TiledMap::create(path.c_str());
    ASSERT_TRUE(map);
    EXPECT_EQ(firstLayer(map)->getAtlas()->count(), 1);
}
