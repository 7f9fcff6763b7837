#include "Game/Neighbor/CNeighborList.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

CNeighborList* CNeighborList::sharedNeighborList()
{
    static Zentik::Lasting<CNeighborList> one;
    return one.get();
}

NeighborData* CNeighborList::neighbor() const
{
    NOT_BUILT_YET;
    return nullptr;
}
