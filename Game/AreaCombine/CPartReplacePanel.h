/*
 * Declares a panel that is built from four ids or indices (base, slot, current item, new item) and
 * also serves as its own layout helper. The three engine bases let one object receive finished
 * animations, named nodes and the handlers for named buttons. Confirm and cancel are separate menu
 * callbacks, and setComponentItem takes the moved part apart from the constructor arguments.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/Common/BackKey/CPanel.h"

namespace engine
{
class Node;
class Object;
}
class AreaBase;

/// Asks whether a new part replaces the one in its slot.
class CPartReplacePanel : public Zentik::CPanel,
                          public engine::AnimationDelegate,
                          public engine::MemberAssigner,
                          public engine::SelectorResolver
{
public:
    // Four plain ints in a row: swapping the current and the new item compiles without a
    // complaint, so check the order at each call.
    static CPartReplacePanel* create(int baseItemId, int slot, int currentItemId, int newItemId);

    CPartReplacePanel(int baseItemId, int slot, int currentItemId, int newItemId);
    ~CPartReplacePanel() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    // The default argument belongs to the declared type of the caller's pointer, not to the
    // override that runs, so keep it equal to the one in the base.
    void willClose(float = 0) override;
    bool respondToBackBtn() override;
    // The name comes as a C string, so compare its contents and not the pointer.
    void completedAnimationSequenceNamed(const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;

    /// Keeps the moved part alive.
    void setComponentItem(AreaBase* part);
    void onMenuItemCancel(engine::Object* sender);
    void onMenuItemConfirm(engine::Object* sender);

protected:
    // Takes the present points as an argument and returns an int, so the caller decides what to do
    // with the new total.
    int calcCharmPointsAfterReplace(int current);
};
