/*
 * Shows one piece of closed land with its ground, grass and wooden board, finds the objects on it,
 * and guides the player there with a hand and a pulse. Grass, board and hand are children of the
 * main map area and not of the tile, so they have to be found or removed through it. Once blink
 * has scheduled it, update counts the time, and refresh turns that into the shader's value and now
 * and then rocks a plant. Methods that need the map area do nothing, or find nothing, while no map
 * is on screen.
 */
#include "Game/Farm/Map/Expansion/GameMapExpandTile.h"

#include "Engine/Platform/Random.h"
#include "Engine/Render/ShaderCache.h"
#include "Engine/Render/ShaderProgram.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/Expansion/GameMapExpandFeatureBinding.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/Pointers/GuideHand.h"
#include "Game/Objects/MapObjectLayout.h"
#include "Game/Objects/Plants/Tree.h"
#include "Game/Session/Application/GameApplication.h"

#include <cmath>
#include <utility>

using engine::Point;
using engine::Sprite;

namespace
{
constexpr int gridUnit = 4; ///< tiles
constexpr int grassCount = 5;
constexpr int grassTagStep = 458;
// Grass and boards are tagged with the tile's id times their own step, so each tile has its own
// tags. The hand has one tag for all tiles.
constexpr int boardTagStep = 54746;
constexpr int handTag = 35784;
constexpr const char* plainProgram = "ShaderPositionTextureColor";
constexpr const char* pulseProgram = "hsv_texture";

engine::ShaderProgram* program(const char* name)
{
    return engine::ShaderCache::instance()->get(name);
}

float contentScale()
{
    return engine::Director::instance()->getContentScaleFactor();
}

Sprite* makePicture(const char* name)
{
    const std::string file = GameScene::sharedInstance()->getTileMapPath(true, false) + name;
    Sprite* const picture = getApp()->getTextureManager()->spriteWithFileNameSafeToTexSet(file.c_str(), false);
    picture->setScale(contentScale());
    return picture;
}

Point worldPosition(const engine::Node* node)
{
    // Without a node the result is (0, 0), which a caller cannot tell from a real position.
    return node ? node->convertToWorldSpaceAR({}) : Point();
}
}

GameMapExpandTile::GameMapExpandTile() = default;

GameMapExpandTile::~GameMapExpandTile()
{
    // The animation must not call back to a tile that is gone. onExit does the same, and this
    // covers a tile destroyed without leaving the stage.
    if (m_expandAnimation)
        m_expandAnimation->setDelegate(nullptr);
}

void GameMapExpandTile::onExit()
{
    if (m_expandAnimation)
        m_expandAnimation->setDelegate(nullptr);
    // A reload that comes before the animation's end must not leave the island without touches.
    if (std::exchange(m_isRunningExpand, false))
        GameUtil::unblockTouch();
    unscheduleUpdate();
    Node::onExit();
}

// Where it lies

MapTileController* GameMapExpandTile::getController()
{
    return controllers()->getMapTileController();
}

MapPosition GameMapExpandTile::getOriginCell()
{
    // In the second farm the controller's positions count blocks of 4 tiles, so 3 means cell 12.
    // In other scenes they are taken as cells already.
    const bool isInGridUnits = currentScene() == SceneTypeSecondFarm;
    const int unit = isInGridUnits ? gridUnit : 1;
    return {getController()->getMapPositionX(m_id) * unit, getController()->getMapPositionY(m_id) * unit};
}

MapPosition GameMapExpandTile::getWoodPanelMapPosition()
{
    // The halves are whole numbers. With position 5 and width 3, the cell is 4 * 5 + 3 / 2 * 4 =
    // 24, as 3 / 2 gives 1.
    return {gridUnit * getController()->getMapPositionX(m_id) + m_width / 2 * gridUnit,
            gridUnit * getController()->getMapPositionY(m_id) + m_depth / 2 * gridUnit};
}

MapAreaBase* GameMapExpandTile::getParentArea()
{
    GameMap* const map = mapOnScreen();
    return map ? map->getMainMapArea() : nullptr;
}

// Cells are searched row by row from the origin, so of several matches the one met first in the
// lowest row wins. An object covering several cells may be tested more than once. Without an area
// the loop does not start.
template <class Test> AreaBase* GameMapExpandTile::findObject(const Test& isWanted)
{
    MapAreaBase* const area = getParentArea();
    const MapPosition origin = getOriginCell();
    for (int y = 0; area && y < m_depth * gridUnit; ++y)
        for (int x = 0; x < m_width * gridUnit; ++x)
        {
            AreaBase* const object = area->getObjInHashMap(origin.x + x, origin.y + y);
            if (object && isWanted(object))
                return object;
        }
    return nullptr;
}

AreaBase* GameMapExpandTile::getContainAreaBase()
{
    // Trees are passed over, so land with nothing but trees counts as empty.
    return findObject([](AreaBase* object) { return !dynamic_cast<Tree*>(object); });
}

AreaBase* GameMapExpandTile::getSpecifyAreaBase(int itemId)
{
    return findObject([itemId](AreaBase* object) { return object->getId() == itemId; });
}

