/*
 * Declares the renewal panel, a base layer that is also called back from two sides. The layout
 * gives it nodes and asks it for handlers by name, and the animation manager reports when a
 * sequence has ended.
 */
#pragma once

#include "Engine/Base/Callback.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Panel/CBaseLayer.h"
#include "Game/UI/Panel/LayoutMembers.h"

/// Sells more times to collect from the tree that yields premium currency.
class CRcTreeRenewalLayer : public CBaseLayer,
                            public engine::AnimationDelegate,
                            public engine::MemberAssigner,
                            public engine::SelectorResolver
{
public:
    ~CRcTreeRenewalLayer() override;
    static CRcTreeRenewalLayer* create();
    bool init() override;
    void onEnter() override;
    void onExit() override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;
    void completedAnimationSequenceNamed(const char* name) override;
    bool respondToBackBtn() override;

    void onRcTreeRenewalLayerClose(engine::Object* sender);

protected:
    void initTitle();
    bool initRenewalView();

private:
    // Set by init, which has to succeed before the layer enters the scene, since onEnter uses it
    // at once.
    engine::Ref<engine::AnimationManager> m_animations;
    // "content" holds the scroll view with the packs and "content0" the title.
    LayoutMembers m_nodes{"content", "content0"};
    bool m_isClosing = false;
};
