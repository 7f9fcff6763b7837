#include "Game/Kitchen/CCookbookSearchHistoryData.h"

#include "Engine/Platform/NotBuiltYet.h"

bool CCookbookSearchHistoryData::init(unsigned int, const engine::Size&, const std::string&, const engine::Rect&)
{
    NOT_BUILT_YET;
    return false;
}

engine::Node* CCookbookSearchHistoryData::dropdownMenuItemAtIndex(unsigned int, const engine::Size&, CDropdownMenu*)
{
    NOT_BUILT_YET;
    return nullptr;
}
