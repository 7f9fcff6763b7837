/*
 * Keeps a queue of steps and runs the front one until the queue is empty or a step fails. Steps
 * report back through the callbacks that add() gives them: after a success the service goes on
 * with the same step or the next, and an empty queue leads to onExit(). A failure runs the fail
 * step, if one is set, and then leads to onAbort(). start() registers a callback for each of the
 * two endings, which clears the name, the tutorial and the guide flag, so the steps have to be
 * added before it.
 */
#include "Game/Guides/Tutorial/TutorialService.h"

#include "Engine/Script/ScriptClass.h"
#include "Game/Common/GlobalData.h"
#include "Game/Guides/Tutorial/TutorialBase.h"
#include "Game/Guides/Tutorial/TutorialStep.h"

#include <cstdio>
#include <utility>

namespace
{
void end(const char* note)
{
    std::puts(note);
    TutorialService* const service = TutorialService::sharedInstance();
    service->setTutorialName("");
    // This deletes the tutorial object and the fail step as well, so nobody may keep a pointer to
    // either past the end.
    service->clearTutorial();
    GlobalData::instance()->setIsNeedShowGuide(false);
}

void onTutorialAborted()
{
    end("*** tutorial abort ***");
}

void onTutorialExited()
{
    end("*** tutorial exit ***");
}

/// Each is called once.
void invokeAndClear(std::vector<RCIPtr<CallbackBase>>& callbacks)
{
    // The member is emptied before the first call, so a callback that registers another one adds
    // it to a fresh list and does not disturb this loop.
    for (const RCIPtr<CallbackBase>& callback : std::exchange(callbacks, {}))
        callback->Invoke();
}
}

TutorialService::TutorialService() = default;

TutorialService::~TutorialService()
{
    // These two are bare pointers and need a delete; the containers of smart pointers release the
    // steps and callbacks themselves.
    delete m_pFailStep;
    delete m_pTutorial;
}

bool TutorialService::start()
{
    TutorialService* const service = sharedInstance();
    if (service->isExecuting())
        return false;
    service->regAbortCallback(new CallbackFunction(onTutorialAborted));
    service->regExitCallback(new CallbackFunction(onTutorialExited));
    service->execute();
    return true;
}

void TutorialService::add(TutorialStep* step)
{
    if (!step)
        return;
    // Both callbacks go in before the step is queued, since it has no other way to tell the
    // service that one of its commands has ended.
    step->regFailCallback(new CallbackMethod<TutorialService>(this, &TutorialService::onFail));
    step->regSuccessCallback(new CallbackMethod<TutorialService>(this, &TutorialService::onSuccess));
    m_steps.emplace_back(step);
}

void TutorialService::execute()
{
    // An empty queue is the normal end, also when no step was ever added.
    if (m_steps.empty())
        return onExit();
    // It may end at once, and leave the queue.
    const RCIPtr<TutorialStep> step = m_steps.front();
    // A step that already runs is not started again, so a repeated call changes nothing.
    if (!step->isExecuting())
        step->execute();
}

bool TutorialService::isEmpty() const
{
    return m_steps.empty();
}

bool TutorialService::isExecuting() const
{
    // Only the front step can be running, as the others wait for it. The fail step stands outside
    // the queue and is asked separately, so that start() also refuses while it runs.
    return (m_pFailStep && m_pFailStep->isExecuting()) || (!m_steps.empty() && m_steps.front()->isExecuting());
}

// How steps end

void TutorialService::onSuccess()
{
    // A step reports each command that succeeds. With two commands, the step still holds one after
    // the first report, stays in front, and execute() runs it again; after the second report it is
    // empty and leaves the queue.
    if (!m_steps.empty() && !m_steps.front()->isExecuting() && m_steps.front()->isEmpty())
        m_steps.pop_front();
    execute();
}

void TutorialService::onFail()
{
    // The failed step stays in the queue meanwhile; onAbort() clears it together with the steps
    // behind it.
    if (m_pFailStep)
        m_pFailStep->execute();
    else
        onAbort();
}

void TutorialService::onFailStepSuc()
{
    // While commands are left, the fail step runs again for the next one. Once it is empty the
    // tutorial is aborted all the same, because its success does not undo the failure that started
    // it.
    if (m_pFailStep && !m_pFailStep->isEmpty())
        return m_pFailStep->execute();
    // This deletes the step whose callback is running. That is possible because
    // TutorialStep::end() works on its own copy of the callbacks and touches no member after them.
    dropFailStep();
    onAbort();
}

void TutorialService::onFailStepFail()
{
    // Unlike a success, a failure ends the fail step even if it has commands left.
    dropFailStep();
    onAbort();
}

