/*
 * Declares a dropdown's data source that keeps its own copy of the words.
 */
#pragma once

#include "Game/UI/Menu/CDropdownMenu.h"

#include <string>
#include <vector>

namespace engine
{
class Node;
struct Rect;
struct Size;
}

/// The recent keywords under the gift box's search field.
class CGiftBoxFreeGiftLayerHistoryData : public CDropdownMenuData
{
public:
    bool init(const std::vector<std::string>& words, const engine::Size& itemSize, const std::string& background,
              const engine::Rect& capInsets);
    // Changes the data only; rows already built stay until the menu recreates them, which
    // onTextFieldDetachWithIME asks for.
    void setHistory(const std::vector<std::string>& words);
    engine::Node* dropdownMenuItemAtIndex(unsigned index, const engine::Size& itemSize, CDropdownMenu* menu) override;

private:
    std::vector<std::string> m_words;
};
