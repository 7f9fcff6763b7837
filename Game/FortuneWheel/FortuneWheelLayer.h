/*
 * Declares the wheel's panel: a layer that takes touches itself, can receive signals and acts as
 * the delegate of alert windows. Its methods are split over two sources, with touches and rotation
 * kept apart from setup and items. Apart from the overrides that callers reach through the base
 * classes, the work is protected.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <map>

/// Panel with the wheel that the player flicks to spin.
class FortuneWheelLayer : public CBaseLayer, public engine::has_slots, public QMAlertWindowDelegate
{
public:
    FortuneWheelLayer();
    ~FortuneWheelLayer() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    void onMenuItemClose(engine::Object* sender) override;
    bool respondToBackBtn() override;
    void internetImageReady(const char* path, const char* name, const char* group) override;
    // Required of an alert's delegate; the empty body means that no button's answer has an effect
    // here.
    void clickedButtonAtIndex(int, QMAlertWindow*) override {}

protected:
    bool initParam();
    void onMenuPressed(engine::Object* sender);
    /// Shows how far the player is with the wheel.
    void checkState();
    void addItemsToWheel();
    /// Positions count from 1 to 12.
    void addItem(int itemId, int position);
    void setItemWithPath(const char* path, int position);
    void itemAction(engine::Node* item, int position);
    void addMask();
    void addRewardToWheel();
    // The number is an item's id here, but a position in setItemWithPath(). Both are int, so the
    // compiler doesn't notice a mix-up.
    void setRewardItem(const char* path, int itemId);
    void rewardSpritePressed(engine::Object* sender);
    void buySpinTime();
    void rcFlyingAnimation();
    void showClickRewardGuide(engine::Node* reward);
    void initGuildHand();
    void runGuideAction();

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void initWheelRotation();
    void setRotationWithDistance();
    /// Degrees of the last drag step.
    float caculateAngle();
    void runWheel();
    void wheelEndMoving();
    void blinkWhenRotating();
    void stopBlink();

private:
    // Look positions up with find(), as operator[] would add an item 0 for a position that isn't
    // there.
    std::map<int, int> m_positions; ///< items by position
};