void TutorialService::onAbort()
{
    // The queue is emptied first, so steps that a callback adds for another tutorial are not lost.
    m_steps.clear();
    invokeAndClear(m_abortCallbacks);
}

void TutorialService::onExit()
{
    // Scripts can call this as well. With steps left, the exit callbacks stay registered for the
    // real end, and only the fail step is dropped.
    if (m_steps.empty())
        invokeAndClear(m_exitCallbacks);
    dropFailStep();
}

void TutorialService::regAbortCallback(CallbackBase* callback)
{
    if (callback)
        m_abortCallbacks.emplace_back(callback);
}

void TutorialService::regExitCallback(CallbackBase* callback)
{
    if (callback)
        m_exitCallbacks.emplace_back(callback);
}

// The tutorial

void TutorialService::setTutorialName(const char* name)
{
    // A std::string cannot be built from null, so null counts as no name.
    m_strTutorialName = name ? name : "";
}

void TutorialService::setTutorial(TutorialBase* tutorial)
{
    // Setting the current tutorial again must not delete it. Otherwise the new pointer is stored
    // before the old object is deleted, so the member never points to a deleted one.
    if (tutorial != m_pTutorial)
        delete std::exchange(m_pTutorial, tutorial);
}

void TutorialService::clearTutorial()
{
    delete std::exchange(m_pTutorial, nullptr);
    // A fail step left behind would run when a step of the next tutorial fails.
    dropFailStep();
    clearCommandLog();
}

void TutorialService::setTutorialFailStep(TutorialStep* step)
{
    dropFailStep();
    m_pFailStep = step;
    if (!step)
        return;
    // These are not the callbacks of add(): the fail step is not in the queue, so onSuccess()
    // could neither continue it nor drop it.
    step->regFailCallback(new CallbackMethod<TutorialService>(this, &TutorialService::onFailStepFail));
    step->regSuccessCallback(new CallbackMethod<TutorialService>(this, &TutorialService::onFailStepSuc));
}

void TutorialService::dropFailStep()
{
    // The member is null before the deletion starts, so a second call deletes nothing, as when
    // onExit() comes here after its callbacks have cleared the tutorial.
    delete std::exchange(m_pFailStep, nullptr);
}

void TutorialService::setCommandIndex(int index)
{
    m_nCommandIndex = index;
    // The log expects the index before the action: index 3 and then "hint_open" add "3-hint_open;
    // ".
    m_commandLog << index << '-';
}

void TutorialService::setCommandAction(const char* action)
{
    m_strCommandAction = action ? action : "";
    m_commandLog << m_strCommandAction << "; ";
}

std::string TutorialService::getCommandLog() const
{
    return m_commandLog.str();
}

void TutorialService::clearCommandLog()
{
    // Only the log is emptied; the last index and action can still be read.
    m_commandLog.str("");
}

// Static objects in one file are initialised from top to bottom, so the step and the tutorial are
// registered before the service, whose methods take and return them.
static const auto stepBinding = engine::ScriptClass<TutorialStep>("Game", "TutorialStep");
static const auto tutorialBinding = engine::ScriptClass<TutorialBase>("Game", "TutorialBase");
static const auto binding = engine::ScriptClass<TutorialService>("Game", "TutorialService")
                                .function("sharedInstance", &TutorialService::sharedInstance)
                                .function("start", &TutorialService::start)
                                .method("isEmpty", &TutorialService::isEmpty)
                                .method("isExecuting", &TutorialService::isExecuting)
                                .method("add", &TutorialService::add)
                                .method("execute", &TutorialService::execute)
                                .method("setTutorialName", &TutorialService::setTutorialName)
                                .method("getTutorialName", &TutorialService::getTutorialName)
                                .method("setCommandIndex", &TutorialService::setCommandIndex)
                                .method("getCommandIndex", &TutorialService::getCommandIndex)
                                .method("setCommandAction", &TutorialService::setCommandAction)
                                .method("getCommandAction", &TutorialService::getCommandAction)
                                .method("getCommandLog", &TutorialService::getCommandLog)
                                .method("clearCommandLog", &TutorialService::clearCommandLog)
                                .method("setTutorial", &TutorialService::setTutorial)
                                .method("getTutorial", &TutorialService::getTutorial)
                                .method("setTutorialFailStep", &TutorialService::setTutorialFailStep)
                                .method("clearTutorial", &TutorialService::clearTutorial)
                                .method("onFail", &TutorialService::onFail)
                                .method("onSuccess", &TutorialService::onSuccess)
                                .method("onAbort", &TutorialService::onAbort)
                                .method("onExit", &TutorialService::onExit)
                                .method("onFailStepSuc", &TutorialService::onFailStepSuc)
                                .method("onFailStepFail", &TutorialService::onFailStepFail);
