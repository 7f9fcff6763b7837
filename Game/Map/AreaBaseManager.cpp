/*
 * Hands out the one area manager and answers its queries with neutral values. sharedInstance()
 * owns the object through a static holder. The other methods run the NOT_BUILT_YET marker: lookups
 * give null, the road count is 0, and nothing is registered, detached or removed.
 */
#include "Game/Map/AreaBaseManager.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

// The argument picks nothing: 0 and 5 reach the same holder. As a local static it is set up on the
// first call, which C++ guards against concurrent first calls.
AreaBaseManager* AreaBaseManager::sharedInstance(int)
{
    static Zentik::Lasting<AreaBaseManager> one;
    return one.get();
}

// A literal 0 selects this overload, while nullptr selects the one that takes an AreaData.
AreaBase* AreaBaseManager::getAreaBase(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* AreaBaseManager::getAreaBase(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Null, the same answer as from getAreaBase(), so the two can't be told apart by result.
AreaBase* AreaBaseManager::getAreaBaseWithoutCreating(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void AreaBaseManager::removeAreaBase(AreaBase*)
{
    NOT_BUILT_YET;
}

void AreaBaseManager::removeAllAreaBase()
{
    NOT_BUILT_YET;
}

void AreaBaseManager::detachAll()
{
    NOT_BUILT_YET;
}

void AreaBaseManager::retachAll()
{
    NOT_BUILT_YET;
}

AreaData* AreaBaseManager::getAreaDataByItemId(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void AreaBaseManager::addAreaBaseToRoads(AreaBase*)
{
    NOT_BUILT_YET;
}

void AreaBaseManager::removeAreaBaseFromRoads(AreaBase*)
{
    NOT_BUILT_YET;
}

void AreaBaseManager::clearRoadsMap()
{
    NOT_BUILT_YET;
}

bool AreaBaseManager::isLandscapeAreaBase(int, int)
{
    NOT_BUILT_YET;
    return false;
}

void AreaBaseManager::getLandscapeAreaBases(std::vector<AreaBase*>&)
{
    NOT_BUILT_YET;
}

// Both vectors stay as the caller passed them, neither cleared nor filled. Old entries in a reused
// vector are still there afterwards.
void AreaBaseManager::getRoadsAreaBases(std::vector<AreaBase*>&, std::vector<int>&)
{
    NOT_BUILT_YET;
}

int AreaBaseManager::getRoadsCount()
{
    NOT_BUILT_YET;
    return 0;
}
