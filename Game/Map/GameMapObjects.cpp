/*
 * Converts between coordinates, looks up map objects and tests them for collisions. Conversions
 * give default-built values, look-ups give null or 0, and tests give false, whatever is passed.
 * Several methods also have reference or pointer outputs, and those keep what the caller put in
 * them. Geometry.h and MapPosition.h supply the full types that returning by value needs.
 */
#include "Game/Map/GameMap.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Map/MapPosition.h"

// Overloaded on the coordinate type: map positions come here and engine::Point values go to the
// next one.
engine::Point GameMap::convertToScreen(const MapPosition&)
{
    NOT_BUILT_YET;
    return {};
}

engine::Point GameMap::convertToScreen(const engine::Point&)
{
    NOT_BUILT_YET;
    return {};
}

// Not an inverse of convertToScreen: any point gives the same default position, so a round trip
// loses the start value.
MapPosition GameMap::convertToMap(const engine::Point&)
{
    NOT_BUILT_YET;
    return {};
}

engine::Point GameMap::convertToMainMapScreen(const engine::Point&)
{
    NOT_BUILT_YET;
    return {};
}

MapPosition GameMap::convertToMainMapArea(const engine::Point&)
{
    NOT_BUILT_YET;
    return {};
}

engine::Point GameMap::getVertex(int)
{
    NOT_BUILT_YET;
    return {};
}

bool GameMap::isRectInMap(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

engine::Point GameMap::adjustPosition(const MapPosition&, AreaBase*)
{
    NOT_BUILT_YET;
    return {};
}

// 0 is also a valid first index, so it can't serve as proof that the object is on the map.
int GameMap::getObjOrderIndex(AreaBase*)
{
    NOT_BUILT_YET;
    return 0;
}

// Null for every pair of coordinates, as getAreaItemInHashMap is. Test either result before
// following it.
AreaBase* GameMap::getObjInHashMap(int, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaItem* GameMap::getAreaItemInHashMap(int, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool GameMap::isMapPositionInLockTile(int, int)
{
    NOT_BUILT_YET;
    return false;
}

void GameMap::tryAdd(AreaBase*)
{
    NOT_BUILT_YET;
}

void GameMap::addObjToMap(AreaBase*)
{
    NOT_BUILT_YET;
}

// The index is unsigned, so a negative int turns into a huge one: -1 becomes 18446744073709551615
// where size_t has 64 bits. Check for "not found" before calling.
void GameMap::removeObjFromMap(size_t)
{
    NOT_BUILT_YET;
}

void GameMap::addObjectToMapArea(AreaBase*)
{
    NOT_BUILT_YET;
}

void GameMap::removeObjectFromMapArea(AreaBase*)
{
    NOT_BUILT_YET;
}

void GameMap::updateAllObjectPosition()
{
    NOT_BUILT_YET;
}

void GameMap::setFloatingObjOpacity(int)
{
    NOT_BUILT_YET;
}

void GameMap::onAreaBaseExit(AreaBase*)
{
    NOT_BUILT_YET;
}

void GameMap::addObject(AreaBase*)
{
    NOT_BUILT_YET;
}

void GameMap::removeAreaBase(AreaBase*)
{
    NOT_BUILT_YET;
}

// Takes the general engine::Object, while removeAreaBase takes an AreaBase.
void GameMap::removeObject(engine::Object*)
{
    NOT_BUILT_YET;
}

// Returns null, so check it before passing it on to saveActionForAddObject.
AreaData* GameMap::addNewAreaData(AreaBase*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void GameMap::saveActionForAddObject(AreaData*, engine::Dictionary*)
{
    NOT_BUILT_YET;
}

void GameMap::linkAreaBaseToBatchProducingState(AreaBase*)
{
    NOT_BUILT_YET;
}

void GameMap::showBuildingAreaCantPlaceTip()
{
    NOT_BUILT_YET;
}

// The set and the second object are outputs passed by pointer, and they are left as they were.
// Initialise both before the call, or reading them afterwards gives stale or undefined values.
bool GameMap::isCollision(AreaBase*, std::set<AreaBase*>*, AreaBase**)
{
    NOT_BUILT_YET;
    return false;
}

bool GameMap::isCollisionForJump(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

// The map comes by reference and isn't cleared, so counts from an earlier call would still be in
// it.
bool GameMap::getCollisionCountMap(AreaBase*, std::map<AreaBase*, int>&)
{
    NOT_BUILT_YET;
    return false;
}

// False for any object, which a caller reads as being outside the boundary.
bool GameMap::isInBoundry(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

// Works on the caller's own position by non-const reference. Pass a copy if the original value is
// still needed.
void GameMap::stardardMapPosition(MapPosition&)
{
    NOT_BUILT_YET;
}

bool GameMap::checkForGreenHouseCollision(AreaBase*, AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}
