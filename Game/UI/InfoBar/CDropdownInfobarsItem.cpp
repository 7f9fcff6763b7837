/*
 * Represents one property as a line of a dropdown; create gives null and both init methods give
 * false, so no line comes out of it.
 */
#include "Game/UI/InfoBar/CDropdownInfobarsItem.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"

CDropdownInfobarsItem* CDropdownInfobarsItem::create(USER_PROPERTY_TYPE, const engine::Size&, float)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CDropdownInfobarsItem::init(USER_PROPERTY_TYPE, const engine::Size&, float)
{
    NOT_BUILT_YET;
    return false;
}

// Colour and opacity are the two calls by which a dropdown marks a touched line; here both run the
// marker only.
void CDropdownInfobarsItem::setColor(const engine::Color3B&)
{
    NOT_BUILT_YET;
}

void CDropdownInfobarsItem::setOpacity(uint8_t)
{
    NOT_BUILT_YET;
}

bool CDropdownInfobarsItem::initInforBar(float)
{
    NOT_BUILT_YET;
    return false;
}
