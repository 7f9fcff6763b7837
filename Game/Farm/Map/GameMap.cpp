/*
 * Builds and tears down the farm's map node and ties it to the running game. The constructor lays
 * out the areas for the current scene; entering the scene then starts touches and connects the map
 * to the game's signals, and leaving or hiding cuts those signals again. Before the game turns to
 * another farm, willSwitchScene() has to settle whatever is still under way.
 */
#include "Game/Farm/Map/GameMap.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Input/Touches.h"
#include "Engine/Render/Image.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteBatcher.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/Editor/GameMapEditLayer.h"
#include "Game/Farm/Map/Expansion/GameMapExpand.h"
#include "Game/Farm/Map/Expansion/GameMapTileExpand.h"
#include "Game/Farm/Map/GameMapLongPressHandleLayer.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Farm/Map/Roads/ConnectedAreaRender.h"
#include "Game/Farm/Map/Roads/GameMapRoadsEditor.h"
#include "Game/Farm/Map/WaterMapArea.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Popups/BubbleScheduler.h"
#include "Game/Objects/Popups/SlideTool.h"
#include "Game/Objects/RareSeeds/RareSeedsController.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Debugging/CCrashHandler.h"
#include "Library/Debugging/LogTypes.h"

#include <limits>

namespace
{
constexpr int longPressOrder = 3;
// The highest order there is, so no child can be given a place above the top layer.
constexpr int topLayerOrder = std::numeric_limits<int>::max();

// Compares pointers only. A null node gives false, even while there is no warehouse building.
bool isWarehouseBuilding(const engine::Node* node)
{
    return node && node == BuildingUI::sharedInstanceVariable(SceneTypeNull);
}

/// A crash report lists these lines, which tell how far the warehouse building had come.
void leaveCrumb(const char* text)
{
    getApp()->getCrashHandler()->reportCrashDebugMessage(LogCategory::CrashDebug, "%s", text);
}
}

GameMap::GameMap(int width, int depth, SceneType scene) : m_mapWidth(width), m_mapHeight(depth), m_ownerScene(scene)
{
    // A diamond-shaped map is as wide and as high as half of both sides together: 60 by 60 tiles
    // of 30 by 14 points give 1800 by 840.
    m_screenWidth = m_tileWidth * (width + depth) / 2;
    m_screenHeight = m_tileHeight * (width + depth) / 2;
    RareSeedsController::getInstance()->clearTakeCareUI();

    // The areas follow the scene that is current now, not the constructor's argument, and
    // setOwnerScene() below replaces that argument with the same value.
    const SceneType current = currentScene();
    if (current == SceneTypeSecondFarm)
    {
        setContentSize({static_cast<float>(m_screenWidth), static_cast<float>(m_screenHeight)});
        addIslandMainMapArea();
        addWaterMapArea();
    }
    else if (current == SceneTypeDefault)
    {
        addTidewellMainMapArea();
        addBuildingArea();
    }
    else
        addThirdFarmMapArea();

    if (GameMapLongPressHandleLayer* const longPress = GameMapLongPressHandleLayer::createInstance())
    {
        longPress->setGameMap(this);
        addChild(longPress, longPressOrder);
    }
    setMapEditEnabled(true);
    setOwnerScene(current);
    m_registry = AreaBaseManager::sharedInstance(current);
    engine::SpriteBatcher::instance()->init();
    m_topLayer = Node::create();
    addChild(m_topLayer, topLayerOrder);
}

// Takes things down in order: the layout editor first, while the map's objects still exist, then
// the objects, then the areas that held them.
GameMap::~GameMap()
{
    ConnectedAreaRender::sharedInstance()->releaseRenders();
    // The member is null before end() runs, so whoever asks for the editor meanwhile finds none.
    // The delegate is cut first to keep the editor from calling back into a map that is going
    // away.
    if (const auto editor = engine::Ref<GameMapEditLayer>::adopt(std::exchange(m_mapEditLayer, nullptr)))
    {
        editor->setDelegate(nullptr);
        editor->end();
    }
    m_registry->removeAllAreaBase();
    // The list holds plain pointers and owns nothing, so it must not outlast the registry's
    // objects.
    m_objects.clear();
    removeFromInspector();
    removeFloatingObj();
    clearMapArea();
    m_ponds.clear();
    removeScreenMapBuffer();
    BubbleScheduler::purgeInstance();
}

// Passes everything on to Node, with a crumb on either side for the warehouse building. If only
// the "before" line shows up in a report, the crash came while it was being added.
void GameMap::addChild(engine::Node* child, int z, int tag)
{
    if (!isWarehouseBuilding(child))
        return Node::addChild(child, z, tag);
    leaveCrumb("before add BuildingUI in GameMap::addChild");
    Node::addChild(child, z, tag);
    leaveCrumb("after add BuildingUI in GameMap::addChild");
}

void GameMap::removeChild(engine::Node* child, bool cleanup)
{
    if (!isWarehouseBuilding(child))
        return Node::removeChild(child, cleanup);
    leaveCrumb("before remove BuildingUI in GameMap::removeChild");
    Node::removeChild(child, cleanup);
    // Only the text is used from here on, as the removal may have released the child.
    leaveCrumb("after remove BuildingUI in GameMap::removeChild");
}

