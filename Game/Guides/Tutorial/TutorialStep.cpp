/*
 * Runs commands one at a time from the front of a queue. When a command ends, its callback leads
 * to end(), which drops it and informs the step's own listeners. The step does not start the next
 * command itself: it waits for another execute(), which the service calls after a success.
 */
#include "Game/Guides/Tutorial/TutorialStep.h"

#include "Game/Guides/Tutorial/TutorialCommand.h"

TutorialStep::TutorialStep() = default;

TutorialStep::~TutorialStep() = default;

void TutorialStep::add(TutorialCommand* command)
{
    if (!command)
        return;
    command->regFailCallback(new CallbackMethod<TutorialStep>(this, &TutorialStep::onFail));
    command->regSuccessCallback(new CallbackMethod<TutorialStep>(this, &TutorialStep::onSuccess));
    m_commands.emplace_back(command);
}

void TutorialStep::execute()
{
    // A step without commands counts as done; otherwise the tutorial would wait there for good.
    if (m_commands.empty())
        return onSuccess();
    m_commands.front()->execute();
}

bool TutorialStep::isExecuting() const
{
    return !m_commands.empty() && m_commands.front()->isExecuting();
}

bool TutorialStep::isEmpty() const
{
    return m_commands.empty();
}

void TutorialStep::onSuccess()
{
    end(m_successCallbacks);
}

void TutorialStep::onFail()
{
    end(m_failCallbacks);
}

/// Drops the command that has ended. The callbacks may destroy the step.
void TutorialStep::end(std::vector<RCIPtr<CallbackBase>> callbacks)
{
    // A command clears its running flag before it calls back, so it is dropped here. If
    // onSuccess() or onFail() is called while the command still runs, it stays.
    if (!m_commands.empty() && !isExecuting())
        m_commands.pop_front();
    for (const RCIPtr<CallbackBase>& callback : callbacks)
        callback->Invoke();
}

void TutorialStep::regSuccessCallback(CallbackBase* callback)
{
    if (callback)
        m_successCallbacks.emplace_back(callback);
}

void TutorialStep::regFailCallback(CallbackBase* callback)
{
    if (callback)
        m_failCallbacks.emplace_back(callback);
}

void TutorialStep::destory()
{
    // Neither success nor failure is reported. A later execute() finds the queue empty and reports
    // success.
    m_commands.clear();
}
