#pragma once

#include "Game/MapObject_Machine/MakerUI.h"

namespace engine
{
class AnimationManager;
}

/// A butterfly house drawn from an animated layout.
class ButtflyMakerUI : public MakerUI
{
public:
    explicit ButtflyMakerUI(AreaData* record);
    ~ButtflyMakerUI() override;
    /// Without its layout a butterfly house is a plain MakerUI.
    static bool isCCBIExist(int itemId);

    /// The construction has ended.
    void playUpgradeAnimation();

    void createMakerUI() override;
    void createNeighborMakerUI() override;
    void createIncompleteMakerUI() override;
    void playMoveUpAnimation() override;
    void playMoveDownAnimation() override;
    void playStartAnimation() override;
    void playIdleAnimation() override;
    void addMoveSelectionPopup(bool isNew, bool isPlacing) override;
    using AreaBase::setObjectHighlight;
    void setObjectHighlight(bool highlight) override;

private:
    engine::Weak<engine::Node> m_layout;
    engine::Ref<engine::AnimationManager> m_layoutAnimations;
};
