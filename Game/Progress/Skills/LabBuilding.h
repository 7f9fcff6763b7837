#pragma once

#include "Game/Objects/OuterMap/OuterAreaBase.h"

/// The skill lab on the farm, which opens the skill panel.
class LabBuilding : public OuterAreaBase
{
public:
    /// Null without a skin.
    static LabBuilding* create();

    bool init() override;
    std::string getBuildingName() override { return "lab"; }
    bool loadBuildingSkin() override;
    void completedAnimationSequenceNamed(const char* name) override;
    /// The lab barn and the rare-seeds building stand in front of it.
    bool isTouched(engine::Touch* touch) override;
    bool isUnlocked() override;
    void onClickedIfLocked() override;
    void onClickedIfUnlocked() override;

    void playProfessionAnim(int profession);
    void openUI();

private:
    void play(const char* sequence);
};
