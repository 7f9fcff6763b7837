#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scene/Layer.h"

#include <string>

enum SceneType : int;

namespace engine
{
class CallFunction;
class Sprite;
}

/// A product that was collected: it pops up, hops and flies to the barn, and its name floats above that.
class CollectProductDemo : public engine::Layer,
                           public engine::SelectorResolver,
                           public engine::MemberAssigner,
                           public engine::NodeLoaderListener,
                           public engine::AnimationDelegate,
                           public engine::has_slots
{
public:
    // Null without the layout.

    static CollectProductDemo* create();
    /// On top it flies over everything else.
    static CollectProductDemo* create(float scale, bool onTop);
    /// Called when the product has arrived. Null without one.
    static CollectProductDemo* create(engine::CallFunction* arrived);
    CollectProductDemo();
    ~CollectProductDemo() override;
    bool init() override;

    const std::string& getName() const { return m_name; }
    void setName(const std::string& name) { m_name = name; }
    int getCount() const { return m_count; }
    void setCount(int count) { m_count = count; }
    /// The product is a neighbour's, whose barn shows up for it.
    void setIsForNeighbour(bool forNeighbour) { m_isForNeighbour = forNeighbour; }
    /// The neighbour's gift box takes the barn's place.
    void setNeighborBarnIconSwitched(bool switched) { m_isGiftBox = switched; }
    /// It has ended, and does not start again.
    void setLeaveState(bool leaving) { m_isLeaving = leaving; }
    /// The farm on which it was made. It doesn't fly on another.
    SceneType getCurrentScene() const { return m_scene; }
    void setCurrentScene(SceneType scene) { m_scene = scene; }

    /// The item whose picture is still being downloaded. It shows as soon as it is there.
    void loadSprite(int itemId);
    void setSprite(engine::Sprite* sprite);
    /// Null for none.
    engine::Sprite* getSprite() const;
    void internetImageReady(const char* path, const char* id, const char* type);

    void onEnter() override;
    void onExit() override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object*, const char*) override { return {}; }
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void onNodeLoaded(engine::Node*) override {}
    void completedAnimationSequenceNamed(const char* name) override;

private:
    void fly();
    void showNeighborBarn();
    void pulseNeighborBarn(float);

    std::string m_name = "<nothing>";
    int m_count = 1;
    int m_hops = 0; ///< rocking sequences that have ended
    int m_itemId = 0;
    SceneType m_scene;
    float m_scale;
    bool m_isOnTop = false;
    bool m_isForNeighbour = false;
    bool m_isGiftBox = false;
    bool m_isLeaving = false;
    engine::Ref<engine::CallFunction> m_arrived;
    engine::Ref<engine::AnimationManager> m_animationManager;
    engine::Weak<engine::Node> m_container; ///< of the picture
    engine::Weak<engine::Node> m_shadow;
};
