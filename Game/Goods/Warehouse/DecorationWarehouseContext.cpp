/*
 * Joins the stored objects, which know what is in and which pieces go out first, with the level
 * setting, which knows how much fits in. Server data enters through parse(), which empties the
 * store, so objects have to be added after it. Single movements go by object id, whereas counts
 * and sales go by item id. Saving and loading concern only the order of the objects, in one file
 * per scene.
 */
#include "Game/Goods/Warehouse/DecorationWarehouseContext.h"

#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Session/Application/GameApplication.h"

namespace
{
// Callers only test whether the result is above 0, which tells them that the object id belongs to
// an item.
int itemOf(int objectId)
{
    return GlobalData::instance()->getObjectItemIdByOid(objectId);
}
}

bool DecorationWarehouseContext::parse(Zentik::IDataObject* data)
{
    // Bad data is turned away before clear(), so the store then keeps its contents.
    if (!data || !data->isDictionary())
    {
        getApp()->getDefaultLogger()->writeLog(Zentik::LogError, LogCategory::WareHouse,
                                               "DecorationWarehouseContext::parse: missing");
        return false;
    }
    clear();
    // The store is already empty here, even if the setting turns out to be unusable and the result
    // is false.
    return setting.parse(data);
}

bool DecorationWarehouseContext::parseDecorationWarehouseLevelSetting(Zentik::IDataObject* data)
{
    // Reads the levels and capacities alone. Unlike parse(), it leaves the stored objects in
    // place.
    return setting.parse(data);
}

void DecorationWarehouseContext::clear()
{
    decorations.clear();
}

// What goes in and out

bool DecorationWarehouseContext::addStoredDecorationsByOid(int objectId)
{
    // An id without an item is passed over, and the result is true all the same.
    if (itemOf(objectId) > 0)
        addDecorationByObjectId(objectId);
    return true;
}

void DecorationWarehouseContext::addDecorationByObjectId(int objectId)
{
    decorations.add(objectId);
}

void DecorationWarehouseContext::removeDecorationByObjectId(int objectId)
{
    decorations.takeOut(objectId);
}

bool DecorationWarehouseContext::moveToDecorationWarehouseByObjectId(int objectId)
{
    // Object ids start at 1, so 0 and negative ids are refused before anything changes.
    if (objectId < 1)
        return false;
    decorations.store(objectId);
    // The object has left the map, so the map mustn't go on treating it as the item tapped last.
    // There may be no map on screen.
    if (GameMap* const map = mapOnScreen())
        map->setLastTapedItem(nullptr);
    return true;
}

void DecorationWarehouseContext::useDecorationWarehouseItemByObjectId(int objectId)
{
    if (itemOf(objectId) > 0)
        removeDecorationByObjectId(objectId);
}

void DecorationWarehouseContext::removeAndUpdateStoredData(int objectId)
{
    removeDecorationByObjectId(objectId);
}

void DecorationWarehouseContext::sellStorage(int itemId, int count, std::vector<int>& objectIds)
{
    const std::vector<int> sold = decorations.takeOutFirst(itemId, count);
    // Appended, not assigned: ids that the caller already had in the vector stay in front.
    objectIds.insert(objectIds.end(), sold.begin(), sold.end());
}

void DecorationWarehouseContext::getSellStorage(int itemId, int count, std::vector<int>& objectIds)
{
    decorations.choose(itemId, count, objectIds);
}

// What is in

int DecorationWarehouseContext::getStorageNum(StoreData* item)
{
    return item ? getStorageNumByItemId(item->getRealId()) : 0;
}

int DecorationWarehouseContext::getStorageNumByItemId(int itemId)
{
    return decorations.count(itemId);
}

int DecorationWarehouseContext::getAvailableObjectIdByItemId(int itemId)
{
    return decorations.find(itemId);
}

bool DecorationWarehouseContext::getStoredData(int itemId)
{
    // Relies on 0 never being the id of a stored object.
    return getAvailableObjectIdByItemId(itemId) != 0;
}

int DecorationWarehouseContext::getCurrentStorageNum()
{
    return decorations.countPlaces();
}

int DecorationWarehouseContext::getCurItemStackCount(int itemId)
{
    return decorations.getStack(itemId);
}

void DecorationWarehouseContext::getLRUDecorationsItemIdsArr(std::list<int>& itemIds)
{
    itemIds = decorations.getItems();
}

int DecorationWarehouseContext::getCurrentCapacity() const
{
    return setting.getCapacity(setting.getCurrentLevel());
}

int DecorationWarehouseContext::getNextLevelCapacity() const
{
    // At the last level this asks for a level beyond the table and gets -1. With capacities 10 and
    // 20 and current level 1, it asks for level 2.
    return setting.getCapacity(setting.getCurrentLevel() + 1);
}

bool DecorationWarehouseContext::isMaxLevel() const
{
    return setting.getCurrentLevel() >= setting.getMaxLevel();
}

AreaBase* DecorationWarehouseContext::getDummyAreabase()
{
    return setting.getDummyAreabase();
}

// The order

std::string DecorationWarehouseContext::getStorageSavePath()
{
    // The scene number is part of the name, so each scene keeps its own order. Scene 2 gives a
    // file name ending in "decoration_warehouse_2".
    const int scene = currentScene();
    return getApp()->getAppContext()->getCachePath() + "/decoration_warehouse_" + std::to_string(scene);
}

void DecorationWarehouseContext::saveStorageData()
{
    // With nothing stored, the file is left as it was instead of being overwritten with an empty
    // list.
    if (!decorations.getIds().empty())
        decorations.saveOrder(getStorageSavePath());
}

void DecorationWarehouseContext::loadStorageData()
{
    decorations.loadOrder(getStorageSavePath());
}
