/*
 * Lays a grid of land pieces over the map, fills it from the MapTileController and answers the
 * map's questions about locked ground. makeTiles creates pieces without ids, then initTiles gives
 * them ids and places; before that, a piece can't be found by id. Unlock conditions chain the
 * pieces, and getDependTileRecur follows that chain to decide which boards show, where the player
 * is led and whether canExpand agrees. enterExpandLayer and showExpandTaskPanel set
 * m_currentTileId, on which canExpand and expand then act.
 */
#include "Game/Farm/Map/Expansion/GameMapExpandBlock.h"

#include "Engine/Platform/Log.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/Expansion/CMapExpandSF.h"
#include "Game/Farm/Map/Expansion/CMapExpandSFButton.h"
#include "Game/Farm/Map/Expansion/ExpandPanelTags.h"
#include "Game/Farm/Map/Expansion/GameMapExpandTile.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/GameMapState.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/Fireworks.h"
#include "Game/UI/Panel/FindNode.h"

#include <algorithm>

using engine::Point;

namespace
{
constexpr int pieceWidth = 32; ///< tiles
constexpr int pieceDepth = 24;
// The controller's positions count in these units, so a piece is 8 units wide and 6 deep.
constexpr int gridUnit = 4; ///< tiles
constexpr int freePieceId = 9999;
constexpr float moveTime = 0.5f;
constexpr float boardScale = 0.4f;

MapTileController* controller()
{
    return controllers()->getMapTileController();
}

std::string sheetFolder()
{
    return GameScene::sharedInstance()->getTileMapPath(true, false);
}

void centre(engine::Node* node, float scale = 0)
{
    sceneMoveToNode(node, 0.5f, 0.5f, moveTime, scale);
}
}

GameMapExpandBlock::GameMapExpandBlock()
{
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    const std::string folder = sheetFolder();
    textures->loadTextureSheetToTexSet("expandwooden.plist", folder.c_str());
    textures->loadTextureSheetToTexSet("Grass.plist", folder.c_str());
}

GameMapExpandBlock::~GameMapExpandBlock()
{
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    std::string folder = sheetFolder();
    // Unloading takes the folder without its last character, while loading takes it whole. The
    // path must not be empty, since pop_back needs a character to remove.
    folder.pop_back();
    textures->unloadTextureSheet("soilstatusui");
    textures->unloadTextureSheet("expandwooden", folder.c_str());
    textures->unloadTextureSheet("Grass", folder.c_str());
}

void GameMapExpandBlock::onEnter()
{
    setTouchMode(engine::TouchMode::OneByOne);
    setTouchEnabled(true);
    GameMapExpand::onEnter();
    controller()->setGameMapExpandBlock(this);
    initWoodBoards();
}

void GameMapExpandBlock::onExit()
{
    // Another block may have registered itself before this one leaves. Clearing the pointer
    // without this check would take that one away from the controller.
    if (controller()->getGameMapExpandBlock() == this)
        controller()->setGameMapExpandBlock(nullptr);
    GameMapExpand::onExit();
}

// The pieces

void GameMapExpandBlock::makeTiles(int rows, int columns, const std::function<GameMapExpandTile*()>& makeTile)
{
    // The same size keeps the pieces and their state, so a repeated call costs nothing. A new size
    // throws all of them away and starts again.
    if (rows == m_rows && columns == m_columns)
        return;
    // The member is emptied before the pieces go, so nothing that runs during the removal can find
    // a stale pointer in it.
    for (GameMapExpandTile* const tile : std::exchange(m_tiles, {}))
        tile->removeFromParent();
    m_rows = rows;
    m_columns = columns;
    m_tileNumber = controller()->getTileNumber();
    for (int i = 0; i < rows * columns; ++i)
    {
        // The Ref gives up its share at the end of each round. From then on the parent keeps the
        // piece alive, and m_tiles merely points at it.
        const auto tile = engine::Ref<GameMapExpandTile>::adopt(makeTile());
        tile->setAnchorPoint({0.5f, 0.5f});
        // -1 means without an id. getTile by id refuses negative numbers, so such a piece is
        // reached only by its place in the grid.
        tile->setID(-1);
        addChild(tile);
        m_tiles.push_back(tile);
    }
    initTiles();
}

