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

/// Effect of a random item that jumps and sparkles, and then fades away.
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
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object*, const char*) override { return {}; }
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void onNodeLoaded(engine::Node*) override {}
    void completedAnimationSequenceNamed(const char* name) override;

    const std::string& getName() const { return m_name; }
    void setName(const std::string& name) { m_name = name; }
    engine::Sprite* getSprite();
    void setSprite(engine::Sprite* picture);
    /// Lets a window name the item as soon as the effect is over.
    void pushPromptWindow();

private:
    void addStar(int number);
    void onStarGone();
    void releaseQueue();

    std::string m_name = "<nothing>";
    engine::Ref<engine::AnimationManager> m_animations;
    engine::Ref<engine::Node> m_itemContainer;
    int m_starsInSky = 0;
    bool m_holdsQueue = false;
    bool m_isLeaving = false;
};

/// Makes the random-item effect when a layout file asks for it.
class RandomItemDropDemoLoader : public engine::NodeLoader
{
public:
    static RandomItemDropDemoLoader* loader();

    engine::Node* createNode() override;
};
