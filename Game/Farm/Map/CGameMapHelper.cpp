/*
 * Looks up objects of the farm on screen and answers questions about them. There are two ways to
 * search: eachObjectOfItem starts from the farm's records of an item and fetches their live
 * objects, while findObject and the loops over getObjects walk what the map itself holds. Both
 * begin at builtMap, so without a map the searches come back empty or null. The tests further down
 * build on these searches and mostly read the object's record.
 */
#include "Game/Farm/Map/CGameMapHelper.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Geometry.h"
#include "Engine/Base/Values.h"
#include "Engine/Platform/Log.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/AreaItem.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Map/Roads/Pond.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Houses/ProductionHouse/ProductionHouse.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Objects/Plants/GreenHouse.h"
#include "Game/Objects/Plants/Plant.h"
#include "Game/UI/Tip/TipUiUtils.h"

#include <algorithm>
#include <set>

namespace
{
// The index under which both the records and the object manager of the farm on screen are fetched.
// The two must agree, since object ids from the one are looked up in the other.
constexpr int farmOnScreen = 0;
constexpr int cheeseMachineId = 10;

/// Null until the farm's view is built.
GameMap* builtMap()
{
    // Either step can give null, so callers have to test the result.
    return GameScene::hasInstance() ? mapOnScreen() : nullptr;
}

// Gives the first match in the map's own order, or null. The test runs on objects of every class,
// so it must not assume one.
template <class Test> AreaBase* findObject(Test test)
{
    const std::vector<AreaBase*>& objects = CGameMapHelper::getObjects();
    const auto found = std::find_if(objects.begin(), objects.end(), test);
    return found == objects.end() ? nullptr : *found;
}

/// Calls the function for each live object of an item, until it answers false. Some live on in a warehouse: sites that
/// the player has looked at there, and what stands in another layout. On the way between two farms, the records are
/// those of the one and the objects still those of the other, which may have the same numbers.
template <class F> void eachObjectOfItem(int itemId, F function)
{
    // Without a map the farm is null, then the id list too, and the function is not called at all.
    const MapData* const farm = builtMap() ? GlobalData::instance()->getMapData(farmOnScreen) : nullptr;
    const std::vector<int>* const objectIds = farm ? farm->getOidListOfId(itemId) : nullptr;
    if (!objectIds)
        return;
    // A record without a live object is passed over, because the lookup makes none.
    for (const int objectId : *objectIds)
        if (AreaBase* const object = CGameMapHelper::getAreaByObjId(objectId))
            if (object->getId() == itemId && !object->m_areaData->isInWarehouse() && !function(object))
                return;
}

// Stops at the first object whose state fits: the inner function answers false as soon as
// something is found.
AreaBase* findByConstruction(int itemId, bool underConstruction)
{
    AreaBase* found = nullptr;
    eachObjectOfItem(itemId,
                     [&](AreaBase* object)
                     {
                         if (object->m_areaData->getUnderConstruction() == underConstruction)
                             found = object;
                         return !found;
                     });
    return found;
}

// These are the ids for which the object factory makes greenhouses. A new greenhouse item has to
// be added in both places.
bool isGreenHouseItem(int itemId)
{
    return itemId == 93 || itemId == 65020 || itemId == 100249;
}
}

// Finding

const std::vector<AreaBase*>& CGameMapHelper::getObjects()
{
    // A static list, so the returned reference stays valid when there is no map.
    static const std::vector<AreaBase*> none;
    const GameMap* const map = builtMap();
    return map ? map->getObjects() : none;
}

AreaBase* CGameMapHelper::getAreaByObjId(int objectId)
{
    return builtMap() ? AreaBaseManager::sharedInstance(farmOnScreen)->getAreaBaseWithoutCreating(objectId) : nullptr;
}

AreaBase* CGameMapHelper::getAreaByData(AreaData* record)
{
    return record ? getAreaByObjId(record->getObjectId()) : nullptr;
}