Point GameMapExpandTile::getContainAreaBasePosition()
{
    return worldPosition(getContainAreaBase());
}

Point GameMapExpandTile::getWoodPanelPosition()
{
    return worldPosition(getWoodPanel());
}

// How closed land looks

void GameMapExpandTile::initTile()
{
    // Unlocked land gets no ground picture, which is why the ground is checked before use
    // elsewhere.
    if (!m_isUnlocked)
        addGround(makePicture("reclaim_ground0.png"));
}

void GameMapExpandTile::addGround(Sprite* ground)
{
    addChild(ground);
    m_ground = ground;
}

void GameMapExpandTile::initAnimationPlants()
{
    MapAreaBase* const area = getParentArea();
    if (!area)
        return;
    const MapPosition origin = getOriginCell();
    const int width = m_width * gridUnit;
    const int depth = m_depth * gridUnit;
    AreaBase* const object = getContainAreaBase();
    const MapPosition near = object ? object->getPosAtServerMap() : MapPosition();
    const MapPosition far = object ? object->getPosAtLocalMap() : MapPosition();
    const auto plant = [&](engine::Node* node, const MapPosition& cell, int number)
    {
        node->setScale(contentScale());
        node->setPosition(area->convertToScreen(cell));
        // Number 0 is the tuft at the object and 1 to 5 are the grasses. Tile 2 thus uses the tags
        // 916 to 921, well clear of tile 3, which starts at 1374.
        area->addChild(node, QMUtils::zIndexAtGridPoint(cell), m_id * grassTagStep + number);
        m_grass.emplace_back(node);
    };
    if (object)
    {
        Sprite* const tuft = makePicture("grass2_0.png");
        tuft->setAnchorPoint({0.45f, 0});
        plant(tuft, far, 0);
    }

    // Some grow at the object, the others anywhere around it.
    const auto findCell = [&](int number) -> MapPosition
    {
        const MapPosition besideObject[] = {{-1, 1}, {1, -1}, {-4, -4}};
        // The first three grasses go beside the object if there is one, and the other two are
        // drawn at random. Without an object all five are random.
        if (object && number < static_cast<int>(std::size(besideObject)))
        {
            const MapPosition& way = besideObject[number];
            // The distance is 2 or 3 times the direction, plus 1. For (-1, 1) that is 1 or 2 cells
            // back in x and 3 or 4 forward in y.
            MapPosition cell(far.x + way.x * (2 + engine::Random::next() % 2) + 1,
                             far.y + way.y * (2 + engine::Random::next() % 2) + 1);
            // The tile's first and last cells are passed as bounds, since these offsets can lead
            // beyond its edge.
            cell.standardNumber(origin.x, origin.y, origin.x + width - 1, origin.y + depth - 1);
            return cell;
        }
        constexpr int mostDraws = 102;
        MapPosition cell;
        // A cell is drawn again while it falls on the object or the row just before it. The number
        // of draws is limited so that an object filling the tile cannot hang the game; the last
        // cell drawn is then used.
        for (int draw = 0; draw < mostDraws; ++draw)
        {
            cell = {origin.x + engine::Random::next() % width, origin.y + engine::Random::next() % depth};
            if (cell.x < near.x - 1 || cell.x > far.x || cell.y < near.y - 1 || cell.y > far.y)
                break;
        }
        return cell;
    };
    const std::string folder = GameScene::sharedInstance()->getTileMapPath(true, false);
    for (int i = 0; i < grassCount; ++i)
    {
        const bool isSecondKind = engine::Random::next() % 2;
        const MapObjectLayout grass =
            loadMapObjectLayout(folder + (isSecondKind ? "Grass1.ccbi" : "Grass0.ccbi"), nullptr);
        // A grass that cannot be loaded is left out, so there may be fewer than five.
        if (!grass.root || !grass.animations)
            continue;
        plant(grass.root, findCell(i), i + 1);
        m_plants.emplace_back(grass.animations);
    }
    m_nextPlant = 0;
    // The first pause is counted from here, so no plant rocks at once.
    m_lastRock = QMUtils::getMilliCount();
}

void GameMapExpandTile::rockPlants()
{
    constexpr int shortestPause = 101; ///< milliseconds
    constexpr int outOf = 10000;
    constexpr int rare = 9501;
    // A plant rocks only when at least 101 milliseconds have passed and a draw succeeds, with 499
    // chances in 10000, about 5 percent per call. The plants take turns, one rock each, and then
    // stay still until initAnimationPlants starts again at the first.
    if (m_nextPlant >= m_plants.size() || QMUtils::getMilliSpan(m_lastRock) < shortestPause ||
        engine::Random::next() % outOf < rare)
        return;
    m_plants[m_nextPlant++]->runAnimationsForSequenceNamed("rock");
    m_lastRock = QMUtils::getMilliCount();
}

void GameMapExpandTile::removePlants()
{
    // The grass belongs to the map area and may have been removed with it, so each weak reference
    // is checked first.
    for (const engine::Weak<engine::Node>& grass : std::exchange(m_grass, {}))
        if (grass)
            grass->removeFromParent();
}

