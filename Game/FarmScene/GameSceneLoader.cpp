/*
 * Defines GameSceneLoader, whose methods hold only the NOT_BUILT_YET marker: neither the elapsed
 * time nor the progress numbers passed in are read, and no method here calls another.
 */
#include "Game/FarmScene/GameSceneLoader.h"

#include "Engine/Platform/NotBuiltYet.h"

GameSceneLoader::GameSceneLoader()
{
    NOT_BUILT_YET;
}

GameSceneLoader::~GameSceneLoader() = default;

void GameSceneLoader::startDisplayGame()
{
    NOT_BUILT_YET;
}

void GameSceneLoader::onEnter()
{
    NOT_BUILT_YET;
}

void GameSceneLoader::onExit()
{
    NOT_BUILT_YET;
}

void GameSceneLoader::update(float)
{
    NOT_BUILT_YET;
}

void GameSceneLoader::startLoadGameMap()
{
    NOT_BUILT_YET;
}

void GameSceneLoader::actuallyStartLoadGameMap(float)
{
    NOT_BUILT_YET;
}

void GameSceneLoader::loadGameMap(float)
{
    NOT_BUILT_YET;
}

void GameSceneLoader::onGameLoaderStepProgress(int, int)
{
    NOT_BUILT_YET;
}

void GameSceneLoader::startDisplayForFastSwitchScene()
{
    NOT_BUILT_YET;
}
