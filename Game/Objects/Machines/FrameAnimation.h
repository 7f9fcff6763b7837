#pragma once

#include "Engine/Scene/Node.h"

#include <string>

class AnimationObject;

/// Shows the frames of an animation step one after another.
class FrameAnimation : public engine::Node
{
public:
    explicit FrameAnimation(AnimationObject* object);
    ~FrameAnimation() override;

    void startAnimation();
    void stopAnimation();
    bool isInProgress() const { return m_isInProgress; }

private:
    void animationSchedule(float dt);
    /// The pause between two rounds is over.
    void startSchedule(float);
    std::string getFrameName() const;

    engine::Ref<AnimationObject> m_object;
    bool m_isInProgress = false;
    int m_frame = 0;  ///< the next one
    int m_rounds = 0; ///< that have ended
};
