#pragma once

#include "Engine/Scroll/TableView.h"

namespace engine
{
class Label;
class Node;
}

class PlayerData;

/// A friend in one of the friend picker's lists.
class BaseFriendCell : public engine::TableViewCell
{
public:
    /// The cell shows a copy of the node.
    BaseFriendCell(PlayerData* player, engine::Node* node);
    ~BaseFriendCell() override;
    bool init() override;

    virtual void setPlayer(PlayerData* player);
    PlayerData* getPlayer() const;
    engine::Node* getGround() const;

protected:
    engine::Label* getNameLabel() const { return m_nameLabel.get(); }

private:
    void showName();

    engine::Ref<PlayerData> m_player;
    engine::Ref<engine::Node> m_ground;
    engine::Weak<engine::Label> m_nameLabel;
};
