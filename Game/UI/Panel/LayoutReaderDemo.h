/*
 * Declares a preview panel that is its own listener for the layout it reads, and the loader that
 * creates such a panel from within a layout.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Layout/NodeLoader.h"
#include "Engine/Scene/Layer.h"

/// A panel that previews one numbered layout file.
class LayoutReaderDemo : public engine::Layer,
                         public engine::SelectorResolver,
                         public engine::MemberAssigner,
                         public engine::NodeLoaderListener,
                         public engine::AnimationDelegate
{
public:
    static LayoutReaderDemo* create();
    LayoutReaderDemo();
    ~LayoutReaderDemo() override;
    // False when the base class fails or the layout can't be read; the panel then has no content.
    bool init() override;
    void onEnter() override;
    void onExit() override;

    // The preview only displays: it offers no handlers and claims no members, so the buttons of
    // the layout find no action here.
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object*, const char*) override { return {}; }
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    bool onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*) override { return false; }
    void onNodeLoaded(engine::Node*) override {}
    void completedAnimationSequenceNamed(const char*) override {}

private:
    // Part of the file path in init(), so a change after that has no effect.
    int m_number = 0; ///< of the layout
    // Null until init() has read a layout, so both users check it.
    engine::Ref<engine::AnimationManager> m_animationManager;
};

/// Lets layout files create the preview panel.
class LayoutReaderDemoLoader : public engine::NodeLoader
{
public:
    // Makes a new loader on each call.
    static LayoutReaderDemoLoader* loader();
    engine::Node* createNode() override;
};
