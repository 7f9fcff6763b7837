/*
 * Offers startProcess in four forms that share the delegate and differ in what follows it: a
 * number with a string, a StoreData, a single CRemoteResource or an engine::Array. The overload is
 * chosen by the static type of the argument.
 */
#include "Game/ResourceDownload/CResourceDownloadManager.h"

#include "Engine/Platform/NotBuiltYet.h"

// Generated at this point, not in each file that includes the header.
CResourceDownloadManager::~CResourceDownloadManager() = default;

void CResourceDownloadManager::startProcess(CResourceZipDownloaderDelegate*, int, const char*)
{
    NOT_BUILT_YET;
}

// A bare nullptr as second argument fits this form and the two below equally well, so such a call
// doesn't compile without a cast.
void CResourceDownloadManager::startProcess(CResourceZipDownloaderDelegate*, StoreData*)
{
    NOT_BUILT_YET;
}

void CResourceDownloadManager::startProcess(CResourceZipDownloaderDelegate*, Zentik::CRemoteResource*)
{
    NOT_BUILT_YET;
}

void CResourceDownloadManager::startProcess(CResourceZipDownloaderDelegate*, engine::Array*)
{
    NOT_BUILT_YET;
}

void CResourceDownloadManager::onAllResourceDownloadCompleted(Zentik::CResourceDownloadCollection*)
{
    NOT_BUILT_YET;
}
