/*
 * Holds the bodies of the copying step and of its worker task. They consist of NOT_BUILT_YET, and
 * the path lookup answers false without writing to its result.
 */
#include "Game/GameState/LoadStep/GameLoadStepCopyBuiltInResources.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameLoadStepCopyBuiltInResources::execute()
{
    NOT_BUILT_YET;
}

void GameLoadStepCopyBuiltInResources::onStartStep(int, int)
{
    NOT_BUILT_YET;
}

bool GameLoadStepCopyBuiltInResources::onResolveItemPath(const std::string&, PreloadItemPathResolveResult&)
{
    NOT_BUILT_YET;
    return false;
}

void GameLoadStepCopyBuiltInResources::onCheckCopyStatus(float)
{
    NOT_BUILT_YET;
}

void CopyFilesTask::Run()
{
    NOT_BUILT_YET;
}
