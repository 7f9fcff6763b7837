/*
 * Runs one editing session on the map and answers questions about tiles, areas and touches for it.
 * The constructor and init() prepare the farm and open the panel, then setDelegate() notes where
 * each object stands. As long as m_needsResetMap is set, end() rebuilds the map from those notes,
 * so a save has to come before leaving. Selection, temporary area, marks and notes refer to
 * objects by plain pointer, which is why removeArea() must drop an object that goes away. A place
 * is held twice, as a tile in the record and as a node in an area, and several helpers here keep
 * the two in step.
 */
#include "Game/Farm/Map/Editor/GameMapEditLayer.h"

#include "Engine/Input/Touch.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/AreaItem.h"
#include "Game/Farm/Map/BuildingArea.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/Editor/EditorNumbers.h"
#include "Game/Farm/Map/Editor/MapEditPanel.h"
#include "Game/Farm/Map/Editor/ObjectPlacing.h"
#include "Game/Farm/Map/EventReactController.h"
#include "Game/Farm/Map/FarmCharm.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Map/Roads/Pond.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Map/WaterMapArea.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/Plants/BeesSprite.h"
#include "Game/Objects/Plants/GreenHouse.h"
#include "Game/Objects/Plants/Tree.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Tip/HudTip.h"

#include <algorithm>
#include <utility>

using engine::Point;
using engine::Ref;
using namespace MapEditor;

namespace
{
constexpr int farmOnScreen = 0;

/// What flies and floats over the farm would be in the player's way.
void showFlyers(GameMap* map, bool show)
{
    constexpr int premiumBalloonTag = 321234;
    // Map and camera may each be missing, and the other part is still done.
    if (map)
        for (AreaBase* const object : map->getObjects())
            if (auto* const hive = dynamic_cast<MakerUI*>(object); hive && hive->getBees())
                hive->getBees()->setVisible(show);
    LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer();
    if (engine::Node* const balloon = camera ? camera->childByTag(premiumBalloonTag) : nullptr)
        balloon->setVisible(show);
}

void report(const char* event)
{
    getApp()->getEventCenter()->sigGameEvent(QMEvent(event, ""));
}
}

// Life

GameMapEditLayer* GameMapEditLayer::create(bool forCollisionCheck)
{
    Ref<GameMapEditLayer> editor = Ref<GameMapEditLayer>::adopt(new GameMapEditLayer);
    if (!editor->init(forCollisionCheck))
    {
        // The constructor has already announced the editing and changed the camera's smallest
        // scale, so a failed start needs end() as well, which announces the end and recovers the
        // scale.
        editor->end();
        return nullptr;
    }
    // The local Ref gives up its hold on return. This extra one is what the caller owns.
    editor->retain();
    return editor;
}

GameMapEditLayer::GameMapEditLayer()
{
    GameMap* const map = mapOnScreen();
    GameUtil::adjustPanZoomLayerMinScale();
    showFlyers(map, false);
    getApp()->getEventCenter()->sigMapEditBegan();
    CLuaHelper::executeGlobalFunction("chat/launcher.lua", "closeChatUI");
    if (!map)
        return;
    // Noted before the map is marked as loading, because end() hands this value back to
    // setLoading(). A map that was still loading stays marked so.
    m_wasMapLoading = !map->isLoadCompleted();
    map->setLoading(true);
}

GameMapEditLayer::~GameMapEditLayer() = default;

bool GameMapEditLayer::init(bool forCollisionCheck)
{
    m_wasMadeForCollisionCheck = forCollisionCheck;
    EventReactController::sharedInstance()->mapEditLayerCreated();
    m_isNpcOnMap = RoadController::sharedInstance()->isAnyNPCOnMap();
    if (m_isNpcOnMap && !forCollisionCheck)
        showFarmTip(Zentik::localized("npc_on_map_editor"));

    GameScene* const scene = GameScene::sharedInstance();
    MapEditPanel* const panel = MapEditPanel::create(m_isNpcOnMap);
    if (!panel)
        return false;
    m_panel = panel;
    panel->setDelegate(this);
    const engine::Size window = engine::Director::instance()->getWindowSize();
    panel->setPosition(window.width / 2, window.height / 2);
    scene->addChild(panel, BIG_ZORDER);

    // The switch away from the water map comes before the scene is asked for its map below.
    CSceneManager* const scenes = controllers()->getSceneManager();
    if (scenes->getCurrentScene() == SceneTypeSecondFarm && scenes->getCurrentMap() == WaterMap)
        scenes->switchToMap(MainMap);
    setDelegate(scene->getGameMapLayer());
    return true;
}

