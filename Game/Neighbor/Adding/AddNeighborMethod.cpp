/*
 * Two free functions about the methods of adding a neighbour; their results agree, with no index
 * valid and a count of zero.
 */
#include "Game/Neighbor/Adding/AddNeighborMethod.h"

#include "Engine/Platform/NotBuiltYet.h"

bool gIsAddNeighborMethodValid(unsigned int)
{
    NOT_BUILT_YET;
    return false;
}

int gGetValidAddNeighborMethodCount()
{
    NOT_BUILT_YET;
    return 0;
}
