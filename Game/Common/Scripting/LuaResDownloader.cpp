/*
 * Downloads a resource for a script and passes "succ" or "fail" with the resource to its function.
 * If nothing needs fetching, a temporary delegate reports success at once. Otherwise the delegate
 * holds a reference to itself from start() until the script calls release, which leads to end().
 */
#include "Game/Common/Scripting/LuaResDownloader.h"

#include "Engine/Base/Values.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Resourcing/CResourceManager.h"

LuaResDelegate::LuaResDelegate(CResourceDownloadManager* downloader, Zentik::CRemoteResource* resource, int handler)
    : m_downloader(downloader), m_resource(resource), m_handler(handler)
{
}

void LuaResDelegate::zipDownloadSuccess(CResourceDownloadManager*)
{
    report("succ");
}

void LuaResDelegate::zipDownloadFailure(CResourceDownloadManager*)
{
    report("fail");
}

/// The script may let this object go meanwhile.
void LuaResDelegate::report(const char* result)
{
    m_handler.call({engine::String::create(result), m_resource});
}

void LuaResDelegate::start()
{
    // Keeps the object alive after download() drops its local reference.
    m_self = this;
    m_downloader->startProcess(this, m_resource);
}

void LuaResDelegate::end()
{
    m_handler.reset();
    // The downloader may be about to tell its end: it goes with the frame.
    if (m_downloader)
    {
        m_downloader->retain();
        m_downloader->autorelease();
        m_downloader = nullptr;
    }
    // Comes last, because dropping this reference may destroy the object.
    m_self = nullptr;
}

CResourceZipDownloaderDelegate* LuaResDownloader::download(Zentik::CRemoteResource* resource, int handler)
{
    std::string path;
    if (!Zentik::getEngine()->getResourceManager()->isNeedDownload(resource, path))
    {
        // This delegate never calls start(), so it takes no reference to itself and ends with the
        // statement.
        LuaResDelegate(nullptr, resource, handler).zipDownloadSuccess(nullptr);
        return nullptr;
    }
    const auto downloader = engine::Ref<CResourceDownloadManager>::adopt(new CResourceDownloadManager);
    const auto delegate = engine::Ref<LuaResDelegate>::adopt(new LuaResDelegate(downloader, resource, handler));
    delegate->start();
    return delegate;
}

void LuaResDownloader::release(CResourceZipDownloaderDelegate* delegate)
{
    // Null and delegates of other classes are passed over.
    if (auto* const own = dynamic_cast<LuaResDelegate*>(delegate))
        own->end();
}

static const auto binding = engine::ScriptClass<LuaResDownloader>("Game", "LuaResDownloader")
                                .function("download", &LuaResDownloader::download)
                                .function("release", &LuaResDownloader::release);
