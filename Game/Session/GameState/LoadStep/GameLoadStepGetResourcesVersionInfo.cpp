/*
 * Fetches the files that the resource version table is read from, then loads the table. With
 * nothing to fetch, it loads what is on the device if m_loadsTable asks for it, or else completes
 * at once. A failure reaches the delegate either from the first required file that fails or from
 * loadTable.
 */
#include "Game/Session/GameState/LoadStep/GameLoadStepGetResourcesVersionInfo.h"

#include "Framework/Resourcing/CRemoteResource.h"
#include "Game/Session/Application/ErrorCode.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Session/GameState/Loader/GameLoadStepForDownloads.h"
#include "Library/Debugging/CError.h"
#include "Library/Debugging/LogTypes.h"

void GameLoadStepGetResourcesVersionInfo::execute()
{
    // Clears what an earlier attempt left, so the step can run again.
    m_downloads.clear();
    m_hasFailed = false;
    getApp()->getResourceManager()->addResourcesForRV(&m_downloads);
    if (m_downloads.getTotalCount())
        m_downloads.startDownload();
    else if (m_loadsTable)
        loadTable(true);
    else
        complete();
}

void GameLoadStepGetResourcesVersionInfo::onOneResourceDownloadCompleted(bool success,
                                                                         Zentik::CRemoteResource* resource,
                                                                         Zentik::CResourceWebRequest* request)
{
    if (success || resource->getCanBeIgnore() || m_hasFailed)
        return;
    // Marked before the delegate is told, so that further failed files of this batch stay silent.
    m_hasFailed = true;
    Zentik::CError error = GameLoadStepForDownloads::describeFailure(resource, request);
    m_delegate->onStepCompleted(&error, this);
}

// Only required files count: the table is still loaded if one that can be ignored is missing.
void GameLoadStepGetResourcesVersionInfo::onAllResourceDownloadCompleted(Zentik::CResourceDownloadCollection* batch)
{
    // The player knows already.
    if (const int failed = batch->getFailedOnRequire())
        reportToMonitoring(
            "Error", "Get resource version failed, " + std::to_string(failed) + " config file download failed", "No");
    else
        loadTable(false);
}

// The flag changes nothing in how the table is loaded. It only tells monitoring whether the table
// came without a download.
void GameLoadStepGetResourcesVersionInfo::loadTable(bool isFromDevice)
{
    std::string reason;
    if (getApp()->getResourceManager()->loadVersionTable(reason))
        return complete();
    const std::string message = "Load resource version failed, [" + reason + "]";
    reportToMonitoring("Error", message, isFromDevice ? "Yes" : "No");
    // A local object, so the delegate can use it only during the call.
    Zentik::CError error(LogCategory::Resource, ErrorCode::DownloadFailed);
    error.setMessage(message.c_str());
    m_delegate->onStepCompleted(&error, this);
}
