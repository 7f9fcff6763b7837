/*
 * Decides which broadcasts reach the tutorial's channel, and turns a broadcast into a call of a
 * script handler. Both sending methods end in Broadcast::send, which they call by its qualified
 * name to get past the override here.
 */
#include "Game/Common/Event/QMBroadcast.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Guides/Tutorial/TutorialService.h"

namespace
{
constexpr const char* tutorialChannel = "tutorial";
}

void QMBroadcast::send(const std::string& key, engine::Object* payload)
{
    // The key is compared first, so the tutorial service is asked only about messages for its own
    // channel.
    if (key != tutorialChannel || Phoenix<TutorialService>::Instance()->isExecuting())
        Broadcast::send(key, payload);
}

void QMBroadcast::alwaysSendMsg(const std::string& key, engine::Object* payload)
{
    if (key == tutorialChannel)
        Broadcast::send(key, payload);
}

void QMBroadcast::sendScriptCallback(const std::string& key, int handler, engine::Object* payload)
{
    engine::ScriptEngine* const scripts = engine::ScriptEngine::getCurrent();
    // Handler numbers start at 1; 0 and below mean that there is nothing to call.
    if (handler <= 0 || key.empty() || !scripts)
        return;
    engine::Array* const arguments = engine::Array::create();
    // The key comes first and the payload second. Without a payload the handler gets one argument,
    // not an empty second one.
    arguments->addObject(engine::String::create(key));
    if (payload)
        arguments->addObject(payload);
    scripts->executeEventWithArgs(handler, arguments);
}

static const auto binding = engine::ScriptClass<QMBroadcast>("Game", "QMBroadcast")
                                .function("Instance", &QMBroadcast::Instance)
                                .method("send", &QMBroadcast::send, nullptr)
                                .method("alwaysSendMsg", &QMBroadcast::alwaysSendMsg, nullptr)
                                .method("regScriptCallback", &QMBroadcast::regScriptCallback)
                                .method("unregScriptCallback", &QMBroadcast::unregScriptCallback);
