/*
 * Constructor and init() run only the NOT_BUILT_YET marker; the destructor is defaulted.
 */
#include "Game/Tutorial/TutorialBase.h"

#include "Engine/Platform/NotBuiltYet.h"

TutorialBase::TutorialBase()
{
    NOT_BUILT_YET;
}

TutorialBase::~TutorialBase() = default;

void TutorialBase::init(engine::Object*)
{
    NOT_BUILT_YET;
}
