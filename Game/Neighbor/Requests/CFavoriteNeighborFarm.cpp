/*
 * A request whose constructor and reply handler hold only the NOT_BUILT_YET marker, with no state
 * between them.
 */
#include "Game/Neighbor/Requests/CFavoriteNeighborFarm.h"

#include "Engine/Platform/NotBuiltYet.h"

CFavoriteNeighborFarm::CFavoriteNeighborFarm(const char*, bool)
{
    NOT_BUILT_YET;
}

void CFavoriteNeighborFarm::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
