#pragma once

#include "Game/Objects/OuterMap/OuterAreaBase.h"

class BubbleAboveArea;

/// Script-driven building that hands new players their level rewards.
class LevelRewardBuilding : public OuterAreaBase
{
public:
    /// Null unless the script wants it.
    static LevelRewardBuilding* create();
    LevelRewardBuilding();
    ~LevelRewardBuilding() override;
    /// The one on the farm, or null.
    static LevelRewardBuilding* getInstance();

    bool init() override;
    void onEnter() override;
    void onExit() override;
    bool isOutOfBounds() override;

    std::string getBuildingName() override { return "level_reward"; }
    bool loadBuildingSkin() override;
    bool isUnlocked() override { return true; }
    void onClickedIfLocked() override {}
    void onClickedIfUnlocked() override;
    void completedAnimationSequenceNamed(const char* name) override;
    void removeBubble() override;

    /// With the gift.
    void createBubble();
    void runAnimation(const char* name);
    void remove();
    void openUI();

protected:
    void onLevelChanged(int level);
    void onBubbleClicked(engine::Object* sender);

private:
    engine::Ref<BubbleAboveArea> m_bubble;
};
