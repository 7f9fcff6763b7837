/*
 * Holds the preload side of the manager, where willPreLoad answers false for each record and pair
 * of numbers. addResourcesForPreLoad takes its int by reference and leaves it as it was, so the
 * caller must give it a value first.
 */
#include "Game/ResourceDownload/CQMResourceManager.h"

#include "Engine/Platform/NotBuiltYet.h"

void CQMResourceManager::scheduleBackgroundLoad()
{
    NOT_BUILT_YET;
}

void CQMResourceManager::addResourcesForPreLoad(Zentik::CResourceDownloadCollection*, int&)
{
    NOT_BUILT_YET;
}

bool CQMResourceManager::willPreLoad(StoreData*, int, int)
{
    NOT_BUILT_YET;
    return false;
}

void CQMResourceManager::saveLoadedLevel(int)
{
    NOT_BUILT_YET;
}
