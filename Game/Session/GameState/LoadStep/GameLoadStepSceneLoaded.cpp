/*
 * Tells the scene manager that the switch is over, then completes at once.
 */
#include "Game/Session/GameState/LoadStep/GameLoadStepSceneLoaded.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Scene/CSceneManager.h"

void GameLoadStepSceneLoaded::execute()
{
    controllers()->getSceneManager()->onSceneSwitched();
    complete();
}
