/*
 * Answers init with false and a request for a dropdown item with null, reading neither the history
 * words nor the sizes passed in.
 */
#include "Game/GiftBoxLayers/CGiftBoxFreeGiftLayerHistoryData.h"

#include "Engine/Platform/NotBuiltYet.h"

bool CGiftBoxFreeGiftLayerHistoryData::init(const std::vector<std::string>&, const engine::Size&, const std::string&,
                                            const engine::Rect&)
{
    NOT_BUILT_YET;
    return false;
}

void CGiftBoxFreeGiftLayerHistoryData::setHistory(const std::vector<std::string>&)
{
    NOT_BUILT_YET;
}

// The index is unsigned, so a negative number passed in becomes a very large one instead of
// failing a check below zero.
engine::Node* CGiftBoxFreeGiftLayerHistoryData::dropdownMenuItemAtIndex(unsigned int, const engine::Size&,
                                                                        CDropdownMenu*)
{
    NOT_BUILT_YET;
    return nullptr;
}
