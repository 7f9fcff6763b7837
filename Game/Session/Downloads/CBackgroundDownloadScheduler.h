#pragma once

#include "Framework/Resourcing/CResourceDownloadCollection.h"

#include <vector>

class CQMResourceManager;

/// Fetches content that the player will soon need: pictures of the next stories, and packages of the next levels.
class CBackgroundDownloadScheduler : public Zentik::IResourceDownloadCollectionDelegate
{
public:
    static CBackgroundDownloadScheduler* sharedInstance();
    CBackgroundDownloadScheduler();

    void setResourceManager(CQMResourceManager* manager) { m_resourceManager = manager; }
    void scheduleBackgroundDownload();

    void onOneResourceDownloadCompleted(bool success, Zentik::CRemoteResource* resource,
                                        Zentik::CResourceWebRequest* request) override;
    void onAllResourceDownloadCompleted(Zentik::CResourceDownloadCollection* collection) override;

protected:
    void scheduleForTask(int storyId);
    void scheduleForPreLoad();

private:
    /// These stories, and as many that follow them.
    void scheduleWithNext(const std::vector<int>& storyIds, int steps);

    Zentik::CResourceDownloadCollection m_downloads; ///< packages of the next levels
    CQMResourceManager* m_resourceManager = nullptr;
    int m_targetLevel = 0; ///< up to which the running preload reaches
    bool m_isPreloading = false;
};
