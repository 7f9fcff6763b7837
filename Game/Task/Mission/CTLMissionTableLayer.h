/*
 * Declares one layer class that is the meeting point for everything that reaches the panel:
 * touches, menu items from the layout, finished animations, downloaded images and buttons of alert
 * windows. Each source comes in through an overridden callback, and the protected methods are the
 * steps those callbacks can call on. The class declares no data members of its own. The static
 * methods need no panel, so they can be called before one exists or after it has gone.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/Task/RemainTime.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Panel/CBaseLayer.h"

namespace engine
{
// A forward declaration is enough, as the header names the sprite only through pointers.
class Sprite;
}

/// The panel of the collect mission: its subtasks, its countdown and its reward.
class CTLMissionTableLayer : public CBaseLayer,
                             public engine::SelectorResolver,
                             public engine::AnimationDelegate,
                             public engine::has_slots,
                             public QMAlertWindowDelegate
{
public:
    /// Null when no collect mission runs.
    static CTLMissionTableLayer* create();
    // Public, so the compiler doesn't make callers go through create() and its null result.
    CTLMissionTableLayer();
    ~CTLMissionTableLayer() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void onMenuItemClose(engine::Object* sender) override;
    void internetImageReady(const char* path, const char* key, const char* kind) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    // Ignores both arguments and returns an empty handler, so no control name resolves to a method
    // of this class. Menu items are looked up apart, by the resolver above.
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    void completedAnimationSequenceNamed(const char* name) override;

    // Takes the time by value, so the panel works on its own copy and the caller's countdown stays
    // as it is.
    void updateRemainTimeUI(RemainTime time);
    static void releaseTLMissionPlist();
    static engine::Sprite* createTLMissionNPC();
    static engine::Sprite* createTLMissionDecorate();

    int getRewardsCount() const;
    // This call and the two after it have empty bodies: they can be called at any time and change
    // nothing.
    void addTips() {}
    void sendOpenGraphs() {}
    void sendRewardOpenGraph(int) {}

protected:
    void onSubTaskMenuPressed(engine::Object* sender);
    void onPreSkipSubTask(engine::Object* sender);
    void onSkipSubTask();
    void onRewardMenuPressed(engine::Object* sender);

    void updateSubTask(int index);
    void setCollectComplate(int index);
    void setupRewards();
    void showRewardMenu();
    void popTips(engine::Touch* touch);
};
