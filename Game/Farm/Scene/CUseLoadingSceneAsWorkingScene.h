#pragma once

#include "Game/Farm/Scene/SceneType.h"

/// While it stands, the farm being loaded is the one that game code works on.
class CUseLoadingSceneAsWorkingScene
{
public:
    CUseLoadingSceneAsWorkingScene();
    ~CUseLoadingSceneAsWorkingScene();
    CUseLoadingSceneAsWorkingScene(const CUseLoadingSceneAsWorkingScene&) = delete;
    CUseLoadingSceneAsWorkingScene& operator=(const CUseLoadingSceneAsWorkingScene&) = delete;

private:
    SceneType m_workingScene;
};
