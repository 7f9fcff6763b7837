/*
 * Declares the panel that presents the rewards of an accepted gift code. It owns its layout and
 * animations, and keeps in m_shown which background stands for which reward, a list that init
 * builds and that both the picture download and the OK button go through.
 */
#pragma once

#include "Engine/Base/Callback.h"
#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scene/Layer.h"
#include "Game/UI/Panel/LayoutMembers.h"
#include "Game/UI/Widget/IconData.h"

#include <string>
#include <vector>

namespace engine
{
class Node;
class Object;
}

/// Shows what a gift code brought.
class GiftPackageRewardLayer : public engine::Layer,
                               public engine::MemberAssigner,
                               public engine::SelectorResolver,
                               public engine::AnimationDelegate,
                               public engine::has_slots
{
public:
    GiftPackageRewardLayer();
    ~GiftPackageRewardLayer() override;
    static GiftPackageRewardLayer* create();
    bool init() override;

    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void completedAnimationSequenceNamed(const char* name) override;
    void onEnter() override;
    void onExit() override;
    // Called for any downloaded picture, not just those of this panel; itemId is matched against
    // the tags of the backgrounds.
    void internetImageReady(const char* file, const char* itemId, const char* third);

private:
    struct ShownReward
    {
        // The reference keeps the node valid for as long as the entry exists, so late downloads
        // can use it without a check.
        engine::Ref<engine::Node> background;
        IconData reward;
    };

    void initReward();
    void addRewardBGSprite(engine::Node* slot);
    void addPlusSprite(engine::Node* slot);
    void addRewardIcon();
    void addReward(const IconData& reward, engine::Node* background);
    void addRewardCount(engine::Node* background, int amount);
    void setupRewardItem(const char* file, engine::Node* background);
    void addTitle();
    void addDesc();
    void onOKBtnClicked(engine::Object* sender);
    void itemsAction(const ShownReward& reward);

    // The final 2 or 3 names the arrangement, for two or three rewards. A single reward borrows
    // "middleRewardNode3". The tables in the .cpp use the same names.
    LayoutMembers m_nodes{"middleRewardNode3", "leftRewardNode3", "rightRewardNode3", "leftPlusNode3",
                          "rightPlusNode3",    "leftRewardNode2", "rightRewardNode2", "plusNode2",
                          "OKbutton",          "titleNode",       "descNode"};
    engine::Ref<engine::AnimationManager> m_animations;
    // In the order of the slots from left to right. It is filled during init, and no entries are
    // added or removed afterwards.
    std::vector<ShownReward> m_shown;
    // Set by the first press on OK and not reset, so a panel can be confirmed once.
    bool m_isTaken = false;
};
