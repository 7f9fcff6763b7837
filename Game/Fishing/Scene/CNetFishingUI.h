/*
 * Declares the node for a cast net that plays its own animations and takes its own touches. Build
 * it with create(), add it to the scene and call throwNet() for a new cast.
 */
#pragma once

#include "Engine/Input/TouchDelegate.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Scene/Node.h"

namespace engine
{
class Event;
class Touch;
}

/// The cast net on the sea, tapped to collect its catch.
class CNetFishingUI : public engine::Node, public engine::TouchDelegate, public engine::AnimationDelegate
{
public:
    static CNetFishingUI* create();

    bool init() override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void completedAnimationSequenceNamed(const char* name) override;

    void throwNet();
    /// Takes no more touches.
    void exit();

private:
    // Belongs to this node as a child, so it is only pointed at here.
    engine::Weak<engine::Node> m_net;
    // Held by a counted reference, because throwNet() and exit() use it long after the layout was
    // loaded.
    engine::Ref<engine::AnimationManager> m_animations;
};