void GameMapExpandTile::showWoodBoard()
{
    MapAreaBase* const area = getParentArea();
    if (!area)
        return;
    const MapPosition cell = getWoodPanelMapPosition();
    Sprite* const board = makePicture("expandwooden_0.png");
    // The board is placed by the middle of its lower edge, so that it stands on the cell.
    board->setAnchorPoint({0.5f, 0});
    board->setPosition(area->convertToScreen(cell));
    area->addChild(board, QMUtils::zIndexAtGridPoint(cell), m_id * boardTagStep);
    m_board = board;
}

engine::Node* GameMapExpandTile::getWoodPanel()
{
    return m_board;
}

void GameMapExpandTile::setWoodBoardVisble(bool visible)
{
    if (m_board)
        m_board->setVisible(visible);
}

void GameMapExpandTile::setTransparent(bool transparent)
{
    constexpr unsigned char seenThrough = 127;
    constexpr unsigned char opaque = 255;
    // The object is searched for and changed only when the state really changes, which spares a
    // walk over all cells on repeated calls.
    if (m_isTransparent == transparent)
        return;
    m_isTransparent = transparent;
    if (AreaBase* const object = getContainAreaBase())
        object->setOpacity(transparent ? seenThrough : opaque);
}

void GameMapExpandTile::setSpecial(bool special)
{
    m_isSpecial = special;
    // Special land is tinted magenta; white gives the picture its own colours back.
    if (m_ground)
        m_ground->setColor(special ? engine::Color3B{255, 0, 255} : engine::Color3B{255, 255, 255});
}

// What leads the player there

void GameMapExpandTile::showWaitExpandArrow()
{
    MapAreaBase* const area = getParentArea();
    if (!area)
        return;
    // The tag is shared by all tiles, so removing the old hand first leaves one hand on the map,
    // even if another tile had put it there.
    hideWaitExpandArrow();
    GuideHand* const hand = GuideHand::create();
    hand->setScale(2 / getApp()->getGraphicsContext()->adjustedScale(1));
    area->addChild(hand, BIGGER_ZORDER, handTag);
    hand->pointAt(area->convertToNodeSpace(worldPosition(this)));
    blink(true);
}

// Only the hand goes away. The tile pulses on until blink is called with false.
void GameMapExpandTile::hideWaitExpandArrow()
{
    if (MapAreaBase* const area = getParentArea())
        area->removeChildByTag(handTag);
}

void GameMapExpandTile::blink(bool on)
{
    m_isBlinking = on;
    // A pulsing tile needs its own shader and so cannot be drawn in one batch with the others.
    setCanAddToBatch(!on);
    engine::ShaderProgram* const look = program(on ? pulseProgram : plainProgram);
    if (m_ground && look)
        m_ground->setShaderProgram(look);
    // Unscheduling first keeps repeated calls from scheduling the update twice. The time is not
    // reset, so the pulse goes on from its last phase.
    unscheduleUpdate();
    if (on)
        scheduleUpdate();
}

void GameMapExpandTile::update(float dt)
{
    m_blinkTime += dt;
}

void GameMapExpandTile::refresh()
{
    if (engine::ShaderProgram* const pulse = m_isBlinking ? program(pulseProgram) : nullptr)
    {
        // The program has to be in use before its uniforms are set, because OpenGL writes them to
        // the current program.
        pulse->use();
        pulse->setBuiltinUniforms();
        pulse->setUniform(pulse->uniformLocation("time"), (std::sin(m_blinkTime * 3.5f + 1) * 0.5f + 0.5f) * 0.7f);
    }
    // Plants rock whether or not the tile is pulsing.
    rockPlants();
}

// Scripts call the methods by these strings, so a method renamed in C++ must keep its string here.
static const auto binding = engine::ScriptClass<GameMapExpandTile, engine::Node>("Game", "GameMapExpandTile")
                                .method("expand", &GameMapExpandTile::expand)
                                .method("blink", &GameMapExpandTile::blink)
                                .method("setUnlocked", &GameMapExpandTile::setUnlocked)
                                .method("isUnlocked", &GameMapExpandTile::isUnlocked)
                                .method("isRunningExpand", &GameMapExpandTile::isRunningExpand)
                                .method("setID", &GameMapExpandTile::setID)
                                .method("getID", &GameMapExpandTile::getID)
                                .method("setFeatureDelegate", &GameMapExpandTile::setFeatureDelegate)
                                .method("showWoodBoard", &GameMapExpandTile::showWoodBoard)
                                .method("getContainAreaBasePosition", &GameMapExpandTile::getContainAreaBasePosition)
                                .method("getWoodPanelPosition", &GameMapExpandTile::getWoodPanelPosition)
                                .method("setSpecial", &GameMapExpandTile::setSpecial)
                                .method("isSpecial", &GameMapExpandTile::isSpecial)
                                .method("getWoodPanelMapPosition", &GameMapExpandTile::getWoodPanelMapPosition)
                                .method("getParentArea", &GameMapExpandTile::getParentArea);
