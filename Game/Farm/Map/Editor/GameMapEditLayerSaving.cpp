/*
 * Finds out what an editing session has changed, carries it out, and sends it to the web service
 * as one text. saveToGameMap leads: in the layout in use it sells and stores the marked objects,
 * while in another layout it only lists them. A Changes value gathers the ids on the way;
 * listMoves has to run after the stored lists are filled, because it leaves those objects out of
 * the moves, and writeChanges turns the result into text. The last methods keep a picture of each
 * layout in a file named after player, scene and layout.
 */
#include "Game/Farm/Map/Editor/GameMapEditLayer.h"

#include "Engine/Render/TextureCache.h"
#include "Framework/Context/CAppContext.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/Editor/BatchMovingData.h"
#include "Game/Farm/Map/Editor/EditorNumbers.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Photos/CScreenShotLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Library/Files/IFileManager.h"

#include <algorithm>
#include <unordered_set>
#include <utility>

using engine::Ref;
using namespace MapEditor;

namespace
{
constexpr int farmOnScreen = 0;

/// "a","b"
std::string quoted(const std::vector<int>& numbers)
{
    std::string text;
    for (const int number : numbers)
        text += (text.empty() ? "\"" : ",\"") + std::to_string(number) + "\"";
    return text;
}

// The name "surface" with ids 7 and 9 gives "surface":{"in":["7","9"]}.
std::string group(const char* name, const std::vector<int>& objectIds)
{
    return std::string("\"") + name + "\":{\"in\":[" + quoted(objectIds) + "]}";
}

std::vector<int> idsOf(const std::vector<AreaBase*>& objects)
{
    std::vector<int> ids;
    for (AreaBase* const object : objects)
        ids.push_back(object->getObjectId());
    return ids;
}

// Empties the list and returns its objects with a reference held on each. They stay alive while a
// loop stores or sells them, and changes to the member list can't disturb that loop.
std::vector<Ref<AreaBase>> takeAll(std::vector<AreaBase*>& objects)
{
    const std::vector<AreaBase*> taken = std::exchange(objects, {});
    return {taken.begin(), taken.end()};
}
}

// What has changed

bool GameMapEditLayer::checkIfAreaBaseChanged()
{
    if (!hasMap())
        return false;
    const std::map<AreaBase*, AreaBasePostion>& places = *getAllAreaBasePositionBkPointer();
    const std::vector<AreaBase*>& objects = m_map->getObjects();
    // A differing count shows that objects came or went, and anything marked for storing or
    // selling counts as a change by itself. Only then are the places compared one by one.
    return places.size() != objects.size() || !m_pendingSurfaceStore.empty() || !m_pendingDecorationStore.empty() ||
           !m_pendingSoilSell.empty() || !m_pendingPlugStore.empty() ||
           std::any_of(objects.begin(), objects.end(),
                       [&](AreaBase* object)
                       {
                           const auto found = places.find(object);
                           const AreaBasePostion place = getPlaceOf(object);
                           // An object taken out of the hub counts as changed even if it ends on
                           // the tile it had before.
                           const bool hasLeftHub = place.isInHub && place.placeType != storeInTemporyArea;
                           return !object->isObjectAttached() &&
                                  (hasLeftHub || found == places.end() || !found->second.isSameTile(place));
                       });
}

bool GameMapEditLayer::Changes::isEmpty() const
{
    return moved.empty() && !hasStored() && toHub.empty() && fromHub.empty();
}

// The hub lists aren't counted here, so callers have to test them separately.
bool GameMapEditLayer::Changes::hasStored() const
{
    return !surfaces.empty() || !plugIns.empty() || !decorations.empty() || !others.empty();
}

/// The server keeps lifted objects of a layout in its hub.
void GameMapEditLayer::listMoves(Changes& changes)
{
    // An object that is being stored is reported once, in its stored list, and not as moved too.
    std::unordered_set<int> stored;
    for (const std::vector<int>* const list :
         {&changes.surfaces, &changes.plugIns, &changes.decorations, &changes.others})
        stored.insert(list->begin(), list->end());
    const std::map<AreaBase*, AreaBasePostion>& places = *getAllAreaBasePositionBkPointer();
    for (AreaBase* const object : m_map->getObjects())
    {
        const auto found = places.find(object);
        // Without an earlier place there is nothing to compare with, and attached objects are left
        // out just as in checkIfAreaBaseChanged.
        if (found == places.end() || object->isObjectAttached())
            continue;
        AreaData* const record = object->m_areaData;
        const bool waits = record->getPlaceType() == storeInTemporyArea;
        if (!stored.count(object->getObjectId()) && !found->second.isSameTile(getPlaceOf(object)))
            changes.moved.push_back(object);
        // Compares the hub flag with where the object is now. One that was in the hub and now
        // stands on the map goes to fromHub, and its flag is cleared so that a later save doesn't
        // report it again. One that was on the ground and now waits goes to toHub; if it was
        // already waiting in the recorded place, it goes to neither.
        if (record->getIsInServerHub() && !waits)
        {
            changes.fromHub.push_back(object->getObjectId());
            record->setIsInServerHub(false);
        }
        else if (!record->getIsInServerHub() && waits && found->second.placeType != storeInTemporyArea)
            changes.toHub.push_back(object->getObjectId());
    }
}