void GameMapEditLayer::setDelegate(GameMap* map)
{
    m_map = map;
    m_backupCurrent.clear();
    m_backupOther.clear();
    if (!map)
    {
        // These hold plain pointers to the map's objects, which must not be used once the map is
        // gone.
        m_selection.clear();
        m_selectedList.clear();
        m_temporaryArea.clear();
        return;
    }
    std::map<AreaBase*, AreaBasePostion>& places = *getAllAreaBasePositionBkPointer();
    for (AreaBase* const object : map->getObjects())
        places.emplace(object, getPlaceOf(object));
}

MapEditPanel* GameMapEditLayer::getMapEditPanel() const
{
    return m_panel;
}

void GameMapEditLayer::end()
{
    // Testing and setting the flag in one step makes a second call return here, even one set off
    // by a signal sent further down.
    if (std::exchange(m_hasEnded, true))
        return;
    removeAreaBaseChks();
    // Needs both m_map and the noted places, so it has to run before either is cleared below.
    resetGameMap();
    removeSelectHighLight();
    removeSelectPopup();
    if (hasMap())
    {
        m_map->setFlatMode(false, false);
        m_map->getMainMapArea()->removeChildByTag(batchTickTag);
        m_map->getMainMapArea()->setSelectRectEnabled(false);
    }
    showFlyers(m_map, true);
    resetHUDTransStatus();
    for (Ref<engine::Sprite>& pin : m_pins)
        if (const Ref<engine::Sprite> old = std::exchange(pin, nullptr))
            old->removeFromParent();
    if (m_panel)
    {
        // The panel belongs to the scene and may still be fading when the editor is gone, so it
        // has to forget its delegate.
        m_panel->fadeToExit();
        m_panel->setDelegate(nullptr);
        m_panel = nullptr;
    }
    m_backupCurrent.clear();
    clearCurrentSelect(true);
    m_greenHouses.clear();
    resetAreaDatas();
    lockPanning(false);
    GameUtil::recoverPanZoomLayerScale();
    refreshMapCharmPoint();

    if (m_needsMirrorLayer && !m_isCollisionCheck)
        GameScene::sharedInstance()->showMapChooseMirrorLayer();
    if (m_isBatchPlaced)
        report("map_editor_bath_place");
    if (m_isMiniFarmTaskFinished)
        report("map_editor_mini_map");
    // Sent only if a beginning was reported, so that the two stay paired. The release below is
    // reported in any case.
    if (m_isEditBeganReported)
        EventReactController::sharedInstance()->mapEditEnded();
    EventReactController::sharedInstance()->mapEditLayerReleased();
    getApp()->getEventCenter()->sigMapEditEnded();
    // The member is emptied first, so whatever these last calls set off finds an editor without a
    // map.
    if (GameMap* const map = std::exchange(m_map, nullptr))
    {
        map->setLoading(m_wasMapLoading);
        RoadController::sharedInstance()->publishLandscapeChanged(false);
    }
}

/// Nothing stays hidden in a temporary area that is gone.
void GameMapEditLayer::resetAreaDatas()
{
    m_temporaryArea.clear();
    if (!m_map)
        return;
    // Objects that wait on the server keep their temporary place type. For the others only the
    // type changes here, not the tile.
    for (AreaBase* const object : m_map->getObjects())
        if (object->m_areaData && object->m_areaData->getPlaceType() == storeInTemporyArea &&
            !object->m_areaData->getIsInServerHub())
            setPlaceType(object, placeOnGround);
}

bool GameMapEditLayer::hasMap() const
{
    return m_map && m_map->getMainMapArea();
}

void GameMapEditLayer::leave()
{
    getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
}

