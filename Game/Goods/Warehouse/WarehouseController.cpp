/*
 * Keeps track of what lies in a farm's four warehouses and reports moves, sales and bought helpers
 * to the server. Calls that take a WarehouseType pick the matching store: the building's own
 * records, the decoration context, a map of object ids by item, or the list of unfinished
 * buildings. Storing or placing changes the local store first and then goes through
 * requestMoveToWarehouse or requestUseWarehouseItem, which take their action names from one table.
 * Lookups without a type, such as getWarehouseObjectsId, depend on currentWarehouseType, so that
 * must be set beforehand.
 */
#include "Game/Goods/Warehouse/WarehouseController.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Session/GameState/ActionParameters.h"

#include <algorithm>
#include <cstdlib>

using engine::Dictionary;

namespace
{
/// How the server knows a warehouse.
struct ServerNames
{
    const char* moveIn;
    const char* moveOut;
    const char* moveType; ///< empty: the method says it
    const char* saleType;
};

/// Null for another type.
const ServerNames* getServerNames(WarehouseType type)
{
    // Rows stand in the order of the WarehouseType values, since the type itself is the index. A
    // new type needs its row at the same position.
    static constexpr ServerNames names[] = {
        {"move_to_storehouse", "use_storehouse_item", "", "warehouse"},
        {"decorationWarehouseMoveIn", "decorationWarehouseMoveOut", "", "decoration"},
        {"plugWarehouseMoveIn", "plugWarehouseMoveOut", "plug", "plug"},
        {"plugWarehouseMoveIn", "plugWarehouseMoveOut", "construction", "construction"},
    };
    // The enum is based on int and can hold values outside its names, so both ends are tested:
    // with four rows, -1 and 4 give null, 3 gives the last row.
    return type >= 0 && type < static_cast<int>(std::size(names)) ? &names[type] : nullptr;
}

int itemOf(int objectId)
{
    return GlobalData::instance()->getObjectItemIdByOid(objectId);
}

StoreData* getItem(int itemId)
{
    return GlobalData::instance()->getStoreData(itemId);
}

// Null when there is no building, so callers test it and then count the main warehouse as holding
// nothing.
BuildingUI* getBuilding()
{
    return BuildingUI::sharedInstanceVariable(0);
}

/// The map editor tells the server when it saves.
bool isRequestHeldBack()
{
    // Without a map on screen nothing is held back and the request goes out.
    GameMap* const map = mapOnScreen();
    return map && map->getIsMapEditModeNoRequest();
}

// An object without a record counts as unfinished, which puts it behind the finished ones in
// sortSlot.
bool isUnderConstruction(int objectId)
{
    const AreaData* const record = GlobalData::instance()->getAreaData(objectId);
    return !record || record->isUnderConstruction();
}
}

WarehouseController::WarehouseController() : storehouseItems(Dictionary::create()) {}

WarehouseController::~WarehouseController() = default;

// Resets the building's state and the two stores of object ids kept here. The decoration context,
// plugInData and storehouseItems are left as they are; the last two have their own calls,
// clearPlugInData and setStorehouseItems.
void WarehouseController::clear()
{
    isExsitWarehouse = false;
    isWarehouseStateSaved = false;
    warehousePurchasedNum = 0;
    warehouseInvitedNum = 0;
    storedPlugInData.clear();
    storedBuildData.clear();
}

void WarehouseController::setStorehouseItems(Dictionary* items)
{
    // Null is swapped for an empty dictionary, because searchItem walks storehouseItems without
    // testing it.
    storehouseItems = items ? items : Dictionary::create();
}

// Moves

Dictionary* WarehouseController::createParamsDictForWareHouse(AreaBase* object, WarehouseType type)
{
    Dictionary* const parameters = actionParameters({{"oid", std::to_string(object->getObjectId())}});
    const ServerNames* const names = getServerNames(type);
    // Two types share the same action names, so for them "plugtype" is what tells the server which
    // one is meant.
    if (names && *names->moveType)
        parameters->setObject(engine::String::create(names->moveType), "plugtype");
    return parameters;
}

void WarehouseController::requestMoveToWarehouse(AreaBase* object, WarehouseType type)
{
    if (!object)
        return;
    // The object is told of the move even when no request follows, be it for an unknown type or
    // while the map editor holds requests back.
    object->onMovedToWarehouse();
    const ServerNames* const names = getServerNames(type);
    if (names && !isRequestHeldBack())
        saveFarmAction(names->moveIn, createParamsDictForWareHouse(object, type));
}

