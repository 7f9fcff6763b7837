#pragma once

#include "Framework/GameLoad/GameLoadQueue.h"
#include "Framework/GameLoad/IGameLoadStep.h"

namespace Zentik
{
class GameLoader;

/// Is told of the end of each load step; after the last one only that the load is over.
class GameLoaderDelegate
{
public:
    virtual void endStep(GameLoader* loader) = 0;
    virtual void endProcess(GameLoader* loader) = 0;

protected:
    ~GameLoaderDelegate() = default;
};

/// Runs load steps one after another from the frame loop. A step that fails halts it until the game goes to a step or
/// makes this one ready again. The steps' delegates are the game's to set.
class GameLoader : public engine::Object, public IGameLoadStepDeleagate
{
public:
    /// A script may load without a delegate.
    explicit GameLoader(GameLoaderDelegate* delegate);

    virtual void start();
    virtual void reset();
    virtual void onPause() {}
    virtual void addLoadStep(IGameLoadStep* step);
    virtual void insertStep(IGameLoadStep* step, int index);
    virtual IGameLoadStep* getCurrentStep();
    /// Begins this step at once. The first is 0.
    virtual void gotoStep(int index);
    /// Called every frame.
    virtual void onUpdateLoader(float dt);
    /// Goes on to the next step.
    virtual void update();
    void onStepCompleted(CError* error, IGameLoadStep* step) override;

    /// From 0; -1 when there is no such step.
    int getStepIndex(int type) const { return m_queue.getStepIndex(type); }
    /// Of the current step; -1 before the start.
    int getStepIndex() const { return m_queue.currStep() - 1; }

protected:
    using engine::Object::update;

    GameLoaderDelegate* m_delegate;
    GameLoadQueue m_queue;
};
}
