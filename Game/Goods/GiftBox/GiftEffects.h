#pragma once

namespace engine
{
class Node;
}

class StoreData;

/// What using a gift has come to.
enum class GiftOutcome
{
    Refused, ///< nothing has changed
    Local,   ///< the gift goes, and the server isn't told, or was told in another way
    Saved    ///< the gift goes, and the server is to hear of its use
};

/// Gives the player what so many gifts of one item bring, and says so. Goods for a barn are left to the gift service.
GiftOutcome applyGiftEffect(StoreData& gift, int count, engine::Node* panel);

/// Whether power, rare seeds or cleaning tickets would be wasted now. The player learns why.
bool isGiftRefused(const StoreData& gift, int count);

/// A tip over all panels.
void showGiftTip(const char* text);
