#pragma once

#include "Engine/Scene/Node.h"

#include <string>

class FrameAnimation;

namespace engine
{
class Array;
class Sprite;
class SpriteFrame;
}

/// What a step does when it starts.
enum kAnimationType : int
{
    kAnimationTypeFrames = 1,     ///< shows frames one after another
    kAnimationTypeMove = 2,       ///< moves the sprite to a position
    kAnimationTypePosition = 3,   ///< puts it there at once
    kAnimationTypeVisibility = 4, ///< shows or hides it
    kAnimationTypeStop = 5        ///< stops the steps of an id
};

/// One step of a producer's animation. Decorations fill and play such steps by themselves.
class AnimationObject : public engine::Node
{
public:
    AnimationObject();
    ~AnimationObject() override;

    void startAnimation();
    /// An endless animation gives the sprite its old look back.
    void stopAnimation();

    int id = 0;
    kAnimationType type = kAnimationTypeFrames;
    engine::Weak<engine::Sprite> target;
    engine::Ref<engine::Array> frameNames; ///< texts
    engine::Point position;
    float moveDuration = 0;  ///< this and the next three in seconds
    float startTime = 0;     ///< on the timeline
    float frameInterval = 0; ///< 0 is every frame
    float loopPause = 0;
    int loopCount = 0; ///< -1 is endless
    bool visible = false;
    int idToStop = 0;
    bool withInputId = false; ///< the frames' names hold what lies in an input
    int inputIndex = 0;
    std::string prefix; ///< of the frames' names

private:
    void performMoveAnimation();
    void performPositionAnimation();
    void performVisibilityAnimation();
    void performStopAnimation();

    engine::Ref<engine::SpriteFrame> m_oldFrame;
    engine::Ref<FrameAnimation> m_frameAnimation; ///< while it runs
};
