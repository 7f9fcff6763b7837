/*
 * Gives CUseLoadingSceneAsWorkingScene a constructor that holds only the NOT_BUILT_YET marker, and
 * a defaulted destructor.
 */
#include "Game/FarmScene/CUseLoadingSceneAsWorkingScene.h"

#include "Engine/Platform/NotBuiltYet.h"

CUseLoadingSceneAsWorkingScene::CUseLoadingSceneAsWorkingScene()
{
    NOT_BUILT_YET;
}

CUseLoadingSceneAsWorkingScene::~CUseLoadingSceneAsWorkingScene() = default;
