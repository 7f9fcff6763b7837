#pragma once

#include "Game/Farm/Scene/GameSceneLoader.h"

/// The loading screen of a visit, over a still picture of the farm.
class FarmLoaderScene : public GameSceneLoader
{
public:
    static constexpr int screenTag = 1; ///< in the running scene

    /// Stands over the running scene at once.
    static FarmLoaderScene* create();
    FarmLoaderScene();
    bool init() override;

    void showAlertWindowsForUpgradeVersion();

protected:
    void onGameMapLoaderCompleted() override;

private:
    void showUpgradeAlert(float);
};
