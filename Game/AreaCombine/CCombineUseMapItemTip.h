/*
 * Declares a panel that puts a yes-or-no question to the player and serves as its own delegate for
 * animation and layout binding. It is created without arguments, and the parent panel, the items
 * and the script handler follow through setters. The player's answer comes in through the save or
 * the cancel button.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/Common/BackKey/CPanel.h"

#include <vector>

namespace engine
{
class Node;
class Object;
}
class CCombineDisplayPanel;

/// Asks before parts are taken off the farm for a base.
class CCombineUseMapItemTip : public Zentik::CPanel,
                              public engine::AnimationDelegate,
                              public engine::MemberAssigner,
                              public engine::SelectorResolver
{
public:
    // May return null, and what the tip is about has to be set on the result afterwards.
    static CCombineUseMapItemTip* create();

    CCombineUseMapItemTip();
    ~CCombineUseMapItemTip() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    bool respondToBackBtn() override;
    void completedAnimationSequenceNamed(const char* name) override;
    // Layout nodes are matched by name, as are the button handlers below.
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;

    void setParentPanel(CCombineDisplayPanel* panel);
    // A const reference: the tip can read the ids but can't change the caller's list.
    void setItems(const std::vector<int>& itemIds);
    /// A script function that hears the answer.
    void setConfirmHandler(int handler);
    void onMenuItemSave(engine::Object* sender);
    void onMenuItemCancel(engine::Object* sender);
};
