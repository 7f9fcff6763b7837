/*
 * Builds the areas that make up a farm map and keeps them fitting when the land grows. Areas
 * created here pass through addArea, which attaches, sizes and lists them; the later lookups by
 * tile, by world point or by type search that list. The main area is laid out from the map and
 * screen sizes held in the map, so these must be right before it is added. While the land can
 * still grow, a layer for the next expansion lies over it, and once it is fully grown a set of
 * tile rings is added.
 */
#include "Game/Farm/Map/GameMap.h"

#include "Engine/Platform/Log.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/BuildingArea.h"
#include "Game/Farm/Map/Expansion/GameMapExpandBlock.h"
#include "Game/Farm/Map/Expansion/GameMapExpandLayer.h"
#include "Game/Farm/Map/Expansion/GameMapTileExpand.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Map/Ground/GameMapBorderLayer.h"
#include "Game/Farm/Map/MainMapArea.h"
#include "Game/Farm/Map/Roads/PathFinder.h"
#include "Game/Farm/Map/WaterMapArea.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Objects/OuterMap/TipsBoard.h"

using engine::Point;
using engine::Ref;

namespace
{
// Orders among the map's children
constexpr int mainAreaOrder = 3;
constexpr int otherAreaOrder = 2;
constexpr int islandOrder = 1;
constexpr int expandLayerOrder = 5;

// Orders within an area
constexpr int upperBorderOrder = 0;
// Higher orders are drawn later, so this huge value keeps the lower border in front of the objects
// in the area, while the upper border at 0 stays behind them.
constexpr int lowerBorderOrder = 999999999;

// Fixed placement of an area whose size does not follow m_mapWidth and m_mapHeight. The position
// is in the map's own coordinates, and base is handed on as the area's x and y base.
struct ExtraArea
{
    Point position;
    int width, depth; ///< tiles
    MapPosition base;
};
const ExtraArea buildingLand = {{-1530, -340}, 48, 32, {buildingAreaStart, buildingAreaStart}};
const ExtraArea secondFarmWater = {{3220, 284}, 96, 72, {waterAreaStartX, waterAreaStartY}};
// Blocks of 4 by 4 tiles: the 48 by 32 tiles of buildingLand give 48 / 4 = 12 and 32 / 4 = 8.
// Change these together with the size of the land.
constexpr int buildingBlocksWide = 12;
constexpr int buildingBlocksDeep = 8;
constexpr Point tipsBoardPlace(-1780, -618);

template <class T> Ref<T> own(T* fresh)
{
    return Ref<T>::adopt(fresh);
}

MapTileController* tiles()
{
    return controllers()->getMapTileController();
}
}

// The areas of each farm

MapAreaBase* GameMap::addArea(Ref<MapAreaBase> area, const Point& position, int z, int width, int depth,
                              const MapPosition& base)
{
    // The scene, tile size and map size are set before init so that it finds them in place, while
    // the bases follow it. The returned pointer owns nothing; the reference stored in m_mapAreas
    // keeps the area alive.
    addChild(area, z);
    area->setPosition(position);
    area->setOwnerScene(m_ownerScene);
    area->setTileWidth(m_tileWidth);
    area->setTileHeight(m_tileHeight);
    area->setMapWidth(width);
    area->setMapHeight(depth);
    area->init();
    area->setMapXBase(base.x);
    area->setMapYBase(base.y);
    m_mapAreas.push_back(area);
    return area;
}

void GameMap::addTidewellMainMapArea()
{
    const Point middle(0, static_cast<float>(-m_screenHeight / 2));
    const auto area = own(new MainMapArea);
    area->setExpandWidth(tiles()->getExpandWidth());
    area->setExpandHeight(tiles()->getExpandHeight());
    m_mainMapArea = addArea(area, middle, mainAreaOrder, m_mapWidth, m_mapHeight, {0, 0});

    const int blocks = GlobalData::instance()->getMapBlockCount();
    addBorders(m_mainMapArea, true, blocks, blocks);
    // Fully grown land gets the rings at order 0, below the main area, and no strip for a next
    // expansion, so m_expandLayer is not set on this path.
    if (MapTileController::isFullyGrown())
        return addTileExpand(0);

    const auto nextStrip = own(new GameMapExpandLayer);
    nextStrip->initExpand(m_mapWidth, m_mapHeight);
    addChild(nextStrip, expandLayerOrder);
    nextStrip->setPosition(middle);
    tiles()->setGameMapExpandLayer(nextStrip);
    m_expandLayer = nextStrip;
}