AreaBase* CGameMapHelper::getArea(int itemId)
{
    AreaBase* found = nullptr;
    // Answering false at once makes this the first live object of the item.
    eachObjectOfItem(itemId,
                     [&](AreaBase* object)
                     {
                         found = object;
                         return false;
                     });
    return found;
}

AreaBase* CGameMapHelper::getAreaByScene(int itemId, int scene)
{
    // The scene number only decides whose map layer must exist. The search itself is the same as
    // in getArea, on the farm on screen.
    const GameScene* farm = nullptr;
    switch (scene)
    {
    case 1:
        farm = GameScene::sharedFirstInstance();
        break;
    case 2:
        farm = GameScene::sharedSecondInstance();
        break;
    case 3:
        farm = GameScene::sharedThirdInstance();
        break;
    default:
        farm = GameScene::sharedInstance();
    }
    return farm && farm->getGameMapLayer() ? getArea(itemId) : nullptr;
}

void CGameMapHelper::getAreasById(int itemId, std::vector<AreaBase*>& objects)
{
    // Matches are added behind what the list already holds; the overload with a limit clears it
    // first.
    if (itemId < 1)
        return;
    eachObjectOfItem(itemId,
                     [&](AreaBase* object)
                     {
                         objects.push_back(object);
                         return true;
                     });
}

void CGameMapHelper::getAreasById(int itemId, std::vector<AreaBase*>& objects, bool pollinated, int max)
{
    objects.clear();
    eachObjectOfItem(itemId,
                     [&](AreaBase* object)
                     {
                         if ((object->m_areaData->getPollinated() != 0) == pollinated)
                             objects.push_back(object);
                         // The limit is tested after a match is added. With max 2 the search ends
                         // at the second match; with max 0 it still delivers the first one.
                         return objects.empty() || static_cast<int>(objects.size()) < max;
                     });
}

void CGameMapHelper::getAreasByIds(const std::vector<int>& itemIds, std::vector<AreaBase*>& objects)
{
    // Uses the overload that does not clear, so the results add up. An item id that is listed
    // twice adds its objects twice.
    for (const int itemId : itemIds)
        getAreasById(itemId, objects);
}

engine::Array* CGameMapHelper::getAreasToArrayById(int itemId)
{
    engine::Array* const objects = engine::Array::create();
    eachObjectOfItem(itemId,
                     [&](AreaBase* object)
                     {
                         objects->addObject(object);
                         return true;
                     });
    return objects;
}

AreaBase* CGameMapHelper::getAreaByKind(const char* kind)
{
    // A null kind matches nothing. It is tested first because a string must not be compared with a
    // null pointer.
    return findObject([kind](AreaBase* object) { return kind && object->m_areaData->getKind() == kind; });
}

engine::Array* CGameMapHelper::getAreasByType(const char* type)
{
    engine::Array* const objects = engine::Array::create();
    for (AreaBase* const object : getObjects())
        if (type && object->m_areaData->getType() == type)
            objects->addObject(object);
    return objects;
}

// Unlike getArea this goes through the map's objects and not the records, so the warehouse flag
// plays no part.
AreaBase* CGameMapHelper::findMapObjectByItemId(int itemId)
{
    return findObject([itemId](AreaBase* object) { return object->getId() == itemId; });
}

engine::Array* CGameMapHelper::getMapObjs()
{
    engine::Array* const objects = engine::Array::create();
    for (AreaBase* const object : getObjects())
        objects->addObject(object);
    return objects;
}

AreaBase* CGameMapHelper::getCompletedArea(int itemId)
{
    AreaBase* const complete = findByConstruction(itemId, false);
    return complete ? complete : getInConstructionArea(itemId);
}

AreaBase* CGameMapHelper::getInConstructionArea(int itemId)
{
    return findByConstruction(itemId, true);
}