void WarehouseController::requestUseWarehouseItem(AreaBase* object, WarehouseType type)
{
    const ServerNames* const names = getServerNames(type);
    if (!object || !names)
        return;
    // Position and flip are read from the object's record at this moment, so the object must
    // already stand at its new place when this is called.
    const AreaData& record = *object->m_areaData;
    Dictionary* const parameters = actionParameters({{"oid", std::to_string(object->getObjectId())},
                                                     {"x", std::to_string(record.getPosX())},
                                                     {"y", std::to_string(record.getPosY())},
                                                     {"flipped", std::to_string(record.getFlipped())}});
    if (*names->moveType)
        parameters->setObject(engine::String::create(names->moveType), "plugtype");
    saveFarmAction(names->moveOut, parameters);
}

// Works on the current warehouse: the record's item id leads to a stored object, whose id, upgrade
// level and batch the record then takes over. With no stored object of the item, the record keeps
// its own object id and level.
void WarehouseController::syncUsefulAreaDataInfo(AreaData* record)
{
    if (!record)
        return;
    BuildingUI* const building = getBuilding();
    if (record->canAddAnimal() && building)
        record->setAnimals(building->getAnimalCountFromStorageNum(record));
    record->setUnderConstruction(false);
    // Needs the item id only, so it can run before the record has a valid object id. 0 means none
    // is stored.
    const int objectId = getWarehouseObjectsId(record->getId());
    if (objectId == 0)
        return;
    record->setObjectId(objectId);
    const AreaData* const stored = GlobalData::instance()->getAreaData(objectId);
    if (!stored)
        return;
    record->setUpgradeLevel(stored->getUpgradeLevel());
    record->setStringValue("batch_id", stored->getStringValue("batch_id"));
}

// What is stored

int WarehouseController::getStorageNum(int itemId, WarehouseType type)
{
    return getStorageNum(getItem(itemId), type);
}

// Parts and unfinished buildings don't count here, even if the item lies in one of those stores.
bool WarehouseController::hasStored(int itemId)
{
    return getStorageNum(itemId, WarehouseTypeMain) > 0 || getStorageNum(itemId, WarehouseTypeDecoration) > 0;
}

int WarehouseController::getStorageNum(StoreData* item, WarehouseType type)
{
    // An unknown item id ends up here as null through the overload above and counts as 0.
    if (!item)
        return 0;
    switch (type)
    {
    case WarehouseTypeMain:
        return getBuilding() ? getBuilding()->getStorageNum(item) : 0;
    case WarehouseTypeDecoration:
        return decorationWarehouseContext.getStorageNum(item);
    case WarehouseTypePlugIn:
    {
        const auto found = storedPlugInData.find(item->getRealId());
        return found == storedPlugInData.end() ? 0 : static_cast<int>(found->second.size());
    }
    case WarehouseTypeConstruction:
        return getBuildStorageNum(item);
    }
    return 0;
}

int WarehouseController::getWarehouseObjectsId(int itemId)
{
    switch (currentWarehouseType)
    {
    case WarehouseTypeConstruction:
        return getAvailableBulidObjectIdByItemId(itemId);
    case WarehouseTypePlugIn:
        return getAvailablePlugInObjectIdByItemId(itemId);
    case WarehouseTypeDecoration:
        return decorationWarehouseContext.getAvailableObjectIdByItemId(itemId);
    default:
        return getBuilding() ? getBuilding()->getAvailableObjectIdByItemId(itemId) : 0;
    }
}

// Looks through the main warehouse, then the decorations, then the parts, and stops at the first
// hit. An item found in two of them is therefore reported for the earlier one. Names and search
// text go through the same preprocessing, so they are compared in the same form.
int WarehouseController::searchItem(const char* text)
{
    constexpr int nothing = -1;
    const std::string wanted = GameUtil::preprocessKeyWord(text ? text : "");
    // An empty text would be found at position 0 of every name, so it has to be turned away before
    // the search.
    if (wanted.empty())
        return nothing;
    const auto matches = [&wanted](const StoreData* item)
    { return item && GameUtil::preprocessKeyWord(item->getName()).find(wanted) != std::string::npos; };

    for (const Dictionary::Entry& stored : *storehouseItems)
    {
        // The keys of storehouseItems are object ids written as text, hence the conversion before
        // the lookup.
        const AreaData* const record = GlobalData::instance()->getObjectItemByOid(std::atoi(stored.key.c_str()));
        if (matches(record))
            return record->getId();
    }
    std::list<int> decorations;
    getDecorationWarehouseData(decorations);
    for (const int itemId : decorations)
        if (matches(getItem(itemId)))
            return itemId;
    for (const auto& [itemId, objectIds] : plugInData)
        if (!objectIds->empty() && matches(getItem(itemId)))
            return itemId;
    return nothing;
}

