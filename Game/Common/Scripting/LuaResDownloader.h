#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Script/ScriptHandler.h"
#include "Game/Session/Downloads/CResourceDownloadManager.h"

/// Tells a script how its own download ended. Lives until the script lets it go.
class LuaResDelegate : public engine::Object, public CResourceZipDownloaderDelegate
{
public:
    LuaResDelegate(CResourceDownloadManager* downloader, Zentik::CRemoteResource* resource, int handler);

    void zipDownloadSuccess(CResourceDownloadManager* manager) override;
    void zipDownloadFailure(CResourceDownloadManager* manager) override;

    /// Fetches the resource, then reports.
    void start();
    void end();

private:
    void report(const char* result);

    engine::Ref<LuaResDelegate> m_self;
    engine::Ref<CResourceDownloadManager> m_downloader;
    engine::Ref<Zentik::CRemoteResource> m_resource;
    engine::ScriptHandler m_handler;
};

/// Downloads a package on demand for a script.
class LuaResDownloader
{
public:
    /// Null when it is there already; the script function is told so at once. The script lets the delegate go.
    static CResourceZipDownloaderDelegate* download(Zentik::CRemoteResource* resource, int handler);
    static void release(CResourceZipDownloaderDelegate* delegate);
};