void GameMapEditLayer::saveAndLeave()
{
    removeAreaBaseChks();
    // Saving has to come first, as leaving ends the editor.
    saveToGameMap();
    leave();
}

bool GameMapEditLayer::isInCurrentMirror()
{
    // With layout 2 in use, the ids 0 and 2 are current, while 1 and 3 are not.
    return m_mirrorId == 0 || m_mirrorId == GlobalData::instance()->getCurrentMapMirror(farmOnScreen);
}

std::map<AreaBase*, AreaBasePostion>* GameMapEditLayer::getAllAreaBasePositionBkPointer()
{
    // The answer follows m_mirrorId, so callers should ask again after a change of layout and not
    // keep the pointer.
    return isInCurrentMirror() ? &m_backupCurrent : &m_backupOther;
}

void GameMapEditLayer::removeAreaBaseFromBkMaps(AreaBase* object)
{
    m_backupCurrent.erase(object);
    m_backupOther.erase(object);
    m_storedObjects.erase(object);
}

void GameMapEditLayer::removeArea(AreaBase* object)
{
    removeAreaBaseFromBkMaps(object);
    m_selection.erase(object);
    // A list left out here would keep a pointer to an object that is gone. The floating object is
    // a weak reference and needs no entry.
    for (std::vector<AreaBase*>* const list :
         {&m_selectedList, &m_temporaryArea, &m_pendingSurfaceStore, &m_pendingDecorationStore, &m_pendingPlugStore,
          &m_pendingSoilSell, &m_pendingSell})
        std::erase(*list, object);
}

void GameMapEditLayer::liftHiddenObjects()
{
    std::set<AreaBase*> hidden;
    // Only objects whose recorded tile belongs to the main area are lifted. Those of the building
    // and water areas are left alone.
    for (AreaBase* const object : hasMap() ? m_map->getObjects() : std::vector<AreaBase*>())
        if (object->m_areaData->getPlaceType() == storeInTemporyArea &&
            getMapAreaBase(object) == m_map->getMainMapArea())
            hidden.insert(object);
    if (!hidden.empty())
        addToTempArea(hidden, false);
}

// Back to where everything stood

AreaBasePostion GameMapEditLayer::getPlaceOf(AreaBase* object) const
{
    const MapPosition tile = object->getPosAtServerMap();
    const Point& place = object->getPosition();
    const AreaData* const record = object->m_areaData;
    AreaBasePostion result(tile.x, tile.y, place.x, place.y, record->getFlipped(), record->getPlaceType());
    result.isInHub = record->getIsInServerHub();
    return result;
}

void GameMapEditLayer::setPlaceType(AreaBase* object, int type)
{
    GlobalData::instance()->setAreaDataPlaceType(object->m_areaData, static_cast<AreaDataPlaceType>(type));
}

void GameMapEditLayer::resetGameMap()
{
    // The flag is cleared at the end of a reset, so a second call changes nothing until it is set
    // again.
    if (!m_needsResetMap || !hasMap())
        return;
    abandonSelectMove();
    // Everything comes off before anything goes back, so no restored object meets an entry of the
    // edited layout.
    takeAllOffMap();
    for (const auto& [object, place] : std::exchange(m_storedObjects, {}))
    {
        returnToPlace(object, place);
        // Set last, because returnToPlace() knows only the ground and the temporary area and would
        // lose the warehouse. These objects are not put on the map.
        setPlaceType(object, place.placeType);
    }

    // A copy with Refs keeps the objects alive through the loop and makes it independent of
    // changes to the notes.
    std::vector<std::pair<Ref<AreaBase>, AreaBasePostion>> objects;
    for (const auto& [object, place] : m_backupCurrent)
        objects.emplace_back(object, place);
    // Parts find their bases on the map already.
    std::sort(objects.begin(), objects.end(),
              [](const auto& a, const auto& b)
              {
                  // False sorts before true, so combinable bases come first, and object ids decide
                  // within each group. Base 9 and parts 7 and 4 come out as 9, 4, 7.
                  const auto rank = [](AreaBase* object)
                  { return std::pair(!object->isCombinableBase(), object->getObjectId()); };
                  return rank(a.first) < rank(b.first);
              });
    for (const auto& [object, place] : objects)
    {
        returnToPlace(object, place);
        putOnMap(object);
    }
    // Green houses and combinations depend on other objects, so both are renewed after the last
    // one is back.
    reorderGreenHouses();
    m_needsResetMap = false;
    replayCombinations();
}

