/*
 * Adds only a factory to BaseFriendCell, whose constructors and init() it uses unchanged.
 */
#pragma once

#include "Game/Players/SendGifts/BaseFriendCell.h"

namespace engine
{
class Node;
}

class PlayerData;

/// A friend who was chosen.
class SelectedFriendCell : public BaseFriendCell
{
public:
    static SelectedFriendCell* create(PlayerData* player, engine::Node* node);
    using BaseFriendCell::BaseFriendCell;
};
