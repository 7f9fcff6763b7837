#pragma once

#include "Game/UI/Menu/CDropdownMenu.h"

/// Feeds the dropdown with the barn's recent search words.
class CStoreLayerHistoryData : public CDropdownMenuData
{
public:
    bool init(unsigned count, const engine::Size& itemSize, const std::string& frame, const engine::Rect& capInsets);

    engine::Node* dropdownMenuItemAtIndex(unsigned index, const engine::Size& itemSize, CDropdownMenu* menu) override;
};