void GameMapExpandBlock::setTilesCount(int rows, int columns)
{
    makeTiles(rows, columns, [] { return new GameMapExpandTile; });
}

void GameMapExpandBlock::initTile(int id, int row, int column, const Point& position)
{
    GameMapExpandTile* const tile = getTile(row, column);
    if (!tile)
        return engine::logLine(engine::LogLevel::Error, "Map", "Land %d lies outside the grid, at %d, %d", id, row,
                               column);
    tile->setUnlocked(controller()->isUnlocked(id));
    tile->setID(id);
    tile->setPosition(position);
    tile->initTile();
}

void GameMapExpandBlock::initTiles()
{
    GameMap* const map = mapOnScreen();
    if (!map)
        return;
    for (int id = 0; id < m_tileNumber; ++id)
    {
        const int x = controller()->getMapPositionX(id);
        const int y = controller()->getMapPositionY(id);
        // Rows run along x and columns along y. A position of (8, 6) units gives row 8 * 4 / 32 =
        // 1 and column 6 * 4 / 24 = 1, with the centre at map tile (32 + 16, 24 + 12) = (48, 36).
        initTile(id, x * gridUnit / pieceWidth, y * gridUnit / pieceDepth,
                 map->convertToScreen(MapPosition(x * gridUnit + pieceWidth / 2, y * gridUnit + pieceDepth / 2)));
    }
    // The free pieces come after the numbered ones, so they win if the controller names the same
    // place. The boards come last because they depend on the locked state of all pieces.
    initExpand(3, 1);
    initExpand(3, 2);
    initExpand(2, 2);
    refreshWoodBoard();
}

void GameMapExpandBlock::initExpand(int row, int column)
{
    GameMapExpandTile* const tile = getTile(row, column);
    GameMap* const map = mapOnScreen();
    if (!tile || !map)
        return;
    // Here the place in the grid gives the position directly: row 3, column 1 has its centre at (3
    // * 32 + 16, 24 + 12) = (112, 36).
    tile->setPosition(
        map->convertToScreen(MapPosition(row * pieceWidth + pieceWidth / 2, column * pieceDepth + pieceDepth / 2)));
    tile->setUnlocked(true);
    tile->initTile();
    tile->setID(freePieceId);
}

GameMapExpandTile* GameMapExpandBlock::getTile(int row, int column)
{
    if (row < 0 || row >= m_rows || column < 0 || column >= m_columns || m_tiles.empty())
        return nullptr;
    // Pieces lie row by row: with 3 columns, row 2, column 1 is at index 1 + 2 * 3 = 7.
    return m_tiles[static_cast<size_t>(column + row * m_columns)];
}

GameMapExpandTile* GameMapExpandBlock::getTile(int id)
{
    // The upper bound also keeps out the free pieces, whose id of 9999 lies above the numbered
    // ones as long as there are no more than 9999 of those.
    if (id < 0 || id >= m_tileNumber)
        return nullptr;
    const auto found =
        std::find_if(m_tiles.begin(), m_tiles.end(), [id](GameMapExpandTile* tile) { return tile->getID() == id; });
    return found == m_tiles.end() ? nullptr : *found;
}

MapPosition GameMapExpandBlock::convertToTilePositon(int x, int y)
{
    GameMap* const map = mapOnScreen();
    // Zero rows or columns would divide by zero below, so an empty grid leaves early.
    if (!map || !m_rows || !m_columns)
        return {};
    const int width = map->getMapWidth();
    const int depth = map->getMapHeight();
    if (x < 0 || y < 0 || x >= width || y >= depth)
        return {-1, -1};
    // On a map of 128 by 96 with 4 rows and 4 columns a piece measures 32 by 24, so (100, 50) lies
    // in row 3, column 2. If the size doesn't divide evenly, the last tiles can give a row or
    // column past the end, which getTile answers with null.
    return {x / (width / m_rows), y / (depth / m_columns)};
}

