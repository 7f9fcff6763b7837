/*
 * Declares the panel in which an online gift is claimed, and the callbacks that drive it. The
 * layout hands its nodes over by name and looks up menu handlers by name, and the end of an
 * animation is reported by name too, so those strings have to match the layout data. Countdown
 * text, the reward action and refreshes come in through other overrides. The class declares no
 * data members of its own.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/OnlineGiftPackage/COnlineGiftPackageController.h"
#include "Game/UI/Panel/CBaseLayer.h"

// A forward declaration is enough, because the class appears here only behind a returned pointer.
// Code that calls through that pointer must include the full header.
class COnlineGiftPackageLayer;

/// Panel in which the player claims an online gift.
class CGettingOnlineGiftPackageLayer : public CBaseLayer,
                                       public CGettingOnlineGiftDelegate,
                                       public engine::MemberAssigner,
                                       public engine::SelectorResolver,
                                       public engine::AnimationDelegate,
                                       public engine::has_slots
{
public:
    /// Null when there is nothing to claim.
    static CGettingOnlineGiftPackageLayer* create();

    // Public, so a panel can be constructed without create(). Construction and init() are separate
    // steps, and whoever constructs one directly must also call init() and check its result.
    CGettingOnlineGiftPackageLayer();
    ~CGettingOnlineGiftPackageLayer() override;
    bool init() override;
    void onEnter() override;
    void onExit() override;
    void close() override;
    void internetImageReady(const char* path, const char* name, const char* group) override;
    bool respondToBackBtn() override;

    // Takes finished text and not a number of seconds, so the time is formatted before it gets
    // here.
    void setCountingDown(const char* text) override;
    void runGetRewardAction() override;
    // The float has no name because the signature is set by the overridden method.
    void refreshLayer(float) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    // Answers each name with an empty handler, so no control in the layout gets a callback from
    // this panel. The menu-item lookup above is the one that can supply handlers.
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    void completedAnimationSequenceNamed(const char* name) override;

    /// The gift box on the HUD, or null.
    COnlineGiftPackageLayer* getOnlineGiftPackageLayer();

protected:
    // Of the set-up steps, initUI, loadPanel and initReward can report failure through their
    // result. initLabels and initMenu return nothing, so a caller can't tell whether they
    // succeeded.
    bool initUI();
    bool loadPanel();
    void initLabels();
    bool initReward();
    void initMenu();
    // The holder may be changed, while the reward is a const reference and stays as it is. The
    // next two methods follow the same pattern.
    void initGiftName(engine::Node* holder, const OnlineReward& reward);
    void initGiftCount(engine::Node* holder, const OnlineReward& reward);
    void addRewardIcon(engine::Node* holder, const OnlineReward& reward);
    void rewardAction(const OnlineReward& reward, engine::Node* icon);
    bool isBarnGift(const OnlineReward& reward);
    void addGiftData(const OnlineReward& reward);
    // Gets nothing but the sender, so whatever else a click needs must be reached through the
    // panel itself. The same goes for onMenuGetReward.
    void onMenuClose(engine::Object* sender);
    void onMenuGetReward(engine::Object* sender);
};