// Sales

void WarehouseController::sellStorage(WarehouseType type, int itemId, int count, std::vector<int>& objectIds)
{
    std::vector<int> sold;
    switch (type)
    {
    case WarehouseTypeMain:
        if (getBuilding())
            getBuilding()->sellStorage(itemId, count, &sold);
        break;
    case WarehouseTypeDecoration:
        decorationWarehouseContext.sellStorage(itemId, count, sold);
        break;
    case WarehouseTypePlugIn:
        getSellStorage(type, itemId, count, sold);
        // The ids were copied into sold, so erasing from the stored list doesn't disturb this
        // loop.
        for (const int objectId : sold)
            removeStoredPlugInData(itemId, objectId);
        break;
    case WarehouseTypeConstruction:
        // Ids passed in by the caller win over the count, which is then ignored. Only an empty
        // list lets the store choose.
        sold = objectIds;
        if (sold.empty())
            getSellStorage(type, itemId, count, sold);
        for (const int objectId : sold)
            removeStoredBuildData(itemId, objectId);
        break;
    }
    sellWarehouseItem(type, sold);
    if (MapData* const farm = GlobalData::instance()->getMapData(0))
        for (const int objectId : sold)
            farm->removeObject(objectId);
    if (BuildingUI* const building = getBuilding())
        for (const int objectId : sold)
            building->forgetCollectableDecoration(objectId);
    objectIds = std::move(sold);
}

// Only chooses and changes no store of parts; ids are added behind those already in the list.
void WarehouseController::getSellStorage(WarehouseType type, int itemId, int count, std::vector<int>& objectIds)
{
    switch (type)
    {
    case WarehouseTypeMain:
        if (getBuilding())
            getBuilding()->getSellStorage(itemId, count, &objectIds);
        break;
    case WarehouseTypeDecoration:
        decorationWarehouseContext.getSellStorage(itemId, count, objectIds);
        break;
    case WarehouseTypePlugIn:
    {
        const auto found = storedPlugInData.find(itemId);
        if (found == storedPlugInData.end())
            break;
        const std::vector<int>& stored = found->second;
        // Limits the count to what is there. With three stored, a count of 2 takes 2, a count of 5
        // takes 3, and -1 becomes 0 first, since a negative number cast to size_t would be huge.
        const auto taken = std::min<size_t>(stored.size(), static_cast<size_t>(std::max(0, count)));
        // Takes the ones stored last: from 5, 7, 9 a count of 2 gives 9, then 7. Placing goes the
        // other way and uses the front of the list.
        objectIds.insert(objectIds.end(), stored.rbegin(), stored.rbegin() + static_cast<std::ptrdiff_t>(taken));
        break;
    }
    case WarehouseTypeConstruction:
        storedBuildData.choose(itemId, count, objectIds);
        break;
    }
}

// One request carries all sold ids together in "oids".
void WarehouseController::sellWarehouseItem(WarehouseType type, const std::vector<int>& objectIds)
{
    const ServerNames* const names = getServerNames(type);
    if (!names)
        return;
    engine::Array* const ids = engine::Array::create();
    for (const int objectId : objectIds)
        ids->addObject(engine::Integer::create(objectId));
    Dictionary* const parameters = actionParameters({{"plugtype", names->saleType}});
    parameters->setObject(ids, "oids");
    saveFarmAction("warehouseSellItems", parameters);
}

// The building

engine::Array* WarehouseController::getWareHousePosts()
{
    const StoreData* const item = getItem(BuildingUI::getWareHouseIdByScene());
    return item ? item->getCCArray("post") : nullptr;
}

// The building is named by its position and item id, not by its object id.
void WarehouseController::buyFriendToFinishWarehouse(AreaBase* building)
{
    if (!building)
        return;
    const AreaData& record = *building->m_areaData;
    saveFarmAction("buy_neighbor", {{"target_x", std::to_string(record.getPosX())},
                                    {"target_y", std::to_string(record.getPosY())},
                                    {"target_id", std::to_string(record.getId())},
                                    {"is_buy_all", "false"}});
}