GameMapExpandTile* GameMapExpandBlock::getTileByMapPos(int x, int y)
{
    const MapPosition place = convertToTilePositon(x, y);
    return getTile(place.x, place.y);
}

int GameMapExpandBlock::getMapPositionTileIdx(int x, int y)
{
    const GameMapExpandTile* const tile = getTileByMapPos(x, y);
    // Outside the grid and on a piece without an id the answer is -1 alike; a free piece answers
    // 9999.
    return tile ? tile->getID() : -1;
}

// What the map asks

bool GameMapExpandBlock::isUnlocked(int row, int column)
{
    const GameMapExpandTile* const tile = getTile(row, column);
    return tile && tile->isUnlocked();
}

bool GameMapExpandBlock::isAreaBaseUnlocked(int itemId)
{
    for (int id = 0; id < m_tileNumber; ++id)
    {
        GameMapExpandTile* const tile = getTile(id);
        // The first numbered piece that knows the item decides. An item that no piece knows counts
        // as unlocked.
        if (tile && tile->getSpecifyAreaBase(itemId))
            return tile->isUnlocked();
    }
    return true;
}

bool GameMapExpandBlock::isMapPositionUnlocked(int x, int y)
{
    const GameMapExpandTile* const tile = getTileByMapPos(x, y);
    // Ground outside the grid counts as unlocked here, while isUnlocked says no for a place
    // outside.
    return !tile || tile->isSpecial() || tile->isUnlocked();
}

bool GameMapExpandBlock::isMapPosintonUnlocking(int x, int y)
{
    GameMapExpandTile* const tile = getTileByMapPos(x, y);
    // True for a locked piece whose turn has come, with no other locked piece before it.
    return tile && !tile->isUnlocked() && !getDependTileRecur(tile);
}

void GameMapExpandBlock::getAreaBaseOccupancyTiles(std::set<GameMapExpandTile*>& tiles, AreaBase* object)
{
    if (!object || !object->m_areaData)
        return;
    const MapPosition near = object->getPosAtServerMap();
    const MapPosition far = object->getPosAtLocalMap();
    // Only the corners are looked up, which is enough while an object touches at most two pieces
    // each way. The far edge is exclusive: from (30, 10) to (34, 14) the corners have x 30 and 33,
    // y 10 and 13. With pieces of 32 by 24 that is rows 0 and 1 of column 0, and the set drops the
    // repeats.
    for (const int x : {near.x, far.x - 1})
        for (const int y : {near.y, far.y - 1})
            if (GameMapExpandTile* const tile = getTileByMapPos(x, y))
                tiles.insert(tile);
}

// Each piece waits for another one

GameMapExpandTile* GameMapExpandBlock::getDependTileRecur(GameMapExpandTile* tile)
{
    // Piece 0 begins the chain and waits for nothing.
    if (!tile || tile->isUnlocked() || tile->getID() == 0)
        return nullptr;
    // Walks back until the condition of the piece at hand is met. Say 3 waits for 2, 2 for 1 and 1
    // for 0, and only 0 is unlocked: from 3 the walk goes to 2 and then 1, stops because 0 is
    // unlocked, and answers 1. From 1 it stops at once.
    int id = tile->getID();
    // Conditions that form a circle would lead on forever.
    for (int steps = 0; id >= 1 && steps < m_tileNumber && !controller()->isUnlocked(id); ++steps)
    {
        const int condition = controller()->getUnlockCondition(id);
        const GameMapExpandTile* const earlier = getTile(condition);
        if (earlier && earlier->isUnlocked())
            break;
        id = condition;
    }
    // A walk that ends where it began means that the piece itself is next, so there is nothing to
    // wait for. A condition that names no piece also ends in null.
    GameMapExpandTile* const next = id == tile->getID() ? nullptr : getTile(id);
    return next && !next->isUnlocked() ? next : nullptr;
}

GameMapExpandTile* GameMapExpandBlock::getCurrentDependTile()
{
    // Starts at the highest id, so the answer comes from the chain that leads to that piece. A
    // branch beside that chain isn't seen.
    return getDependTileRecur(getTile(m_tileNumber - 1));
}

