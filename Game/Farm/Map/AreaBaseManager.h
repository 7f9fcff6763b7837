#pragma once

#include "Engine/Base/Object.h"

#include <map>
#include <set>
#include <unordered_map>
#include <vector>

class AreaBase;
class AreaData;

/// Makes a farm's map objects from their records, and keeps them. One for each farm that is kept while another is
/// shown.
class AreaBaseManager
{
public:
    /// 0 is the farm on screen.
    static AreaBaseManager* sharedInstance(int scene);

    /// Makes the object at the first call. Null without a record.
    AreaBase* getAreaBase(int objectId);
    AreaBase* getAreaBase(AreaData* record);
    AreaBase* getAreaBaseWithoutCreating(int objectId);
    void removeAreaBase(AreaBase* object);
    void removeAllAreaBase();
    /// Takes all parts off their bases and all objects off the map, and the other way round.
    void detachAll();
    void retachAll();
    /// A new record in the present farm's data. Null for an unknown item.
    AreaData* getAreaDataByItemId(int itemId);

    // Roads, by item id

    void addAreaBaseToRoads(AreaBase* object);
    void removeAreaBaseFromRoads(AreaBase* object);
    void clearRoadsMap();
    /// Whether the object takes charm: a road, or a visible pond.
    bool isLandscapeAreaBase(int objectId, int itemId);
    void getLandscapeAreaBases(std::vector<AreaBase*>& objects);
    void getRoadsAreaBases(std::vector<AreaBase*>& objects, std::vector<int>& counts);
    int getRoadsCount();
    std::map<int, std::set<AreaBase*>> getRoadsAreaBasesMap() const { return m_roadsMap; }

    /// Chooses the class by the record's area type, kind and item. Null for what can't stand on a map.
    AreaBase* objFactory(AreaData* record);

private:
    std::map<int, std::set<AreaBase*>> m_roadsMap;
    std::unordered_map<int, engine::Ref<AreaBase>> m_areaBases; ///< by object id
};