void GameMap::addBuildingArea()
{
    const ExtraArea& land = buildingLand;
    MapAreaBase* const area =
        addArea(own(new BuildingArea), land.position, otherAreaOrder, land.width, land.depth, land.base);
    addBorders(area, false, buildingBlocksWide, buildingBlocksDeep);

    TipsBoard* const board = TipsBoard::create();
    if (!board)
        return;
    board->setPosition(tipsBoardPlace);
    // The sum of the tile's x and y serves as the drawing order, so the board sorts by depth: one
    // on tile (10, 12) gets order 22 and is drawn over anything at 21.
    const MapPosition tile = convertToMap(tipsBoardPlace);
    addChild(board, tile.x + tile.y, TipsBoard::mapTag);
}

void GameMap::addIslandMainMapArea()
{
    m_mainMapArea = addArea(own(new MainMapArea), {0, 0}, islandOrder, m_mapWidth, m_mapHeight, {0, 0});
}

void GameMap::addWaterMapArea()
{
    const ExtraArea& water = secondFarmWater;
    const auto area = own(new WaterMapArea);
    // Stored under its own type before addArea, which returns a plain MapAreaBase pointer.
    // getCurrentMapArea and setWaterMapAreaExpand depend on this member.
    m_waterMapArea = area;
    addArea(area, water.position, otherAreaOrder, water.width, water.depth, water.base);
}

// Leaves the building of this farm's areas to a global Lua function, so their sizes and places are
// set in the script and not in the tables above.
void GameMap::addThirdFarmMapArea()
{
    CLuaHelper::executeGlobalFunction("Scene3_AddMapArea");
}

// The main and touched pointers own nothing, so they are reset with the list. With m_mainMapArea
// null, updateLowerBorder does nothing and extend stops after updating the sizes.
void GameMap::clearMapArea()
{
    m_mapAreas.clear();
    m_mainMapArea = nullptr;
    m_touchedMapArea = nullptr;
}

// Makes both borders from the area's four corner vertices, so the area must already be sized and
// initialised. The expansion flag is passed to the borders and also decides whether the upper one
// gets a stone road.
void GameMap::addBorders(MapAreaBase* area, bool expansion, int blocksWide, int blocksDeep)
{
    const auto addBorder = [&](GameMapBorderLayer::ShowOption side, int order)
    {
        const auto border = own(new GameMapBorderLayer(this, side, expansion));
        border->init(area->getVertex(0), area->getVertex(1), area->getVertex(2), area->getVertex(3), blocksWide,
                     blocksDeep);
        area->addChild(border, order);
        return border;
    };
    const auto upper = addBorder(GameMapBorderLayer::UpperBorder, upperBorderOrder);
    area->setAreaUpperBorder(upper);
    if (expansion)
        upper->addStoneRoad();
    area->setAreaLowerBorder(addBorder(GameMapBorderLayer::LowerBorder, lowerBorderOrder));
}

// Runs init again on the existing border with the area's present corners. The same block count is
// used along both sides, which suits the square count of the main area but not the 12 by 8
// building land.
void GameMap::refreshBorder(MapAreaBase* area, bool upper)
{
    GameMapBorderLayer* const border = upper ? area->getAreaUpperBorder() : area->getAreaLowerBorder();
    const int blocks = GlobalData::instance()->getMapBlockCount();
    if (border)
        border->init(area->getVertex(0), area->getVertex(1), area->getVertex(2), area->getVertex(3), blocks, blocks);
}

// Also lays the stone road on the upper border again. extend therefore rebuilds the upper border
// first and gets its road through this call.
void GameMap::updateLowerBorder()
{
    if (!m_mainMapArea)
        return;
    refreshBorder(m_mainMapArea, false);
    if (GameMapBorderLayer* const upper = m_mainMapArea->getAreaUpperBorder())
        upper->addStoneRoad();
}

// Needs m_mainMapArea, and expects its expand width and height to be set already, because the last
// step passes them to PathFinder. Both callers copy them from the tile controller first.
void GameMap::addTileExpand(int z)
{
    const auto rings = own(new GameMapTileExpand);
    rings->setMap(this);
    rings->setTileWidth(m_tileWidth);
    rings->setTileHeight(m_tileHeight);
    rings->setMapWidth(m_mapWidth);
    rings->setMapHeight(m_mapHeight);
    rings->initExpand(m_mapWidth, m_mapHeight);
    addChild(rings, z);
    rings->setPosition(0, static_cast<float>(m_screenHeight) * -0.5f);
    m_tileExpand = rings;
    m_mainMapArea->setTileExpand(rings);
    PathFinder::setExpandInfo(m_mainMapArea->getExpandWidth(), m_mainMapArea->getExpandHeight());
}

// Land that is unlocked piece by piece

