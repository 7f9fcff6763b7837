#pragma once

#include "Engine/Scene/Layer.h"

namespace engine
{
class Array;
class CallFunction;
class Sprite;
}

/// Plays a list of frames once and removes itself. For watering and fertilizing.
class AnimatableSprite : public engine::Layer
{
public:
    /// The caller owns it. The frames' names are texts; the call-back comes with the last one.
    static AnimatableSprite* create(engine::Array* frameNames, float interval, engine::CallFunction* callback);
    AnimatableSprite(engine::Array* frameNames, float interval, engine::CallFunction* callback);
    ~AnimatableSprite() override;

    void startAnimation();

private:
    void playAnimation(float);
    const char* getFrameName(int index) const;

    engine::Ref<engine::Array> m_frameNames;
    float m_interval;
    int m_frameIndex = 0;
    engine::Ref<engine::Sprite> m_sprite;
    engine::Ref<engine::CallFunction> m_callback;
};
