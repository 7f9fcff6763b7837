#pragma once

#include "Engine/Script/ScriptHandler.h"
#include "Game/ResourceDownload/CResourceDownloadManager.h"

#include <string>

/// Tells a script function, or else a scripted feature, how a package download ended.
class LuaResourceZipDownloaderDelegate : public CResourceZipDownloaderDelegate
{
public:
    /// The one instance, from now on for this feature and tag.
    static LuaResourceZipDownloaderDelegate* sharedInstance(const std::string& feature, int tag);
    LuaResourceZipDownloaderDelegate(const std::string& feature, int tag) : m_feature(feature), m_tag(tag) {}

    void registerScriptHandler(int handler) { m_handler.reset(handler); }
    void unregisterScriptHandler() { m_handler.reset(); }
    void zipDownloadSuccess(CResourceDownloadManager* manager) override;
    void zipDownloadFailure(CResourceDownloadManager* manager) override;
    /// Ends the object.
    void release();

private:
    static LuaResourceZipDownloaderDelegate* m_pLuaResourceZipDownloaderDelegate;

    std::string m_feature;
    int m_tag;
    engine::ScriptHandler m_handler;
};
