/*
 * Carries out one animation step when it is started. Frames are shown by a FrameAnimation child
 * that is kept until the step is stopped or started again. The other kinds act at once on the
 * target sprite or, for a stop step, on the parent timeline, and leave nothing for stopAnimation()
 * to undo.
 */
#include "Game/Objects/Machines/AnimationObject.h"

#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Game/Objects/Machines/AnimationManager.h"
#include "Game/Objects/Machines/FrameAnimation.h"

AnimationObject::AnimationObject() = default;

AnimationObject::~AnimationObject() = default;

void AnimationObject::startAnimation()
{
    switch (type)
    {
    case kAnimationTypeFrames:
        // Ends an earlier run first. An endless one thereby restores the sprite's old frame before
        // that frame is saved again below.
        stopAnimation();
        m_oldFrame = target ? target->getDisplayFrame() : nullptr;
        m_frameAnimation = engine::Ref<FrameAnimation>::adopt(new FrameAnimation(this));
        addChild(m_frameAnimation);
        return m_frameAnimation->startAnimation();
    case kAnimationTypeMove:
        return performMoveAnimation();
    case kAnimationTypePosition:
        return performPositionAnimation();
    case kAnimationTypeVisibility:
        return performVisibilityAnimation();
    case kAnimationTypeStop:
        return performStopAnimation();
    }
}

void AnimationObject::stopAnimation()
{
    if (!m_frameAnimation)
        return;
    if (loopCount == -1 && target && m_oldFrame)
        target->setDisplayFrame(m_oldFrame);
    // The field is emptied first, so a nested stop returns at once, while the local reference
    // keeps the animation alive until it is removed.
    const engine::Ref<FrameAnimation> animation = std::move(m_frameAnimation);
    m_frameAnimation = nullptr;
    animation->stopAnimation();
    animation->removeFromParent();
}

void AnimationObject::performMoveAnimation()
{
    // The motion belongs to the sprite, so stopping this step doesn't end it.
    if (target)
        target->runAction(engine::MoveTo::create(moveDuration, position));
}

void AnimationObject::performPositionAnimation()
{
    if (target)
        target->setPosition(position);
}

void AnimationObject::performVisibilityAnimation()
{
    if (target)
        target->setVisible(visible);
}

void AnimationObject::performStopAnimation()
{
    // Has no effect when the step's parent isn't a timeline.
    if (auto* const timeline = dynamic_cast<AnimationManager*>(getParent()))
        timeline->stopAnimationWithId(idToStop);
}
