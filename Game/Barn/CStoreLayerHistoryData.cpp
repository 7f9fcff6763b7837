#include "Game/Barn/CStoreLayerHistoryData.h"

#include "Game/Barn/BarnController.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Kitchen/CSearchHistoryItem.h"

bool CStoreLayerHistoryData::init(unsigned count, const engine::Size& itemSize, const std::string& frame,
                                  const engine::Rect& capInsets)
{
    setItemCount(count);
    setItemSize(itemSize);
    setBGFrameName(frame);
    setBGcapInsets(capInsets);
    return true;
}

engine::Node* CStoreLayerHistoryData::dropdownMenuItemAtIndex(unsigned index, const engine::Size& itemSize,
                                                              CDropdownMenu* menu)
{
    const std::string& word = controllers()->getBarnController()->getRecentSearchKeyword(index);
    auto* const old = menu ? dynamic_cast<CSearchHistoryItem*>(menu->dequeueItem()) : nullptr;
    if (!old)
        return CSearchHistoryItem::create(word, itemSize, true);
    old->init(word, itemSize, true);
    return old;
}
