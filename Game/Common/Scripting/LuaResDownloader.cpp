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

void LuaResDelegate::release()
{
    // It may be about to tell its end: it goes with the frame.
    if (m_downloader)
    {
        m_downloader->retain();
        m_downloader->autorelease();
        m_downloader = nullptr;
    }
    m_handler.reset();
}

CResourceZipDownloaderDelegate* LuaResDownloader::download(Zentik::CRemoteResource* resource, int handler)
{
    std::string path;
    if (!Zentik::getEngine()->getResourceManager()->isNeedDownload(resource, path))
    {
        LuaResDelegate(nullptr, resource, handler).zipDownloadSuccess(nullptr);
        return nullptr;
    }
    const auto downloader = engine::Ref<CResourceDownloadManager>::adopt(new CResourceDownloadManager);
    auto* const delegate = new LuaResDelegate(downloader, resource, handler);
    downloader->startProcess(delegate, resource);
    return delegate;
}

void LuaResDownloader::release(CResourceZipDownloaderDelegate* delegate)
{
    auto* const own = dynamic_cast<LuaResDelegate*>(delegate);
    if (!own)
        return;
    own->release();
    delete own;
}

static const auto binding = engine::ScriptClass<LuaResDownloader>("Game", "LuaResDownloader")
                                .function("download", &LuaResDownloader::download)
                                .function("release", &LuaResDownloader::release);
