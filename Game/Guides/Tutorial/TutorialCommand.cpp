/*
 * Runs one command of a tutorial. execute() marks it as running, subscribes it to the tutorial
 * channel and calls doExecute(); messages then pass through onBroadcastCallback() to
 * doBroadcastCallback(). The command ends through onSuccess() or onFail(), which invoke the
 * registered callbacks. A script handler, if there is one, hears of the start, the messages and
 * the destruction.
 */
#include "Game/Guides/Tutorial/TutorialCommand.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Script/ScriptEngine.h"
#include "Game/Common/Event/QMBroadcast.h"
#include "Game/Guides/Tutorial/TutorialMessage.h"

namespace
{
void call(const engine::ScriptHandler& handler, const char* event, std::initializer_list<engine::Object*> more = {})
{
    engine::ScriptEngine* const scripts = engine::ScriptEngine::getCurrent();
    if (handler.getId() <= 0 || !scripts)
        return;
    // The event name comes first and null objects are left out, so a broadcast without a message
    // reaches the script with two arguments: the event and the channel.
    engine::Array* const arguments = engine::Array::create();
    arguments->addObject(engine::String::create(event));
    for (engine::Object* const argument : more)
        if (argument)
            arguments->addObject(argument);
    scripts->executeEventWithArgs(handler.getId(), arguments);
}

/// A callback may destroy the command.
void invokeAll(std::vector<RCIPtr<CallbackBase>> callbacks)
{
    // The parameter is a copy, so the list lasts to the end of the loop even if a callback deletes
    // the command that owned the original.
    for (const RCIPtr<CallbackBase>& callback : callbacks)
        callback->Invoke();
}
}

TutorialCommand::TutorialCommand(engine::Object* userObject) : m_pUserObject(userObject) {}

TutorialCommand::~TutorialCommand()
{
    call(m_nScriptHandler, "~TutorialCommand");
    // The registration points to this command and must not outlive it.
    QMBroadcast::Instance()->unregAllCallback(m_pBroadcastHandle);
}

void TutorialCommand::execute()
{
    if (m_bExecuting)
        return;
    // Set before doExecute(), because onSuccess() and onFail() do nothing while it is false.
    m_bExecuting = true;
    // Ending a command leaves its registration in place, so a second run has to remove the old one
    // or it would hear each message twice.
    QMBroadcast::Instance()->unregAllCallback(m_pBroadcastHandle);
    m_pBroadcastHandle = QMBroadcast::Instance()->regCallback(
        TutorialMessage::channel, new Callback2Method<TutorialCommand, void, const std::string&, engine::Object*>(
                                      this, &TutorialCommand::onBroadcastCallback));
    doExecute();
    call(m_nScriptHandler, "execute");
}

void TutorialCommand::onBroadcastCallback(const std::string& channel, engine::Object* message)
{
    if (channel != TutorialMessage::channel)
        return;
    // m_life dies with the command, so this pointer shows whether doBroadcastCallback() has led to
    // its deletion. Only if it has not may the handler, a member, be read.
    const std::weak_ptr<bool> life = m_life;
    doBroadcastCallback(channel, message);
    if (!life.expired())
        call(m_nScriptHandler, "broadcastCallback", {engine::String::create(channel), message});
}

void TutorialCommand::onSuccess()
{
    if (!m_bExecuting)
        return;
    // Cleared before the callbacks, because TutorialStep::end() drops the front command only if it
    // no longer runs. It also makes a second call do nothing.
    m_bExecuting = false;
    invokeAll(m_successCallbacks);
}

void TutorialCommand::onFail()
{
    if (!m_bExecuting)
        return;
    m_bExecuting = false;
    invokeAll(m_failCallbacks);
}

void TutorialCommand::regSuccessCallback(CallbackBase* callback)
{
    if (callback)
        m_successCallbacks.emplace_back(callback);
}

void TutorialCommand::regFailCallback(CallbackBase* callback)
{
    if (callback)
        m_failCallbacks.emplace_back(callback);
}

void TutorialCommand::registerScriptHandler(int handler)
{
    m_nScriptHandler.reset(handler);
}

void TutorialCommand::unregisterScriptHandler()
{
    m_nScriptHandler.reset();
}