void GameMap::setIslandMapExpand(GameMapExpandBlock* block)
{
    if (!m_mainMapArea)
    {
        engine::logLine(engine::LogLevel::Error, "Map", "There is no island to expand");
        return;
    }
    // Kept as the expand layer too, so a later extend resizes, animates and repositions this block
    // just as it does the strip of the main farm.
    m_expandLayer = block;
    m_mainMapArea->addChild(block);
    tiles()->setGameMapExpandBlock(block);
}

void GameMap::setWaterMapAreaExpand(GameMapExpandBlock* block)
{
    if (!m_waterMapArea)
        return;
    m_waterMapArea->addChild(block);
    tiles()->setGameMapExpandBlock(block);
}

void GameMap::setBuildingAreaExpand(GameMapExpandBlock* block)
{
    BuildingArea* const area = getBuildingArea();
    if (!area)
        return;
    area->addChild(block);
    tiles()->setGameMapExpandBlock(block);
}

void GameMap::extend(int width, int depth)
{
    constexpr int ringOrderAfterGrowth = 6;
    // Half the sum of both sides, as tiles are laid out as diamonds: 40 by 40 tiles of width 100
    // span 100 * 80 / 2 = 4000.
    m_screenWidth = m_tileWidth * (width + depth) / 2;
    m_screenHeight = m_tileHeight * (width + depth) / 2;
    m_mapWidth = width;
    m_mapHeight = depth;
    if (!m_mainMapArea)
        return;

    const Point middle(0, static_cast<float>(-m_screenHeight / 2));
    m_mainMapArea->extend(width, depth);
    m_mainMapArea->setPosition(middle);
    if (m_expandLayer)
    {
        m_expandLayer->initExpand(width, depth);
        m_expandLayer->expandAnimation();
        m_expandLayer->setPosition(middle);
    }
    // Has to follow the area's own extend, since the borders are built from its corner vertices
    // and would otherwise keep the old outline.
    refreshBorder(m_mainMapArea, true);
    updateLowerBorder();
    // The rings are created once, at the growth that completes the land. Order 6 puts them above
    // the expand layer at 5 and the main area at 3.
    if (!MapTileController::isFullyGrown() || m_tileExpand)
        return;
    m_mainMapArea->setExpandWidth(tiles()->getExpandWidth());
    m_mainMapArea->setExpandHeight(tiles()->getExpandHeight());
    addTileExpand(ringOrderAfterGrowth);
}

// Ignores its argument and adds 2 tiles to each side. With tiles of 100 by 50, going from 40 by 40
// to 42 by 42 gives a content size of 4200 by 2100, a parent of 4400 by 2300 and a position of
// (2200, 1150), the middle of that parent.
void GameMap::extend(int)
{
    constexpr int growth = 2;
    constexpr float margin = 200;
    m_mapWidth += growth;
    m_mapHeight += growth;
    m_screenWidth = m_tileWidth * (m_mapWidth + m_mapHeight) / 2;
    m_screenHeight = m_tileHeight * (m_mapWidth + m_mapHeight) / 2;
    const engine::Size size(static_cast<float>(m_screenWidth), static_cast<float>(m_screenHeight));
    const engine::Size withMargin(size.width + margin, size.height + margin);
    setContentSize(size);
    setPosition(withMargin.width / 2, withMargin.height / 2);
    if (getParent())
        getParent()->setContentSize(withMargin);
}

// Which area

BuildingArea* GameMap::getBuildingArea()
{
    for (const auto& area : m_mapAreas)
        if (auto* const building = dynamic_cast<BuildingArea*>(area.get()))
            return building;
    return nullptr;
}

MapAreaBase* GameMap::getCurrentMapArea()
{
    // Both the scene and the map must match before the water area is chosen. The result is null if
    // the area concerned has not been added.
    const CSceneManager* const scenes = controllers()->getSceneManager();
    if (scenes->getCurrentScene() == SceneTypeSecondFarm && scenes->getCurrentMap() == WaterMap)
        return m_waterMapArea;
    return m_mainMapArea;
}

// Areas are tried in the order they were added and the first match wins. When none matches, the
// answer is the touched area, which may be null.
MapAreaBase* GameMap::chooseMapArea(const MapPosition& position)
{
    for (const auto& area : m_mapAreas)
        if (area->posBelongToThisArea(position))
        {
            // A match replaces the touched area only if one is already set, so a mere lookup does
            // not turn null into a touched area. The overload for world points keeps the same
            // rule.
            if (m_touchedMapArea)
                m_touchedMapArea = area;
            return area;
        }
    return m_touchedMapArea;
}

MapAreaBase* GameMap::chooseMapArea(const Point& world)
{
    for (const auto& area : m_mapAreas)
        if (area->isWorldPointInArea(world))
        {
            if (m_touchedMapArea)
                m_touchedMapArea = area;
            return area;
        }
    return m_touchedMapArea;
}