// Only a production house can be busy; another object of the item is returned at once. If all are
// busy the last one is the answer, so null means that the item is not on the map.
AreaBase* CGameMapHelper::getIdleArea(int itemId)
{
    AreaBase* busy = nullptr;
    for (AreaBase* const object : getObjects())
    {
        if (object->getId() != itemId)
            continue;
        auto* const house = dynamic_cast<ProductionHouse*>(object);
        if (!house || house->noProducing())
            return object;
        busy = object;
    }
    return busy;
}

MakerUI* CGameMapHelper::getCheeseMachineAny()
{
    return getMakerById(cheeseMachineId);
}

MakerUI* CGameMapHelper::getMakerById(int itemId)
{
    // The cast turns an object of another class into null, just like a missing one.
    return dynamic_cast<MakerUI*>(getArea(itemId));
}

engine::Array* CGameMapHelper::checkObjsByName(const char* text)
{
    // The text and the names go through the same preparation, so that they compare on equal terms.
    const std::string wanted = GameUtil::preprocessKeyWord(text ? text : "");
    engine::Array* const objects = engine::Array::create();
    std::set<int> itemIds;
    for (AreaBase* const object : getObjects())
        if (GameUtil::preprocessKeyWord(object->m_areaData->getName()).find(wanted) != std::string::npos &&
            itemIds.insert(object->getId()).second)
            objects->addObject(object);
    return objects;
}

bool CGameMapHelper::hasMapObject(engine::Array* itemIds)
{
    if (!itemIds)
        return false;
    // Entries are item ids as strings; others are skipped. The first one found on the map settles
    // the answer.
    for (engine::Object* const entry : *itemIds)
        if (const auto* const itemId = dynamic_cast<engine::String*>(entry))
            if (findMapObjectByItemId(itemId->toInt()))
                return true;
    return false;
}

bool CGameMapHelper::doesHaveTheSameItemIdObject(const MapPosition& tile, int itemId)
{
    GameMap* const map = builtMap();
    // An object counts only at the tile that is its own position. One that covers (10, 10) to (11,
    // 11) and is placed at (10, 10) is not reported for (11, 10).
    const AreaBase* const object = map ? map->getObjInHashMap(tile.x, tile.y) : nullptr;
    if (!object || !object->isVisible() || !(object->getPosAtServerMap() == tile))
        return false;
    RoadController* const roads = RoadController::sharedInstance();
    // Two different road items count as the same.
    return object->getId() == itemId ||
           (roads->isRoadsObjectItemId(object->getId()) && roads->isRoadsObjectItemId(itemId));
}

// Testing

bool CGameMapHelper::isBuildingFinished(int itemId)
{
    // Asks the first live object of the item. A missing building is reported as an assertion and
    // counts as not finished.
    const AreaBase* const building = getArea(itemId);
    if (!building)
    {
        engine::reportAssertion(__FILE__, __func__, __LINE__, "no such building");
        return false;
    }
    return !building->m_areaData->getUnderConstruction();
}

bool CGameMapHelper::isMapObjAvailable(int itemId)
{
    GameMap* const map = builtMap();
    const MapData* const farm = map ? GlobalData::instance()->getMapData(farmOnScreen) : nullptr;
    const std::vector<int>* const objectIds = farm ? farm->getOidListOfId(itemId) : nullptr;
    if (!objectIds)
        return false;
    // The first id that has a record decides, and no live object is needed. The tile tested is the
    // middle one, with halves rounded down: position 10 and size 3 give 11.
    for (const int objectId : *objectIds)
        if (const AreaData* const record = farm->getAreaDataByOID(objectId))
            return !map->isMapPositionInLockTile(record->getPosX() + record->getSizeX() / 2,
                                                 record->getPosY() + record->getSizeY() / 2);
    return false;
}

