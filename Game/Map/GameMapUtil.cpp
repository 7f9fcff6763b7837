/*
 * Picks the closest object from a list, with a condition object to filter it. The condition's type
 * selects the overload of getClosestAreaBase. Every condition answers false and every search gives
 * null, so the two agree: nothing matches and nothing is found.
 */
#include "Game/Map/GameMapUtil.h"

#include "Engine/Platform/NotBuiltYet.h"

// Must stay const, because the searches take their condition by const reference and could not call
// it otherwise.
bool SearchConditon::operator()(AreaBase*) const
{
    NOT_BUILT_YET;
    return false;
}

bool SearchTreeCondition::operator()(AreaBase*) const
{
    NOT_BUILT_YET;
    return false;
}

bool IdleObjsCondition::operator()(AreaBase*) const
{
    NOT_BUILT_YET;
    return false;
}

namespace GameMapUtil
{
// The list is const but holds plain pointers, so the objects themselves are not protected from
// change.
AreaBase* getClosestAreaBase(const std::vector<AreaBase*>&, const MapPosition&, const SearchConditon&)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* getClosestAreaBase(const std::vector<AreaBase*>&, const MapPosition&, const SearchTreeCondition&)
{
    NOT_BUILT_YET;
    return nullptr;
}

AreaBase* getClosestAreaBase(const std::vector<AreaBase*>&, const MapPosition&, const IdleObjsCondition&)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Takes a bool instead of a condition object and has its own name, so it never competes with the
// overloads above. Null must be handled by the caller.
AreaBase* getClosestIdleObjs(const std::vector<AreaBase*>&, const MapPosition&, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}
}
