/*
 * A request whose constructor and reply handler hold only the NOT_BUILT_YET marker.
 */
#include "Game/Neighbor/Requests/LikeNeighborFarm.h"

#include "Engine/Platform/NotBuiltYet.h"

// Three strings of one type: the compiler does not notice if two are swapped.
LikeNeighborFarm::LikeNeighborFarm(const std::string&, const std::string&, const std::string&)
{
    NOT_BUILT_YET;
}

void LikeNeighborFarm::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
