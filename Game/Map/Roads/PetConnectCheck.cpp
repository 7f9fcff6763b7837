/*
 * One shared object answers questions about links between roads, ponds and buildings. Tests answer
 * false, object lookups null, and positions come back value-initialised, after the NOT_BUILT_YET
 * marker. Results travel in two ways: as return values, or through vectors that the caller passes
 * by reference.
 */
#include "Game/Map/Roads/PetConnectCheck.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Map/Roads/RoadPondInfo.h"
#include "Library/Util/Lasting.h"

PetConnectCheck* PetConnectCheck::sharedInstance()
{
    // The first call builds the holder; the calls after it return the pointer from that same
    // holder, so state kept in the object is shared by all callers.
    static Zentik::Lasting<PetConnectCheck> one;
    return one.get();
}

PetConnectCheck::PetConnectCheck()
{
    NOT_BUILT_YET;
}

void PetConnectCheck::update(int, const std::string&)
{
    NOT_BUILT_YET;
}

void PetConnectCheck::updateRoadsAndPondsMoved(AreaData*)
{
    NOT_BUILT_YET;
}

void PetConnectCheck::updateConnect()
{
    NOT_BUILT_YET;
}

// Takes two ints and a flag, just like checkConnectTags(), so the compiler cannot notice when
// object ids and tags are mixed up.
bool PetConnectCheck::isOidConnect(int, int, bool)
{
    NOT_BUILT_YET;
    return false;
}

bool PetConnectCheck::isAreaConnect(AreaBase*, AreaBase*, bool)
{
    NOT_BUILT_YET;
    return false;
}

bool PetConnectCheck::isHelipadPetConnect(bool)
{
    NOT_BUILT_YET;
    return false;
}

bool PetConnectCheck::isPosConnect(int, int, int, int, bool)
{
    NOT_BUILT_YET;
    return false;
}

bool PetConnectCheck::isPosAreaConnect(int, int, AreaBase*, bool)
{
    NOT_BUILT_YET;
    return false;
}

bool PetConnectCheck::checkConnectTags(int, int, bool)
{
    NOT_BUILT_YET;
    return false;
}

// The vector is neither cleared nor filled. A caller that reuses one still finds its old entries,
// for example two tags from before stay two.
void PetConnectCheck::getTagsByOid(int, std::vector<int>&)
{
    NOT_BUILT_YET;
}

void PetConnectCheck::getTagsByPos(int, int, std::vector<int>&, bool, bool)
{
    NOT_BUILT_YET;
}

bool PetConnectCheck::isValidPos(int, int, int, int, bool, bool)
{
    NOT_BUILT_YET;
    return false;
}

bool PetConnectCheck::isSinglePosValid(int, int, bool, bool)
{
    NOT_BUILT_YET;
    return false;
}

bool PetConnectCheck::isInWater(int, int)
{
    NOT_BUILT_YET;
    return false;
}

// Value-initialised, as are the other MapPoint results below, so the point carries no sign of
// success or failure.
MapPoint PetConnectCheck::convertToCenter(int, int, bool, bool)
{
    NOT_BUILT_YET;
    return {};
}

// Zero for any position.
int PetConnectCheck::getItemIdByPos(int, int)
{
    NOT_BUILT_YET;
    return 0;
}

MapPoint PetConnectCheck::getNearbyPos(int, int, int, int, bool, bool)
{
    NOT_BUILT_YET;
    return {};
}

MapPoint PetConnectCheck::getWanderingPos(int, int, bool, bool)
{
    NOT_BUILT_YET;
    return {};
}

MapPoint PetConnectCheck::getWanderingPosByArea(AreaBase*, bool, bool)
{
    NOT_BUILT_YET;
    return {};
}

MapPoint PetConnectCheck::getWanderingConnectPondPos(int, int)
{
    NOT_BUILT_YET;
    return {};
}

MapPoint PetConnectCheck::getNearestPondPos(int, int)
{
    NOT_BUILT_YET;
    return {};
}

MapPoint PetConnectCheck::getBuildStartPos(bool)
{
    NOT_BUILT_YET;
    return {};
}

std::string PetConnectCheck::getConnectedRoads(AreaBase*)
{
    NOT_BUILT_YET;
    return {};
}

std::string PetConnectCheck::getCurrTags(int, int)
{
    NOT_BUILT_YET;
    return {};
}

engine::Rect PetConnectCheck::getRectOfTag(int)
{
    NOT_BUILT_YET;
    return {};
}

// Null for any kind, so the result must be tested before it is used.
AreaBase* PetConnectCheck::getAreaBaseByKind(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void PetConnectCheck::getAllRoadsAndPonds()
{
    NOT_BUILT_YET;
}

void PetConnectCheck::updatePetHeliEdited()
{
    NOT_BUILT_YET;
}

void PetConnectCheck::updateConnectedRelations()
{
    NOT_BUILT_YET;
}

// The groups come in by const reference: they are not copied for the call and cannot be changed
// through it.
MapPoint PetConnectCheck::getWanderingPosByConnTag(const RoadPondInfo::Groups&, int)
{
    NOT_BUILT_YET;
    return {};
}

MapPoint PetConnectCheck::getRandomPosByConnTag(const RoadPondInfo::Groups&, int, bool, bool)
{
    NOT_BUILT_YET;
    return {};
}

AreaBase* PetConnectCheck::getAreaBaseByOid(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Returns AreaData, whereas getAreaBaseByOid() above returns AreaBase for the same kind of
// argument; both are null here.
AreaData* PetConnectCheck::getAreaByOid(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool PetConnectCheck::isValidPond(AreaData*)
{
    NOT_BUILT_YET;
    return false;
}

bool PetConnectCheck::isValidObject(AreaData*, bool)
{
    NOT_BUILT_YET;
    return false;
}

bool PetConnectCheck::isPetHouseOrHeliPad(AreaData*)
{
    NOT_BUILT_YET;
    return false;
}
