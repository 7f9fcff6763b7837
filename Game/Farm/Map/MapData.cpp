/*
 * Holds the records of a farm in three views that must agree: an array in order of arrival, a
 * dictionary by object id, and lists of object ids by item. Adding and removing keep these and the
 * warehouse's plug-in data in step, so changes have to go through these methods.
 */
#include "Game/Farm/Map/MapData.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/Objects/AreaData.h"

#include <algorithm>

MapData::MapData() : m_dataArray(engine::Array::create()), m_byObjectId(engine::Dictionary::create()) {}

MapData::~MapData() = default;

bool MapData::addObject(AreaData* record)
{
    const int objectId = record ? record->getObjectId() : 0;
    if (objectId == 0)
        return false;
    AreaData* const present = getAreaDataByOID(objectId);
    if (present == record)
        return true;
    // Otherwise the old record would stay in the array, and its id would be listed twice.
    if (present)
        removeObject(present);

    m_byObjectId->setObject(record, objectId);
    m_dataArray->addObject(record);
    std::vector<int>& objectIds = m_oidsByItemId[record->getId()];
    objectIds.push_back(objectId);
    controllers()->getWarehouseController()->addPlugInData(record->getId(), &objectIds);
    return true;
}

bool MapData::removeObject(AreaData* record)
{
    const int objectId = record ? record->getObjectId() : 0;
    // Holds the record, since the containers let go of it below and its item id is still needed.
    const engine::Ref<AreaData> present(getAreaDataByOID(objectId));
    if (!present)
        return false;
    m_dataArray->removeObject(present);
    m_byObjectId->removeObjectForKey(objectId);

    const auto found = m_oidsByItemId.find(present->getId());
    if (found == m_oidsByItemId.end())
        return true;
    std::vector<int>& objectIds = found->second;
    const auto place = std::find(objectIds.begin(), objectIds.end(), objectId);
    if (place != objectIds.end())
        objectIds.erase(place);
    // The emptied list stays in the map, so pointers to it remain valid.
    if (objectIds.empty())
        controllers()->getWarehouseController()->removePlugInData(present->getId());
    return true;
}

bool MapData::removeObject(int objectId)
{
    return removeObject(getAreaDataByOID(objectId));
}

void MapData::clearAll()
{
    m_dataArray->removeAll();
    m_byObjectId->removeAll();
    // Runs before the lists go, whose addresses the controller was given.
    controllers()->getWarehouseController()->clearPlugInData();
    m_oidsByItemId.clear();
}

AreaData* MapData::getAreaDataByOID(int objectId) const
{
    return static_cast<AreaData*>(m_byObjectId->objectForKey(objectId));
}

int MapData::getAreaDataCountByID(int itemId) const
{
    const std::vector<int>* const objectIds = getOidListOfId(itemId);
    return objectIds ? static_cast<int>(objectIds->size()) : 0;
}

const std::vector<int>* MapData::getOidListOfId(int itemId) const
{
    const auto found = m_oidsByItemId.find(itemId);
    return found == m_oidsByItemId.end() ? nullptr : &found->second;
}

void MapData::changeItemID(int objectId, int oldItemId, int newItemId)
{
    const auto found = m_oidsByItemId.find(oldItemId);
    if (found == m_oidsByItemId.end())
        return;
    // Removal looks under the record's own item id, so that must change along with this.
    std::erase(found->second, objectId);
    m_oidsByItemId[newItemId].push_back(objectId);
}

void MapData::setObjectMaxNumber(int number)
{
    // With the counter at 40, a number of 25 changes nothing and 41 comes next.
    m_nObjectIdNumber = std::max(m_nObjectIdNumber, number);
}
