#pragma once

#include "Game/Session/GameState/Loader/GameLoadStepForDownloads.h"

/// Downloads the resources that the farm to show needs.
class GameLoadStepDownloadResources : public GameLoadStepForDownloads
{
public:
    explicit GameLoadStepDownloadResources(LoadStepMode mode)
        : GameLoadStepForDownloads(LOADSTEP_DownloadResources, mode)
    {
    }

    void execute() override;
    void onOneResourceDownloadCompleted(bool success, Zentik::CRemoteResource* resource,
                                        Zentik::CResourceWebRequest* request) override;
    void onAllResourceDownloadCompleted(Zentik::CResourceDownloadCollection* collection) override;

private:
    void addResources();
    void addOwnFarm();
    /// What the game shows beside any farm.
    void addCommon();
    void finish();

    int m_preloadLevel = 0; ///< up to which packages were fetched ahead
};
