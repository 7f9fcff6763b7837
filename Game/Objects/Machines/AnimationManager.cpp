/*
 * Runs the timeline of one product. Steps are filed by slots of 0.1 seconds, a timer starts them
 * slot by slot, and at the end the parent MakerUI gets finishProduct(). The node must be a child
 * of that producer before startAnimation() is called, or nothing starts. The first slot follows
 * from the server's time, so a product begun earlier is caught up at once. Random steps are kept
 * apart and start just while no product runs.
 */
#include "Game/Objects/Machines/AnimationManager.h"

#include "Engine/Base/Array.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/Sprite.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Session/GameState/QMGameStateController.h"

#include <algorithm>

namespace
{
// This and the next constant describe the same slot and must be changed together.
constexpr float slotSeconds = 0.1f;
constexpr int slotsPerSecond = 10;
constexpr int complete = 100;

engine::Ref<AnimationObject> makeStep(int id, kAnimationType type, engine::Sprite* target, float startTime)
{
    auto step = engine::Ref<AnimationObject>::adopt(new AnimationObject);
    step->id = id;
    step->type = type;
    step->target = target;
    step->startTime = startTime;
    return step;
}
}

AnimationManager::AnimationManager(int slots) : m_slotCount(std::max(0, slots)) {}

AnimationManager::~AnimationManager()
{
    // A running animation and its step hold each other.
    stopAllSteps();
    // stopAllSteps() covers the timeline alone, so the random steps are stopped here.
    for (const auto& step : m_randomObjects)
        step->stopAnimation();
}

// Steps

void AnimationManager::addAnimationObject(int id, bool random, kAnimationType type, engine::Sprite* sprite,
                                          bool visible, float startTime)
{
    const auto step = makeStep(id, type, sprite, startTime);
    step->visible = visible;
    addStep(step, random);
}

void AnimationManager::addAnimationObject(int id, bool random, kAnimationType type, int idToStop, float startTime)
{
    const auto step = makeStep(id, type, nullptr, startTime);
    step->idToStop = idToStop;
    addStep(step, random);
}

void AnimationManager::addAnimationObject(int id, bool random, kAnimationType type, engine::Sprite* sprite,
                                          const engine::Point& position, float startTime)
{
    addAnimationObject(id, random, type, sprite, position, startTime, 0);
}

void AnimationManager::addAnimationObject(int id, bool random, kAnimationType type, engine::Sprite* sprite,
                                          const engine::Point& position, float startTime, float duration)
{
    const auto step = makeStep(id, type, sprite, startTime);
    step->position = position;
    step->moveDuration = duration;
    addStep(step, random);
}

void AnimationManager::addAnimationObject(int id, bool random, kAnimationType type, engine::Sprite* sprite,
                                          engine::Array* frameNames, float startTime, float frameInterval,
                                          float loopPause, int loopCount, bool withInputId, int inputIndex,
                                          const std::string& prefix)
{
    const auto step = makeStep(id, type, sprite, startTime);
    step->frameNames = frameNames;
    step->frameInterval = frameInterval;
    step->loopPause = loopPause;
    step->loopCount = loopCount;
    step->withInputId = withInputId;
    step->inputIndex = inputIndex;
    step->prefix = prefix;
    addStep(step, random);
}

void AnimationManager::addStep(const engine::Ref<AnimationObject>& step, bool random)
{
    // A start at 2.55 seconds falls into slot 25. The range is tested before the cast to int, so a
    // negative or huge start is dropped and never converted. Random steps skip the test.
    const float slot = step->startTime / slotSeconds;
    if (random)
        m_randomObjects.push_back(step);
    else if (slot >= 0 && slot < static_cast<float>(m_slotCount))
        m_steps.emplace(static_cast<int>(slot), step);
    else
        return;
    // As a child the step can reach this timeline through getParent(), which a stop step depends
    // on.
    addChild(step);
}

void AnimationManager::stopAllSteps()
{
    for (const auto& [slot, step] : m_steps)
        step->stopAnimation();
}

void AnimationManager::trimAnimation(int slots)
{
    // The timeline can be shortened but not extended. Cutting 100 slots to 50 keeps slots 0 to 49.
    if (slots < 0 || slots >= m_slotCount)
        return;
    m_slotCount = slots;
    const auto dropped = m_steps.lower_bound(slots);
    for (auto step = dropped; step != m_steps.end(); ++step)
        step->second->stopAnimation(); // nobody else would
    m_steps.erase(dropped, m_steps.end());
}

