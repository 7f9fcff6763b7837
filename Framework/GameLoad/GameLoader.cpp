/*
 * Drives the steps of its queue. start() makes the next one ready, onUpdateLoader() executes it on
 * a frame, and a report without an error to onStepCompleted() leads to update(), which tells the
 * delegate and makes the following step ready. That step then waits for the frame loop and doesn't
 * begin inside the report.
 */
#include "Framework/GameLoad/GameLoader.h"

#include "Framework/Resourcing/CPreloadResourceManager.h"
#include "Library/Debugging/CError.h"

namespace Zentik
{
GameLoader::GameLoader(GameLoaderDelegate* delegate) : m_delegate(delegate) {}

void GameLoader::start()
{
    m_queue.update();
}

void GameLoader::reset()
{
    m_queue.reset(0);
}

void GameLoader::addLoadStep(IGameLoadStep* step)
{
    m_queue.addStep(step);
}

void GameLoader::insertStep(IGameLoadStep* step, int index)
{
    m_queue.insertStep(step, index);
}

IGameLoadStep* GameLoader::getCurrentStep()
{
    return m_queue.getCurrentStep();
}

void GameLoader::gotoStep(int index)
{
    // Numbers in the queue start at 1, so gotoStep(0) makes number 1 current. It is executed
    // without the ready flag or onStartStep().
    m_queue.reset(index + 1);
    if (IGameLoadStep* const step = getCurrentStep())
        step->execute();
}

void GameLoader::onUpdateLoader(float dt)
{
    IGameLoadStep* const step = getCurrentStep();
    if (step && step->isReady())
    {
        step->onStartStep(step->getType(), m_queue.stepCount());
        // A step may fail at once and be made ready again, or end the load and this loader with it.
        step->setReady(false);
        step->execute();
    }
    // Uses no member of this loader, which execute() may have ended.
    CPreloadResourceManager::sharedInstance()->update(dt);
}

void GameLoader::update()
{
    if (m_queue.isCompleted())
    {
        if (m_delegate)
            m_delegate->endProcess(this);
        return;
    }

    // endStep() may delete this loader, and m_queue with it.
    const engine::Life life(this);
    if (m_delegate)
        m_delegate->endStep(this);
    if (!life.isOver())
        m_queue.update();
}

void GameLoader::onStepCompleted(CError* error, IGameLoadStep*)
{
    if (error && error->getErrorCode())
        return;
    update();
}
}
