#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Panel/CBaseLayer.h"

class StoreData;

/// Panel that gives the crops of the seeds a level unlocks.
class CLevelupGiftLayer : public CBaseLayer,
                          public engine::AnimationDelegate,
                          public engine::SelectorResolver,
                          public engine::MemberAssigner,
                          public engine::has_slots
{
public:
    /// The gift is in the gift box at once. Null when the level unlocks no seed that counts.
    static CLevelupGiftLayer* create();

    bool init() override;
    void onEnter() override;
    void onExit() override;
    void afterShow() override;
    void close() override;
    bool respondToBackBtn() override;
    bool canRespondToBackBtnNow() override;

    /// How many crops of each seed, as the newbie buff has it.
    static int getLevelupRewardCount();
    /// What the seed grows into, or 0.
    int getProductId(StoreData* seed);
    /// The shop sells it for a while only.
    bool isLimitedItem(int id);

    void ccTouchMoved(engine::Touch*, engine::Event*) override {}
    void ccTouchEnded(engine::Touch*, engine::Event*) override {}
    void completedAnimationSequenceNamed(const char* name) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object*, const char*) override { return {}; }
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    bool onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*) override { return false; }

protected:
    /// No sender closes the panel.
    void menuCallback(engine::Object* sender);
};
