/*
 * Constructor and destructor are defaulted, and the other members run only the NOT_BUILT_YET
 * marker. Steps, callbacks and names passed in are not stored, so no call here changes what a
 * later one returns.
 */
#include "Game/Tutorial/TutorialService.h"

#include "Engine/Platform/NotBuiltYet.h"

bool TutorialService::isExecuting() const
{
    NOT_BUILT_YET;
    return false;
}

TutorialService::TutorialService() = default;

TutorialService::~TutorialService() = default;

// Returns false, which tells the caller that nothing was started.
bool TutorialService::start()
{
    NOT_BUILT_YET;
    return false;
}

void TutorialService::add(TutorialStep*)
{
    NOT_BUILT_YET;
}

void TutorialService::execute()
{
    NOT_BUILT_YET;
}

// The answer is false whether or not add() was called, so it says nothing about how many steps
// there are.
bool TutorialService::isEmpty() const
{
    NOT_BUILT_YET;
    return false;
}

void TutorialService::onSuccess()
{
    NOT_BUILT_YET;
}

void TutorialService::onFail()
{
    NOT_BUILT_YET;
}

void TutorialService::onAbort()
{
    NOT_BUILT_YET;
}

void TutorialService::onExit()
{
    NOT_BUILT_YET;
}

void TutorialService::onFailStepSuc()
{
    NOT_BUILT_YET;
}

void TutorialService::onFailStepFail()
{
    NOT_BUILT_YET;
}

void TutorialService::regAbortCallback(CallbackBase*)
{
    NOT_BUILT_YET;
}

void TutorialService::regExitCallback(CallbackBase*)
{
    NOT_BUILT_YET;
}

void TutorialService::setTutorialName(const char*)
{
    NOT_BUILT_YET;
}

void TutorialService::setTutorial(TutorialBase*)
{
    NOT_BUILT_YET;
}

void TutorialService::clearTutorial()
{
    NOT_BUILT_YET;
}

void TutorialService::setTutorialFailStep(TutorialStep*)
{
    NOT_BUILT_YET;
}

void TutorialService::setCommandIndex(int)
{
    NOT_BUILT_YET;
}

void TutorialService::setCommandAction(const char*)
{
    NOT_BUILT_YET;
}

// Returns the text by value, so a caller's copy is not touched by a later clearCommandLog().
std::string TutorialService::getCommandLog() const
{
    NOT_BUILT_YET;
    return {};
}

void TutorialService::clearCommandLog()
{
    NOT_BUILT_YET;
}
