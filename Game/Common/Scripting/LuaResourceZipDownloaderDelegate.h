#pragma once

#include "Engine/Script/ScriptHandler.h"
#include "Game/Session/Downloads/CResourceDownloadManager.h"

#include <memory>
#include <string>

/// Tells a script function, or else a scripted feature, how a package download ended. There is one for all features,
/// but each download that a script starts with it reports to whom it named at that time.
class LuaResourceZipDownloaderDelegate : public engine::Object, public CResourceZipDownloaderDelegate
{
public:
    /// The one instance, from now on for this feature and tag.
    static LuaResourceZipDownloaderDelegate* sharedInstance(const std::string& feature, int tag);
    LuaResourceZipDownloaderDelegate(const std::string& feature, int tag);
    ~LuaResourceZipDownloaderDelegate() override;

    void registerScriptHandler(int handler);
    void unregisterScriptHandler();
    void zipDownloadSuccess(CResourceDownloadManager* manager) override;
    void zipDownloadFailure(CResourceDownloadManager* manager) override;
    /// Ends the object. Scripts call it release.
    void end();

    /// Who hears of a download that begins now.
    CResourceZipDownloaderDelegate* createListener() const;

private:
    struct Receiver
    {
        void report(bool success) const;

        std::string feature;
        int tag = 0;
        engine::ScriptHandler handler;
    };
    class Listener;
    void replaceReceiver(const std::string& feature, int tag);

    static LuaResourceZipDownloaderDelegate* m_pLuaResourceZipDownloaderDelegate;

    std::shared_ptr<Receiver> m_receiver; ///< shared with the downloads that report to it
};
