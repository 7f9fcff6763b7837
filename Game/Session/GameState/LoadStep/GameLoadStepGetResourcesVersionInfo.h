/*
 * Fetches version tables as a batch of downloads, not through the single request that the base
 * class is built around. The step is the delegate of its own batch, so finished files and the end
 * of the batch are reported back to it.
 */
#pragma once

#include "Framework/Resourcing/CResourceDownloadCollection.h"
#include "Game/Session/GameState/Loader/GameLoadStepForWebRequest.h"

/// Downloads and loads the resource version tables.
class GameLoadStepGetResourcesVersionInfo : public GameLoadStepForWebRequest,
                                            public Zentik::IResourceDownloadCollectionDelegate
{
public:
    /// Whether it loads the table even when there is nothing to download.
    explicit GameLoadStepGetResourcesVersionInfo(bool loadsTable)
        : GameLoadStepForWebRequest(LOADSTEP_GetResourcesVersionInfo), m_downloads(this), m_loadsTable(loadsTable)
    {
    }

    void execute() override;
    // Replaces the base version, which would report the whole step as completed on one successful
    // request.
    void onWebRequestSuccessed(Zentik::CWebRequestBase*) override {}
    void onOneResourceDownloadCompleted(bool success, Zentik::CRemoteResource* resource,
                                        Zentik::CResourceWebRequest* request) override;
    void onAllResourceDownloadCompleted(Zentik::CResourceDownloadCollection* collection) override;

private:
    void loadTable(bool isFromDevice);

    Zentik::CResourceDownloadCollection m_downloads;
    bool m_loadsTable;
    bool m_hasFailed = false;
};
