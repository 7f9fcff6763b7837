/*
 * Keeps the live map objects of a farm by object id, makes them from their data records on demand,
 * and indexes roads by item id. The object map holds strong references, while the road index holds
 * plain pointers, so the index must be cleared no later than the objects go. When farms are
 * switched, detachAll() takes the objects off the map without forgetting them, and retachAll()
 * combines them again. Landscape queries join the road index with the ponds of the map on screen.
 */
#include "Game/Farm/Map/AreaBaseManager.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/Editor/GameMapEditLayer.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Map/Roads/ConnectedAreaRender.h"
#include "Game/Farm/Map/Roads/Pond.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/CombinedBases/CombineData.h"
#include "Library/Util/Lasting.h"

#include <algorithm>

namespace
{
constexpr int roadsAndPonds = 0;

/// By their numbers, so that what is shown over them stacks in the same order each time.
template <class T> void append(std::vector<AreaBase*>& objects, const std::set<T*>& more)
{
    // The insertion may move the whole vector, so the returned iterator marks where the new part
    // begins. Only that part is sorted, and earlier groups keep their order: with 9 and 12
    // present, adding 7 and 3 gives 9, 12, 3, 7.
    const auto first = objects.insert(objects.end(), more.begin(), more.end());
    std::ranges::sort(first, objects.end(), {}, &AreaBase::getObjectId);
}
}

// The second manager is used only with fast switching, when the home farm's objects stay alive
// beside the island's. Otherwise both farms share the first one in turn. Asking for 0 while the
// island is on screen is the same as asking for the island.
AreaBaseManager* AreaBaseManager::sharedInstance(int scene)
{
    static Zentik::Lasting<AreaBaseManager> home;
    static Zentik::Lasting<AreaBaseManager> second;
    const bool isSecondFarm =
        scene == SceneTypeSecondFarm || (scene == SceneTypeNull && currentScene() == SceneTypeSecondFarm);
    return isSecondFarm && GlobalData::instance()->getFastSwitch() ? second.get() : home.get();
}

AreaBase* AreaBaseManager::getAreaBase(int objectId)
{
    if (objectId <= 0)
        return nullptr;
    if (AreaBase* const present = getAreaBaseWithoutCreating(objectId))
        return present;
    // A failure isn't remembered: without a record, or if the factory declines it, nothing is
    // stored and the next call tries again.
    AreaData* const record = GlobalData::instance()->getAreaData(objectId);
    AreaBase* const object = record ? objFactory(record) : nullptr;
    if (object)
        m_areaBases[objectId] = object;
    return object;
}

AreaBase* AreaBaseManager::getAreaBase(AreaData* record)
{
    return record ? getAreaBase(record->getObjectId()) : nullptr;
}

// For callers that must not bring an object into being by asking, since getAreaBase() would add it
// to the map.
AreaBase* AreaBaseManager::getAreaBaseWithoutCreating(int objectId)
{
    const auto found = m_areaBases.find(objectId);
    return found == m_areaBases.end() ? nullptr : found->second.get();
}

// The editor and the road drawing are told even if the object isn't kept here. An object without a
// record is ignored, because its number is needed for the lookup.
void AreaBaseManager::removeAreaBase(AreaBase* object)
{
    if (!object || !object->m_areaData)
        return;
    GameMap* const map = mapOnScreen();
    if (GameMapEditLayer* const editor = map ? map->getMapEditLayer() : nullptr)
        editor->removeAreaBaseFromBkMaps(object);
    ConnectedAreaRender::sharedInstance()->setNeedUpdate(roadsAndPonds);
    const auto found = m_areaBases.find(object->getObjectId());
    // Another object may be kept under the same number. It must stay, so the pointers are compared
    // and not just the ids.
    if (found == m_areaBases.end() || found->second != object)
        return;
    // The object may die with this reference. That happens at the end of the method, once its
    // entry is gone, so code that runs during its destruction finds the map in order.
    const engine::Ref<AreaBase> lastOwner = std::move(found->second);
    m_areaBases.erase(found);
}

void AreaBaseManager::removeAllAreaBase()
{
    // Objects may ask for others while they go.
    const auto leaving = std::move(m_areaBases);
    // A map that has been moved from is in an unspecified state, so it is emptied explicitly. The
    // old objects are released only at the end of the method, after the plain pointers in the road
    // index have been dropped.
    m_areaBases.clear();
    m_roadsMap.clear();
    ConnectedAreaRender::sharedInstance()->setNeedUpdate(roadsAndPonds);
}

