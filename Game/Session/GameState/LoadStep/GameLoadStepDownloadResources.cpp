/*
 * Gathers the resources that the load mode calls for into one batch and downloads it, or finishes
 * at once if the batch stays empty. While it runs, each resource that ends updates the progress
 * and now and then saves the version table. The end of the batch saves the table once more and
 * leads to finish, unless a required resource failed. Whether the player may download at all
 * changes what is gathered, not the course of the step.
 */
#include "Game/Session/GameState/LoadStep/GameLoadStepDownloadResources.h"

#include "Engine/Files/UserDefaults.h"
#include "Engine/Layout/LayoutReader.h"
#include "Engine/Render/TextureCache.h"
#include "Framework/Resourcing/CRemoteResource.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Scene/CUseLoadingSceneAsWorkingScene.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"

#include <cstring>

namespace
{
/// After so many the version table is saved. A game that is killed meanwhile then fetches only the rest.
constexpr int resourcesBetweenSaves = 50;

CQMResourceManager* resources()
{
    return getApp()->getResourceManager();
}

bool canDownload()
{
    return GlobalData::instance()->canDownloadResource();
}
}

void GameLoadStepDownloadResources::execute()
{
    // A named local, so it lasts until execute returns, on the early way out too.
    const CUseLoadingSceneAsWorkingScene scene;
    clearDownloads();
    if (canDownload())
        engine::UserDefaults::instance()->setBool("HaveDownloadedResource", true);
    addResources();

    // An empty batch is never started, so the size of 0 is reported and the step finished from
    // here.
    if (!m_downloads.getTotalCount())
    {
        getApp()->getEventCenter()->sigReportDownloadSize(0);
        return finish();
    }
    showProgress();
    if (m_mode == LoadStepMode_Normal)
        engine::TextureCache::instance()->removeUnused(); // what was read ahead may get a new version
    else
        engine::LayoutReader::setResourceUpdated(true);
    startDownloads();
}

void GameLoadStepDownloadResources::addResources()
{
    switch (m_mode)
    {
    case LoadStepMode_Normal:
        addOwnFarm();
        break;
    case LoadStepMode_Light:
        addCommon();
        break;
    case LoadStepMode_Fishing:
        resources()->addResourcesForFishing(&m_downloads);
        break;
    case LoadStepMode_Visit:
        resources()->addResourcesForNeighborMapObject(&m_downloads);
        addCommon();
        break;
    case LoadStepMode_SecondFarm:
        resources()->addResourcesForMe(&m_downloads);
        break;
    }
    // Runs in each mode, even when downloads are not allowed. The features' own resources below
    // need that permission and are left out for fishing.
    resources()->addResourcesFromLua(&m_downloads, m_mode);
    if (m_mode != LoadStepMode_Fishing && canDownload())
        getApp()->getFeatureManager()->addInnerDownloadResources(&m_downloads, m_mode == LoadStepMode_Visit);
}

void GameLoadStepDownloadResources::addOwnFarm()
{
    // Without permission only the map objects' resources are added here, and those from Lua still
    // follow in addResources.
    if (!canDownload())
        return resources()->addResourcesForMapObject(&m_downloads);
    resources()->addResourcesForMe(&m_downloads);
    // Fetching ahead needs both the setting and Wi-Fi. This call is the one place where
    // m_preloadLevel can leave 0, which onAllResourceDownloadCompleted checks before it saves the
    // level.
    if (resources()->getPreLoadInLoading() && QMUtils::isReachableViaWiFi())
        resources()->addResourcesForPreLoad(&m_downloads, m_preloadLevel);
    resources()->addResourcesForHalloween(&m_downloads);
    resources()->addResourcesForFishing(&m_downloads);
}

void GameLoadStepDownloadResources::addCommon()
{
    if (!canDownload())
        return;
    resources()->addResourcesForGeneral(&m_downloads);
    resources()->addResourcesForHalloween(&m_downloads);
    resources()->addResourcesForFishing(&m_downloads);
}

void GameLoadStepDownloadResources::onOneResourceDownloadCompleted(bool success, Zentik::CRemoteResource* resource,
                                                                   Zentik::CResourceWebRequest* request)
{
    // New texts take effect at once. The manager is told that a reload is needed before it is
    // asked for one.
    if (success && std::strstr(resource->getLocalPath(), ".lproj"))
    {
        getApp()->getLocalizationManager()->setNeedReloadLocalization(true);
        getApp()->getLocalizationManager()->reload();
    }
    // With 120 resources the table is saved at 50 and 100. The save at the very end is left to
    // onAllResourceDownloadCompleted.
    const int done = m_downloads.getDownloaded();
    if (success && done % resourcesBetweenSaves == 0 && done < m_downloads.getTotalCount())
        resources()->saveLocalVersionInfo();

    // Only a required resource is reported, and only while no failure is marked. The check stands
    // before endForFailure, which may change that mark.
    if (!success && !resource->getCanBeIgnore() && !m_hasFailed)
        reportToMonitoring("Error", describeFailure(resource, request).getMessage());
    if (!endForFailure(success, resource, request) && !m_hasFailed)
        showProgress();
}

void GameLoadStepDownloadResources::onAllResourceDownloadCompleted(Zentik::CResourceDownloadCollection* batch)
{
    // Saved after failures too, so that what did arrive need not be fetched again.
    resources()->saveLocalVersionInfo();
    if (resources()->getPreLoadInLoading() && m_preloadLevel > 0)
        resources()->saveLoadedLevel(m_preloadLevel);
    if (!batch->getFailedOnRequire())
        finish();
}

void GameLoadStepDownloadResources::finish()
{
    // A visit never saves the list, fishing saves it only when downloads are not allowed, and the
    // other modes always do.
    const bool savesTodoList = m_mode == LoadStepMode_Fishing ? !canDownload() : m_mode != LoadStepMode_Visit;
    if (savesTodoList)
        GameUtil::saveTodoData();
    complete();
}
