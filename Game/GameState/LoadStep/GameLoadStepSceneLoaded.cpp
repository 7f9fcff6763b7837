/*
 * Tells the scene manager of the switch first, and only then completes the step.
 */
#include "Game/GameState/LoadStep/GameLoadStepSceneLoaded.h"

#include "Game/Common/CControllerManager.h"
#include "Game/FarmScene/CSceneManager.h"

void GameLoadStepSceneLoaded::execute()
{
    controllers()->getSceneManager()->onSceneSwitched();
    complete();
}
