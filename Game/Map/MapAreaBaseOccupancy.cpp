/*
 * Holds the part of MapAreaBase that deals with objects on tiles; the geometry part is in
 * MapAreaBase.cpp. Lookups answer null and collision tests false after the NOT_BUILT_YET marker.
 */
#include "Game/Map/MapAreaBase.h"

#include "Engine/Platform/NotBuiltYet.h"

void MapAreaBase::addObject(AreaBase*)
{
    NOT_BUILT_YET;
}

void MapAreaBase::addObjToMapArea(AreaBase*)
{
    NOT_BUILT_YET;
}

void MapAreaBase::removeObject(AreaBase*)
{
    NOT_BUILT_YET;
}

void MapAreaBase::removeObjFromMapArea(AreaBase*)
{
    NOT_BUILT_YET;
}

// Zero is also the first index of a list, so it does not signal an absent object.
int MapAreaBase::getObjOrderIndex(AreaBase*)
{
    NOT_BUILT_YET;
    return 0;
}

void MapAreaBase::initHashMap()
{
    NOT_BUILT_YET;
}

void MapAreaBase::releaseHashMap()
{
    NOT_BUILT_YET;
}

void MapAreaBase::clearHashMap()
{
    NOT_BUILT_YET;
}

void MapAreaBase::addObjToHashMap(AreaBase*, bool)
{
    NOT_BUILT_YET;
}

void MapAreaBase::removeObjFromHashMap(AreaBase*)
{
    NOT_BUILT_YET;
}

AreaBase* MapAreaBase::getObjInHashMap(int, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaItem* MapAreaBase::getAreaItemInHashMap(int, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool MapAreaBase::isCollision(AreaBase*, std::set<AreaBase*>*, bool)
{
    NOT_BUILT_YET;
    return false;
}

// The set and the AreaBase** are not written, so callers should initialise what they point to.
bool MapAreaBase::isObjCollisonInHashMap(AreaBase*, std::set<AreaBase*>*, AreaBase**, bool)
{
    NOT_BUILT_YET;
    return false;
}

bool MapAreaBase::isObjCollisonInHashMapConsideSeed(AreaBase*, AreaBase**, bool)
{
    NOT_BUILT_YET;
    return false;
}

// Entries already in the map stay as they were.
bool MapAreaBase::getCollisionCountMap(AreaBase*, std::map<AreaBase*, int>&)
{
    NOT_BUILT_YET;
    return false;
}

AreaBase* MapAreaBase::findOverlappedFence(int, int, AreaBase*)
{
    NOT_BUILT_YET;
    return nullptr;
}
