/*
 * Holds the creation, start and loader callback of FarmLoaderScene. create yields null and init
 * yields false, so code that opens the scene has to test the result first.
 */
#include "Game/Visit/FarmLoaderScene.h"

#include "Engine/Platform/NotBuiltYet.h"

FarmLoaderScene* FarmLoaderScene::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

FarmLoaderScene::FarmLoaderScene()
{
    NOT_BUILT_YET;
}

bool FarmLoaderScene::init()
{
    NOT_BUILT_YET;
    return false;
}

void FarmLoaderScene::showAlertWindowsForUpgradeVersion()
{
    NOT_BUILT_YET;
}

void FarmLoaderScene::onGameMapLoaderCompleted()
{
    NOT_BUILT_YET;
}
