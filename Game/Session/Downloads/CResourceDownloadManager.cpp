/*
 * Runs one download batch at a time for a delegate. The startProcess overloads lead either to an
 * immediate answer or to begin, which creates the collection; m_downloads being set marks a
 * running batch, and further requests then return without an answer. When the collection reports
 * its end, the manager frees itself first and tells the delegate afterwards. A manager destroyed
 * during a batch passes it to a shared holder, which lets it finish.
 */
#include "Game/Session/Downloads/CResourceDownloadManager.h"

#include "Engine/Base/Array.h"
#include "Engine/Platform/Log.h"
#include "Game/Common/StoreData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Library/Util/Lasting.h"

#include <utility>
#include <vector>

namespace
{
/// Batches whose manager has gone. They end without telling anybody, so that nothing is fetched twice.
class Orphans : public Zentik::IResourceDownloadCollectionDelegate
{
public:
    void adopt(std::unique_ptr<Zentik::CResourceDownloadCollection> batch)
    {
        // The delegate is switched so that the batch no longer points to the manager that is being
        // destroyed.
        batch->setDelegate(this);
        m_batches.push_back(std::move(batch));
    }
    void onOneResourceDownloadCompleted(bool, Zentik::CRemoteResource*, Zentik::CResourceWebRequest*) override {}
    void onAllResourceDownloadCompleted(Zentik::CResourceDownloadCollection* batch) override
    {
        // This destroys the batch inside its own call, so the collection must not touch itself
        // after reporting its end.
        std::erase_if(m_batches, [batch](const auto& one) { return one.get() == batch; });
    }

private:
    std::vector<std::unique_ptr<Zentik::CResourceDownloadCollection>> m_batches;
};
constinit Zentik::Lasting<Orphans> orphans;
}

CResourceDownloadManager::~CResourceDownloadManager()
{
    if (m_downloads)
        orphans.get()->adopt(std::move(m_downloads));
}

void CResourceDownloadManager::startProcess(CResourceZipDownloaderDelegate* delegate, int itemId, const char*)
{
    // Tested here as well as in the overload for resources, so that a busy manager keeps the id of
    // the item it is fetching.
    if (m_downloads)
        return;
    m_itemId = itemId;
    Zentik::CRemoteResource* const resource = getApp()->getResourceManager()->getResourceForMapObject(itemId);
    // Makes the resource a required one, so that the delegate hears of a failed download as a
    // failure.
    if (resource)
        resource->setCanBeIgnore(false);
    startProcess(delegate, resource);
}

void CResourceDownloadManager::startProcess(CResourceZipDownloaderDelegate* delegate, StoreData* item)
{
    startProcess(delegate, item ? item->getRealId() : 0);
}

void CResourceDownloadManager::startProcess(CResourceZipDownloaderDelegate* delegate, Zentik::CRemoteResource* resource)
{
    if (m_downloads)
        return;
    std::string path;
    if (!resource)
    {
        engine::reportAssertion("Game/Session/Downloads/ResourceDownloadManager", "startProcess", __LINE__);
        if (delegate)
            delegate->zipDownloadFailure(this);
    }
    else if (getApp()->getResourceManager()->isNeedDownload(resource, path))
    {
        begin(delegate);
        m_downloads->addResource(resource, resource->getCanBeIgnore());
        m_downloads->startDownload();
    }
    else if (delegate)
        delegate->zipDownloadSuccess(this);
}

void CResourceDownloadManager::startProcess(CResourceZipDownloaderDelegate* delegate, engine::Array* resources)
{
    if (m_downloads)
        return;
    m_itemId = 0;
    // A missing list is answered with success, whereas a missing single resource is answered with
    // failure.
    if (!resources)
    {
        engine::reportAssertion("Game/Session/Downloads/ResourceDownloadManager", "startProcess", __LINE__);
        if (delegate)
            delegate->zipDownloadSuccess(this);
        return;
    }
    begin(delegate);
    for (engine::Object* const object : *resources)
        if (auto* const resource = dynamic_cast<Zentik::CRemoteResource*>(object))
            m_downloads->addResource(resource, resource->getCanBeIgnore());
    m_downloads->startDownload();
}

void CResourceDownloadManager::begin(CResourceZipDownloaderDelegate* delegate)
{
    m_delegate = delegate;
    m_downloads = std::make_unique<Zentik::CResourceDownloadCollection>(this);
}

void CResourceDownloadManager::onAllResourceDownloadCompleted(Zentik::CResourceDownloadCollection* collection)
{
    if (collection != m_downloads.get())
        return engine::reportAssertion("Game/Session/Downloads/ResourceDownloadManager",
                                       "onAllResourceDownloadCompleted", __LINE__);
    // Read before the reset below, which destroys the collection.
    const bool hasFailed = collection->getFailedOnRequire() > 0;
    // The delegate may begin the next download at once, or let this manager go.
    m_downloads.reset();
    // Emptying the member lets the delegate begin the next batch from within its call, while the
    // local reference holds on to it until the method ends. After that call no member may be used,
    // as the manager may be gone.
    const engine::Ref<CResourceZipDownloaderDelegate> delegate = std::exchange(m_delegate, nullptr);
    if (!delegate)
        return;
    if (hasFailed)
        delegate->zipDownloadFailure(this);
    else
        delegate->zipDownloadSuccess(this);
}