void AreaBaseManager::detachAll()
{
    CombineController* const combining = controllers()->getCombineController();
    // A copy, so that the loops go on undisturbed if detaching changes the original map. It also
    // holds the objects until both passes are over.
    const auto objects = m_areaBases;
    // Bases stand at home: on the island, another object may have the number. A part that leaves its base comes onto
    // the map, so all of them leave before anything is taken off it.
    for (const auto& [objectId, object] : objects)
    {
        const bool isBase = isOnHomeFarm() && object->isCombinableBase();
        const CombineData* const parts = isBase ? combining->getCombineData(objectId) : nullptr;
        // The slots are copied as well, because detaching a part can change the very slot map that
        // is being read.
        const std::map<int, int> slots = parts ? parts->getSlotMap() : std::map<int, int>();
        for (const auto& [slot, partObjectId] : slots)
            object->detachObject(partObjectId);
    }
    for (const auto& [objectId, object] : objects)
    {
        object->removeFromMapArea();
        object->setScale(1);
    }
}

// Offers each kept object to the combine controller, which decides whether it belongs on a base.
// Like detachAll(), it walks a copy.
void AreaBaseManager::retachAll()
{
    const auto objects = m_areaBases;
    for (const auto& [objectId, object] : objects)
        controllers()->getCombineController()->checkWhenLoadingAndCombineObjects(object);
}

AreaData* AreaBaseManager::getAreaDataByItemId(int itemId)
{
    GlobalData* const data = GlobalData::instance();
    StoreData* const item = data->getStoreData(itemId);
    // Takes over the new record's first reference, so that a record the farm declines is released
    // on return.
    const auto record = engine::Ref<AreaData>::adopt(item ? createAreaData(item) : nullptr);
    if (!record)
        return nullptr;
    record->setObjectId(data->getObjectNumberAndIncrease());
    MapData* const farm = data->getMapData(SceneTypeNull);
    // The local reference ends here, so the plain pointer is handed out only if the farm has
    // accepted the record.
    return farm && farm->addObject(record) ? record.get() : nullptr;
}

// Roads

void AreaBaseManager::addAreaBaseToRoads(AreaBase* object)
{
    if (object && RoadController::sharedInstance()->isRoadsObjectItemId(object->getId()))
        m_roadsMap[object->getId()].insert(object);
}

// Searches all groups by pointer, so the object's item id needn't be the one it was added under.
void AreaBaseManager::removeAreaBaseFromRoads(AreaBase* object)
{
    for (auto road = m_roadsMap.begin(); road != m_roadsMap.end(); ++road)
    {
        if (!road->second.erase(object))
            continue;
        // Empty groups are dropped, so getRoadsAreaBases() reports no zero counts for roads that
        // have gone. Erasing invalidates the iterator, which is why the method returns instead of
        // looping on.
        if (road->second.empty())
            m_roadsMap.erase(road);
        return;
    }
}

void AreaBaseManager::clearRoadsMap()
{
    m_roadsMap.clear();
}

// A road is recognised by its item id alone, even without a map on screen. A pond is recognised by
// its object id and needs the map.
bool AreaBaseManager::isLandscapeAreaBase(int objectId, int itemId)
{
    if (RoadController::sharedInstance()->isRoadsObjectItemId(itemId))
        return true;
    GameMap* const map = mapOnScreen();
    if (!map)
        return false;
    for (Pond* const pond : map->getPonds())
        if (pond->isVisible() && pond->getObjectId() == objectId)
            return true;
    return false;
}

// Adds to the list without clearing it, unlike getRoadsAreaBases(). Roads come first, in groups by
// rising item id, then the ponds, with each group sorted by object id.
void AreaBaseManager::getLandscapeAreaBases(std::vector<AreaBase*>& objects)
{
    for (const auto& [itemId, roads] : m_roadsMap)
        append(objects, roads);
    GameMap* const map = mapOnScreen();
    if (!map)
        return;
    std::set<Pond*> ponds;
    map->getAllPondsSet(ponds);
    append(objects, ponds);
}

// The counts tell where one item's roads end in the flat list: 3 and 2 mean that the first three
// objects share one item id and the next two another.
void AreaBaseManager::getRoadsAreaBases(std::vector<AreaBase*>& objects, std::vector<int>& counts)
{
    objects.clear();
    counts.clear();
    for (const auto& [itemId, roads] : m_roadsMap)
    {
        counts.push_back(static_cast<int>(roads.size()));
        append(objects, roads);
    }
}

// Leaves out hidden and temporary roads, so the result can be lower than the sum of the counts
// from getRoadsAreaBases().
int AreaBaseManager::getRoadsCount()
{
    int count = 0;
    for (const auto& [itemId, roads] : m_roadsMap)
        for (AreaBase* const road : roads)
            if (road->isVisible() && !road->getIsTempItem())
                ++count;
    return count;
}
