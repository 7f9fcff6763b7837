#pragma once

#include "Game/Players/Neighbours/ListPanel/NeighborCellBase.h"

class CCheckBox;

/// Hears that a friend was invited.
class NCellDelegate
{
public:
    virtual ~NCellDelegate() = default;

    virtual void friendInvited() = 0;
};

/// A cell of the normal neighbour list.
class NeighborCellNormal : public NeighborCellBase, public NCellDelegate
{
public:
    static NeighborCellNormal* create(CellType type, PlayerData* player);
    static engine::Size getCellSize();

    void friendInvited() override {}
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

protected:
    bool initCellBg() override;
    void removeNeighbor() override;
    bool initAvatar() override;
    /// Whether the player accepts new neighbours.
    void checkBoxClicked(engine::Object* sender);

private:
    engine::Weak<CCheckBox> m_checkBox;
    bool m_boxTouched = false;
};