// Decorations

void WarehouseController::parseDecorationWarehouse(Zentik::IDataObject* data)
{
    decorationWarehouseContext.parse(data);
}

bool WarehouseController::addStoredDecorationsByOid(int objectId)
{
    return decorationWarehouseContext.addStoredDecorationsByOid(objectId);
}

void WarehouseController::getDecorationWarehouseData(std::list<int>& itemIds)
{
    decorationWarehouseContext.getLRUDecorationsItemIdsArr(itemIds);
}

void WarehouseController::saveDecorationWarehouse()
{
    decorationWarehouseContext.saveStorageData();
}

void WarehouseController::loadDecorationWarehouse()
{
    decorationWarehouseContext.loadStorageData();
}

AreaBase* WarehouseController::getDecorationWarehouseDummyAreabase()
{
    return decorationWarehouseContext.getDummyAreabase();
}

void WarehouseController::storageDecoration(AreaBase* object)
{
    // The request is sent only if the decoration warehouse took the object in.
    if (object && decorationWarehouseContext.moveToDecorationWarehouseByObjectId(object->getObjectId()))
        requestMoveToWarehouse(object, WarehouseTypeDecoration);
}

// Returns false with nothing changed as long as the placing isn't confirmed. A confirmed call
// without an object returns true and sends nothing.
bool WarehouseController::placeDecoration(AreaBase* object, bool confirmed)
{
    if (!confirmed)
        return false;
    if (!object)
        return true;
    decorationWarehouseContext.removeAndUpdateStoredData(object->getObjectId());
    decorationWarehouseContext.useDecorationWarehouseItemByObjectId(object->getObjectId());
    requestUseWarehouseItem(object, WarehouseTypeDecoration);
    GlobalData::instance()->setAreaDataPlaceType(object->m_areaData, placeOnGround);
    return true;
}

// Parts for combined bases

bool WarehouseController::shouldStoredInPlugWarehouse(int itemId)
{
    // The limit itself is still ordinary: a "combine" of 3 stays out, 4 goes in, provided the type
    // fits too.
    constexpr int lastOrdinaryRole = 3;
    const StoreData* const item = getItem(itemId);
    return item && (item->getType() == "decorations" || item->getType() == "collectable") &&
           item->getIntValue("combine") > lastOrdinaryRole;
}

void WarehouseController::storePlugIn(AreaBase* object)
{
    if (!object)
        return;
    addStoredPlugInData(object->getId(), object->getObjectId());
    requestMoveToWarehouse(object, WarehouseTypePlugIn);
}

void WarehouseController::placePlugIn(AreaBase* object)
{
    if (!object)
        return;
    removeStoredPlugInData(object->getId(), object->getObjectId());
    requestUseWarehouseItem(object, WarehouseTypePlugIn);
}

void WarehouseController::addStoredPlugInData(int itemId, int objectId)
{
    // Creates the item's list on first use. There is no check for an id already present, so an
    // object must be added once per stay.
    storedPlugInData[itemId].push_back(objectId);
}

void WarehouseController::removeStoredPlugInData(int itemId, int objectId)
{
    const auto found = storedPlugInData.find(itemId);
    if (found == storedPlugInData.end())
        return;
    std::vector<int>& stored = found->second;
    const auto object = std::find(stored.begin(), stored.end(), objectId);
    if (object != stored.end())
        stored.erase(object);
    // No item may keep an empty list: getAvailablePlugInObjectIdByItemId reads the front without a
    // test, and getPlugInWarehouseData reports an item for each key.
    if (stored.empty())
        storedPlugInData.erase(found);
}

int WarehouseController::getAvailablePlugInObjectIdByItemId(int itemId)
{
    const auto found = storedPlugInData.find(itemId);
    return found == storedPlugInData.end() ? 0 : found->second.front();
}

void WarehouseController::getPlugInWarehouseData(std::list<int>& itemIds)
{
    for (const auto& [itemId, objectIds] : storedPlugInData)
        itemIds.push_back(itemId);
}

