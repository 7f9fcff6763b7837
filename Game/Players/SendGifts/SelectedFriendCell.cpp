/*
 * Builds the cell and hands it to engine::autoreleased() together with the result of init().
 */
#include "Game/Players/SendGifts/SelectedFriendCell.h"

SelectedFriendCell* SelectedFriendCell::create(PlayerData* player, engine::Node* node)
{
    auto* const cell = new SelectedFriendCell(player, node);
    return engine::autoreleased(cell, cell->init());
}
