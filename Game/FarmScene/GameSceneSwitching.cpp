/*
 * Defines the GameScene members for switching between scenes and for clearing or reloading one.
 * The bodies hold only the NOT_BUILT_YET marker, so a call leaves the validity, content and
 * visibility of the scene as they were.
 */
#include "Game/FarmScene/GameScene.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameScene::setGameSceneValid(int, bool)
{
    NOT_BUILT_YET;
}

void GameScene::clearScene(int)
{
    NOT_BUILT_YET;
}

void GameScene::clearHideScene(bool)
{
    NOT_BUILT_YET;
}

void GameScene::setAllSceneInvalid()
{
    NOT_BUILT_YET;
}

void GameScene::clearInvalidScene()
{
    NOT_BUILT_YET;
}

void GameScene::clear(bool)
{
    NOT_BUILT_YET;
}

void GameScene::clearContent()
{
    NOT_BUILT_YET;
}

void GameScene::reloadContent()
{
    NOT_BUILT_YET;
}

void GameScene::reportFarmInfo()
{
    NOT_BUILT_YET;
}

void GameScene::setVisible(bool)
{
    NOT_BUILT_YET;
}

void GameScene::updateSharedNode()
{
    NOT_BUILT_YET;
}

void GameScene::willFastSwitchExit()
{
    NOT_BUILT_YET;
}

void GameScene::hasFastSwitchExit()
{
    NOT_BUILT_YET;
}

void GameScene::willFastSwitchEnter()
{
    NOT_BUILT_YET;
}

void GameScene::hasFastSwitchEnter()
{
    NOT_BUILT_YET;
}
