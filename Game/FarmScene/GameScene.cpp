/*
 * Holds the farm scene objects and hands them out through static accessors. Two lasting GameScene
 * holders live here: the home farm one, which most accessors return, and a separate one for the
 * third farm, which is given its scene type on the way out. The remaining members hold the
 * NOT_BUILT_YET marker, and those with a result then return a neutral value: null, false or 0.
 * Callers of the layer getters therefore have to cope with null.
 */
#include "Game/FarmScene/GameScene.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

namespace
{
// constinit makes the compiler reject any initialiser that would need to run at start-up, so both
// holders are ready before dynamic initialisers in other files can ask for a scene.
constinit Zentik::Lasting<GameScene> homeFarm;
// A holder of its own, so what sharedThirdInstance() sets on this scene does not touch the home
// farm's.
constinit Zentik::Lasting<GameScene> thirdFarm;
}

// mapOnScreen() and hudOnScreen() call a method on the result without testing it, so it must not
// become null.
GameScene* GameScene::sharedInstance()
{
    NOT_BUILT_YET;
    return homeFarm.get();
}

GameScene* GameScene::sharedFirstInstance()
{
    NOT_BUILT_YET;
    return homeFarm.get();
}

GameScene* GameScene::sharedSecondInstance()
{
    NOT_BUILT_YET;
    return homeFarm.get();
}

GameScene* GameScene::sharedThirdInstance()
{
    GameScene* const scene = thirdFarm.get();
    // Set on each call rather than once, so a caller gets the scene marked as the third farm even
    // if something changed the owner in between.
    scene->setOwnerScene(SceneTypeThirdFarm);
    return scene;
}

GameScene* GameScene::getTheOtherScene()
{
    NOT_BUILT_YET;
    return homeFarm.get();
}

GameScene* GameScene::getSceneByType(int)
{
    NOT_BUILT_YET;
    return homeFarm.get();
}

bool GameScene::hasInstance()
{
    NOT_BUILT_YET;
    return false;
}

GameScene::GameScene()
{
    NOT_BUILT_YET;
}

GameScene::~GameScene() = default;

void GameScene::setShopClassTypes(engine::Array*)
{
    NOT_BUILT_YET;
}

engine::Node* GameScene::getHUDLayer()
{
    NOT_BUILT_YET;
    return nullptr;
}

// Typed as HUDLayer, where getHUDLayer() gives a plain node. hudOnScreen() passes this result on
// unchanged, so a null here reaches its callers.
HUDLayer* GameScene::getHUDLayer2()
{
    NOT_BUILT_YET;
    return nullptr;
}

void GameScene::setHUDLayer(HUDLayer*)
{
    NOT_BUILT_YET;
}

void GameScene::setPanZoomLayer(LayerPanZoom*)
{
    NOT_BUILT_YET;
}

engine::Node* GameScene::getGardenLayer()
{
    NOT_BUILT_YET;
    return nullptr;
}

FxSnowLayer* GameScene::getSnowLayer()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* GameScene::getLabBarnBuildingNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* GameScene::getWaterFarmEffectLayer()
{
    NOT_BUILT_YET;
    return nullptr;
}

float GameScene::getScaleForAreaBase()
{
    NOT_BUILT_YET;
    return 0;
}

engine::Node* GameScene::getDisplayNodeScene()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool GameScene::isFishing()
{
    NOT_BUILT_YET;
    return false;
}

bool GameScene::getIsSceneInteractionState()
{
    NOT_BUILT_YET;
    return false;
}

void GameScene::updateUICollisionRect(engine::Node*)
{
    NOT_BUILT_YET;
}

void GameScene::addChild(engine::Node*)
{
    NOT_BUILT_YET;
}

void GameScene::addChild(engine::Node*, int)
{
    NOT_BUILT_YET;
}

void GameScene::addChild(engine::Node*, int, int)
{
    NOT_BUILT_YET;
}

void GameScene::removeChildByTag(int)
{
    NOT_BUILT_YET;
}

void GameScene::removeChildByTag(int, bool)
{
    NOT_BUILT_YET;
}
