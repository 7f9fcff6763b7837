#pragma once

#include "Engine/Base/Signal.h"
#include "Game/Farm/Map/Roads/RoadPondInfo.h"
#include "Library/Threading/QMMutex.h"

#include <map>
#include <string>
#include <vector>

class AreaBase;

/// Knows which roads, ponds, helipad and pet house are connected, and where a walker can go. The tables are built anew
/// at the first question after a change. Path searches look into them from worker threads.
class PetConnectCheck : public engine::has_slots
{
public:
    static PetConnectCheck* sharedInstance();
    PetConnectCheck();

    void update(int objectId, const std::string& action);
    void updateRoadsAndPondsMoved(AreaData* record);
    void updateConnect();

    bool isOidConnect(int objectIdA, int objectIdB, bool withPonds);
    bool isAreaConnect(AreaBase* a, AreaBase* b, bool withPonds);
    bool isHelipadPetConnect(bool withPonds);
    bool isPosConnect(int x0, int y0, int x1, int y1, bool withPonds);
    bool isPosAreaConnect(int x, int y, AreaBase* object, bool withPonds);
    bool checkConnectTags(int a, int b, bool withPonds);
    void getTagsByOid(int objectId, std::vector<int>& tags);
    void getTagsByPos(int x, int y, std::vector<int>& tags, bool withPonds, bool onlyPonds);
    /// With a negative second tile: whether one can stand on the first.
    bool isValidPos(int x0, int y0, int x1, int y1, bool withPonds, bool onlyPonds);
    /// The same, with the tables as the main thread's last question left them. Any thread.
    bool isValidPosInTables(int x0, int y0, int x1, int y1, bool withPonds, bool onlyPonds);
    bool isSinglePosValid(int x, int y, bool withPonds, bool onlyPonds);
    bool isInWater(int x, int y);
    /// The middle of the piece that has the tile. Any thread.
    MapPoint convertToCenter(int x, int y, bool withPonds, bool onlyPonds);
    int getItemIdByPos(int x, int y);

    // Where to walk. (-1, -1) for nowhere.

    MapPoint getNearbyPos(int x, int y, int targetX, int targetY, bool withPonds, bool onlyPonds);
    MapPoint getWanderingPos(int x, int y, bool withPonds, bool onlyPonds);
    MapPoint getWanderingPosByArea(AreaBase* object, bool withPonds, bool onlyPonds);
    MapPoint getWanderingConnectPondPos(int x, int y);
    MapPoint getNearestPondPos(int x, int y);
    MapPoint getBuildStartPos(bool petHouse);

    // For scripts: tags as "[5,12]"

    std::string getConnectedRoads(AreaBase* object);
    /// Empty when the tile has none.
    std::string getCurrTags(int x, int y);
    engine::Rect getRectOfTag(int tag);
    AreaBase* getAreaBaseByKind(const char* kind);
    AreaBase* getAreaBaseByOid(int objectId);
    AreaData* getAreaByOid(int objectId);
    bool isValidPond(AreaData* record);
    bool isValidObject(AreaData* record, bool withPonds);
    bool isPetHouseOrHeliPad(AreaData* record);
    bool isPosOids(int, int) { return false; }
    void clear() {}

protected:
    void getAllRoadsAndPonds();
    void updatePetHeliEdited();
    void updateConnectedRelations();
    MapPoint getRandomPosByConnTag(const RoadPondInfo::Groups& groups, int tag, bool roadsOnly, bool pondsOnly);

    bool m_isDirty = true;
    RoadPondInfo::Groups m_onlyRoads;
    RoadPondInfo::Groups m_roadsPonds;
    RoadPondInfo::Groups m_onlyPonds;
    std::map<int, RoadPondInfo> m_infos; ///< by tag
    std::map<int, int> m_waterTiles;     ///< tags by tile
    std::map<int, int> m_roadTiles;
    Zentik::QMMutex m_mutex; ///< for the tables
};
