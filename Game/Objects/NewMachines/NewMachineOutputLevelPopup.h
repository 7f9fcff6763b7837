#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Scene/Node.h"

namespace engine
{
class Sprite;
}
class INewMachineController;

/// Three stars above a machine that show the player's mastery when a product comes out.
class NewMachineOutputLevelPopup : public engine::Node, public engine::AnimationDelegate
{
public:
    /// The controller lives longer.
    explicit NewMachineOutputLevelPopup(INewMachineController* controller);
    ~NewMachineOutputLevelPopup() override;
    /// False without its layout.
    bool init() override;

    void show();
    void hide();
    void refreshStars();
    /// A star flies from the place where the product came out to the one that is being filled.
    void playOutputExpGotEffect(engine::Node* outputPlace);
    /// From 0 to 1.
    void setProgress(engine::Sprite* star, float fraction);

    void completedAnimationSequenceNamed(const char* name) override;

private:
    /// The particle may be null.
    void onEffectComplete(engine::Object* particle);
    void onAutoClose(float);
    void onPlaySaoDongActions(engine::Object* index);

    static constexpr size_t stars = 3;

    INewMachineController* m_controller;
    engine::Ref<engine::AnimationManager> m_animations;
    engine::Weak<engine::Node> m_holders[stars];
    engine::Weak<engine::Sprite> m_fills[stars];
    bool m_isClosePending = false;
};
