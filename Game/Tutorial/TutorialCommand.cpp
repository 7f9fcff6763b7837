/*
 * Stores the user object given at construction in m_pUserObject. The remaining members, apart from
 * the defaulted destructor, run only the NOT_BUILT_YET marker, so the callbacks and script handler
 * passed in are not stored, and onSuccess() and onFail() call none.
 */
#include "Game/Tutorial/TutorialCommand.h"

#include "Engine/Platform/NotBuiltYet.h"

TutorialCommand::TutorialCommand(engine::Object* userObject) : m_pUserObject(userObject) {}

TutorialCommand::~TutorialCommand() = default;

void TutorialCommand::execute()
{
    NOT_BUILT_YET;
}

void TutorialCommand::onBroadcastCallback(const std::string&, engine::Object*)
{
    NOT_BUILT_YET;
}

void TutorialCommand::onSuccess()
{
    NOT_BUILT_YET;
}

void TutorialCommand::onFail()
{
    NOT_BUILT_YET;
}

void TutorialCommand::regSuccessCallback(CallbackBase*)
{
    NOT_BUILT_YET;
}

void TutorialCommand::regFailCallback(CallbackBase*)
{
    NOT_BUILT_YET;
}

void TutorialCommand::registerScriptHandler(int)
{
    NOT_BUILT_YET;
}

void TutorialCommand::unregisterScriptHandler()
{
    NOT_BUILT_YET;
}