// Keeps just the pointer, so the list must outlive its entry here. If the item is already
// registered, emplace leaves the earlier pointer in place. Items that don't belong in the parts
// warehouse are ignored.
void WarehouseController::addPlugInData(int itemId, std::vector<int>* objectIds)
{
    if (objectIds && shouldStoredInPlugWarehouse(itemId))
        plugInData.emplace(itemId, objectIds);
}

void WarehouseController::removePlugInData(int itemId)
{
    plugInData.erase(itemId);
}

void WarehouseController::clearPlugInData()
{
    plugInData.clear();
}

void WarehouseController::reducePlugInData(int itemId, int count)
{
    const auto found = plugInData.find(itemId);
    if (found == plugInData.end())
        return;
    std::vector<int>& owned = *found->second;
    // Shortens the map's own list, not a copy, and cuts from its end. With 4 owned, a count of 1
    // leaves 3; a count of 6 is cut down to 4 and leaves none, where a plain subtraction would
    // wrap around.
    owned.resize(owned.size() - std::min(owned.size(), static_cast<size_t>(std::max(0, count))));
    if (owned.empty())
        plugInData.erase(found);
}

void WarehouseController::getAllPlugInList(std::list<int>& itemIds)
{
    for (const auto& [itemId, objectIds] : plugInData)
        itemIds.push_back(itemId);
}

int WarehouseController::getPlugInCountByItemId(int itemId)
{
    const auto found = plugInData.find(itemId);
    return found == plugInData.end() ? 0 : static_cast<int>(found->second->size());
}

// Buildings that aren't finished

void WarehouseController::storeBuild(AreaBase* object)
{
    if (!object)
        return;
    addStoredBulidData(object->getId(), object->getObjectId());
    requestMoveToWarehouse(object, WarehouseTypeConstruction);
}

void WarehouseController::placeBuild(AreaBase* object)
{
    if (!object)
        return;
    removeStoredBuildData(object->getId(), object->getObjectId());
    requestUseWarehouseItem(object, WarehouseTypeConstruction);
}

// The item id isn't needed, as the store holds object ids and the item can be looked up from them.
bool WarehouseController::addStoredBulidData(int, int objectId)
{
    storedBuildData.add(objectId);
    return true;
}

void WarehouseController::removeStoredBuildData(int, int objectId)
{
    storedBuildData.remove(objectId);
}

void WarehouseController::sortStoredBuildData()
{
    storedBuildData.sort(&WarehouseController::sortSlot);
}

// Yields true only for a finished object against an unfinished one. Two of the same state give
// false both ways, as a sort needs, and so count as equal.
bool WarehouseController::sortSlot(int objectId, int otherObjectId)
{
    return !isUnderConstruction(objectId) && isUnderConstruction(otherObjectId);
}

// One entry per object, so an item with two sites appears twice. The order is that of
// getStoredBuilds, which makes an entry's position usable as the place in getBuildStorageOid.
void WarehouseController::getBuildListData(std::list<int>& itemIds)
{
    for (const int objectId : getStoredBuilds())
        itemIds.push_back(itemOf(objectId));
}

// The item must not be null; getStorageNum tests that before it calls this.
int WarehouseController::getBuildStorageNum(StoreData* item)
{
    return storedBuildData.count(item->getRealId());
}

int WarehouseController::getBuildStorageOid(int itemId, int place)
{
    // Checked first because stepping past the end of the list is undefined.
    if (place < 0 || place >= static_cast<int>(getStoredBuilds().size()))
        return 0;
    const int objectId = *std::next(getStoredBuilds().begin(), place);
    // The place can hold a different item once the list was sorted or something left it, so the
    // item is compared before the id is handed out.
    return itemOf(objectId) == itemId ? objectId : 0;
}

int WarehouseController::getAvailableBulidObjectIdByItemId(int itemId)
{
    return storedBuildData.find(itemId);
}

// Adds up the need of the stored sites that are still unfinished; finished ones are passed over.
// Objects needing none of the material aren't listed, and the caller's list is added to, not
// cleared.
int WarehouseController::canUseMaterial(int itemId, std::vector<AreaBase*>* objects)
{
    int needed = 0;
    for (const int objectId : getStoredBuilds())
    {
        AreaBase* const object =
            isUnderConstruction(objectId) ? AreaBaseManager::sharedInstance(0)->getAreaBase(objectId) : nullptr;
        if (!object)
            continue;
        const int count = object->canUseMaterial(itemId);
        needed += count;
        if (objects && count != 0)
            objects->push_back(object);
    }
    return needed;
}
