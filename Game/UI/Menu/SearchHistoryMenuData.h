#pragma once

#include "Game/UI/Menu/CDropdownMenu.h"

class CSearchHistory;

/// Feeds a drop-down list with the words that the player searched for last.
class SearchHistoryMenuData : public CDropdownMenuData
{
public:
    bool init(unsigned count, const engine::Size& itemSize, const std::string& frame, const engine::Rect& capInsets);
    /// All words, for a list under a search box of that size. False without any.
    bool initForBox(const engine::Size& box);

    engine::Node* dropdownMenuItemAtIndex(unsigned index, const engine::Size& itemSize, CDropdownMenu* menu) override;

protected:
    virtual const CSearchHistory& getHistory() const = 0;
};
