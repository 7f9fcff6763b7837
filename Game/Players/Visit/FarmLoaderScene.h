#pragma once

#include "Game/Farm/Scene/GameSceneLoader.h"

/// The loading screen of a visit, over a still picture of the farm.
class FarmLoaderScene : public GameSceneLoader
{
public:
    /// Stands over the running scene at once.
    static FarmLoaderScene* create();
    /// The one that stands there, or null.
    static FarmLoaderScene* onStage();
    FarmLoaderScene();
    bool init() override;

    void showAlertWindowsForUpgradeVersion();

protected:
    void onGameMapLoaderCompleted() override;

private:
    void showUpgradeAlert(float);
};
