/*
 * Keeps the steps in a vector and counts through them with m_current, which starts at 1 for the
 * first step and is therefore one more than its index. With 3 steps, the queue counts as completed
 * as soon as number 3 is current, even while that step still runs.
 */
#include "Framework/GameLoad/GameLoadQueue.h"

#include "Framework/GameLoad/IGameLoadStep.h"

#include <algorithm>

namespace Zentik
{
GameLoadQueue::GameLoadQueue() = default;
// Defined here because the unique_ptrs need the complete IGameLoadStep to delete the steps, and
// the header only declares it.
GameLoadQueue::~GameLoadQueue() = default;

void GameLoadQueue::addStep(IGameLoadStep* step)
{
    insertStep(step, stepCount());
}

void GameLoadQueue::insertStep(IGameLoadStep* step, int index)
{
    if (!step)
        return;
    if (index < 0 || index > stepCount())
        index = stepCount();
    m_steps.emplace(m_steps.begin() + index, step);
}

void GameLoadQueue::dropRest()
{
    // reset() has no upper limit: after reset(5) with 3 steps, min keeps the start at the end of
    // the vector.
    m_steps.erase(m_steps.begin() + std::min(m_current, stepCount()), m_steps.end());
}

IGameLoadStep* GameLoadQueue::nextStep()
{
    if (isCompleted())
        return nullptr;
    ++m_current;
    return getCurrentStep();
}

IGameLoadStep* GameLoadQueue::update()
{
    IGameLoadStep* const step = nextStep();
    if (step)
        step->setReady(true);
    return step;
}

void GameLoadQueue::reset(int number)
{
    m_current = std::max(0, number);
}

IGameLoadStep* GameLoadQueue::getCurrentStep() const
{
    return m_current > 0 && m_current <= stepCount() ? m_steps[static_cast<size_t>(m_current - 1)].get() : nullptr;
}

int GameLoadQueue::getStepIndex(int type) const
{
    const auto found =
        std::find_if(m_steps.begin(), m_steps.end(), [&](const auto& step) { return step->getType() == type; });
    return found == m_steps.end() ? -1 : static_cast<int>(found - m_steps.begin());
}
}
