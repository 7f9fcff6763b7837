/*
 * Keeps the ids of stored objects in one list, normally newest in front, and answers questions
 * about them by asking GlobalData for the item behind each id. Storing and taking out keep that
 * order, on which find relies for the newest of a kind and choose, reading backwards, for the
 * oldest. Counts are worked out anew at each call, so there is no second tally to keep in step.
 */
#include "Game/Goods/Warehouse/StoredObjects.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Goods/Warehouse/LRUWarehouseDataListUtil.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"

#include <algorithm>
#include <set>

namespace
{
int itemOf(int objectId)
{
    return GlobalData::instance()->getObjectItemIdByOid(objectId);
}

/// Without its machine nobody could ever collect the order.
bool isBusyWithOrder(int objectId)
{
    const AreaData* const record = GlobalData::instance()->getAreaData(objectId);
    CBatchProducingContext* const orders = controllers()->getBatchProducingController()->getContext();
    return record && orders->getStateByBatchId(record->getStringValue("batch_id"));
}
}

bool StoredObjects::store(int objectId)
{
    return !LRUWarehouseDataListUtil::adjustSortedList(objectId, m_ids);
}

bool StoredObjects::takeOut(int objectId)
{
    if (!m_ids.remove(objectId))
        return false;
    // itemOf asks GlobalData and not the list, so it can be called after the removal.
    if (const int next = find(itemOf(objectId)))
        store(next);
    return true;
}

void StoredObjects::choose(int itemId, int count, std::vector<int>& objectIds) const
{
    // From the back, so with 9, 7, 5 of one item and a count of 2 it appends 5, then 7.
    for (auto object = m_ids.rbegin(); object != m_ids.rend() && count > 0; ++object)
        if (itemOf(*object) == itemId && !isBusyWithOrder(*object))
        {
            objectIds.push_back(*object);
            --count;
        }
}

std::vector<int> StoredObjects::takeOutFirst(int itemId, int count)
{
    std::vector<int> taken;
    // Chosen first and removed afterwards, because choose is still walking the list while it
    // picks.
    choose(itemId, count, taken);
    for (const int objectId : taken)
        m_ids.remove(objectId);
    return taken;
}

int StoredObjects::countPlaces() const
{
    int places = 0;
    std::set<int> stacks;
    // insert tells whether the stack is new: three objects of one stacking item and two that don't
    // stack make 1 + 2 = 3 places.
    for (const int objectId : m_ids)
        if (const StoreData* const item = GlobalData::instance()->getStoreData(itemOf(objectId)))
            places += !item->isStack() || stacks.insert(item->getId()).second;
    return places;
}

int StoredObjects::count(int itemId) const
{
    return static_cast<int>(
        std::ranges::count_if(m_ids, [itemId](int objectId) { return itemOf(objectId) == itemId; }));
}

int StoredObjects::getStack(int itemId) const
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    if (!item)
        return 0;
    return item->isStack() ? count(itemId) : find(itemId) != 0;
}

int StoredObjects::find(int itemId) const
{
    const auto found = std::ranges::find_if(m_ids, [itemId](int objectId) { return itemOf(objectId) == itemId; });
    // Objects without a known item also map to 0, so asking for item 0 must not match them.
    return itemId == 0 || found == m_ids.end() ? 0 : *found;
}

std::list<int> StoredObjects::getItems() const
{
    std::set<int> items;
    for (const int objectId : m_ids)
        items.insert(itemOf(objectId));
    items.erase(0);
    return {items.begin(), items.end()};
}

void StoredObjects::saveOrder(const std::string& path) const
{
    LRUWarehouseDataListUtil::saveStorageDataByList(path, m_ids);
}

void StoredObjects::loadOrder(const std::string& path)
{
    LRUWarehouseDataListUtil::loadStorageDataToList(path, m_ids);
}
