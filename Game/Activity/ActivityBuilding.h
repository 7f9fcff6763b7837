#pragma once

#include "Game/OuterMapObject/OuterAreaBase.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

/// Building outside the farm that opens the panel of further activities.
class ActivityBuilding : public OuterAreaBase, public QMAlertWindowDelegate
{
public:
    /// Null without a skin.
    static ActivityBuilding* create();
    /// The one on the home farm, or null.
    static ActivityBuilding* getInstance();
    /// Above 0 it is open, at 2 with something to collect. 0 is coming soon; below 0 it needs that level.
    static int isValid();
    static void openUI();

    void update(float dt) override;
    bool init() override;
    void onEnter() override;
    void onExit() override;
    void setHide(bool hide) override;
    std::string getBuildingName() override { return "activity_house"; }
    bool loadBuildingSkin() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    bool isTouched(engine::Touch* touch) override;
    bool isUnlocked() override { return true; }
    void removeBubble() override;
    void onClicked() override;
    void onClickedIfLocked() override {}
    void onClickedIfUnlocked() override {}
    void clickedButtonAtIndex(int, QMAlertWindow*) override {}

    /// An unknown one plays the animation of the open building.
    void runAnimation(const char* name);
    void createBubble();
    void remove();
};