void GameMapEditLayer::returnToPlace(AreaBase* object, const AreaBasePostion& place)
{
    const MapPosition tile(place.x, place.y);
    if (object->isObjectAttached())
        object->objectDetached();
    object->setPosAtServerMap(tile);
    if (object->m_areaData->getFlipped() != place.flipped)
        object->rotateObject();
    // Set again after the turn, so the object ends on the noted tile whatever rotateObject() did
    // to its position.
    object->setPosAtServerMap(tile);
    object->setVisible(!place.isInHub);
    setPlaceType(object, place.isInHub ? storeInTemporyArea : placeOnGround);
    object->m_areaData->setIsInServerHub(place.isInHub);
}

/// On the ground, or in its base.
void GameMapEditLayer::putOnMap(AreaBase* object)
{
    if (controllers()->getCombineController()->checkWhenLoadingAndCombineObjects(object))
        m_map->addObjToMap(object);
    else
        m_map->addObject(object);
}

void GameMapEditLayer::takeAllOffMap()
{
    AreaBaseManager::sharedInstance(farmOnScreen)->detachAll();
    RoadController::sharedInstance()->clearRoadsMap();
    // The building and water areas may be missing. The casts give the list one element type.
    for (MapAreaBase* const area : {m_map->getMainMapArea(), static_cast<MapAreaBase*>(m_map->getBuildingArea()),
                                    static_cast<MapAreaBase*>(m_map->getWaterMapArea())})
        if (area)
            area->clearHashMap();
    m_map->clearObjects();
}

void GameMapEditLayer::reorderGreenHouses()
{
    for (AreaBase* const object : m_map->getObjects())
        if (auto* const house = dynamic_cast<GreenHouse*>(object))
            house->reOrderGreenHouseObjects();
}

void GameMapEditLayer::replayCombinations()
{
    CGameMapHelper::updateAllRoadCharmPoint(0);
    controllers()->getCombineController()->updateAllCombineObjsAfterLoading();
}

// Places

bool GameMapEditLayer::isAreaBaseOverPosition(AreaBase* object)
{
    int minX = 0, minY = 0, maxX = 0, maxY = 0;
    getMapAreaEdgeLimit(minX, minY, maxX, maxY, areaOf(object));
    const MapPosition tile = object->getPosAtServerMap();
    // The upper limits lie just outside. With limits 0 and 48, tile 47 is inside and 48 is over
    // the edge. Only the object's own tile is tested, not the whole room it takes.
    return tile.x < minX || tile.x >= maxX || tile.y < minY || tile.y >= maxY;
}

void GameMapEditLayer::getMapAreaEdgeLimit(int& minX, int& minY, int& maxX, int& maxY, MapAreaBase* area)
{
    minX = minY = maxX = maxY = 0;
    // The main area stands in for a missing one. Without any area all four limits stay 0, and
    // isAreaBaseOverPosition() then finds each tile over the edge.
    if (!area && m_map)
        area = m_map->getMainMapArea();
    if (!area)
        return;
    minX = area->getMapXBase();
    minY = area->getMapYBase();
    maxX = minX + area->getMapWidth() + area->getExpandWidth();
    maxY = minY + area->getMapHeight() + area->getExpandHeight();
}

bool GameMapEditLayer::changeMapAreaBaseIfNeed(MapAreaBase* target, AreaBase* object)
{
    if (!target || !object || object->getParent() == target)
        return false;
    // Leaving the old parent may drop the last hold on the object, so this one keeps it alive
    // until the new parent has it.
    const Ref<AreaBase> keep(object);
    object->removeFromParent(false);
    target->addChild(object, object->getZOrder());
    const auto found = m_selection.find(object);
    // An object still waiting has its noted tile renewed, to match the new area. One from the
    // ground keeps the tile it came from, to which it may have to return.
    if (found != m_selection.end() && object->m_areaData->getPlaceType() == storeInTemporyArea)
    {
        const MapPosition tile = object->getPosAtServerMap();
        found->second.x = tile.x;
        found->second.y = tile.y;
    }
    return true;
}