// Numbers are written as quoted strings. Object 5 moved to (3, 4) without a flip gives
// {"map_move":[{"oid":"5","x":"3","y":"4","f":"0"}]}. The "map_move" list is always present, even
// when it is empty.
std::string GameMapEditLayer::writeChanges(const Changes& changes) const
{
    std::string text = "{\"map_move\":[";
    const char* separator = "";
    for (AreaBase* const object : changes.moved)
    {
        const MapPosition tile = object->getPosAtServerMap();
        const auto member = [](const char* name, int value)
        { return std::string("\"") + name + "\":\"" + std::to_string(value) + "\""; };
        text += separator;
        text += "{" + member("oid", object->getObjectId()) + "," + member("x", tile.x) + "," + member("y", tile.y) +
                "," + member("f", object->m_areaData->getFlipped()) + "}";
        separator = ",";
    }
    text += "]";
    // Moves alone need no further groups. Once anything is stored or passes through the hub, the
    // "hub" group is written, even if both its lists are empty.
    if (!changes.hasStored() && changes.toHub.empty() && changes.fromHub.empty())
        return text + "}";

    text += ",\"hub\":{\"in\":[" + quoted(changes.toHub) + "],\"out\":[" + quoted(changes.fromHub) + "]}";
    if (!changes.surfaces.empty() || !changes.plugIns.empty())
    {
        text += ",\"plug\":{";
        if (!changes.surfaces.empty())
            text += group("surface", changes.surfaces);
        // The comma belongs only between the two groups, so it depends on both being there.
        if (!changes.surfaces.empty() && !changes.plugIns.empty())
            text += ",";
        if (!changes.plugIns.empty())
            text += group("plug", changes.plugIns);
        text += "}";
    }
    if (!changes.decorations.empty())
        text += "," + group("decoration_warehouse", changes.decorations);
    if (!changes.others.empty())
        text += "," + group("warehouse", changes.others);
    return text + "}";
}

// Marked objects

void GameMapEditLayer::sellMarkedPlots()
{
    for (const Ref<AreaBase>& plot : takeAll(m_pendingSoilSell))
        m_map->sellObject(plot, true);
}

/// The layout's text tells the server of all of them.
void GameMapEditLayer::storeMarkedObjects(Changes& changes)
{
    RoadController* const roads = RoadController::sharedInstance();
    DecorationWarehouseContext* const warehouse =
        controllers()->getWarehouseController()->getDecorationWarehouseContext();
    // The state and the request flag are changed for the whole run and put back at the end. A
    // return added in between would leave the map in storage state with its requests switched off.
    const int state = m_map->getState();
    m_map->setIsMapEditModeNoRequest(true);
    for (const Ref<AreaBase>& surface : takeAll(m_pendingSurfaceStore))
    {
        // What costs nothing isn't kept: its sale is saved by itself.
        roads->storeRoadObject(surface);
        if (roads->isRoadsObjectIdInWare(surface->getObjectId()))
            changes.surfaces.push_back(surface->getObjectId());
    }
    m_map->setState(GameMapState_storage);
    const auto store = [this, &changes](AreaBase* object)
    {
        // Read before the move, so that the answer doesn't depend on what storing does to the
        // record.
        const bool wasInHub = object->m_areaData->getIsInServerHub();
        m_map->moveAreaBaseToWarehouse(object, true);
        // An object still on the map after the move was refused. It is put back and stays out of
        // the stored lists.
        if (m_map->hasObject(object))
        {
            returnRefused(object);
            return false;
        }
        object->m_areaData->setIsInServerHub(false);
        if (wasInHub)
            changes.fromHub.push_back(object->getObjectId());
        return true;
    };
    for (const Ref<AreaBase>& object : takeAll(m_pendingDecorationStore))
    {
        // The count tells which warehouse took the object. If it rises from 14 to 15, the id goes
        // to decorations; if it stays at 14, the id goes to others.
        const int before = warehouse->getCurrentStorageNum();
        if (store(object))
            (warehouse->getCurrentStorageNum() > before ? changes.decorations : changes.others)
                .push_back(object->getObjectId());
    }
    for (const Ref<AreaBase>& object : takeAll(m_pendingPlugStore))
        if (store(object))
            changes.plugIns.push_back(object->getObjectId());
    m_map->setState(state);
    m_map->setIsMapEditModeNoRequest(false);
}

