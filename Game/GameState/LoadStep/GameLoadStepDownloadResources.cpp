/*
 * Holds the step's start, the callbacks for one resource and for the whole collection, and the
 * answer to the alert. Each body is NOT_BUILT_YET alone and reads none of its arguments.
 */
#include "Game/GameState/LoadStep/GameLoadStepDownloadResources.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameLoadStepDownloadResources::execute()
{
    NOT_BUILT_YET;
}

void GameLoadStepDownloadResources::onOneResourceDownloadCompleted(bool, Zentik::CRemoteResource*,
                                                                   Zentik::CResourceWebRequest*)
{
    NOT_BUILT_YET;
}

void GameLoadStepDownloadResources::onAllResourceDownloadCompleted(Zentik::CResourceDownloadCollection*)
{
    NOT_BUILT_YET;
}

void GameLoadStepDownloadResources::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}
