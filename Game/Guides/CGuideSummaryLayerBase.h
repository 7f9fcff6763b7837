/*
 * Declares a popup layer that is built from a layout file and acts as its own helper while that
 * happens. Through its base classes it can resolve the layout's menu and control selectors, take
 * the nodes the layout assigns to members and hear when an animation sequence ends. The root node
 * is held weakly and the animation manager by a counted reference.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Panel/CBaseLayer.h"

/// Sums up what the player has just learnt. For the popup queue.
class CGuideSummaryLayerBase : public CBaseLayer,
                               public engine::SelectorResolver,
                               public engine::MemberAssigner,
                               public engine::AnimationDelegate
{
public:
    /// The title may be null. Null when the layout is missing.
    static CGuideSummaryLayerBase* create(const char* layoutFile, const char* titleKey);
    ~CGuideSummaryLayerBase() override;
    using CBaseLayer::init;
    // Overloads the base init, and would hide it without the using declaration above.
    bool init(const char* layoutFile, const char* titleKey);

    void onEnter() override;
    void onExit() override;
    bool respondToBackBtn() override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void completedAnimationSequenceNamed(const char* name) override;

protected:
    void addSummaryTitle(engine::Node* root, const char* titleKey);
    void addOkButton(engine::Node* root);
    engine::Node* getOkButtonNode();
    void onOkPressed(engine::Object* sender);
    void onSummaryOpen();
    void onSummaryStart();
    void onSummaryClose();

private:
    bool m_bClosing = false;
    engine::Weak<engine::Node> m_pRootNode;
    // Counted, so the manager lives at least as long as this layer holds it.
    engine::Ref<engine::AnimationManager> m_pAnimationManager;
};
