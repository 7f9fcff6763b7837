/*
 * Constructor and destructor are defaulted, and the other members run only the NOT_BUILT_YET
 * marker. Commands and callbacks passed in are not stored, so isExecuting() and isEmpty() return
 * false both before and after add().
 */
#include "Game/Tutorial/TutorialStep.h"

#include "Engine/Platform/NotBuiltYet.h"

TutorialStep::TutorialStep() = default;

TutorialStep::~TutorialStep() = default;

void TutorialStep::add(TutorialCommand*)
{
    NOT_BUILT_YET;
}

void TutorialStep::execute()
{
    NOT_BUILT_YET;
}

bool TutorialStep::isExecuting() const
{
    NOT_BUILT_YET;
    return false;
}

bool TutorialStep::isEmpty() const
{
    NOT_BUILT_YET;
    return false;
}

void TutorialStep::onSuccess()
{
    NOT_BUILT_YET;
}

void TutorialStep::onFail()
{
    NOT_BUILT_YET;
}

void TutorialStep::regSuccessCallback(CallbackBase*)
{
    NOT_BUILT_YET;
}

void TutorialStep::regFailCallback(CallbackBase*)
{
    NOT_BUILT_YET;
}

void TutorialStep::destory()
{
    NOT_BUILT_YET;
}
