#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Layer.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <string>

class CAddCloseFriendLayer;
class HUDLayer;
class MenuItemLabelImage;

namespace engine
{
class Sprite;
}

/// What the HUD shows on another farm: whose it is, what its owner says, the reward for the visit, and the way on.
class NeighbourRewardBanner : public engine::Layer, public engine::has_slots, public QMAlertWindowDelegate
{
public:
    /// The button for the visit's reward, which then leads to the next farm.
    static constexpr int collectTag = 2003;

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
    /// The next farm couldn't be reached: the player may try again.
    void openWayOn();

protected:
    /// Turns the button for the reward into the one that leads on.
    void showNextRewardBanner();
    void showAllBoardMessage(bool unfold);

private:
    void initBoard();
    void initCollectButton();
    void initHornButton();
    void initFarmSign();
    void initSignButtons();
    void initRemoveAndAddButtons();
    /// Scripts write the text, with its smileys. Null when they don't.
    engine::Node* makeBoardLabel(const engine::Size& box, bool fits);
    bool isOnBackground(engine::Touch* touch) const;

    void onCollect(engine::Object*);
    void onNext(engine::Object*);
    void onLike(engine::Object*);
    void onFavorite(engine::Object*);
    void onInfo(engine::Object*);
    void onHorn(engine::Object*);
    void onRemove(engine::Object*) { removeNeighbor(); }
    void onAddFriend(engine::Object*) { addThisNeighborAsBuddy(); }
    void onAddNeighbor(engine::Object* sender);
    void onFriendAsked();
    void hideLikeCount(float);

    engine::Weak<HUDLayer> m_hud;
    engine::Weak<CAddCloseFriendLayer> m_friendPanel;
    bool m_isExpandable = false; ///< the board's message is longer than the bar
    bool m_isExpanded = false;
    bool m_touchesBoard = false;
    std::string m_message;
    engine::Weak<engine::Sprite> m_background;
    engine::Ref<MenuItemLabelImage> m_collectButton;
    engine::Ref<MenuItemLabelImage> m_hornButton;
    engine::Weak<engine::Node> m_sign;
    engine::Weak<engine::Sprite> m_arrow;
};
