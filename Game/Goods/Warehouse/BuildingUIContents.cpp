#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/NumberOf.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Goods/Warehouse/LRUWarehouseDataListUtil.h"
#include "Game/Goods/Warehouse/StoredObjects.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/Objects/AreaData.h"
#include "Game/Session/Application/GameApplication.h"

#include <algorithm>
#include <cstdlib>

namespace
{
int itemOf(int objectId)
{
    return GlobalData::instance()->getObjectItemIdByOid(objectId);
}
}

// Counts

void BuildingUI::addItem(int itemId)
{
    ++storageItemCounts[itemId];
}

void BuildingUI::reduceItem(int itemId, int count)
{
    reduceStoredItem(storageItemCounts, itemId, count);
}

void BuildingUI::ClearStorageData()
{
    storageOids.clear();
    storageItemCounts.clear();
}

int BuildingUI::getCurStorageNum()
{
    return countStoragePlaces(storageItemCounts);
}

int BuildingUI::getMaxStorageNum()
{
    return numberOf(m_areaData->getLevelDepthInfo()->objectForKey(std::to_string(level)));
}

bool BuildingUI::isWarehouseFull()
{
    return getCurStorageNum() >= getMaxStorageNum();
}

int BuildingUI::getCurItemStackCount(int itemId)
{
    return getStoredStack(storageItemCounts, itemId);
}

bool BuildingUI::isWareHouseStackFull(int itemId)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    return !item || !item->isStack() || getCurItemStackCount(itemId) >= s_nMaxItemStack;
}

// Objects

int BuildingUI::getStorageNum(int itemId)
{
    return static_cast<int>(std::count_if(storageOids.begin(), storageOids.end(),
                                          [itemId](int objectId) { return itemOf(objectId) == itemId; }));
}

int BuildingUI::getStorageNum(StoreData* item)
{
    return item && isCanStorage(item->getType().c_str()) ? getStorageNum(item->getRealId()) : 0;
}

bool BuildingUI::isWareHouseContain(int itemId)
{
    return getAvailableObjectIdByItemId(itemId) != 0;
}

int BuildingUI::getAvailableObjectIdByItemId(int itemId)
{
    return findStoredObject(storageOids, itemId);
}

void BuildingUI::getSortedItemsArray(std::list<int>& itemIds)
{
    itemIds = getStoredItems(storageOids);
}

/// What the building takes over when it is made anew.
void BuildingUI::noteStored(int objectId, bool isStored)
{
    engine::Dictionary* const items = controllers()->getWarehouseController()->getStorehouseItems();
    const std::string key = std::to_string(objectId);
    if (isStored)
        items->setObject(engine::Integer::create(1), key);
    else
        items->removeObjectForKey(key);
}

void BuildingUI::removeStoreage(int objectId, int itemId)
{
    const auto found = std::find(storageOids.begin(), storageOids.end(), objectId);
    if (found != storageOids.end())
    {
        storageOids.erase(found);
        reduceItem(itemId, 1);
        noteStored(objectId, false);
    }
    if (const int next = getAvailableObjectIdByItemId(itemId))
        LRUWarehouseDataListUtil::adjustSortedList(next, storageOids);
}

bool BuildingUI::sellStorage(int itemId, int count, std::vector<int>* objectIds)
{
    std::vector<int> sold;
    getSellStorage(itemId, count, &sold);
    for (const int objectId : sold)
    {
        storageOids.remove(objectId);
        noteStored(objectId, false);
    }
    reduceItem(itemId, static_cast<int>(sold.size()));
    if (objectIds)
        objectIds->insert(objectIds->end(), sold.begin(), sold.end());
    return !storageOids.empty();
}

bool BuildingUI::getSellStorage(int itemId, int count, std::vector<int>* objectIds)
{
    if (objectIds)
        chooseStoredFirst(storageOids, itemId, count, *objectIds);
    return !storageOids.empty();
}

// Numbers that travel as texts

int BuildingUI::getAnimalCountFromStorageNum(AreaData* record)
{
    const std::vector<std::string> parts = GameUtil::split(record ? record->getStorageNum() : "", ',');
    return parts.empty() || parts.back().empty() ? 1 : std::atoi(parts.back().c_str());
}

void BuildingUI::setLevelupNeededMaterialNum(int count, StoreData* item)
{
    if (item)
        item->setStorageNum(std::to_string(count));
}

int BuildingUI::getLevelupNeededMaterialNum(StoreData* item)
{
    return item ? std::atoi(item->getStorageNum().c_str()) : 0;
}

// The order

std::string BuildingUI::getStorageSavePath()
{
    return getApp()->getAppContext()->getCachePath() + "/storage_data_" + std::to_string(getId());
}

void BuildingUI::saveStorageData()
{
    LRUWarehouseDataListUtil::saveStorageDataByList(getStorageSavePath(), storageOids);
}

void BuildingUI::loadStorageData()
{
    if (getObjectId() > 0)
        LRUWarehouseDataListUtil::loadStorageDataToList(getStorageSavePath(), storageOids);
}
