/*
 * Each member runs only the NOT_BUILT_YET marker; both readiness checks then return false,
 * independently of each other.
 */
#include "Game/Tutorial/SeniorLevelTutorial.h"

#include "Engine/Platform/NotBuiltYet.h"

bool SeniorLevelTutorial::checkTutorialIsReady()
{
    NOT_BUILT_YET;
    return false;
}

void SeniorLevelTutorial::startTutorial()
{
    NOT_BUILT_YET;
}

bool SeniorLevelTutorial::tutorialIsReady()
{
    NOT_BUILT_YET;
    return false;
}

void SeniorLevelTutorial::execute()
{
    NOT_BUILT_YET;
}