void GameMapEditLayer::standardMapPositionNumber(int& x, int& y, AreaBase* object)
{
    int minX = 0, minY = 0, maxX = 0, maxY = 0;
    getMapAreaEdgeLimit(minX, minY, maxX, maxY, getMapAreaBase(x, y));
    const AreaBaseDimention size = object->getDimention();
    MapPosition tile(x, y);
    // Leaves a margin as wide as the object on each side. With limits 0 and 48 and a size of 2,
    // the range passed on is 2 to 45.
    tile.standardNumber(minX + size.xDimention, minY + size.yDimention, maxX - 1 - size.xDimention,
                        maxY - 1 - size.yDimention);
    x = tile.x;
    y = tile.y;
}

MapPosition GameMapEditLayer::getScreenMapPosition()
{
    if (!hasMap())
        return {-1, -1};
    const engine::Size window = engine::Director::instance()->getWindowSize();
    const Point point(window.width * 0.5f, window.height * 0.6f);
    // A point outside the areas is measured in the main area's space, so the resulting tile need
    // not lie on land.
    MapAreaBase* area = m_map->chooseMapArea(point);
    if (!area)
        area = m_map->getMainMapArea();
    return area->convertToAbsoluteMap(area->convertToNodeSpace(point));
}

MapAreaBase* GameMapEditLayer::getMapAreaBase(int x, int y)
{
    if (!m_map)
        return nullptr;
    if (MapPosition(x, y).isOnMainLand())
        return m_map->getMainMapArea();
    // The main land is ruled out above. One coordinate short of the water's start is enough for
    // the building area, so water needs both at or beyond it.
    if (x < waterAreaStartX || y < waterAreaStartY)
        return m_map->getBuildingArea();
    return m_map->getWaterMapArea();
}

MapAreaBase* GameMapEditLayer::getMapAreaBase(AreaData* record)
{
    return record ? getMapAreaBase(record->getPosX(), record->getPosY()) : nullptr;
}

MapAreaBase* GameMapEditLayer::getMapAreaBase(AreaBase* object)
{
    // Goes by the tile in the record and not by the parent node. The two can differ until
    // changeMapAreaBaseIfNeed() has run.
    return object ? getMapAreaBase(object->m_areaData.get()) : nullptr;
}

void GameMapEditLayer::addToHashMap(AreaBase* object)
{
    if (MapAreaBase* const area = getMapAreaBase(object))
        area->addObjToHashMap(object, false);
}

void GameMapEditLayer::removeAreaBaseFromHashMap(AreaBase* object)
{
    MapAreaBase* const area = areaOf(object);
    if (area)
        area->removeObjFromHashMap(object);
    // The object may still be entered in the main area after it changed to another, so it is taken
    // out there too. This also covers an object for which no area was found.
    if (hasMap() && area != m_map->getMainMapArea())
        m_map->getMainMapArea()->removeObjFromHashMap(object);
}

void GameMapEditLayer::restoreOrder(AreaBase* object)
{
    object->setZOrder(m_map->getObjOrderIndex(object));
}

bool GameMapEditLayer::canStay(AreaBase* object)
{
    return !object->isOverLapped() && !isAreaBaseOverPosition(object);
}

void GameMapEditLayer::lockPanning(bool lock)
{
    LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer();
    if (camera && lock)
        camera->lockTouch();
    else if (camera)
        camera->unLockTouch();
}

// Finding objects

int GameMapEditLayer::getGroundObjsNumber()
{
    if (!hasMap())
        return 0;
    const std::vector<AreaBase*>& objects = m_map->getObjects();
    return static_cast<int>(std::count_if(objects.begin(), objects.end(),
                                          [](AreaBase* object)
                                          {
                                              return object->isVisible() && !object->isObjectAttached() &&
                                                     object->m_areaData->getPlaceType() == placeOnGround &&
                                                     object->getPosAtServerMap().isOnMainLand();
                                          }));
}

