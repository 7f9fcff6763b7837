#pragma once

#include "Game/Goods/LabBarn/LabState.h"
#include "Game/Objects/OuterMap/OuterAreaBase.h"

#include <map>
#include <string>

/// The lab barn on the map, which opens its window.
class LabBarnBuilding : public OuterAreaBase
{
public:
    static LabBarnBuilding* create();

    bool init() override;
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

    void play(const std::string& sequence);

    LabState lab;
    int appearance = 1;                               ///< 0 shows no sequence
    bool isOnScreen = false;                          ///< all buildings of the lab, at the last look
    std::map<std::string, engine::Point> panelPlaces; ///< of the panels that are away
};

/// What a tap on a building of the lab says before the lab is open.
void showLabLockedTip();
