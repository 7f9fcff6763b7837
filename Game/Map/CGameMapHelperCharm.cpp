/*
 * The charm part of the map helper: its methods run the NOT_BUILT_YET marker, change no road's
 * charm and report 0.
 */
#include "Game/Map/CGameMapHelper.h"

#include "Engine/Platform/NotBuiltYet.h"

int CGameMapHelper::updateRoadReceivedCharmByObj(AreaBase*, std::vector<AreaBase*>*, bool)
{
    NOT_BUILT_YET;
    return 0;
}

// A literal 0 selects this overload, while nullptr selects the one that takes an area.
int CGameMapHelper::updateRoadReceivedCharmByObj(int, std::vector<AreaBase*>*, bool)
{
    NOT_BUILT_YET;
    return 0;
}

void CGameMapHelper::updateRoadCharmPoint(AreaBase*)
{
    NOT_BUILT_YET;
}

void CGameMapHelper::updateAllRoadCharmPoint(int)
{
    NOT_BUILT_YET;
}

// The vector comes back as it was passed, with no roads added and none removed.
void CGameMapHelper::findRoadsInCharmZone(std::vector<AreaBase*>&, AreaBase*)
{
    NOT_BUILT_YET;
}

void CGameMapHelper::findRoadsInCharmZone(std::vector<AreaBase*>&, int)
{
    NOT_BUILT_YET;
}
