/*
 * Joins a touch layer and an animation delegate in one object, so that touches and sequence ends
 * meet in the same state. Set the handler and flags after create; the sequences start once the
 * button enters a scene.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Scene/Layer.h"

#include <string>

/// A button made from an animated interface layout.
class LayerButton : public engine::Layer, public engine::AnimationDelegate
{
public:
    /// Plays the first sequence on entering and the second after each end. Either may be null.
    static LayerButton* create(const char* layoutFile, const char* entryAnimation, const char* repeatAnimation,
                               bool repeat);

    using engine::Layer::init;
    // The using line above keeps the inherited init visible, which this overload would otherwise
    // hide.
    bool init(const char* layoutFile, const char* entryAnimation, const char* repeatAnimation, bool repeat);

    /// Gets the button.
    void setTarget(engine::MenuHandler handler) { m_handler = handler; }
    // Read only when a sequence ends, so switching it on after the animation has stopped doesn't
    // restart it.
    void setAnimationRepeat(bool repeat) { m_repeat = repeat; }
    int getUserFlag() const { return m_userFlag; }
    // Only stored for the caller; the button itself doesn't act on it.
    void setUserFlag(int flag) { m_userFlag = flag; }

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    void completedAnimationSequenceNamed(const char* name) override;

private:
    void play(const std::string& name);

    // Counted, so the manager lives at least as long as the button.
    engine::Ref<engine::AnimationManager> m_animationManager;
    std::string m_entryAnimation;
    std::string m_repeatAnimation;
    engine::MenuHandler m_handler;
    float m_baseScale = 1;
    bool m_repeat = true;
    int m_userFlag = 0;
};
