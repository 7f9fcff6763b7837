/*
 * A request made from one C string, which is not kept; both bodies hold only the NOT_BUILT_YET
 * marker.
 */
#include "Game/Neighbor/Requests/NotifyInactiveNeighbor.h"

#include "Engine/Platform/NotBuiltYet.h"

NotifyInactiveNeighbor::NotifyInactiveNeighbor(const char*)
{
    NOT_BUILT_YET;
}

void NotifyInactiveNeighbor::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