void GameMapExpandBlock::initWoodBoards()
{
    // onEnter can run more than once for the same pieces, so those that have a board are passed
    // over.
    for (int id = 0; id < m_tileNumber; ++id)
        if (GameMapExpandTile* const tile = getTile(id); tile && !tile->isUnlocked() && !tile->getWoodPanel())
            tile->showWoodBoard();
    refreshWoodBoard();
}

void GameMapExpandBlock::refreshWoodBoard()
{
    for (int id = 0; id < m_tileNumber; ++id)
        if (GameMapExpandTile* const tile = getTile(id); tile && !tile->isUnlocked())
            tile->setWoodBoardVisble(!getDependTileRecur(tile));
}

void GameMapExpandBlock::initTilePlantAnimations()
{
    for (int id = 0; id < m_tileNumber; ++id)
        if (GameMapExpandTile* const tile = getTile(id); tile && !tile->isUnlocked())
            tile->initAnimationPlants();
}

void GameMapExpandBlock::setAllTilesTransparent(bool transparent)
{
    for (GameMapExpandTile* const tile : m_tiles)
        if (!tile->isUnlocked())
            tile->setTransparent(transparent);
}

// Leading the player there

bool GameMapExpandBlock::showArrow(GameMapExpandTile* tile)
{
    // Takes null, so callers can hand on what a lookup gave without checking it.
    engine::Node* const board = tile ? tile->getWoodPanel() : nullptr;
    if (!board)
        return false;
    centre(board, boardScale);
    tile->showWaitExpandArrow();
    return true;
}

bool GameMapExpandBlock::showArrowToTile(int id)
{
    return showArrow(getTile(id));
}

bool GameMapExpandBlock::showArrowToCurrentTile()
{
    return showArrow(getCurrentDependTile());
}

void GameMapExpandBlock::focusCurrentTile()
{
    GameMapExpandTile* const tile = getCurrentDependTile();
    if (!tile || tile->isUnlocked())
        return;
    tile->hideWaitExpandArrow();
    tile->setTransparent(true);
    if (AreaBase* const object = tile->getContainAreaBase())
    {
        centre(object);
        enterExpandLayer(tile);
    }
}

/// The story that unlocks the piece becomes the one that the panels show.
void GameMapExpandBlock::chooseStory(int id)
{
    ExpandStoryData& story = CTaskService::instance()->getCurrExpandBlockStory();
    const std::string storyId = std::to_string(controller()->getStoryID(id));
    // What the server told first is about the story that runs.
    if (!story.id.empty() && story.id != storyId)
        story.collected.clear();
    // The id may change only after the comparison above, which needs the previous one. Skipped
    // rows are dropped even when the story stays the same.
    story.id = storyId;
    story.skipped.clear();
    story.tileId = id;
}

void GameMapExpandBlock::enterExpandLayer(GameMapExpandTile* tile)
{
    HUDLayer* const hud = hudOnScreen();
    const LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer();
    if (!tile || !hud || !camera)
        return;
    // Read before the camera moves, so that the button gets the zoom the player had before.
    const float scale = camera->getScale();
    tile->hideWaitExpandArrow();
    tile->setTransparent(true);
    sceneMoveToNode(tile, 0.5f, 0.4f, moveTime, camera->maxScale() / 2);
    // This stops the blinking of all pieces, so it has to come before the chosen one starts.
    blinkTile(false);
    tile->blink(true);
    m_currentTileId = tile->getID();
    chooseStory(m_currentTileId);

    CMapExpandSFButton* const button = CMapExpandSFButton::create();
    // The HUD holds one such button at a time. If there is one already, the camera, the blinking
    // and the story have still changed to this piece.
    if (!button || hud->childByTag(ExpandPanelTag::button))
        return;
    button->setDelegate(this);
    button->setCenterAreaBase(tile);
    button->setOriginScale(scale);
    const engine::Size window = engine::Director::instance()->getWindowSize();
    button->setPosition(window.width / 2, window.height / 2);
    CLuaHelper::executeGlobalFunction("chat/launcher.lua", "closeChatUI");
    hud->addChild(button, 0, ExpandPanelTag::button);
}

