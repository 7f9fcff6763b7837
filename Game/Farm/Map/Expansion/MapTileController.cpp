/*
 * Keeps the records of the numbered land tiles and answers questions about the rings around a
 * fully grown farm. The tiles sit in a fixed array, and access by index goes through tileAt, so a
 * bad index changes nothing and reads as a default. The current scene decides how many of them
 * count. Ring pieces have no record here: a script knows by name which are unlocked, and
 * canUnlockTile builds the rules of neighbourhood on its answers. The block and the layer that
 * show the land are registered from outside and forgotten on reset.
 */
#include "Game/Farm/Map/Expansion/MapTileController.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/Expansion/GameMapExpandBlock.h"
#include "Game/Farm/Map/Expansion/GameMapExpandLayer.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"

#include <algorithm>
#include <iterator>

namespace
{
// Also bounds the pointers into m_tiles, so it must not exceed the length of that array.
constexpr int tileRecords = 9;
constexpr int thirdFarmTiles = 12;
constexpr int secondFarmFreeTiles = 3;

constexpr const char* ringScript = "map_expand/controller.lua";
constexpr int firstRingPieces = 9; ///< on each side; each ring has one more
// Equals pieceSize in GameMapTileExpand.cpp, as a ring is one piece deep. Both have to change
// together.
constexpr int tilesPerRing = 16;

// The same numbers as GameMapTileExpandUnit::MapTilePos, whose values are passed in as kind.
enum RingPiece : int
{
    LeftSide = 1,
    RightSide = 2,
    Corner = 3
};
}

MapTileController::MapTileController() = default;

// Numbered tiles

void MapTileController::reset()
{
    std::fill(std::begin(m_tiles), std::end(m_tiles), Tile());
    m_skippedStories.clear();
    m_whiteIds.clear();
    m_tileNumber = tileRecords;
    // The block and the layer have to be set again after a reset. Until then showExpandTaskPanel
    // does nothing.
    m_expandBlock = nullptr;
    m_expandLayer = nullptr;
}

int MapTileController::getTileNumber()
{
    switch (currentScene())
    {
    case SceneTypeThirdFarm:
        return thirdFarmTiles;
    case SceneTypeSecondFarm:
        return tileRecords;
    default:
        return m_tileNumber;
    }
}

bool MapTileController::checkIndex(int index)
{
    // The third farm reports 12 tiles but there are 9 records, so the valid indexes end at 8 there
    // too.
    return index >= 0 && index < std::min(getTileNumber(), tileRecords);
}

MapTileController::Tile* MapTileController::tileAt(int index)
{
    return checkIndex(index) ? &m_tiles[index] : nullptr;
}

void MapTileController::setUnlocked(int index)
{
    if (Tile* const tile = tileAt(index))
        tile->unlocked = true;
}

bool MapTileController::isUnlocked(int index)
{
    const Tile* const tile = tileAt(index);
    // On the third farm this is false even for a tile whose flag is set. The searches and counts
    // below read the flag itself.
    return tile && tile->unlocked && currentScene() != SceneTypeThirdFarm;
}

void MapTileController::setStoryID(int index, int story)
{
    if (Tile* const tile = tileAt(index))
        tile->story = story;
}

int MapTileController::getStoryID(int index)
{
    const Tile* const tile = tileAt(index);
    return tile ? tile->story : 0;
}

void MapTileController::setUnlockCondition(int index, int condition)
{
    if (Tile* const tile = tileAt(index))
        tile->unlockCondition = condition;
}

int MapTileController::getUnlockCondition(int index)
{
    const Tile* const tile = tileAt(index);
    return tile ? tile->unlockCondition : 0;
}

void MapTileController::setMapPosition(int index, int x, int y)
{
    if (Tile* const tile = tileAt(index))
    {
        tile->x = x;
        tile->y = y;
    }
}

int MapTileController::getMapPositionX(int index)
{
    const Tile* const tile = tileAt(index);
    return tile ? tile->x : 0;
}

int MapTileController::getMapPositionY(int index)
{
    const Tile* const tile = tileAt(index);
    return tile ? tile->y : 0;
}

void MapTileController::setSize(int index, int width, int height)
{
    if (Tile* const tile = tileAt(index))
    {
        tile->width = width;
        tile->height = height;
    }
}

int MapTileController::getSizeX(int index)
{
    const Tile* const tile = tileAt(index);
    // A stored 0 and a bad index both give 1, so callers don't get an empty size.
    return tile && tile->width ? tile->width : 1;
}

int MapTileController::getSizeY(int index)
{
    const Tile* const tile = tileAt(index);
    return tile && tile->height ? tile->height : 1;
}

int MapTileController::getFirstLockedTileInOrder()
{
    const Tile* const begin = m_tiles;
    // Cuts the 12 of the third farm to 9 and a negative number to 0, which keeps the search inside
    // the array.
    const Tile* const end = begin + std::clamp(getTileNumber(), 0, tileRecords);
    const Tile* const locked = std::find_if(begin, end, [](const Tile& tile) { return !tile.unlocked; });
    // The result counts from 0. It is -1 when no locked tile is left, and also when no tiles count
    // at all.
    return locked == end ? -1 : static_cast<int>(locked - begin);
}

int MapTileController::getUnlockTileCount()
{
    const Tile* const begin = m_tiles;
    const Tile* const end = begin + std::clamp(getTileNumber(), 0, tileRecords);
    return static_cast<int>(std::count_if(begin, end, [](const Tile& tile) { return tile.unlocked; }));
}

