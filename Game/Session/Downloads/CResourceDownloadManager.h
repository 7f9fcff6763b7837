#pragma once

#include "Engine/Base/Object.h"
#include "Framework/Resourcing/CResourceDownloadCollection.h"

#include <memory>

class CResourceDownloadManager;
class StoreData;

namespace engine
{
class Array;
}

/// Hears whether an asked-for package could be fetched.
class CResourceZipDownloaderDelegate
{
public:
    virtual void zipDownloadSuccess(CResourceDownloadManager* manager) = 0;
    virtual void zipDownloadFailure(CResourceDownloadManager* manager) = 0;
    virtual ~CResourceZipDownloaderDelegate() = default;
};

/// Fetches content packages when a feature asks for them, one batch at a time: while it is busy it ignores others. A
/// delegate that is an Object is kept until it has heard. What is on the device already is reported at once.
class CResourceDownloadManager : public engine::Object, public Zentik::IResourceDownloadCollectionDelegate
{
public:
    ~CResourceDownloadManager() override;

    /// The package of a catalogue item. The text has no effect.
    void startProcess(CResourceZipDownloaderDelegate* delegate, int itemId, const char* type = nullptr);
    void startProcess(CResourceZipDownloaderDelegate* delegate, StoreData* item);
    void startProcess(CResourceZipDownloaderDelegate* delegate, Zentik::CRemoteResource* resource);
    /// Remote resources; other objects are left out.
    void startProcess(CResourceZipDownloaderDelegate* delegate, engine::Array* resources);

    /// 0 for a list.
    int getItemId() const { return m_itemId; }

    void onOneResourceDownloadCompleted(bool, Zentik::CRemoteResource*, Zentik::CResourceWebRequest*) override {}
    void onAllResourceDownloadCompleted(Zentik::CResourceDownloadCollection* collection) override;

private:
    void begin(CResourceZipDownloaderDelegate* delegate);

    std::unique_ptr<Zentik::CResourceDownloadCollection> m_downloads; ///< null while free
    engine::Ref<CResourceZipDownloaderDelegate> m_delegate;
    int m_itemId = 0;
};
