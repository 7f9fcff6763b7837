#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Layer.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <string>

class HUDLayer;
class MenuItemLabelImage;

/// What the HUD shows on another farm: whose it is, what its owner says, the reward for the visit, and the way on.
class NeighbourRewardBanner : public engine::Layer, public engine::has_slots, public QMAlertWindowDelegate
{
public:
    static NeighbourRewardBanner* create(HUDLayer* hud);
    explicit NeighbourRewardBanner(HUDLayer* hud);
    ~NeighbourRewardBanner() override;
    bool init() override;

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

    /// The loudspeaker that calls a neighbour back; null when there is no need.
    MenuItemLabelImage* getHornButton() const;
    /// Each asks the player first.
    void addThisNeighborAsBuddy();
    void removeNeighbor();
    void addThisTempAdNeighbor();
    void showTextAnimation(const std::string& text, bool flag);

protected:
    /// Turns the button for the reward into the one that leads on.
    void showNextRewardBanner();
    void showAllBoardMessage(bool unfold);
};
