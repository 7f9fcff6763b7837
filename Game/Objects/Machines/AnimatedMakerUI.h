#pragma once

#include "Game/Objects/Machines/MakerUI.h"

namespace engine
{
class AnimationManager;
}

/// A producer drawn from an animated layout instead of pictures: a beehive or a butterfly house.
class AnimatedMakerUI : public MakerUI
{
public:
    /// The size in which it takes touches.
    AnimatedMakerUI(AreaData* record, const engine::Size& touchedSize);
    ~AnimatedMakerUI() override;
    /// Without its layout such an item is a plain MakerUI.
    static bool hasLayout(int itemId);

    void createMakerUI() override;
    void createNeighborMakerUI() override;
    void playMoveUpAnimation() override { play("move_up"); }
    void playMoveDownAnimation() override { play("move_down"); }
    void playStartAnimation() override { play("start"); }
    void playIdleAnimation() override { play("idle"); }
    void addMoveSelectionPopup(bool isNew, bool isPlacing) override;
    using AreaBase::setObjectHighlight;
    void setObjectHighlight(bool highlight) override;
    void rotateObject() override;

protected:
    virtual void play(const char* sequence);

private:
    engine::Size m_touchedSize;
    engine::Weak<engine::Node> m_layout;
    engine::Ref<engine::AnimationManager> m_layoutAnimations;
};