/// No warehouse has taken it, so it stands where it stood, or where there is room now.
void GameMapEditLayer::returnRefused(AreaBase* object)
{
    // An object without a recorded place is left as it is.
    const auto found = m_backupCurrent.find(object);
    if (found == m_backupCurrent.end())
        return;
    returnToPlace(object, found->second);
    MapAreaBase* const area = getMapAreaBase(object);
    // Something else may have been put on the old tile during the session. The old place is
    // restored first because getNextPosition searches outward from the object's position.
    if (area && !isFreeAt(area, object, object->getPosAtServerMap()))
        object->setPosAtServerMap(getNextPosition(object));
    m_map->addObject(object);
}

/// In another layout nothing is stored on the farm itself.
void GameMapEditLayer::listMarkedObjects(Changes& changes) const
{
    changes.surfaces = idsOf(m_pendingSurfaceStore);
    changes.plugIns = idsOf(m_pendingPlugStore);
    const std::vector<int> decorations = idsOf(m_pendingDecorationStore);
    const int capacity = controllers()->getWarehouseController()->getDecorationWarehouseContext()->getCurrentCapacity();
    // With a capacity of 50, 48 already stored and 5 marked, room is 2: the first two ids go to
    // decorations and the other three to others. A count above the capacity gives 0, so the
    // iterators below stay within the list.
    const int room = std::clamp(capacity - m_otherDecorationCount, 0, static_cast<int>(decorations.size()));
    changes.decorations.assign(decorations.begin(), decorations.begin() + room);
    changes.others.assign(decorations.begin() + room, decorations.end());
}

// Saving

void GameMapEditLayer::saveToGameMap()
{
    if (!hasMap() || !checkIfAreaBaseChanged())
        return;
    // Flat mode ends before updateCaptureImage takes its picture further down.
    if (m_map->isFlatMode())
    {
        m_map->setFlatMode(false, false);
        m_map->getMainMapArea()->removeChildByTag(batchTickTag);
    }
    const bool isInUse = isInCurrentMirror();
    Changes changes;
    if (isInUse)
    {
        sellMarkedPlots();
        storeMarkedObjects(changes);
    }
    else
        listMarkedObjects(changes);
    // Taken once the marked objects are dealt with, but before resetGameMap, while the edited
    // layout still stands on the map.
    updateCaptureImage();
    listMoves(changes);
    // There may be nothing to send although the check above passed, for example when plots were
    // sold and nothing else changed.
    if (!changes.isEmpty())
    {
        // An m_mirrorId of 0 stands for the layout now in use on the farm.
        const int mirror = m_mirrorId ? m_mirrorId : GlobalData::instance()->getCurrentMapMirror(farmOnScreen);
        QMGameStateController::instance()->syncWebService(new BatchMovingData(writeChanges(changes), mirror));
    }
    if (!isInUse)
        resetGameMap();
    m_needsResetMap = false;
    replayCombinations();
}

// Pictures of the layouts

std::string GameMapEditLayer::getLocalCaptureFilePath(int mirror)
{
    // A mirror of -1 means the layout being edited. For scene 0 and layout 2 the file name ends in
    // _mapMirror_0_2.png. The folder is created on each call, so the path can be written to at
    // once.
    const std::string folder = getApp()->getAppContext()->getCachePath() + "/Resources/mapEditor";
    getApp()->getFileManager()->createDirectoryAtPath(folder.c_str());
    return folder + "/" + GlobalData::instance()->getPlayerData()->getDisplayId() + "_mapMirror_" +
           std::to_string(currentScene()) + "_" + std::to_string(mirror == -1 ? getEditedLayout() : mirror) + ".png";
}

int GameMapEditLayer::getEditedLayout()
{
    const GameMap* const map = mapOnScreen();
    // Works without an open editor too: with no map, no editor or an m_mirrorId of 0, the current
    // layout's number is returned.
    const GameMapEditLayer* const editor = map ? map->getMapEditLayer() : nullptr;
    return editor && editor->m_mirrorId ? editor->m_mirrorId
                                        : GlobalData::instance()->getCurrentMapMirror(farmOnScreen);
}

void GameMapEditLayer::updateCaptureImage()
{
    const std::string path = getLocalCaptureFilePath(-1);
    LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer();
    if (camera && m_map)
    {
        constexpr float zoom = 1.3f;
        // The camera and the map are both moved for the picture, so the scale and both positions
        // are kept here and put back afterwards.
        const engine::Point mapPlace = m_map->getPosition();
        const engine::Point cameraPlace = camera->getPosition();
        const float scale = camera->getScale();
        // Has to come before minScale is read in the next line. A minimum of 0.5 then gives a
        // scale of 0.65.
        GameUtil::adjustPanZoomLayerMinScale();
        camera->setScale(zoom * camera->minScale());
        GameUtil::gameSceneMoveToMapCenter();
        CScreenShotLayer::captureScreen(path.c_str(), true, 0, 0);
        camera->setScale(scale);
        camera->setPosition(cameraPlace);
        m_map->setPosition(mapPlace);
    }
    // Drops the texture cached under this path, so that the next load reads the file and doesn't
    // show the old picture.
    engine::TextureCache::instance()->remove(path);
}
