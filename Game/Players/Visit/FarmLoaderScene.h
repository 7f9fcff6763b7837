#pragma once

#include "Game/Farm/Scene/GameSceneLoader.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

/// The loading screen of a visit, over a still picture of the farm.
class FarmLoaderScene : public GameSceneLoader, public QMAlertWindowDelegate
{
public:
    static constexpr int screenTag = 1; ///< in the running scene

    /// Stands over the running scene at once.
    static FarmLoaderScene* create();
    FarmLoaderScene();
    bool init() override;

    void showAlertWindowsForUpgradeVersion();
    void clickedButtonAtIndex(int, QMAlertWindow*) override {}

protected:
    void onGameMapLoaderCompleted() override;

private:
    void showUpgradeAlert(float);
};
