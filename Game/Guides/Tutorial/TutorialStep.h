#pragma once

#include "Game/Common/RCIPtr.h"
#include "Game/Guides/Tutorial/CallbackBase.h"

#include <deque>
#include <vector>

class TutorialCommand;

/// One step of a tutorial: commands that run in order.
class TutorialStep
{
public:
    TutorialStep();
    ~TutorialStep();
    TutorialStep(const TutorialStep&) = delete;
    TutorialStep& operator=(const TutorialStep&) = delete;

    /// Owned from now on.
    void add(TutorialCommand* command);
    void execute();
    bool isExecuting() const;
    bool isEmpty() const;
    void onSuccess();
    void onFail();
    // Owned from now on
    void regSuccessCallback(CallbackBase* callback);
    void regFailCallback(CallbackBase* callback);
    /// Drops all commands.
    void destory();

private:
    void end(std::vector<RCIPtr<CallbackBase>> callbacks);

    std::deque<RCIPtr<TutorialCommand>> m_commands;
    std::vector<RCIPtr<CallbackBase>> m_failCallbacks;
    std::vector<RCIPtr<CallbackBase>> m_successCallbacks;
};
