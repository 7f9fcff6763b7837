/*
 * Steps through the frame names of an animation object on a timer and puts each frame on the
 * object's target. At the end of the list a round is counted, and the animation stops, pauses or
 * goes on at once. Names are built anew for each frame, so they follow the material in the input.
 */
#include "Game/Objects/Machines/FrameAnimation.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Game/Objects/Machines/AnimationObject.h"
#include "Game/Objects/Machines/MachineInput.h"
#include "Game/Objects/Machines/MakerUI.h"

FrameAnimation::FrameAnimation(AnimationObject* object) : m_object(object) {}

FrameAnimation::~FrameAnimation() = default;

void FrameAnimation::startAnimation()
{
    if (m_isInProgress)
        return;
    m_isInProgress = true;
    m_frame = 0;
    m_rounds = 0;
    schedule({this, &FrameAnimation::animationSchedule}, m_object->frameInterval);
}

void FrameAnimation::stopAnimation()
{
    m_isInProgress = false;
    unschedule({this, &FrameAnimation::animationSchedule});
    // A stop may fall into the pause, when just this second timer is pending.
    unschedule({this, &FrameAnimation::startSchedule});
}

void FrameAnimation::startSchedule(float)
{
    m_frame = 0;
    schedule({this, &FrameAnimation::animationSchedule}, m_object->frameInterval);
}

void FrameAnimation::animationSchedule(float)
{
    const int count = m_object->frameNames ? m_object->frameNames->count() : 0;
    // A round ends on the tick after its last frame. With 3 names, 2 loops and no pause, the
    // fourth tick shows frame 0 again and the seventh stops.
    if (m_frame >= count)
    {
        m_frame = 0;
        ++m_rounds;
        // An empty list stops here, before getFrameName() would read from it. A loopCount of -1
        // never runs out.
        if (count == 0 || (m_object->loopCount != -1 && m_rounds >= m_object->loopCount))
            return stopAnimation();
        if (m_object->loopPause > 0)
        {
            unschedule({this, &FrameAnimation::animationSchedule});
            return scheduleOnce({this, &FrameAnimation::startSchedule}, m_object->loopPause);
        }
    }
    Zentik::CGraphicsUtil::resetBatchSpriteWithFrame(m_object->target,
                                                     engine::SpriteFrameCache::instance()->frame(getFrameName()));
    ++m_frame;
}

std::string FrameAnimation::getFrameName() const
{
    const auto* const entry = dynamic_cast<engine::String*>(m_object->frameNames->objectAtIndex(m_frame));
    const std::string ending = "_" + (entry ? entry->text() : std::string());
    if (!m_object->withInputId)
        return m_object->prefix + ending;
    const engine::Node* const timeline = m_object->getParent();
    const auto* const producer = timeline ? dynamic_cast<MakerUI*>(timeline->getParent()) : nullptr;
    // A negative index becomes a huge one and fails the bounds test, so the name gets -1 as its
    // material.
    const auto input = static_cast<size_t>(m_object->inputIndex);
    const bool hasInput = producer && input < producer->getMachineInputs().size();
    const int material = hasInput ? producer->getMachineInputs()[input]->getIdForCurrentInputAnimation() : -1;
    return m_object->prefix + "_" + std::to_string(material) + ending;
}
