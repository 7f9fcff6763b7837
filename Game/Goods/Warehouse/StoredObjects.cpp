#include "Game/Goods/Warehouse/StoredObjects.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"

#include <algorithm>
#include <set>

namespace
{
/// Without its machine nobody could ever collect the order.
bool isBusyWithOrder(int objectId)
{
    const AreaData* const record = GlobalData::instance()->getAreaData(objectId);
    CBatchProducingContext* const orders = controllers()->getBatchProducingController()->getContext();
    return record && orders->getStateByBatchId(record->getStringValue("batch_id"));
}
}

int countStoragePlaces(const std::map<int, int>& itemCounts)
{
    int places = 0;
    for (const auto& [itemId, count] : itemCounts)
        if (const StoreData* const item = GlobalData::instance()->getStoreData(itemId))
            places += item->isStack() ? 1 : count;
    return places;
}

int getStoredStack(const std::map<int, int>& itemCounts, int itemId)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    const auto found = itemCounts.find(itemId);
    if (!item || found == itemCounts.end())
        return 0;
    return item->isStack() ? found->second : 1;
}

void reduceStoredItem(std::map<int, int>& itemCounts, int itemId, int count)
{
    const auto found = itemCounts.find(itemId);
    if (found != itemCounts.end() && (found->second -= count) <= 0)
        itemCounts.erase(found);
}

int findStoredObject(const std::list<int>& objects, int itemId)
{
    if (itemId == 0)
        return 0;
    const auto found = std::find_if(objects.begin(), objects.end(),
                                    [itemId](int objectId)
                                    { return GlobalData::instance()->getObjectItemIdByOid(objectId) == itemId; });
    return found == objects.end() ? 0 : *found;
}

std::list<int> getStoredItems(const std::list<int>& objects)
{
    std::set<int> items;
    for (const int objectId : objects)
        items.insert(GlobalData::instance()->getObjectItemIdByOid(objectId));
    items.erase(0);
    return {items.begin(), items.end()};
}

void chooseStoredFirst(const std::list<int>& objects, int itemId, int count, std::vector<int>& objectIds)
{
    for (auto object = objects.rbegin(); object != objects.rend() && count > 0; ++object)
        if (GlobalData::instance()->getObjectItemIdByOid(*object) == itemId && !isBusyWithOrder(*object))
        {
            objectIds.push_back(*object);
            --count;
        }
}
