/*
 * Makes the current scene the working one for the length of a block and puts the former one back
 * at its end, both silently; nested objects undo themselves in reverse order.
 */
#include "Game/Farm/Scene/CUseLoadingSceneAsWorkingScene.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Scene/CSceneManager.h"

CUseLoadingSceneAsWorkingScene::CUseLoadingSceneAsWorkingScene()
{
    CSceneManager* const scenes = controllers()->getSceneManager();
    m_workingScene = scenes->getCurrentWorkingScene();
    scenes->setWorkingScene(scenes->getCurrentScene(), true);
}

CUseLoadingSceneAsWorkingScene::~CUseLoadingSceneAsWorkingScene()
{
    controllers()->getSceneManager()->setWorkingScene(m_workingScene, true);
}
