/*
 * Extends BaseFriendCell with an avatar and a grey state, which the owner of the cell sets
 * directly or through a required level.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Game/Players/SendGifts/BaseFriendCell.h"

namespace engine
{
class Node;
}

class PlayerData;

/// A friend who can be chosen, or is grey.
class UnselectedFriendCell : public BaseFriendCell, public engine::has_slots
{
public:
    static UnselectedFriendCell* create(PlayerData* player, engine::Node* node);
    using BaseFriendCell::BaseFriendCell;
    bool init() override;

    void setPlayer(PlayerData* player) override;
    void setGray(bool gray);
    bool isGray() const { return m_isGray; }
    void checkStatusByCloseFriendLevel(int level);

private:
    void showAvatar();

    // Weak, since the holder keeps the avatar as its child.
    engine::Weak<engine::Node> m_avatar;
    // Changes only in setGray(), together with the colours.
    bool m_isGray = false;
};