// The course of one product

void AnimationManager::startAnimation()
{
    auto* const producer = dynamic_cast<MakerUI*>(getParent());
    // A second start while the timeline runs is ignored; restartAnimation() stops it first for
    // that reason.
    if (m_isScheduled || !producer)
        return;
    m_tick = 0;
    // A start time of 0 means that none is known, and the timeline begins at slot 0.
    if (const int64_t start = producer->m_areaData->getStartTime())
    {
        // A start that lies ahead of the server's time counts as just begun. With 12.34 seconds
        // gone, the next slot is 123.
        const double elapsed = std::max(0.0, QMGameStateController::getServerTime() - static_cast<double>(start));
        if (elapsed >= producer->getProductTime())
        {
            // The product was done before the timeline began, so no step is started. Stopping
            // comes first, so that finishProduct() finds the timeline free for another start.
            stopAnimation();
            return producer->finishProduct();
        }
        m_tick = static_cast<int>(elapsed * slotsPerSecond);
    }
    fastForwardAnimation();
    m_secondsInSlot = 0;
    m_isScheduled = true;
    schedule({this, &AnimationManager::animationSchedule}, slotSeconds);
}

void AnimationManager::restartAnimation()
{
    stopAnimation();
    startAnimation();
}

void AnimationManager::fastForwardAnimation()
{
    // Steps long past are started too, in order, because the positions and visibility they set
    // still matter. The tick may lie beyond a trimmed timeline, hence the limit.
    startSlots(0, std::min(m_tick, m_slotCount));
}

void AnimationManager::startSlots(int first, int last)
{
    // Steps in the same slot start in the order in which they were added. A step started here must
    // not trim the timeline, since erasing would break the iterators in use.
    const auto end = m_steps.lower_bound(last);
    for (auto step = m_steps.lower_bound(first); step != end; ++step)
        step->second->startAnimation();
}

/// A long frame lasts several slots: the product takes no longer on a slow phone.
void AnimationManager::animationSchedule(float dt)
{
    // The remainder is carried over: a frame of 0.35 seconds starts three slots and leaves 0.05
    // for the next one.
    for (m_secondsInSlot += dt; m_secondsInSlot >= slotSeconds && m_tick < m_slotCount; m_secondsInSlot -= slotSeconds)
    {
        startSlots(m_tick, m_tick + 1);
        ++m_tick;
    }
    if (m_tick < m_slotCount)
        return;
    // Stopped before the producer is told, because startAnimation() refuses while m_isScheduled is
    // set and finishProduct() may want to begin the next product.
    stopAnimation();
    if (auto* const producer = dynamic_cast<MakerUI*>(getParent()))
        producer->finishProduct();
}

void AnimationManager::stopAnimation()
{
    unschedule({this, &AnimationManager::animationSchedule});
    m_isScheduled = false;
    stopAllSteps();
}

void AnimationManager::stopAnimationWithId(int id)
{
    // An id may belong to several steps, so the search goes on after a match. Random steps aren't
    // looked at.
    for (const auto& [slot, step] : m_steps)
        if (step->id == id)
            step->stopAnimation();
}

int AnimationManager::remainingProcessingTime() const
{
    // Rounded down: with 5 slots left the answer is already 0.
    return std::max(0, m_slotCount - m_tick) / slotsPerSecond;
}

int AnimationManager::remainingProcessingTimeInPercentage() const
{
    // Both sides are cut to whole seconds: 125 slots at tick 69 give 6 * 100 / 12 = 50. A timeline
    // shorter than a second gives 0, which also avoids dividing by zero.
    const int whole = m_slotCount / slotsPerSecond;
    return whole > 0 ? std::clamp(m_tick / slotsPerSecond * complete / whole, 0, complete) : 0;
}

// What plays now and then while nothing is produced

void AnimationManager::startRandomAniamtions()
{
    // A non-negative random number gives 4 to 8 seconds. The interval is drawn once per call and
    // then repeats unchanged.
    if (!m_randomObjects.empty())
        schedule({this, &AnimationManager::playRandomAnimation}, static_cast<float>(engine::Random::next() % 5 + 4));
}

void AnimationManager::playRandomAnimation(float)
{
    // This timer goes on during a production, so the check keeps random steps from starting in the
    // middle of one.
    if (!m_isScheduled && !m_randomObjects.empty())
        m_randomObjects[static_cast<size_t>(engine::Random::next()) % m_randomObjects.size()]->startAnimation();
}
