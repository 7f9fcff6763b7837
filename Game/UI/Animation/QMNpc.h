/*
 * A scene node that wraps a loaded layout and acts as its owner while loading and as its animation
 * delegate afterwards.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scene/Node.h"

/// One of the farm's characters as an animated figure.
class QMNpc : public engine::Node,
              public engine::MemberAssigner,
              public engine::SelectorResolver,
              public engine::AnimationDelegate
{
public:
    /// The name is the layout's. Null without it.
    static QMNpc* create(const char* name);
    using engine::Node::init;
    bool init(const char* name);

    // The node must implement these interfaces to be the layout's owner, but it binds no members,
    // menu items or controls.
    bool onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*) override { return false; }
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object*, const char*) override { return {}; }
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    void completedAnimationSequenceNamed(const char*) override {}

private:
    // Set by init only once both the layout and its manager exist.
    engine::Ref<engine::AnimationManager> m_animations;
};
