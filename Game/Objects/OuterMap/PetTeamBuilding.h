#pragma once

#include "Engine/Base/Color.h"
#include "Game/Objects/OuterMap/OuterAreaBase.h"

/// The house of the pet team, whose panels are the scripts'.
class PetTeamBuilding : public OuterAreaBase
{
public:
    /// Null without a skin.
    static PetTeamBuilding* create();
    /// The one on the farm. Null for none; so is its skin.
    static PetTeamBuilding* sharedInstance();
    static engine::Node* sharedBuildingNode();
    bool init() override;

    /// The first tap only unlocks the house.
    void openUI();
    void unlockFeature();
    /// Whether there was one to show.
    bool showGuideLayerIfNeed();
    void setBalloonColor(const engine::Color3B& color);

    std::string getBuildingName() override;
    bool loadBuildingSkin() override;
    bool isTouched(engine::Touch* touch) override;
    bool isUnlocked() override;
    void onClickedIfLocked() override;
    void onClickedIfUnlocked() override;
};
