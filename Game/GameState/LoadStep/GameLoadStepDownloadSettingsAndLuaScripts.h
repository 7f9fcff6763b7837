/*
 * Declares a load step that owns a download collection and is that collection's delegate, so
 * results come back to the step itself. Alert clicks arrive through a second interface. The mode
 * is given once, at construction, while the three flags start as false for each new step.
 */
#pragma once

#include "Framework/Resourcing/CResourceDownloadCollection.h"
#include "Game/Application/IForcePostCallback.h"
#include "Game/GameState/LoadStep/LoadStepDownloads.h"
#include "Game/GameState/Loader/CGameLoadStep.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

/// Downloads settings, game configurations and scripts, then refreshes the script engine.
class GameLoadStepDownloadSettingsAndLuaScripts : public CGameLoadStep,
                                                  public Zentik::IResourceDownloadCollectionDelegate,
                                                  public QMAlertWindowDelegate,
                                                  public IForcePostCallback
{
public:
    // Members are set in the order of their declaration, so the collection receives this before
    // m_mode has a value. It may store the pointer then, but mustn't use it yet.
    explicit GameLoadStepDownloadSettingsAndLuaScripts(LoadStepMode mode)
        : CGameLoadStep(LOADSTEP_DownloadSettings), m_downloads(this), m_mode(mode)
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
    bool m_haveScriptsChanged = false;
    bool m_hasDownloadedAgain = false;
};
