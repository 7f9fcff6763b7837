#include "Game/Neighbor/Requests/GetNeighborData.h"

#include "Engine/Platform/NotBuiltYet.h"

GetNeighborData::GetNeighborData()
{
    NOT_BUILT_YET;
}

void GetNeighborData::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
