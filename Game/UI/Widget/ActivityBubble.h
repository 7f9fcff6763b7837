/*
 * Declares a layer that holds a bubble with a changeable icon, named animations and its own touch
 * test.
 */
#pragma once

#include "Engine/Scene/Layer.h"

namespace engine
{
class AnimationManager;
}

/// A bubble with an icon above event buildings.
class ActivityBubble : public engine::Layer
{
public:
    static ActivityBubble* create();
    ActivityBubble();
    ~ActivityBubble() override;
    bool init() override;

    void changeIcon(const char* frameName, float scale);
    void changeIconNode(engine::Node* node, float scale);
    void playAnim(const char* name);
    bool isTouched(engine::Touch* touch);
    bool isTouched(const engine::Point& point);

private:
    // Owned, since it is needed long after init; the two nodes belong to the layout's tree and are
    // only watched.
    engine::Ref<engine::AnimationManager> m_animationManager;
    engine::Weak<engine::Node> m_bubble;
    engine::Weak<engine::Node> m_iconHolder;
};
