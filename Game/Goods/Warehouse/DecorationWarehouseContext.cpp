#include "Game/Goods/Warehouse/DecorationWarehouseContext.h"

#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Warehouse/LRUWarehouseDataListUtil.h"
#include "Game/Goods/Warehouse/StoredObjects.h"
#include "Game/Session/Application/GameApplication.h"

#include <algorithm>

namespace
{
int itemOf(int objectId)
{
    return GlobalData::instance()->getObjectItemIdByOid(objectId);
}
}

bool DecorationWarehouseContext::parse(Zentik::IDataObject* data)
{
    if (!data || !data->isDictionary())
    {
        getApp()->getDefaultLogger()->writeLog(Zentik::LogError, LogCategory::WareHouse,
                                               "DecorationWarehouseContext::parse: missing");
        return false;
    }
    clear();
    return setting.parse(data);
}

bool DecorationWarehouseContext::parseDecorationWarehouseLevelSetting(Zentik::IDataObject* data)
{
    return setting.parse(data);
}

void DecorationWarehouseContext::clear()
{
    decorationOids.clear();
    decorationItemCounts.clear();
}

// What goes in and out

bool DecorationWarehouseContext::addStoredDecorationsByOid(int objectId)
{
    if (itemOf(objectId) > 0)
        addDecorationByObjectId(objectId);
    return true;
}

void DecorationWarehouseContext::addDecorationByObjectId(int objectId)
{
    decorationOids.push_back(objectId);
    addItem(itemOf(objectId));
}

void DecorationWarehouseContext::removeDecorationByObjectId(int objectId)
{
    const auto found = std::find(decorationOids.begin(), decorationOids.end(), objectId);
    if (found == decorationOids.end())
        return;
    decorationOids.erase(found);
    reduceItem(itemOf(objectId), 1);
}

bool DecorationWarehouseContext::moveToDecorationWarehouseByObjectId(int objectId)
{
    if (objectId < 1)
        return false;
    if (!LRUWarehouseDataListUtil::adjustSortedList(objectId, decorationOids))
        addItem(itemOf(objectId));
    if (GameMap* const map = GameScene::sharedInstance()->getGameMapLayer())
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
    if (const int next = getAvailableObjectIdByItemId(itemOf(objectId)))
        LRUWarehouseDataListUtil::adjustSortedList(next, decorationOids);
}

void DecorationWarehouseContext::addItem(int itemId)
{
    ++decorationItemCounts[itemId];
}

void DecorationWarehouseContext::reduceItem(int itemId, int count)
{
    reduceStoredItem(decorationItemCounts, itemId, count);
}

void DecorationWarehouseContext::sellStorage(int itemId, int count, std::vector<int>& objectIds)
{
    std::vector<int> sold;
    getSellStorage(itemId, count, sold);
    for (const int id : sold)
        decorationOids.remove(id);
    reduceItem(itemId, static_cast<int>(sold.size()));
    objectIds.insert(objectIds.end(), sold.begin(), sold.end());
}

void DecorationWarehouseContext::getSellStorage(int itemId, int count, std::vector<int>& objectIds)
{
    chooseStoredFirst(decorationOids, itemId, count, objectIds);
}

// What is in

int DecorationWarehouseContext::getStorageNum(StoreData* item)
{
    return item ? getStorageNumByItemId(item->getRealId()) : 0;
}

int DecorationWarehouseContext::getStorageNumByItemId(int itemId)
{
    return static_cast<int>(std::count_if(decorationOids.begin(), decorationOids.end(),
                                          [itemId](int objectId) { return itemOf(objectId) == itemId; }));
}

int DecorationWarehouseContext::getAvailableObjectIdByItemId(int itemId)
{
    return findStoredObject(decorationOids, itemId);
}

bool DecorationWarehouseContext::getStoredData(int itemId)
{
    return getAvailableObjectIdByItemId(itemId) != 0;
}

int DecorationWarehouseContext::getCurrentStorageNum()
{
    return countStoragePlaces(decorationItemCounts);
}

int DecorationWarehouseContext::getCurItemStackCount(int itemId)
{
    return getStoredStack(decorationItemCounts, itemId);
}

void DecorationWarehouseContext::getLRUDecorationsItemIdsArr(std::list<int>& itemIds)
{
    itemIds = getStoredItems(decorationOids);
}

int DecorationWarehouseContext::getCurrentCapacity() const
{
    return setting.getCapacity(setting.getCurrentLevel());
}

int DecorationWarehouseContext::getNextLevelCapacity() const
{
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
    const int scene = controllers()->getSceneManager()->getCurrentScene();
    return getApp()->getAppContext()->getCachePath() + "/decoration_warehouse_" + std::to_string(scene);
}

void DecorationWarehouseContext::saveStorageData()
{
    if (!decorationOids.empty())
        LRUWarehouseDataListUtil::saveStorageDataByList(getStorageSavePath(), decorationOids);
}

void DecorationWarehouseContext::loadStorageData()
{
    LRUWarehouseDataListUtil::loadStorageDataToList(getStorageSavePath(), decorationOids);
}
