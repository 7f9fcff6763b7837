/*
 * Declares a question panel that is its own layout target and animation listener: the layout hands
 * it nodes and asks it for button handlers by name, and the animation manager tells it when a
 * sequence ends. The ids are set by the constructor, while the references to map objects are set
 * later through setComponentItem().
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/Common/BackKey/CPanel.h"
#include "Game/UI/Panel/LayoutMembers.h"

class AreaBase;
class CombineController;

/// Asks whether a new part replaces the one in its slot.
class CPartReplacePanel : public Zentik::CPanel,
                          public engine::AnimationDelegate,
                          public engine::MemberAssigner,
                          public engine::SelectorResolver
{
public:
    static CPartReplacePanel* create(int baseItemId, int slot, int currentItemId, int newItemId);

    CPartReplacePanel(int baseItemId, int slot, int currentItemId, int newItemId);
    ~CPartReplacePanel() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    void willClose(float = 0) override;
    bool respondToBackBtn() override;
    void completedAnimationSequenceNamed(const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    // The layout's buttons are menu items, so no control handler is offered.
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }

    /// Keeps the moved part alive.
    void setComponentItem(AreaBase* part);

private:
    void onMenuItemCancel(engine::Object* sender);
    void onMenuItemConfirm(engine::Object* sender);
    // Takes the controller method to call, so that both buttons share the same checks.
    void answer(void (CombineController::*reply)());
    void initTexts();
    void initIcon(const char* area, int itemId);
    void initCharmPoints();
    int calcCharmPointsAfterReplace(int current) const;

    int m_baseItemId;
    // Charm is looked up for the pair of item and slot, so the same item may be worth a different
    // extra in another slot.
    int m_slot;
    int m_currentItemId;
    int m_newItemId;
    LayoutMembers m_nodes{"cancelBtn", "confirmBtn", "upNode",   "downNode",  "unChangeNode", "cpNode1",
                          "cpNode2",   "titleNode",  "descNode", "iconNode1", "iconNode2"};
    // Filled by init(). onEnter(), onExit() and willClose() use it without a check.
    engine::Ref<engine::AnimationManager> m_animations;
    engine::Ref<AreaBase> m_part;
    engine::Ref<AreaBase> m_held; ///< in the player's hand. None for a gift that goes straight into the base
    // Stays false when the held object has changed before the answer, which makes onExit() reset
    // the combining.
    bool m_isAnswered = false;
};
