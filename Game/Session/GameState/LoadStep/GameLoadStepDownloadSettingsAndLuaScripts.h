/*
 * Declares a load step that keeps two notes between its callbacks: whether scripts came, and
 * whether the one repeat is used up.
 */
#pragma once

#include "Game/Session/GameState/Loader/GameLoadStepForDownloads.h"

/// Downloads settings, game configurations and scripts, then refreshes the script engine.
class GameLoadStepDownloadSettingsAndLuaScripts : public GameLoadStepForDownloads
{
public:
    explicit GameLoadStepDownloadSettingsAndLuaScripts(LoadStepMode mode)
        : GameLoadStepForDownloads(LOADSTEP_DownloadSettings, mode)
    {
    }

    void execute() override;
    void onOneResourceDownloadCompleted(bool success, Zentik::CRemoteResource* resource,
                                        Zentik::CResourceWebRequest* request) override;
    void onAllResourceDownloadCompleted(Zentik::CResourceDownloadCollection* collection) override;

private:
    // Can run twice in one load, the second time after the configurations were fetched again.
    void finish(bool hasDownloaded);
    void refreshScripts(bool hasDownloaded);
    /// What is there can't be read.
    void downloadConfigurationsAgain();

    // Set in execute, before settings join the batch.
    bool m_haveScriptsChanged = false;
    // Cleared by each execute.
    bool m_hasDownloadedAgain = false;
};
