#pragma once

#include "Engine/Base/Object.h"

#include <map>
#include <vector>

namespace engine
{
class Array;
class Dictionary;
}
class AreaData;

/// The records of all objects of one farm, placed or stored.
class MapData
{
public:
    MapData();
    ~MapData();
    MapData(const MapData&) = delete;
    MapData& operator=(const MapData&) = delete;

    /// Replaces another record of the same object id. False without a record or an object id.
    bool addObject(AreaData* record);
    bool removeObject(AreaData* record);
    bool removeObject(int objectId);
    void clearAll();

    /// The AreaData records in the order in which they came.
    engine::Array* getDataArray() const { return m_dataArray; }
    /// Null when there is none.
    AreaData* getAreaDataByOID(int objectId) const;
    /// How many records the item has.
    int getAreaDataCountByID(int itemId) const;
    /// The object ids of an item, null when it never had any.
    const std::vector<int>* getOidListOfId(int itemId) const;
    void changeItemID(int objectId, int oldItemId, int newItemId);

    /// Whether it is another player's farm that stands in the place of an own one.
    bool isVisited() const { return m_isVisited; }
    void setVisited(bool visited) { m_isVisited = visited; }

    // One counter for all farms. It never goes back, so that farms which stay built keep their ids for themselves.

    /// The first one is 1.
    static int getObjectNumberAndIncrease() { return ++m_nObjectIdNumber; }
    /// New ids come after this one.
    static void setObjectMaxNumber(int number);

private:
    static inline int m_nObjectIdNumber = 0;

    engine::Ref<engine::Array> m_dataArray;
    engine::Ref<engine::Dictionary> m_byObjectId;
    std::map<int, std::vector<int>> m_oidsByItemId;
    bool m_isVisited = false;
};
