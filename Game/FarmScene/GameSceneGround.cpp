/*
 * Defines the GameScene members for the ground map, its theme and the 16-bit mode. The bodies hold
 * the NOT_BUILT_YET marker; those with a result return a null map, an empty path or false.
 */
#include "Game/FarmScene/GameScene.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameScene::initTextureSet()
{
    NOT_BUILT_YET;
}

void GameScene::refresh()
{
    NOT_BUILT_YET;
}

QMTMXTiledMap* GameScene::addTileMap()
{
    NOT_BUILT_YET;
    return nullptr;
}

// The result is a string by value, so having no path shows as an empty string and not as null;
// test it with empty().
std::string GameScene::getTileMapPath(bool, bool)
{
    NOT_BUILT_YET;
    return {};
}

void GameScene::changeTheme(int, const char*)
{
    NOT_BUILT_YET;
}

void GameScene::initPanZoomLayerScale()
{
    NOT_BUILT_YET;
}

bool GameScene::isIn16BitsMode()
{
    NOT_BUILT_YET;
    return false;
}

void GameScene::switchTo16BitsMode(bool)
{
    NOT_BUILT_YET;
}

void GameScene::showSwitch16BitsAlert(bool)
{
    NOT_BUILT_YET;
}
