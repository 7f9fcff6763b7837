#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Scene/Node.h"

/// One firework that removes itself when it has played.
class CFireworkNode : public engine::Node, public engine::AnimationDelegate
{
public:
    /// Null without the layout.
    static CFireworkNode* create();
    bool init() override;

    /// At once, or after some seconds.
    void playFirework(bool now, int delay);
    void playFireworkNow(float = 0);

    void onEnter() override;
    void onExit() override;
    void completedAnimationSequenceNamed(const char* name) override;

private:
    engine::Ref<engine::AnimationManager> m_animations;
};
