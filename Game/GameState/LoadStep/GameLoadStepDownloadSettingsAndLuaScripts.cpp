/*
 * Holds the start of the step that fetches settings and scripts, its two download callbacks and
 * the answer to the alert. Each body is NOT_BUILT_YET alone, so the step's flags keep their values
 * here.
 */
#include "Game/GameState/LoadStep/GameLoadStepDownloadSettingsAndLuaScripts.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameLoadStepDownloadSettingsAndLuaScripts::execute()
{
    NOT_BUILT_YET;
}

void GameLoadStepDownloadSettingsAndLuaScripts::onOneResourceDownloadCompleted(bool, Zentik::CRemoteResource*,
                                                                               Zentik::CResourceWebRequest*)
{
    NOT_BUILT_YET;
}

void GameLoadStepDownloadSettingsAndLuaScripts::onAllResourceDownloadCompleted(Zentik::CResourceDownloadCollection*)
{
    NOT_BUILT_YET;
}

void GameLoadStepDownloadSettingsAndLuaScripts::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}
