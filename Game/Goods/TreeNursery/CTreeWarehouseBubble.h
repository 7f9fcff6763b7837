/*
 * Declares a layer that owns its animation manager through a strong reference but holds the body
 * and icon nodes weakly, since those belong to the layout tree that init() adds as a child.
 */
#pragma once

#include "Engine/Scene/Layer.h"

namespace engine
{
class AnimationManager;
}

/// Bubble over the tree warehouse when something can be collected.
class CTreeWarehouseBubble : public engine::Layer
{
public:
    static CTreeWarehouseBubble* create();

    CTreeWarehouseBubble();
    ~CTreeWarehouseBubble() override;

    bool init() override;
    void playAnim(const char* name);
    engine::Node* getIconNode() const { return iconNode.get(); }
    bool isTouched(engine::Touch* touch);
    bool isTouched(const engine::Point& point);

private:
    engine::Ref<engine::AnimationManager> animationManager;
    engine::Weak<engine::Node> body;
    engine::Weak<engine::Node> iconNode;
};
