#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scene/Layer.h"

namespace engine
{
class Sprite;
}

/// A barn that shows up on the HUD while the player collects goods on a neighbour's farm. They fly to it.
class NeighborBarnLayer : public engine::Layer, public engine::AnimationDelegate, public engine::MemberAssigner
{
public:
    static NeighborBarnLayer* create();
    NeighborBarnLayer();
    ~NeighborBarnLayer() override;
    bool init() override;

    void onEnter() override;
    void onExit() override;
    void completedAnimationSequenceNamed(const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;

    /// One more product is on its way.
    void barnAppear();
    /// One has arrived.
    void barnScale();
    /// Goes when no product is on its way any more.
    void barnDisappear();
    void setReplaceWithGiftBoxIcon();
    /// In the world.
    engine::Point getBarnIconPosition() const;

private:
    enum class State
    {
        Hidden,
        Appearing,
        Shown,
        Disappearing
    };

    void play(const char* sequence);

    int m_pending = 0; ///< products on their way
    State m_state = State::Hidden;
    float m_barnScale = 1; ///< between two pulses
    engine::Ref<engine::AnimationManager> m_animations;
    engine::Ref<engine::Sprite> m_barn;
};
