#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Panel/CBaseLayer.h"
#include "Game/UI/Panel/LayoutMembers.h"

#include <vector>

class RewardIconNode;

/// Panel that welcomes a player back with rewards.
class WelcomeBackLayer : public CBaseLayer,
                         public engine::MemberAssigner,
                         public engine::SelectorResolver,
                         public engine::AnimationDelegate
{
public:
    /// Null without its layout.
    static WelcomeBackLayer* create();

    WelcomeBackLayer();
    ~WelcomeBackLayer() override;
    bool init() override;
    void onEnter() override;
    void onExit() override;
    /// The rewards are paid then.
    void willClose(float = 0) override;
    bool respondToBackBtn() override;
    void completedAnimationSequenceNamed(const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }

protected:
    /// What follows once the player has closed it; not when the farm goes.
    static void goOn();
    void fillRewardWall();
    void menuCallback(engine::Object* sender);

private:
    LayoutMembers m_nodes{"titleNode", "textNode", "iconNode", "titleLabel", "textLabel", "rewardBtn"};
    engine::Ref<engine::AnimationManager> m_animations;
    std::vector<engine::Weak<RewardIconNode>> m_icons;
    bool m_isTaken = false;
};
