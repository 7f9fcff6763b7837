/*
 * Declares a layer with an animated finger that acts as the delegate of its own animations. The
 * constructor loads nothing, so a usable finger comes from create(), which also runs init().
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <string>

/// An animated finger that points at a place.
class FingerLayer : public CBaseLayer, public engine::AnimationDelegate
{
public:
    /// Null when the layout is missing.
    static FingerLayer* create(float x, float y, float scale, const std::string& animation);
    FingerLayer(float x, float y, float scale, const std::string& animation);
    ~FingerLayer() override;
    bool init() override;

    void playAnimation(const std::string& name);
    void closeLayer();

    void onEnter() override;
    void onExit() override;
    // Nothing follows the end of an animation here.
    void completedAnimationSequenceNamed(const char*) override {}

protected:
    // Kept from the constructor until onEnter() applies them.
    float m_x;
    float m_y;
    float m_scale;
    std::string m_animation;
    // Set by init(), and needed by every method that plays or watches an animation.
    engine::Ref<engine::AnimationManager> m_animations;
};