int MapTileController::getUnlockTileCountTotally()
{
    // The free tiles of the second farm have no records, so 4 unlocked ones make 7 there.
    return getUnlockTileCount() + (currentScene() == SceneTypeSecondFarm ? secondFarmFreeTiles : 0);
}

bool MapTileController::isStorySkipped(int story, int step)
{
    // Story and step must both match, so skipping one step says nothing about the others.
    return m_skippedStories.contains({story, step});
}

void MapTileController::setStorySkipHistory(int story, int step)
{
    m_skippedStories.insert({story, step});
}

void MapTileController::addWhiteIds(int itemId)
{
    m_whiteIds.push_back(itemId);
}

bool MapTileController::isWhiteId(int itemId)
{
    // Searches the whole list. An id that was added twice makes no difference.
    return std::find(m_whiteIds.begin(), m_whiteIds.end(), itemId) != m_whiteIds.end();
}

void MapTileController::requestExpandTile(int index)
{
    const char* method = nullptr;
    if (currentScene() == SceneTypeSecondFarm)
        method = "sf_expand";
    else if (currentScene() == SceneTypeDefault)
        method = "build_area_expand";
    // Other scenes save nothing, but the signal below is still sent.
    if (method)
    {
        engine::Dictionary* const parameters = engine::Dictionary::create();
        // The saved id counts from 1 and the index from 0, so tile 0 goes out as "1". The signal
        // keeps the index.
        parameters->setObject(engine::String::create(std::to_string(index + 1)), "expandid");
        saveFarmAction(method, parameters, index + 1);
    }
    getApp()->getEventCenter()->sigExpandTile(index);
}

void MapTileController::showExpandTaskPanel(int index)
{
    if (m_expandBlock && checkIndex(index))
        m_expandBlock->showExpandTaskPanel(index);
}

// Rings

bool MapTileController::isFullyGrown()
{
    const GlobalData* const data = GlobalData::instance();
    return data->getMapBlockCount() >= data->getMaxMapGridSize();
}

std::string MapTileController::ringPieceName(int ring, int index, int kind)
{
    constexpr const char* sides[] = {"", "L", "R", "M"};
    // Ring 1, index 2 on the left gives L1-2, and the second corner gives M2-2. An unknown kind
    // gets no letter. GameMapTileExpand finds its pieces by these names, and the script is asked
    // with them.
    const char* const side = kind >= LeftSide && kind <= Corner ? sides[kind] : "";
    return side + std::to_string(ring) + "-" + std::to_string(index);
}

bool MapTileController::isTileUnlocked(const std::string& name)
{
    return CLuaHelper::askBool(ringScript, "map_expand_isTileUnlocked", {name});
}

bool MapTileController::isTileUnlocked(int ring, int index, int kind)
{
    return isTileUnlocked(ringPieceName(ring, index, kind));
}

bool MapTileController::canUnlockTile(int ring, int index, int kind)
{
    // The last piece of a side is number 9 in ring 1 and 10 in ring 2. Whether the piece itself is
    // already unlocked isn't checked here; getUnlockableTile does that first.
    const int last = ring - 1 + firstRingPieces;
    // A corner touches only the last pieces of the two sides in its own ring.
    if (kind == Corner)
        return isTileUnlocked(ring, last, LeftSide) || isTileUnlocked(ring, last, RightSide);
    // The side pieces of the first ring border on the farm itself.
    if (ring == 1)
        return true;
    // For index 1 this asks about a piece 0, which initExpand doesn't make, so the script has to
    // cope with that name.
    if (isTileUnlocked(ring, index - 1, kind))
        return true;
    // The ring inside is one piece shorter. L2-10 therefore has the corner M1-1 behind it instead
    // of a side piece, and its own corner M2-2 beside it.
    if (index == last)
        return isTileUnlocked(ring, ring, Corner) || isTileUnlocked(ring - 1, ring - 1, Corner);
    return isTileUnlocked(ring, index + 1, kind) || isTileUnlocked(ring - 1, index, kind);
}

int MapTileController::getLoopNum()
{
    CLuaHelper::Values results;
    // Until the farm is fully grown the script isn't even asked. A failed call counts as no rings
    // too.
    if (!isFullyGrown() || !CLuaHelper::executeGlobalFunction(ringScript, "map_expand_getLoopNum", results, 1))
        return 0;
    return CLuaHelper::getIntValue(results.front());
}

int MapTileController::getExpandWidth()
{
    // Rings lie only on the two far sides of the farm, so each adds its depth once: two rings make
    // 32 tiles.
    return getLoopNum() * tilesPerRing;
}

int MapTileController::getExpandHeight()
{
    return getLoopNum() * tilesPerRing;
}

// What shows them on the map

GameMapExpandBlock* MapTileController::getGameMapExpandBlock() const
{
    // Null after a reset until a block is set, so callers have to check, as
    // GameMapExpandTile::runAfterExpandAnim does.
    return m_expandBlock;
}

void MapTileController::setGameMapExpandBlock(GameMapExpandBlock* block)
{
    m_expandBlock = block;
}

GameMapExpandLayer* MapTileController::getGameMapExpandLayer() const
{
    return m_expandLayer;
}

void MapTileController::setGameMapExpandLayer(GameMapExpandLayer* layer)
{
    m_expandLayer = layer;
}
