#pragma once

#include "Engine/Base/Geometry.h"

#include <map>
#include <set>
#include <vector>

class AreaData;

/// A tile where a walker can stand; (-1, -1) is none.
struct MapPoint
{
    MapPoint() = default;
    MapPoint(int tileX, int tileY) : x(tileX), y(tileY) {}
    float getDistance(const MapPoint& other) const;

    int x = -1;
    int y = -1;
};

/// A strip of pond tiles, while a pond is split around its animals.
struct AreaInfo
{
    int x0 = 0;
    int y0 = 0;
    int x1 = 0;
    int y1 = 0;
    int valid = 0; ///< 1 free, 0 blocked, -1 part of another strip
};

/// One walkable rectangle of tiles and its neighbours. Each has a tag of its own.
class RoadPondInfo
{
public:
    enum PathType
    {
        PathTypeNone = 0,
        PathTypeRoad = 1,
        PathTypeWater = 2,
        PathTypeHelipad = 3,
        PathTypePetHouse = 4
    };

    RoadPondInfo();
    RoadPondInfo(PathType type, int objectId, int itemId, int x0, int x1, int y0, int y1);
    explicit RoadPondInfo(AreaData* record);
    /// Adds what the record gives to the table, by tag.
    static void create(AreaData* record, std::map<int, RoadPondInfo>& infos);
    static void resetNum() { numCurrent = 0; }

    bool tpValid() const { return type != PathTypeNone; }
    bool isRoad() const { return type == PathTypeRoad; }
    bool isWater() const { return type == PathTypeWater; }
    bool isBuild() const { return type == PathTypeHelipad || type == PathTypePetHouse; }
    bool isHelipad() const { return type == PathTypeHelipad; }
    bool isPetHouse() const { return type == PathTypePetHouse; }

    /// They overlap or share an edge; a corner isn't enough.
    bool isConnected(const RoadPondInfo& other) const;
    void insertConnect(const RoadPondInfo& other);
    bool findInRoads(const std::set<int>& group) const;
    bool findInPonds(const std::set<int>& group) const;

    using Groups = std::vector<std::set<int>>;
    void pushOnlyRoads(Groups& groups);
    void pushRoadsPonds(Groups& groups);
    void pushOnlyPonds(Groups& groups);

    engine::Rect getRect() const;
    /// One number for each tile of any farm.
    static int getTileKey(int x, int y) { return x + 65536 * y; }
    /// Enters the tag at every tile where one can walk, by its key.
    void getAllPosToTag(std::map<int, int>& tags) const;
    MapPoint getStartPoint() const;
    MapPoint getCenterPoint() const;
    bool getRandomPoint(MapPoint& point) const;
    bool isValidPos(int x, int y, bool withPonds, bool onlyPonds) const;

    bool isInOnlyRoads = false;
    bool isInRoadsPonds = false;
    bool isInOnlyPonds = false;
    bool isFlipped = false;
    PathType type = PathTypeNone;
    int itemId = 0;
    int objectId = 0;
    int number = 0; ///< the tag
    int x1 = -1;
    int x0 = -1;
    int y1 = -1;
    int y0 = -1;
    std::set<int> roadNeighbours; ///< tags
    std::set<int> pondNeighbours;

private:
    static void initArea(const RoadPondInfo& water, std::map<int, RoadPondInfo>& infos);
    /// Around buildings one walks along the sides, and before the open side in three rows.
    bool isWalkable(int x, int y) const;
    void join(Groups& groups, bool withRoads, bool withPonds) const;

    static inline unsigned short numCurrent = 0;
};
