/*
 * Declares the source of a drop-down's search rows. init takes the row count, size and background,
 * and dropdownMenuItemAtIndex supplies the node for one index.
 */
#pragma once

#include "Game/UI/Menu/CDropdownMenu.h"

#include <string>

namespace engine
{
class Node;
struct Rect;
struct Size;
}

/// Feeds the recent cookbook keywords to their drop-down.
class CCookbookSearchHistoryData : public CDropdownMenuData
{
public:
    bool init(unsigned itemCount, const engine::Size& itemSize, const std::string& background,
              const engine::Rect& capInsets);
    engine::Node* dropdownMenuItemAtIndex(unsigned index, const engine::Size& itemSize, CDropdownMenu* menu) override;
};
