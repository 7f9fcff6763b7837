#pragma once

#include "Engine/Base/Geometry.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <map>
#include <vector>

namespace engine
{
class MenuItem;
}

/// Panel with the wheel that the player flicks to spin.
class FortuneWheelLayer : public CBaseLayer
{
public:
    /// Null without its layout.
    static FortuneWheelLayer* create();

    FortuneWheelLayer();
    ~FortuneWheelLayer() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    void close() override;
    void onMenuItemClose(engine::Object* sender) override;
    bool respondToBackBtn() override;

protected:
    bool initParam();
    void onMenuPressed(engine::Object* sender);
    /// Shows how far the player is with the wheel.
    void checkState();
    void addItemsToWheel();
    /// Positions count from 1 to 12, clockwise.
    void addItem(int itemId, int position);
    void itemAction(engine::Node* item, int position);
    /// Covers the wheel while it can't be turned.
    engine::Node* maskWheel();
    void addRewardToWheel();
    void rewardSpritePressed(engine::Object* sender);
    void buySpinTime();
    void rcFlyingAnimation(int cost);
    void showClickRewardGuide(engine::Node* reward);
    void initGuildHand();
    void runGuideAction();

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    void initWheelRotation();
    void setRotationWithDistance();
    /// Degrees of the last drag step.
    float caculateAngle();
    void runWheel();
    void wheelEndMoving();
    void blinkWhenRotating();
    void stopBlink();

private:
    engine::Node* find(int tag) const;
    void showLamps(int pairs);
    void offerSpin(bool offer);
    void payForSpin();
    engine::Rect getWheelRect() const;
    /// The first one with the item; 0 for none.
    int findPosition(int itemId) const;
    void setSpinning(bool spinning);

    std::map<int, int> m_positions; ///< items by position
    engine::Weak<engine::Node> m_wheel;
    engine::Weak<engine::Node> m_info; ///< the room for a text
    engine::Weak<engine::MenuItem> m_buyButton;
    engine::Weak<engine::MenuItem> m_closeButton;
    engine::Weak<engine::Node> m_hand;      ///< shows how to turn the wheel
    engine::Weak<engine::Node> m_clickHand; ///< points at the first reward
    bool m_isSpinning = false;
    bool m_isBlocked = false; ///< a reward waits, or the next spin must be bought
    bool m_animatesItems = false;

    // The finger on the wheel, in the world

    std::vector<engine::Ref<engine::Touch>> m_touches;
    engine::Point m_previous; ///< the last drag step on the wheel
    engine::Point m_current;
    float m_flick = 0; ///< length of the last step, anywhere
    bool m_hasMoved = false;
};
