#include "Game/Fishing/Panels/CFishingBaitTradeHistoryData.h"

#include "Engine/Platform/NotBuiltYet.h"

bool CFishingBaitTradeHistoryData::init(unsigned int, const engine::Size&, const std::string&, const engine::Rect&)
{
    NOT_BUILT_YET;
    return false;
}

engine::Node* CFishingBaitTradeHistoryData::dropdownMenuItemAtIndex(unsigned int, const engine::Size&, CDropdownMenu*)
{
    NOT_BUILT_YET;
    return nullptr;
}
