#pragma once

#include <string>

class StoreData;

namespace engine
{
class Node;
}

/// Chooses the hint of an item and marks icons of items that have one.
class TapTipsUtil
{
public:
    static bool isKitchenProduct(StoreData* item);
    static int getCookbookPageNO(int productId);

    static std::string getTapTips(StoreData* item);
    static std::string getTapTips(int itemId);

    static bool addMessageTipsIcon(engine::Node* icon);
    /// Only for an item with a hint.
    static bool tryAddMessageTipsIcon(engine::Node* icon, int itemId);
};
