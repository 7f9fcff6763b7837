#pragma once

#include "Game/Common/USER_PROPERTY_TYPE.h"
#include "Game/UI/Menu/CDropdownMenu.h"

#include <string>
#include <vector>

/// Feeds the dropdown list of a counter group with its counters.
class CDropdownInfobarsData : public CDropdownMenuData
{
public:
    bool init(const std::vector<USER_PROPERTY_TYPE>& types, const engine::Size& itemSize, const std::string& frame,
              const engine::Rect& capInsets, unsigned columns, float barScale);

    const std::vector<USER_PROPERTY_TYPE>& getPropertyTypes() const { return propertyTypes; }
    void setPropertyTypes(const std::vector<USER_PROPERTY_TYPE>& types) { propertyTypes = types; }
    /// The index must exist.
    USER_PROPERTY_TYPE getPropertyType(unsigned index) const { return propertyTypes[index]; }
    /// -1 for a type that isn't listed.
    int getPropertyTypeIdx(USER_PROPERTY_TYPE type) const;

    engine::Node* dropdownMenuItemAtIndex(unsigned index, const engine::Size& itemSize, CDropdownMenu* menu) override;

protected:
    std::vector<USER_PROPERTY_TYPE> propertyTypes;
    float barScale = 1;
};
