#pragma once

#include "Engine/Base/Object.h"

#include <memory>
#include <vector>

namespace Zentik
{
class IGameLoadStep;

/// The load steps in order, which it owns, and the current one among them.
class GameLoadQueue : public engine::Object
{
public:
    GameLoadQueue();
    ~GameLoadQueue() override;

    /// Null is never queued.
    void addStep(IGameLoadStep* step);
    /// Inserts at the end when the index is out of range.
    void insertStep(IGameLoadStep* step, int index);
    /// Removes the steps after the current one.
    void dropRest();

    /// Moves on. Null at the end.
    IGameLoadStep* nextStep();
    /// Moves on and makes the new step ready.
    IGameLoadStep* update();
    /// The step with this number becomes the current one. The first is 1; 0 stands before it.
    void reset(int number);

    bool isCompleted() const { return m_current >= stepCount(); }
    IGameLoadStep* getCurrentStep() const;
    bool isLoadStep(int type) const { return getStepIndex(type) >= 0; }
    /// From 0; -1 when there is no such step.
    int getStepIndex(int type) const;
    int stepCount() const { return static_cast<int>(m_steps.size()); }
    int currStep() const { return m_current; }

private:
    using engine::Object::update;

    int m_current = 0;
    std::vector<std::unique_ptr<IGameLoadStep>> m_steps;
};
}