// Each signal connected here needs its counterpart in stopListening(), or a hidden map would go on
// reacting to it.
void GameMap::listenToGame()
{
    CQMEventCenter* const events = getApp()->getEventCenter();
    events->sigMapObjSelected.connect(this, &GameMap::onMapObjSelected);
    events->sigMapStateChanged.connect(this, &GameMap::onMapStateChanged);
    events->sigObjectSold.connect(this, &GameMap::onSale);
    events->sigObjectHarvested.connect(this, &GameMap::onHarvest);
    events->sigItemBought.connect(this, &GameMap::onBuy);
    events->sigCentring.connect(this, &GameMap::onCentring);
}

void GameMap::stopListening()
{
    CQMEventCenter* const events = getApp()->getEventCenter();
    events->sigMapObjSelected.disconnect(this);
    events->sigMapStateChanged.disconnect(this);
    events->sigObjectSold.disconnect(this);
    events->sigObjectHarvested.disconnect(this);
    events->sigItemBought.disconnect(this);
    events->sigCentring.disconnect(this);
}

void GameMap::onEnter()
{
    GlobalData* const data = GlobalData::instance();
    // A fast switch can bring back a map that still carries the state of its last visit, so the
    // touch, the slide and the map state start afresh.
    if (data->getFastSwitch())
    {
        m_isAreaBaseHandledTouch = false;
        m_slideState = Slide_None;
        m_mapState = GameMapState_normal;
    }
    data->setIsMapAvalid(true);
    setLowestOrder(true);
    startTouches(this, false);
    Node::onEnter();
    listenToGame();
    // Comes after listenToGame(), when the map is already connected.
    getApp()->getEventCenter()->sigMapObjEdited(0, "");
}

void GameMap::onExit()
{
    GlobalData* const data = GlobalData::instance();
    if (data->getFastSwitch())
        m_isAreaBaseHandledTouch = false;
    data->setIsMapAvalid(false);
    const engine::LuaValue::List scene{static_cast<int>(currentScene())};
    getApp()->getFeatureManager()->luaGlobal(Zentik::CFeatureManager::MapExit, &scene);

    // The flag stays up while the selection is dropped and the children leave, so code that runs
    // in between can tell that the map is on its way out.
    data->setIsGameMapOnExit(true);
    unselectLastTapedItem();
    Node::onExit();
    // Comes after Node::onExit(), so the map still hears signals that its children send as they
    // leave.
    stopListening();
    stopTouches(this);
    data->setIsGameMapOnExit(false);
    removeFromInspector();
}

void GameMap::setHide(bool hide)
{
    if (hide == getHide())
        return;
    Node::setHide(hide);
    // Disconnects in both cases, so that showing the map can't connect a slot twice and have it
    // run two times for one signal.
    stopListening();
    if (!hide)
        return listenToGame();
    GameScene* const farm = GameScene::getSceneByType(m_ownerScene);
    HUDLayer* const hud = farm ? farm->getHUDLayer2() : nullptr;
    // Transparency switched on from the HUD is taken back as the map hides. Without a scene or a
    // HUD there is nothing to take back.
    if (hud && hud->getTranValue())
        setTallObjectTranparent(false);
}

void GameMap::setMovingObj(AreaBase* object)
{
    m_movingObj = object;
}

void GameMap::setSelectionObject(AreaBase* object)
{
    m_selectionObject = object;
}

// The flag is kept even when no HUD is on screen; the button is then left as it is.
void GameMap::setMapEditEnabled(bool enabled)
{
    m_mapEditEnabled = enabled;
    if (HUDLayer* const hud = hudOnScreen())
        hud->setMovingButtonEnabled(enabled);
}

void GameMap::setFloatingAreaBaseInitPos(const engine::Point& tile)
{
    m_floatingInitPos = tile;
}

void GameMap::resetFloatingAreaBaseInitPos()
{
    // The same pair that the member starts with. It stands for "no place given", as tiles count
    // from 0.
    m_floatingInitPos = {-1, -1};
}

void GameMap::setTaskGuideBuyAreaBaseInitServerPos(float x, float y)
{
    m_guideBuyInitPos = {x, y};
}

void GameMap::pauseAllAreaBase()
{
    // Walks the live list, so pause() must not add objects to the map or take them off.
    for (AreaBase* const object : m_objects)
        object->pause();
}

void GameMap::resumeAllAreaBase()
{
    for (AreaBase* const object : m_objects)
        object->resume();
}

// The order matters: the skill and the slide finish first, then their results are sent, while the
// current farm is still the one they belong to.
void GameMap::willSwitchScene()
{
    SkillManager::sharedInstance()->stopRunningSkill(); // what a cast still has to save is about this farm
    closeSlideAction(false); // the plots that the finger has crossed and that still wait for their frame
    sendBatchSlideActions();
    if (isRaining())
        rainMapObjects();
    // Comes last, so a finger still on the screen is let go only after its slide has been closed
    // and sent.
    engine::cancelTouches();
}
