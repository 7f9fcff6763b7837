/*
 * Tells where the player is by asking the shared farm scene and the scene manager anew at each
 * call, so an answer holds only until the next switch.
 */
#include "Game/Farm/Scene/OnScreen.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"

GameMap* mapOnScreen()
{
    return GameScene::sharedInstance()->getGameMapLayer();
}

HUDLayer* hudOnScreen()
{
    return GameScene::sharedInstance()->getHUDLayer2();
}

SceneType currentScene()
{
    return controllers()->getSceneManager()->getCurrentScene();
}

bool isOnHomeFarm()
{
    return currentScene() == SceneTypeDefault;
}

bool isOnSecondFarm()
{
    return currentScene() == SceneTypeSecondFarm;
}

bool isEditingLayout()
{
    const GameMap* const map = mapOnScreen();
    return map && map->getMapEditLayer();
}

bool isPlayerStillAt(const engine::Node& node)
{
    // A farm left by a fast switch is hidden but stays built, so being on stage isn't enough.
    return node.isOnStage() && !node.getHide() && !controllers()->getSceneManager()->isOnTheWay();
}
