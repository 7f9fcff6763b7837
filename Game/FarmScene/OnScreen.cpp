/*
 * Answers what the player has in front of them, so that other code need not know where that is
 * kept. The map and the HUD come from GameScene::sharedInstance(), while the kind of farm comes
 * from the scene manager behind controllers(). Nothing is cached: each call asks again, so a
 * result should not be kept across a change of scene.
 */
#include "Game/FarmScene/OnScreen.h"

#include "Game/Common/CControllerManager.h"
#include "Game/FarmScene/CSceneManager.h"
#include "Game/FarmScene/GameScene.h"
#include "Game/Map/GameMap.h"

GameMap* mapOnScreen()
{
    return GameScene::sharedInstance()->getGameMapLayer();
}

// Uses getHUDLayer2() because that one returns a HUDLayer; getHUDLayer() returns only a node.
HUDLayer* hudOnScreen()
{
    return GameScene::sharedInstance()->getHUDLayer2();
}

// Needs controllers() and its scene manager to exist, as neither is tested for null.
SceneType currentScene()
{
    return controllers()->getSceneManager()->getCurrentScene();
}

// Compares for equality although the types are bits of a mask: a combined value such as 1 | 2 = 3
// would be neither the home farm nor the second farm here.
bool isOnHomeFarm()
{
    return currentScene() == SceneTypeDefault;
}

bool isOnSecondFarm()
{
    return currentScene() == SceneTypeSecondFarm;
}

// With no map on screen the answer is false; otherwise the presence of the map's edit layer
// decides.
bool isEditingLayout()
{
    const GameMap* const map = mapOnScreen();
    return map && map->getMapEditLayer();
}
