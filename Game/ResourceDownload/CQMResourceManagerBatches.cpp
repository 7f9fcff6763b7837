/*
 * Holds the part of CQMResourceManager that sorts downloads into groups, one method for each
 * group. The caller passes in the collection, so several groups can share one batch. No method
 * returns a result or takes ownership of the collection, and none calls another, so the caller
 * picks the groups and their order.
 */
#include "Game/ResourceDownload/CQMResourceManager.h"

#include "Engine/Platform/NotBuiltYet.h"

void CQMResourceManager::addResourcesForRV(Zentik::CResourceDownloadCollection*)
{
    NOT_BUILT_YET;
}

void CQMResourceManager::addResourcesForMapObject(Zentik::CResourceDownloadCollection*)
{
    NOT_BUILT_YET;
}

void CQMResourceManager::addResourcesForRoads(Zentik::CResourceDownloadCollection*)
{
    NOT_BUILT_YET;
}

void CQMResourceManager::addResourcesForGeneral(Zentik::CResourceDownloadCollection*)
{
    NOT_BUILT_YET;
}

void CQMResourceManager::addResourcesForFallingItem(Zentik::CResourceDownloadCollection*)
{
    NOT_BUILT_YET;
}

void CQMResourceManager::addResourcesForMe(Zentik::CResourceDownloadCollection*)
{
    NOT_BUILT_YET;
}

void CQMResourceManager::addResourcesForNeighborMapObject(Zentik::CResourceDownloadCollection*)
{
    NOT_BUILT_YET;
}

void CQMResourceManager::addResourcesForFishing(Zentik::CResourceDownloadCollection*)
{
    NOT_BUILT_YET;
}

void CQMResourceManager::addResourcesForHalloween(Zentik::CResourceDownloadCollection*)
{
    NOT_BUILT_YET;
}

// Besides the collection this takes an int, which is not used here.
void CQMResourceManager::addResourcesFromLua(Zentik::CResourceDownloadCollection*, int)
{
    NOT_BUILT_YET;
}

// The flag does not alter what happens, as it is left unnamed.
void CQMResourceManager::addResourcesForGameConfigs(Zentik::CResourceDownloadCollection*, bool)
{
    NOT_BUILT_YET;
}

void CQMResourceManager::addResourcesForJsonSettings(Zentik::CResourceDownloadCollection*)
{
    NOT_BUILT_YET;
}

void CQMResourceManager::addResourcesForLuaScripts(Zentik::CResourceDownloadCollection*)
{
    NOT_BUILT_YET;
}
