#include "Game/Barn/CStoreLayerHistoryData.h"

#include "Engine/Platform/NotBuiltYet.h"

bool CStoreLayerHistoryData::init(unsigned int, const engine::Size&, const std::string&, const engine::Rect&)
{
    NOT_BUILT_YET;
    return false;
}

engine::Node* CStoreLayerHistoryData::dropdownMenuItemAtIndex(unsigned int, const engine::Size&, CDropdownMenu*)
{
    NOT_BUILT_YET;
    return nullptr;
}
