/*
 * Turns t, the share of the time gone by, into a percentage on a ProgressTimer or a picture on a
 * Sprite. Animate notes the sprite's frame in startWithTarget() if it has to restore it, changes
 * pictures in update() and puts the noted one back in stop(). A target of another class is left
 * alone.
 */
#include "Engine/Action/Frames.h"

#include "Engine/Base/Array.h"
#include "Engine/Render/ProgressTimer.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"

#include <algorithm>

namespace engine
{
ProgressFromTo* ProgressFromTo::create(float seconds, float from, float to)
{
    auto* const action = new ProgressFromTo;
    action->m_from = from;
    action->m_to = to;
    return autoreleased(action, action->initWithDuration(seconds));
}

void ProgressFromTo::update(float t)
{
    if (auto* const timer = dynamic_cast<ProgressTimer*>(getTarget()))
        timer->setPercentage(t >= 1 ? m_to : m_from + (m_to - m_from) * t);
}

Animate* Animate::create(const Array* frames, float secondsPerFrame, bool restoreFirstFrame)
{
    auto* const action = new Animate;
    if (frames)
        for (Object* frame : *frames)
            if (auto* const picture = dynamic_cast<SpriteFrame*>(frame))
                action->m_frames.emplace_back(picture);
    action->m_restore = restoreFirstFrame;
    // Entries that aren't a SpriteFrame don't count: three pictures among four entries, at 0.1 s,
    // last 0.3 s.
    return autoreleased(action,
                        action->initWithDuration(secondsPerFrame * static_cast<float>(action->m_frames.size())));
}

Animate::~Animate() = default;

void Animate::startWithTarget(Node* target)
{
    IntervalAction::startWithTarget(target);
    m_shown = -1;
    const auto* const sprite = dynamic_cast<Sprite*>(target);
    m_before = sprite && m_restore ? sprite->getDisplayFrame() : nullptr;
}

void Animate::stop()
{
    // Comes before the base class's stop() because show() needs getTarget(). With a null m_before
    // the last picture stays.
    show(m_before);
    m_before = nullptr;
    IntervalAction::stop();
}

void Animate::update(float t)
{
    if (m_frames.empty())
        return;
    const int last = static_cast<int>(m_frames.size()) - 1;
    // With four pictures t = 0.5 gives 2; t = 1 gives 4, which is held to 3.
    const int index = std::clamp(static_cast<int>(t * static_cast<float>(m_frames.size())), 0, last);
    if (index == m_shown)
        return;
    m_shown = index;
    show(m_frames[static_cast<size_t>(index)]);
}

void Animate::show(SpriteFrame* frame)
{
    if (auto* const sprite = dynamic_cast<Sprite*>(getTarget()); sprite && frame)
        sprite->setDisplayFrame(frame);
}
}
