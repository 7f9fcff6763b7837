#pragma once

#include "Game/OuterMapObject/OuterAreaBase.h"

#include <vector>

/// The lab barn on the map, which opens its window.
class LabBarnBuilding : public OuterAreaBase
{
public:
    static LabBarnBuilding* create();

    bool init() override;
    void onEnter() override;
    void onExit() override;
    void setHide(bool hide) override;
    std::string getBuildingName() override { return "lab_barn"; }
    bool loadBuildingSkin() override;
    bool isTouched(engine::Touch* touch) override;
    bool isUnlocked() override;
    void onClickedIfLocked() override;
    void onClickedIfUnlocked() override;
    void openUI();

    /// Plays what has changed since the last call.
    void updateAppearance();
    void setLabBarnPanelOpacity(int opacity);

private:
    void checkMapBuildingPosition();
    /// The lab's panels make room for the building, and come back.
    void setPanelFly(bool away, const char* layerName);
    void panelFlyBack();

    std::vector<int> skillClasses; ///< of the farm that shows
};
