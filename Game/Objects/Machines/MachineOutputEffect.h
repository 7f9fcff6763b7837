#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Scene/Node.h"

/// The highlight on a machine's tray. It plays as long as it is visible; at first it isn't.
class MachineOutputEffect : public engine::Node, public engine::AnimationDelegate
{
public:
    /// Null without the layout.
    static MachineOutputEffect* create();
    bool initWithFile(const char* file);

    /// Sets the scale to 1; the parameter is ignored.
    void addjustScale(const engine::Size& size);
    /// Never mirrored, even on a mirrored machine.
    void setScaleX(float scale) override;
    void setVisible(bool visible) override;
    void onEnter() override;
    void onExit() override;
    void completedAnimationSequenceNamed(const char* name) override;

private:
    engine::Ref<engine::AnimationManager> m_animations;
};
