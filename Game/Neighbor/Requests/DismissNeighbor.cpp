/*
 * A request with two reply handlers, both holding the NOT_BUILT_YET marker.
 */
#include "Game/Neighbor/Requests/DismissNeighbor.h"

#include "Engine/Platform/NotBuiltYet.h"

DismissNeighbor::DismissNeighbor(const char*, bool)
{
    NOT_BUILT_YET;
}

void DismissNeighbor::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

// A bare nullptr is ambiguous between the two overloads, so cast it to the type meant.
bool DismissNeighbor::process(const char*)
{
    NOT_BUILT_YET;
    return false;
}
