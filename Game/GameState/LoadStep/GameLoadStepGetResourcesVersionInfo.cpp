/*
 * Holds the start of the resource version step and its callbacks for one resource and for the
 * whole collection. Each body is NOT_BUILT_YET alone, with its arguments unread.
 */
#include "Game/GameState/LoadStep/GameLoadStepGetResourcesVersionInfo.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameLoadStepGetResourcesVersionInfo::execute()
{
    NOT_BUILT_YET;
}

void GameLoadStepGetResourcesVersionInfo::onOneResourceDownloadCompleted(bool, Zentik::CRemoteResource*,
                                                                         Zentik::CResourceWebRequest*)
{
    NOT_BUILT_YET;
}

void GameLoadStepGetResourcesVersionInfo::onAllResourceDownloadCompleted(Zentik::CResourceDownloadCollection*)
{
    NOT_BUILT_YET;
}
