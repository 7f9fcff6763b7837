/*
 * Supplies a dropdown menu with its rows, one for each word of a copied list.
 */
#include "Game/Goods/GiftBox/CGiftBoxFreeGiftLayerHistoryData.h"

#include "Game/UI/Menu/CSearchHistoryItem.h"

bool CGiftBoxFreeGiftLayerHistoryData::init(const std::vector<std::string>& words, const engine::Size& itemSize,
                                            const std::string& background, const engine::Rect& capInsets)
{
    setHistory(words);
    setItemSize(itemSize);
    setBGFrameName(background);
    setBGcapInsets(capInsets);
    return true;
}

void CGiftBoxFreeGiftLayerHistoryData::setHistory(const std::vector<std::string>& words)
{
    m_words = words;
    // Kept in step with the words, so that each index below the count has a word.
    setItemCount(static_cast<unsigned>(words.size()));
}

engine::Node* CGiftBoxFreeGiftLayerHistoryData::dropdownMenuItemAtIndex(unsigned index, const engine::Size& itemSize,
                                                                        CDropdownMenu* menu)
{
    if (index >= m_words.size())
        return nullptr;
    // A row from the menu's queue is filled with the new word. If there is none, or it is of
    // another type or its init fails, a new row is made.
    auto* const old = menu ? dynamic_cast<CSearchHistoryItem*>(menu->dequeueItem()) : nullptr;
    if (old && old->init(m_words[index], itemSize, true))
        return old;
    return CSearchHistoryItem::create(m_words[index], itemSize, true);
}
