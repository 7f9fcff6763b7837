/*
 * Defines the value types MapPoint and RoadPondInfo with neutral results: false for tests, 0 for
 * the distance and value-initialised objects for shapes and points. Maps and groups come in by
 * reference and are left as they were.
 */
#include "Game/Map/Roads/RoadPondInfo.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

float MapPoint::getDistance(const MapPoint&) const
{
    NOT_BUILT_YET;
    return 0;
}

// std::map::operator[] needs a default constructor to make a value for a new key, so code that
// indexes a map of RoadPondInfo that way depends on this one.
RoadPondInfo::RoadPondInfo()
{
    NOT_BUILT_YET;
}

// After the PathType come six ints in a row; swapped arguments still compile.
RoadPondInfo::RoadPondInfo(RoadPondInfo::PathType, int, int, int, int, int, int)
{
    NOT_BUILT_YET;
}

RoadPondInfo::RoadPondInfo(AreaData*)
{
    NOT_BUILT_YET;
}

void RoadPondInfo::create(AreaData*, std::map<int, RoadPondInfo>&)
{
    NOT_BUILT_YET;
}

bool RoadPondInfo::isConnected(const RoadPondInfo&) const
{
    NOT_BUILT_YET;
    return false;
}

void RoadPondInfo::insertConnect(const RoadPondInfo&)
{
    NOT_BUILT_YET;
}

bool RoadPondInfo::findInRoads(const std::set<int>&) const
{
    NOT_BUILT_YET;
    return false;
}

bool RoadPondInfo::findInPonds(const std::set<int>&) const
{
    NOT_BUILT_YET;
    return false;
}

void RoadPondInfo::pushOnlyRoads(RoadPondInfo::Groups&)
{
    NOT_BUILT_YET;
}

void RoadPondInfo::pushRoadsPonds(RoadPondInfo::Groups&)
{
    NOT_BUILT_YET;
}

void RoadPondInfo::pushOnlyPonds(RoadPondInfo::Groups&)
{
    NOT_BUILT_YET;
}

engine::Rect RoadPondInfo::getRect() const
{
    NOT_BUILT_YET;
    return {};
}

void RoadPondInfo::getAllPosToTag(std::map<int, int>&) const
{
    NOT_BUILT_YET;
}

MapPoint RoadPondInfo::getStartPoint() const
{
    NOT_BUILT_YET;
    return {};
}

MapPoint RoadPondInfo::getCenterPoint() const
{
    NOT_BUILT_YET;
    return {};
}

// Has two outputs, the bool and the point. On false the point keeps its earlier value, so check
// the result before using it.
bool RoadPondInfo::getRandomPoint(MapPoint&) const
{
    NOT_BUILT_YET;
    return false;
}

bool RoadPondInfo::isValidPos(int, int, bool, bool) const
{
    NOT_BUILT_YET;
    return false;
}

// The first argument may refer to an element of the map. Inserting into a std::map does not move
// its elements, but erasing that element would leave the reference dangling.
void RoadPondInfo::initArea(const RoadPondInfo&, std::map<int, RoadPondInfo>&)
{
    NOT_BUILT_YET;
}
