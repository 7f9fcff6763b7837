#pragma once

#include "Game/Players/Neighbours/ListPanel/NeighborCellBase.h"

/// A cell of the close-friend list, with the level of the friendship.
class CloseFriendCell : public NeighborCellBase
{
public:
    /// The level is what a gift asks for, else 0.
    static CloseFriendCell* create(CellType type, PlayerData* player, int requiredLevel);
    explicit CloseFriendCell(int requiredLevel = 0);
    static engine::Size getCellSize();
    bool init() override;

    /// What waits for the player's confirmation: 1 the friend request, 2 the first level, 0 nothing.
    int getConfirmType() const;
    void showConfirmWindow(int type);
    void refreshButton();

    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;

protected:
    bool initCellBg() override;
    void removeNeighbor() override;
    bool initAvatar() override;
    bool initMenu() override;
    bool initPropertiesIcon() override;
    void onMenuPressed(engine::Object* sender) override;

private:
    bool showCloseLevel();
    bool showProgress();
    /// The friendship isn't close enough for the gift.
    void coverIfTooDistant();
    bool isTooDistant() const;
    void openCandidates();

    engine::Ref<engine::Sprite> m_treeSprite;
    engine::Ref<engine::Sprite> m_wheelSprite;
    engine::Ref<engine::Label> m_progress;
    engine::Ref<engine::Sprite> m_friendIcon;
    int m_requiredLevel;
};
