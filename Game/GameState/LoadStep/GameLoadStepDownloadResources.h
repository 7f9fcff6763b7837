/*
 * Declares a load step that listens to its own downloads: it holds the collection, hands itself
 * over as the delegate and takes the callbacks for one resource and for all of them. It can also
 * receive the button clicks of an alert.
 */
#pragma once

#include "Framework/Resourcing/CResourceDownloadCollection.h"
#include "Game/Application/IForcePostCallback.h"
#include "Game/GameState/LoadStep/LoadStepDownloads.h"
#include "Game/GameState/Loader/CGameLoadStep.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

/// Downloads the resources that the farm to show needs.
class GameLoadStepDownloadResources : public CGameLoadStep,
                                      public Zentik::IResourceDownloadCollectionDelegate,
                                      public QMAlertWindowDelegate,
                                      public IForcePostCallback
{
public:
    // The collection gets this while the step is still being built. Its constructor may keep the
    // pointer but mustn't call back through it, since m_mode and the fields after it aren't set
    // yet.
    explicit GameLoadStepDownloadResources(LoadStepMode mode)
        : CGameLoadStep(LOADSTEP_DownloadResources), m_downloads(this), m_mode(mode)
    {
    }

    void execute() override;
    void onOneResourceDownloadCompleted(bool success, Zentik::CRemoteResource* resource,
                                        Zentik::CResourceWebRequest* request) override;
    void onAllResourceDownloadCompleted(Zentik::CResourceDownloadCollection* collection) override;
    /// The player may download over a mobile network, or quits the game.
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    void onForcePostFinished(int) override {}

protected:
    Zentik::CResourceDownloadCollection m_downloads;
    LoadStepMode m_mode;
    bool m_hasFailed = false;
    int m_preloadLevel = 0;
};
