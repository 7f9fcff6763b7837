#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Panel/CBaseLayer.h"

/// Panel that celebrates a new level and shows what it unlocks. The award is paid while the panel is built.
class LevelupLayer : public CBaseLayer,
                     public engine::AnimationDelegate,
                     public engine::SelectorResolver,
                     public engine::MemberAssigner,
                     public engine::has_slots
{
public:
    /// Null without its layout.
    static LevelupLayer* create();

    bool init() override;
    void onEnter() override;
    void onExit() override;
    /// From now on the panel can be closed.
    void afterShow() override;
    /// At once. The crop gift or the later steps follow.
    void close() override;
    bool respondToBackBtn() override;
    bool canRespondToBackBtnNow() override;

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void completedAnimationSequenceNamed(const char* name) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;

protected:
    void menuCallback(engine::Object* sender);
};
