/*
 * Declares the panel for claiming an online gift. COnlineGiftPackageController drives it through
 * CGettingOnlineGiftDelegate: it sends countdown texts while the wait runs, calls refreshLayer
 * when the wait is over and runGetRewardAction when a claim has been booked. The layout binds
 * nodes and menu handlers to the panel by name. The controller keeps a plain pointer to its
 * delegate, so the panel has to be taken off there before it goes.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/Daily/OnlineGifts/COnlineGiftPackageController.h"
#include "Game/UI/Panel/CBaseLayer.h"
#include "Game/UI/Panel/LayoutMembers.h"

namespace engine
{
class Label;
}

class COnlineGiftPackageLayer;

/// Panel in which the player claims an online gift.
class CGettingOnlineGiftPackageLayer : public CBaseLayer,
                                       public CGettingOnlineGiftDelegate,
                                       public engine::MemberAssigner,
                                       public engine::SelectorResolver,
                                       public engine::AnimationDelegate
{
public:
    /// Null when there is nothing to claim.
    static CGettingOnlineGiftPackageLayer* create();

    CGettingOnlineGiftPackageLayer();
    ~CGettingOnlineGiftPackageLayer() override;
    bool init() override;
    void onEnter() override;
    void onExit() override;
    void close() override;
    bool respondToBackBtn() override;

    void setCountingDown(const char* text) override;
    // Called from within the controller's getReward, after the controller has moved on, so the
    // current step there may no longer be the one just claimed.
    void runGetRewardAction() override;
    void refreshLayer(float) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    // An empty handler for every name: the panel takes its input through menu items, not controls.
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    void completedAnimationSequenceNamed(const char* name) override;

    /// The gift box on the HUD, or null.
    COnlineGiftPackageLayer* getOnlineGiftPackageLayer();

private:
    bool initUI();
    void rebuild(float);
    void initLabels();
    bool initReward();
    void initMenu();
    void showReward(const std::string& side, const OnlineReward& reward);
    void takeReward(const std::string& side, const OnlineReward& reward);
    void setBoxStatus(const char* sequence);
    void finish();
    void onMenuClose(engine::Object* sender);
    void onMenuGetReward(engine::Object* sender);

    LayoutMembers m_nodes{"title",           "subTitle",    "countingDown", "lefticon",  "leftCount",
                          "leftGift",        "righticon",   "rightCount",   "rightGift", "okLabel",
                          "getRewardButton", "closeButton", "next"};
    engine::Ref<engine::AnimationManager> m_animations;
    // Held by value, so the rewards stay as they were when the controller's data moves to another
    // step.
    OnlineReward m_left;
    OnlineReward m_right;
    // Doesn't keep the label alive, so test it before use.
    engine::Weak<engine::Label> m_countDown;
    bool m_isReady = false; ///< the panel was built for a gift that can be claimed
    bool m_isClaiming = false;
    bool m_isClosing = false;
};
