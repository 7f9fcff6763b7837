/*
 * Defines the GameScene members declared for building up the view; the bodies hold only the
 * NOT_BUILT_YET marker, so the scene's state is left as it was and the bool given to createView()
 * has no effect.
 */
#include "Game/FarmScene/GameScene.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameScene::createView(bool)
{
    NOT_BUILT_YET;
}

void GameScene::addStuffIntoMap()
{
    NOT_BUILT_YET;
}

void GameScene::addStuffIntoSecondMap()
{
    NOT_BUILT_YET;
}

void GameScene::addHUDLayer()
{
    NOT_BUILT_YET;
}

void GameScene::releaseHUDLayer()
{
    NOT_BUILT_YET;
}

void GameScene::updateHUDLayer()
{
    NOT_BUILT_YET;
}

void GameScene::addInfoDisplayLayer()
{
    NOT_BUILT_YET;
}

void GameScene::addHeliport()
{
    NOT_BUILT_YET;
}

void GameScene::removeHeliport()
{
    NOT_BUILT_YET;
}

void GameScene::addWaterFarmEffectLayer()
{
    NOT_BUILT_YET;
}

void GameScene::extend()
{
    NOT_BUILT_YET;
}
