/*
 * Turns a search history into rows for a drop-down menu, taking rows from the menu's pool before
 * making new ones.
 */
#include "Game/UI/Menu/SearchHistoryMenuData.h"

#include "Game/Common/CSearchHistory.h"
#include "Game/UI/Menu/CSearchHistoryItem.h"

bool SearchHistoryMenuData::init(unsigned count, const engine::Size& itemSize, const std::string& frame,
                                 const engine::Rect& capInsets)
{
    setItemCount(count);
    setItemSize(itemSize);
    setBGFrameName(frame);
    setBGcapInsets(capInsets);
    return true;
}

// An empty history returns false and leaves the earlier settings as they were. A box of 200 by 50
// gives rows of 200 by 70.
bool SearchHistoryMenuData::initForBox(const engine::Size& box)
{
    const size_t count = getHistory().getRecentSearchList().size();
    return count && init(static_cast<unsigned>(count), {box.width, 1.4f * box.height}, "neighbours_shuru.png",
                         {box.width / 4, box.height / 4, box.width / 2, box.height / 2});
}

engine::Node* SearchHistoryMenuData::dropdownMenuItemAtIndex(unsigned index, const engine::Size& itemSize,
                                                             CDropdownMenu* menu)
{
    const std::string& word = getHistory().getRecentSearchKeyword(index);
    // Without a menu, with an empty pool or with a pooled node of another class this is null, and
    // a new row is made.
    auto* const old = menu ? dynamic_cast<CSearchHistoryItem*>(menu->dequeueItem()) : nullptr;
    if (old && old->init(word, itemSize, true))
        return old;
    return CSearchHistoryItem::create(word, itemSize, true);
}
