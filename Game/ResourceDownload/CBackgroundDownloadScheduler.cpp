/*
 * Offers one shared scheduler for background downloads. It has an entry for starting, callbacks
 * for one finished resource and for a finished collection, and two narrower ways to schedule.
 */
#include "Game/ResourceDownload/CBackgroundDownloadScheduler.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

CBackgroundDownloadScheduler* CBackgroundDownloadScheduler::sharedInstance()
{
    // Built on first use, so code that never asks for the scheduler does not create it.
    static Zentik::Lasting<CBackgroundDownloadScheduler> one;
    return one.get();
}

void CBackgroundDownloadScheduler::scheduleBackgroundDownload()
{
    NOT_BUILT_YET;
}

// The resource and request pointers are not kept after the call.
void CBackgroundDownloadScheduler::onOneResourceDownloadCompleted(bool, Zentik::CRemoteResource*,
                                                                  Zentik::CResourceWebRequest*)
{
    NOT_BUILT_YET;
}

void CBackgroundDownloadScheduler::onAllResourceDownloadCompleted(Zentik::CResourceDownloadCollection*)
{
    NOT_BUILT_YET;
}

void CBackgroundDownloadScheduler::scheduleForTask(int)
{
    NOT_BUILT_YET;
}

void CBackgroundDownloadScheduler::scheduleForPreLoad()
{
    NOT_BUILT_YET;
}
