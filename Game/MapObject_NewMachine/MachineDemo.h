/*
 * Declares a layer that takes part in the loading of its own layout, and the loader that goes with
 * it. While a layout is read, the layer can be asked for menu handlers, control handlers and
 * member nodes, and told of the loaded node; later it hears of finished animations. Two of these
 * hooks are settled inline, and the rest are defined in the source file.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Layout/NodeLoader.h"
#include "Engine/Scene/Layer.h"

#include <vector>

/// Demonstrates how one machine produces, without a farm around it.
class MachineDemo : public engine::Layer,
                    public engine::SelectorResolver,
                    public engine::MemberAssigner,
                    public engine::NodeLoaderListener,
                    public engine::AnimationDelegate
{
public:
    /// Null without its layout.
    static MachineDemo* create();
    // Public, so an object can also be made without create. Such an object has not had init called
    // by this class.
    MachineDemo();
    ~MachineDemo() override;
    bool init() override;

    void onEnter() override;
    void onExit() override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    // Gives an empty handler for whatever name is asked, so the layout's controls get no action
    // from this class. Clicks go through the menu item resolver above instead.
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    // Empty on purpose of the interface only: no work hangs on the end of loading, and the node is
    // not kept.
    void onNodeLoaded(engine::Node*) override {}
    void completedAnimationSequenceNamed(const char* name) override;

private:
    // The click handlers share one signature and are private, so only code inside the class can
    // name them. Keep the single engine::Object* parameter when adding one, so that it matches its
    // neighbours.
    void onOptionClicked(engine::Object* sender);
    void onInputDynamicClicked(engine::Object* sender);
    void onInput1Clicked(engine::Object* sender);
    void onInput2Clicked(engine::Object* sender);
    void onOutputClicked(engine::Object* sender);
};

/// Makes the demonstration for layouts that name it.
class MachineDemoLoader : public engine::NodeLoader
{
public:
    // Static, so it is called without a loader in hand, while createNode needs an instance.
    static MachineDemoLoader* loader();
    engine::Node* createNode() override;
};