void GameMapExpandBlock::showExpandTaskPanel(int id)
{
    HUDLayer* const hud = hudOnScreen();
    GameMapExpandTile* const tile = getTile(id);
    if (!hud || !tile)
        return;
    m_currentTileId = id;
    // The dialog shows the current story, so the story is chosen before the dialog is created and
    // set up.
    chooseStory(id);
    // closeExpandDialogCallBack publishes the normal state again.
    GameUtil::publishGameMapStateEvent(GameMapState_hideHUD);
    CMapExpandSF* const dialog = CMapExpandSF::create();
    if (!dialog)
        return;
    sceneMoveToNode(tile, 0.2f, 0.4f, 0.2f, boardScale);
    const engine::Size window = engine::Director::instance()->getWindowSize();
    // Both sides come from the window's width, which makes the area square: a window of 1000 by
    // 600 gives 100 by 100 at (200, 300).
    dialog->setUnlockHitArea({0.2f * window.width, 0.5f * window.height, 0.1f * window.width, 0.1f * window.width});
    dialog->setDelegate(this);
    dialog->setupTask();
    getApp()->getAudioService()->playEffect("panel_open.mp3");
    CLuaHelper::executeGlobalFunction("chat/launcher.lua", "closeChatUI");
    hud->addChild(dialog, 0, ExpandPanelTag::tasks);
}

bool GameMapExpandBlock::canExpand()
{
    GameMapExpandTile* const tile = getTile(m_currentTileId);
    GameMapExpandTile* const earlier = getDependTileRecur(tile);
    // An earlier piece is found only for a tile that exists, so past this point tile can't be
    // null. An unknown current id counts as free to expand.
    if (!earlier)
        return true;
    tile->blink(false);
    if (engine::Node* const board = earlier->getWoodPanel())
        centre(board, boardScale);
    // Instead of opening the tapped piece, the player is led to the one that has to come first.
    earlier->showWaitExpandArrow();
    CGameMapHelper::showTopTipMessage(getApp()->getLocalizationManager()->getString("sf_expension_tips_mist"));
    return false;
}

void GameMapExpandBlock::expand()
{
    constexpr int bursts = 16;
    if (GameMapExpandTile* const tile = getTile(m_currentTileId))
    {
        centre(tile, getApp()->getGraphicsContext()->adjustedScale(0.5f));
        tile->expand();
    }
    GameScene::sharedInstance()->addChild(Fireworks::create(bursts));
}

void GameMapExpandBlock::blinkTile(bool on)
{
    // Switching on concerns only the piece that is next. Switching off goes over the whole grid,
    // because enterExpandLayer may have set a different piece blinking.
    if (GameMapExpandTile* const tile = getCurrentDependTile())
        tile->blink(on);
    for (GameMapExpandTile* const tile : m_tiles)
        if (!on)
            tile->blink(false);
}

void GameMapExpandBlock::closeExpandDialogCallBack(bool withoutUnlock)
{
    // Only closing without an unlock moves the camera back to the piece and makes it opaque again.
    // The map returns to its normal state either way.
    GameMapExpandTile* const tile = withoutUnlock ? getCurrentDependTile() : nullptr;
    if (tile)
    {
        sceneMoveToNode(tile, 0.5f, 0.5f, 0.2f, 0);
        tile->setTransparent(false);
    }
    GameUtil::publishGameMapStateEvent(GameMapState_normal);
    if (engine::Node* const mark = findNode(GameScene::sharedInstance()->getHUDLayer(), {43, 22, 27}))
        mark->setVisible(false);
}

// Registers the class for scripts while static objects are initialised. getTile has two forms, so
// the overload picks the one that takes an id.
static const auto binding = engine::ScriptClass<GameMapExpandBlock, engine::Layer>("Game", "GameMapExpandBlock")
                                .method("getTile", engine::overload<int>(&GameMapExpandBlock::getTile))
                                .method("getCurrentDependTile", &GameMapExpandBlock::getCurrentDependTile)
                                .method("showArrowToTile", &GameMapExpandBlock::showArrowToTile)
                                .method("showArrowToCurrentTile", &GameMapExpandBlock::showArrowToCurrentTile);
