#include "Game/Neighbor/ListPanel/CNeighborSearchHistoryData.h"

#include "Engine/Platform/NotBuiltYet.h"

bool CNeighborSearchHistoryData::init(unsigned int, const engine::Size&, const std::string&, const engine::Rect&)
{
    NOT_BUILT_YET;
    return false;
}

engine::Node* CNeighborSearchHistoryData::dropdownMenuItemAtIndex(unsigned int, const engine::Size&, CDropdownMenu*)
{
    NOT_BUILT_YET;
    return nullptr;
}
