#pragma once

#include "Game/Objects/OuterMap/OuterAreaBase.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

class BubbleAboveArea;

/// Building outside the farm that opens the panel of further activities.
class ActivityBuilding : public OuterAreaBase, public QMAlertWindowDelegate
{
public:
    /// Null without a skin.
    static ActivityBuilding* create();
    ActivityBuilding();
    ~ActivityBuilding() override;
    /// The one on the home farm, or null.
    static ActivityBuilding* getInstance();
    /// Above 0 it is open, at 2 with something to collect. 0 is coming soon; below 0 it needs that level.
    static int isValid();
    static void openUI();

    bool init() override;
    void onEnter() override;
    void onExit() override;
    std::string getBuildingName() override { return "activity_house"; }
    bool loadBuildingSkin() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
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

private:
    void poll(float = 0);
    void onBubbleClicked(engine::Object*) { openUI(); }

    engine::Ref<BubbleAboveArea> m_bubble;
    std::string m_skin; ///< the file that shows
    bool m_isOpen = false;
};