AreaBase* GameMapEditLayer::getAreaBaseTouched(engine::Touch* touch)
{
    for (AreaBase* const object : m_selectedList)
    {
        // A moved object may bounce just now.
        const Point scale(object->getScaleX(), object->getScaleY());
        // The scale is 1 only for this test and is put back before the result is used, so a hit
        // leaves no object changed.
        object->setScale(1);
        const bool isHit = object->isTouched(touch);
        object->setScaleX(scale.x);
        object->setScaleY(scale.y);
        if (isHit)
            return object;
    }
    // Bounding boxes are tried only after no selected object was hit directly, so a tree's box
    // cannot win over an object really touched.
    for (AreaBase* const object : m_selectedList)
        if (dynamic_cast<Tree*>(object) && object->isVisible() && object->isInBoundingBox(touch))
            return object;
    return nullptr;
}

Tree* GameMapEditLayer::getTouchedTrees(engine::Touch* touch)
{
    if (hasMap())
        for (AreaBase* const object : m_map->getObjects())
            if (auto* const tree = dynamic_cast<Tree*>(object);
                tree && tree->isVisible() && tree->isInBoundingBox(touch))
                return tree;
    return nullptr;
}

AreaBase* GameMapEditLayer::getAreaBaseOnPond(Pond* pond)
{
    if (!pond || !hasMap())
        return nullptr;
    const AreaBaseRect place = pond->getRect();
    // The first covered cell with something on it decides, so an animal that covers just part of
    // the pond is found.
    for (int x = place.x; x < place.x + place.width; ++x)
        for (int y = place.y; y < place.y + place.height; ++y)
            if (const AreaItem* const cell = m_map->getMainMapArea()->getAreaItemInHashMap(x, y);
                cell && cell->isWaterMode)
                return cell->waterModeObj;
    return nullptr;
}

void GameMapEditLayer::getPondsUnderWaterAnimal(AreaBase* animal, std::set<AreaBase*>& ponds)
{
    if (!animal || !hasMap())
        return;
    const AreaBaseRect place = animal->getRect();
    // The set takes each pond once, however many cells it shares with the animal. An animal over
    // the border of two ponds gives both.
    for (int x = place.x; x < place.x + place.width; ++x)
        for (int y = place.y; y < place.y + place.height; ++y)
            if (const AreaItem* const cell = m_map->getMainMapArea()->getAreaItemInHashMap(x, y);
                cell && cell->isWater && cell->areaBase)
                ponds.insert(cell->areaBase);
}

bool GameMapEditLayer::isInGreenHouse(AreaBase* object)
{
    // A green house is answered here, as the cell it stands on could otherwise report it as being
    // inside itself.
    if (!object || !hasMap() || dynamic_cast<GreenHouse*>(object))
        return false;
    const MapPosition tile = object->getPosAtServerMap();
    const AreaItem* const cell = m_map->getAreaItemInHashMap(tile.x, tile.y);
    return cell && cell->isGreenHouse;
}

void GameMapEditLayer::showCannotMoveInNpcMode()
{
    showHudTip(Zentik::localized("npc_cannot_move"));
}

// What follows from each change

void GameMapEditLayer::refreshMapCharmPoint()
{
    // Only the home farm has charm. The island's would stand in its place once the player is back.
    if (hasMap() && m_map->getOwnerScene() == SceneTypeDefault)
        countCharm(m_map->getObjects());
}

/// Trees show how much room they need while one is moved.
void GameMapEditLayer::updateAreaBaseOutline()
{
    if (!hasMap())
        return;
    // One selected tree switches the outlines of all trees on the map, not just its own. This has
    // to run again when m_selectedTreeCount changes to or from 0.
    const bool isTreeSelected = m_selectedTreeCount > 0;
    for (AreaBase* const object : m_map->getObjects())
        if (auto* const tree = dynamic_cast<Tree*>(object))
            tree->setTreeOutFlatOutlineVisible(!isTreeSelected, isTreeSelected);
}

void GameMapEditLayer::resetHUDTransStatus()
{
    HUDLayer* const hud = hudOnScreen();
    // The HUD may be missing, and one that is not transparent is left untouched.
    if (hud && hud->getTranValue())
        hud->settransparent(false);
}
