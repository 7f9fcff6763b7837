#pragma once

#include "Game/UI/Menu/CDropdownMenu.h"

/// The last search keywords as rows of a drop-down list.
class CNeighborSearchHistoryData : public CDropdownMenuData
{
public:
    bool init(unsigned rows, const engine::Size& rowSize, const std::string& frameName, const engine::Rect& capInsets);

    engine::Node* dropdownMenuItemAtIndex(unsigned index, const engine::Size& itemSize, CDropdownMenu* menu) override;
};
