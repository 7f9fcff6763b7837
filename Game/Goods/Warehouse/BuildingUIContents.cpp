/*
 * Keeps the counts for the main warehouse and answers how many places are used, how high a stack
 * is and which object can be taken out. The answers come from the storage member, and each removal
 * that succeeds there is passed on to the warehouse controller's item dictionary by noteStored.
 * The order of the items is saved and loaded apart from this, as a file in the cache path.
 */
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/NumberOf.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/Objects/AreaData.h"
#include "Game/Session/Application/GameApplication.h"

#include <cstdlib>

// Counts

void BuildingUI::ClearStorageData()
{
    storage.clear();
}

int BuildingUI::getCurStorageNum()
{
    return storage.countPlaces();
}

int BuildingUI::getMaxStorageNum()
{
    // The table is keyed by the level as text, so level 3 reads the entry "3".
    return numberOf(m_areaData->getLevelDepthInfo()->objectForKey(std::to_string(level)));
}

bool BuildingUI::isWarehouseFull()
{
    return getCurStorageNum() >= getMaxStorageNum();
}

int BuildingUI::getCurItemStackCount(int itemId)
{
    return storage.getStack(itemId);
}

bool BuildingUI::isWareHouseStackFull(int itemId)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    // An unknown item or one that does not stack counts as full, so nobody tries to add to its
    // stack.
    return !item || !item->isStack() || getCurItemStackCount(itemId) >= s_nMaxItemStack;
}

// Objects

int BuildingUI::getStorageNum(int itemId)
{
    return storage.count(itemId);
}

int BuildingUI::getStorageNum(StoreData* item)
{
    return item && isCanStorage(item->getType().c_str()) ? getStorageNum(item->getRealId()) : 0;
}

bool BuildingUI::isWareHouseContain(int itemId)
{
    // An object id of 0 means that none was found.
    return getAvailableObjectIdByItemId(itemId) != 0;
}

int BuildingUI::getAvailableObjectIdByItemId(int itemId)
{
    return storage.find(itemId);
}

void BuildingUI::getSortedItemsArray(std::list<int>& itemIds)
{
    itemIds = storage.getItems();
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

void BuildingUI::removeStoreage(int objectId, int)
{
    // The dictionary is touched only if storage really gave the object up.
    if (storage.takeOut(objectId))
        noteStored(objectId, false);
}

bool BuildingUI::sellStorage(int itemId, int count, std::vector<int>* objectIds)
{
    for (const int objectId : storage.takeOutFirst(itemId, count))
    {
        noteStored(objectId, false);
        // Ids are appended; what the list held before stays in it.
        if (objectIds)
            objectIds->push_back(objectId);
    }
    // Tells whether storage still holds anything, not whether this call took something out.
    return !storage.getIds().empty();
}

bool BuildingUI::getSellStorage(int itemId, int count, std::vector<int>* objectIds)
{
    if (objectIds)
        storage.choose(itemId, count, *objectIds);
    return !storage.getIds().empty();
}

// Numbers that travel as texts

int BuildingUI::getAnimalCountFromStorageNum(AreaData* record)
{
    const std::vector<std::string> parts = GameUtil::split(record ? record->getStorageNum() : "", ',');
    // The number after the last comma counts, so "5,12" gives 12; an empty last part gives 1.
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
    storage.saveOrder(getStorageSavePath());
}

void BuildingUI::loadStorageData()
{
    // Without a positive object id the saved order is left unread.
    if (getObjectId() > 0)
        storage.loadOrder(getStorageSavePath());
}
