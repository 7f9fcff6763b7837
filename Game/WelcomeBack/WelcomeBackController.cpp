/*
 * Defines an entry point for a document and one for collecting the reward, both without a result.
 */
#include "Game/WelcomeBack/WelcomeBackController.h"

#include "Engine/Platform/NotBuiltYet.h"

void WelcomeBackController::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void WelcomeBackController::collectReward()
{
    NOT_BUILT_YET;
}
