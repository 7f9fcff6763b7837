/*
 * Lays the grid of land pieces over the building area and answers taps on them. setTilesCount
 * makes the tiles and initTiles places them, with their map positions taken from the tile
 * controller. A tap opens the expansion panel, or shows the level that is still needed.
 */
#include "Game/Farm/Map/Expansion/BuildingAreaExpandBlock.h"

#include "Engine/Input/Touch.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Map/BuildingArea.h"
#include "Game/Farm/Map/Expansion/BuildingAreaExpandTile.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/QMAnimation.h"

namespace
{
constexpr int pieceSize = 16;

MapTileController* controller()
{
    return controllers()->getMapTileController();
}

BuildingArea* area()
{
    GameMap* const map = mapOnScreen();
    return map ? map->getBuildingArea() : nullptr;
}
}

void BuildingAreaExpandBlock::setTilesCount(int rows, int columns)
{
    makeTiles(rows, columns, [] { return new BuildingAreaExpandTile; });
}

void BuildingAreaExpandBlock::initTiles()
{
    BuildingArea* const land = area();
    if (!land)
        return;
    for (int id = 0; id < m_tileNumber; ++id)
    {
        const int x = controller()->getMapPositionX(id);
        const int y = controller()->getMapPositionY(id);
        // The middle of the piece, 8 cells in from its corner on both axes. It goes through world
        // space because the area and this block have coordinates of their own.
        const engine::Point inArea = land->convertToScreen(x + pieceSize / 2, y + pieceSize / 2);
        initTile(id, (x - buildingAreaStart) / pieceSize, (y - buildingAreaStart) / pieceSize,
                 convertToNodeSpace(land->convertToWorldSpace(inArea)));
    }
    refreshWoodBoard();
}

MapPosition BuildingAreaExpandBlock::convertToTilePositon(int x, int y)
{
    BuildingArea* const land = area();
    // Without an area or a grid there is nothing to divide by, and the answer is a default
    // position. A cell outside the area gives (-1, -1) instead.
    if (!land || !m_rows || !m_columns)
        return {};
    const MapPosition local(x - buildingAreaStart, y - buildingAreaStart);
    const int width = land->getMapWidth();
    const int depth = land->getMapHeight();
    if (local.x < 0 || local.y < 0 || local.x >= width || local.y >= depth)
        return {-1, -1};
    // With a width of 64 and 4 rows a tile spans 16 cells, so a local x of 37 gives 37 / 16 = 2.
    return {local.x / (width / m_rows), local.y / (depth / m_columns)};
}

void BuildingAreaExpandBlock::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    GameMapExpandTile* const tile = endTouch(touch);
    if (!tile)
        return;
    const int level = controller()->getUnlockLevel();
    // Reaching the unlock level exactly is enough.
    if (GlobalData::instance()->getPlayerData()->getLevel() >= level)
        return enterExpandLayer(tile);
    constexpr engine::Color3B white{255, 255, 255};
    QMAnimation::showAnimatedLabel(
        getApp()->getLocalizationManager()->getStringWithInt("locked_tips_expand_building_area", level),
        touch->getLocation(), white, GameScene::sharedInstance());
}
