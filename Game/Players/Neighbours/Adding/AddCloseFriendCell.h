/*
 * Declares a table cell that shows two players and passes their ticks to a main layer. It refers
 * to all three weakly, so the accessors can give null once an object is gone.
 */
#pragma once

#include "Engine/Scroll/TableView.h"

class CAddCloseFriendLayer;
class PlayerData;

/// A row of the close-friend panel: two neighbours with tick buttons.
class AddCloseFriendCell : public engine::TableViewCell
{
public:
    /// The second player may be null.
    static AddCloseFriendCell* create(CAddCloseFriendLayer* layer, engine::Node* cellTemplate, PlayerData* first,
                                      PlayerData* second, const engine::Size& size);
    using engine::TableViewCell::init;
    // The template is copied and not added itself, so many rows can share one.
    bool init(CAddCloseFriendLayer* layer, engine::Node* cellTemplate, PlayerData* first, PlayerData* second,
              const engine::Size& size);

    PlayerData* getNeighbor1() const { return m_neighbor1.get(); }
    // Only swaps the reference: the node made in init still shows the former player.
    void setNeighbor1(PlayerData* player);
    PlayerData* getNeighbor2() const { return m_neighbor2.get(); }
    void setNeighbor2(PlayerData* player);
    CAddCloseFriendLayer* getMainLayer() const { return m_mainLayer.get(); }
    void setMainLayer(CAddCloseFriendLayer* layer);

protected:
    /// Null when either is missing.
    engine::Node* createPlayerNode(engine::Node* cellTemplate, PlayerData* player);
    void onMenuPressed(engine::Object* sender);

private:
    engine::Weak<PlayerData> m_neighbor1;
    engine::Weak<PlayerData> m_neighbor2;
    engine::Weak<CAddCloseFriendLayer> m_mainLayer;
};
