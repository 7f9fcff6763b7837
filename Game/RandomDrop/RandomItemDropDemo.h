/*
 * Declares an effect layer for a random item and the node loader that goes with it. The effect
 * listens to its own layout: it can take named nodes and hear when an animation ends, but it
 * offers no button handlers. The item's name is the only state kept here.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Layout/NodeLoader.h"
#include "Engine/Scene/Layer.h"

#include <string>

namespace engine
{
class Sprite;
}

/// Effect of a random item that jumps and sparkles.
class RandomItemDropDemo : public engine::Layer,
                           public engine::SelectorResolver,
                           public engine::MemberAssigner,
                           public engine::NodeLoaderListener,
                           public engine::AnimationDelegate
{
public:
    /// Null without its layout.
    static RandomItemDropDemo* create();

    ~RandomItemDropDemo() override;
    bool init() override;
    void onEnter() override;
    void onExit() override;
    // An empty handler for any name means that buttons in the layout do nothing through this
    // class.
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object*, const char*) override { return {}; }
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    // The listener interface asks for this method, but the effect needs no work once a node has
    // loaded.
    void onNodeLoaded(engine::Node*) override {}
    void completedAnimationSequenceNamed(const char* name) override;

    // This refers to the member itself, so it follows later setName() calls and must not outlive
    // the effect.
    const std::string& getName() const { return m_name; }
    void setName(const std::string& name) { m_name = name; }
    engine::Sprite* getSprite();
    void setSprite(engine::Sprite* picture);
    /// Lets a window name the item.
    void pushPromptWindow();

private:
    // The value getName() gives until setName() is called.
    std::string m_name = "<nothing>";
};

/// Makes the random-item effect when a layout file asks for it.
class RandomItemDropDemoLoader : public engine::NodeLoader
{
public:
    static RandomItemDropDemoLoader* loader();

    engine::Node* createNode() override;
};
