/*
 * Supplies a dropdown menu with one cell for each property type in its list. init() stores the
 * types and the layout, and the menu then asks for cells by index.
 */
#include "Game/HUD/InfoBar/CDropdownInfobarsData.h"

#include "Game/HUD/InfoBar/CDropdownInfobarsItem.h"

bool CDropdownInfobarsData::init(const std::vector<USER_PROPERTY_TYPE>& types, const engine::Size& itemSize,
                                 const std::string& frame, const engine::Rect& capInsets, unsigned columns, float scale)
{
    setPropertyTypes(types);
    // The count has to match the stored types, because getPropertyType() reads by index without a
    // check.
    setItemCount(static_cast<unsigned>(types.size()));
    setItemSize(itemSize);
    setBGFrameName(frame);
    setBGcapInsets(capInsets);
    setItemColumnCount(columns);
    barScale = scale;
    return true;
}

int CDropdownInfobarsData::getPropertyTypeIdx(USER_PROPERTY_TYPE type) const
{
    const auto found = std::find(propertyTypes.begin(), propertyTypes.end(), type);
    return found == propertyTypes.end() ? -1 : static_cast<int>(found - propertyTypes.begin());
}

engine::Node* CDropdownInfobarsData::dropdownMenuItemAtIndex(unsigned index, const engine::Size& itemSize,
                                                             CDropdownMenu* menu)
{
    const USER_PROPERTY_TYPE type = getPropertyType(index);
    // A cell from the menu's queue is set up again for this type. A new one is made when there is
    // none, when it has another class or when its init() fails.
    auto* const used = menu ? dynamic_cast<CDropdownInfobarsItem*>(menu->dequeueItem()) : nullptr;
    return used && used->init(type, itemSize, barScale) ? used
                                                        : CDropdownInfobarsItem::create(type, itemSize, barScale);
}
