/*
 * Serves as the data side of a dropdown of info bars, with neutral answers: init reports false,
 * and the item for any index is null.
 */
#include "Game/UI/InfoBar/CDropdownInfobarsData.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"

bool CDropdownInfobarsData::init(const std::vector<USER_PROPERTY_TYPE>&, const engine::Size&, const std::string&,
                                 const engine::Rect&, unsigned int, float)
{
    NOT_BUILT_YET;
    return false;
}

int CDropdownInfobarsData::getPropertyTypeIdx(USER_PROPERTY_TYPE) const
{
    NOT_BUILT_YET;
    return 0;
}

// CDropdownMenu takes a null item as a failure: it empties its item list, and its init returns
// false.
engine::Node* CDropdownInfobarsData::dropdownMenuItemAtIndex(unsigned int, const engine::Size&, CDropdownMenu*)
{
    NOT_BUILT_YET;
    return nullptr;
}