bool CGameMapHelper::isObjCanSell(AreaBase* object)
{
    constexpr int lifeOver = 100;
    if (!object || !object->m_areaData)
        return false;
    AreaData* const record = object->m_areaData;
    // Each of these rules out a sale by itself: an object that can be decomposed, a limited item
    // whose percentage has reached 100, a warehouse, or a record taking part in batch producing.
    if (object->canBeDecomposed() ||
        (object->isLimitedTimeItem() && object->remainingLimitedProcessingTimeInPercentage() >= lifeOver) ||
        BuildingUI::isWareHouse(record->getKind().c_str()) ||
        controllers()->getBatchProducingController()->getContext()->isInBatchProducing(record))
        return false;

    const std::string type = record->getType();
    GameMap* const map = builtMap();
    // Without a map a pond cannot be asked about, so water is then not for sale.
    if (type == "water" && !(map && map->canSellPond(dynamic_cast<Pond*>(object))))
        return false;
    if (type == "special" && object->isLimitedTimeItem() && object->remainingProcessingTimeForLimitedDuration() > 0)
        return false;
    // The record has the last word once no rule above has refused.
    return record->canSell();
}

bool CGameMapHelper::isNewMachine(AreaBase* object)
{
    // The cast gives null for a null object too, so that answers false.
    return dynamic_cast<NewMachine*>(object);
}

bool CGameMapHelper::ifGreenHouse(AreaBase* object)
{
    // Goes by item id, while getExtraParams goes by class.
    return object && isGreenHouseItem(object->getId());
}

bool CGameMapHelper::isWaterWell(StoreData* item)
{
    return item && item->getKind() == "water_well";
}

bool CGameMapHelper::waterwellIsNotExistOrUnderContruction()
{
    // Only the first well on the map is looked at.
    const AreaBase* const well = findObject([](AreaBase* object) { return isWaterWell(object->m_areaData); });
    return !well || well->m_areaData->getUnderConstruction();
}

// Looks for another object of the same item that was started no longer than the window before the
// given time. With time 100 and window 10, a start at 90 still counts and one at 89 does not.
bool CGameMapHelper::checkIfPlantSameSeed(Plant* plant, long time, int window)
{
    if (!plant)
    {
        engine::reportAssertion(__FILE__, __func__, __LINE__, "no plant");
        return false;
    }
    return findObject(
        [=](AreaBase* object)
        {
            return object != plant && object->getId() == plant->getId() &&
                   object->m_areaData->getStartTime() + window >= time;
        });
}

bool CGameMapHelper::checkForGreenHouseCollision(AreaBase* object, AreaBase* greenhouse)
{
    auto* const house = dynamic_cast<GreenHouse*>(greenhouse);
    // The house must accept the object and the object must not touch its boundaries. A null
    // object, or a greenhouse of another class, gives false.
    return object && house && house->canBeContain(object) && !house->checkForBoundriesCollision(object);
}

// Expects a fresh AreaItem: tree and isPlot are set here but not cleared. An object in water mode
// brings no other trait, and a greenhouse is settled before the type is read. Rare seeds are not a
// plot, unlike other seeds.
void CGameMapHelper::getExtraParams(AreaBase* object, AreaItem& item)
{
    AreaData* const record = object->m_areaData;
    item.areaBase = object;
    item.isWaterMode = record->getWaterMode();
    item.isGreenHouse = false;
    item.isWater = false;
    if (item.isWaterMode)
        return;
    if (dynamic_cast<GreenHouse*>(object))
    {
        item.isGreenHouse = true;
        return;
    }
    const std::string type = record->getType();
    if (type == "water")
        item.isWater = true;
    else if (type == "trees")
        item.tree = object;
    else if (type == "soil" || (type == "seeds" && record->getKind() != "rare_seeds"))
        item.isPlot = true;
}

engine::Point CGameMapHelper::getWorldPosition(AreaBase* object)
{
    return object ? object->convertToWorldSpace({}) : engine::Point();
}

void CGameMapHelper::showTopTipMessage(const char* text, engine::Layer*)
{
    // Shows nothing if no tip is made. The layer argument is not used; the tip goes to the current
    // scene.
    if (TipUiUtils* const tip = TipUiUtils::getTip(text, 0, 4))
        GameScene::sharedInstance()->addChild(tip, BIGGER_ZORDER + 1);
}
