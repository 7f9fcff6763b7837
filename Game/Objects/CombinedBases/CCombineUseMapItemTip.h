/*
 * Declares a panel that is its own layout binder and animation listener, and that reports one
 * answer to a display panel and, for a yes, to a script.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Script/ScriptHandler.h"
#include "Game/Common/BackKey/CPanel.h"
#include "Game/UI/Panel/LayoutMembers.h"

#include <vector>

class CCombineDisplayPanel;

/// Asks before parts are taken off the farm for a base.
class CCombineUseMapItemTip : public Zentik::CPanel,
                              public engine::AnimationDelegate,
                              public engine::MemberAssigner,
                              public engine::SelectorResolver
{
public:
    static CCombineUseMapItemTip* create();

    CCombineUseMapItemTip();
    ~CCombineUseMapItemTip() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    bool respondToBackBtn() override;
    void completedAnimationSequenceNamed(const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    // No control events are bound, whatever the layout asks for.
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }

    // Kept as a weak pointer: the tip is a child of that panel and must not keep it alive in turn.
    void setParentPanel(CCombineDisplayPanel* panel);
    void setItems(const std::vector<int>& itemIds);
    /// A script function that hears a yes.
    void setConfirmHandler(int handler) { m_confirmHandler.reset(handler); }

private:
    void onMenuItemSave(engine::Object* sender);
    void onMenuItemCancel(engine::Object* sender);
    // The common end of both buttons and the back key.
    void answer(bool confirmed);

    LayoutMembers m_nodes{"btnSave", "btnCancel", "tipNode", "scrollNode"};
    // Set by init and used unchecked in onEnter, so a tip whose init failed must not be shown.
    engine::Ref<engine::AnimationManager> m_animations;
    engine::Weak<CCombineDisplayPanel> m_parentPanel;
    engine::ScriptHandler m_confirmHandler;
    // Overwritten by answer() before the closing animation starts.
    bool m_isConfirmed = true;
};
