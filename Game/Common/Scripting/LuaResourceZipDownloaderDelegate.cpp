/*
 * Passes the end of a package download to a script function or, without one, to a scripted
 * feature. Scripts name the target on the shared delegate; startProcess then gives the manager a
 * listener that holds the receiver of that moment. When the listener reports, Receiver::report
 * picks the target. Naming another target puts a new receiver in place if a listener still holds
 * the old one.
 */
#include "Game/Common/Scripting/LuaResourceZipDownloaderDelegate.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Resourcing/CRemoteResource.h"
#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/StoreData.h"

LuaResourceZipDownloaderDelegate* LuaResourceZipDownloaderDelegate::m_pLuaResourceZipDownloaderDelegate = nullptr;

/// Reports one download.
class LuaResourceZipDownloaderDelegate::Listener : public engine::Object, public CResourceZipDownloaderDelegate
{
public:
    explicit Listener(std::shared_ptr<const Receiver> receiver) : m_receiver(std::move(receiver)) {}
    void zipDownloadSuccess(CResourceDownloadManager*) override { m_receiver->report(true); }
    void zipDownloadFailure(CResourceDownloadManager*) override { m_receiver->report(false); }

private:
    // Shared ownership lets the receiver outlive the delegate that made the listener.
    const std::shared_ptr<const Receiver> m_receiver;
};

void LuaResourceZipDownloaderDelegate::Receiver::report(bool success) const
{
    // A script function takes precedence, and the feature is then not told. Without either, the
    // result is dropped.
    if (handler.getId() > 0)
    {
        handler.call({engine::String::create(success ? "succ" : "fail")});
        return;
    }
    Zentik::CFeature* const target = Zentik::getEngine()->getFeatureManager()->getFeature(feature.c_str());
    if (target && success)
        target->onZipResourceDownloadSuccess(tag);
    else if (target)
        target->onZipResourceDownloadFailure(tag);
}

LuaResourceZipDownloaderDelegate* LuaResourceZipDownloaderDelegate::sharedInstance(const std::string& feature, int tag)
{
    // An existing instance is retargeted, so callers that kept the pointer see the new feature and
    // tag too.
    if (!m_pLuaResourceZipDownloaderDelegate)
        m_pLuaResourceZipDownloaderDelegate = new LuaResourceZipDownloaderDelegate(feature, tag);
    else
        m_pLuaResourceZipDownloaderDelegate->replaceReceiver(feature, tag);
    return m_pLuaResourceZipDownloaderDelegate;
}

LuaResourceZipDownloaderDelegate::LuaResourceZipDownloaderDelegate(const std::string& feature, int tag)
    : m_receiver(new Receiver{feature, tag, engine::ScriptHandler()})
{
}

LuaResourceZipDownloaderDelegate::~LuaResourceZipDownloaderDelegate()
{
    // Scripts can also construct instances of their own; their end must leave the shared pointer
    // alone.
    if (m_pLuaResourceZipDownloaderDelegate == this)
        m_pLuaResourceZipDownloaderDelegate = nullptr;
}

/// Downloads that have begun keep theirs, and with it the script function.
void LuaResourceZipDownloaderDelegate::replaceReceiver(const std::string& feature, int tag)
{
    // A count above 1 means that a listener, or a report under way, holds this receiver. The new
    // one starts without a script function; at a count of 1 the receiver is changed in place and
    // keeps its function.
    if (m_receiver.use_count() > 1)
        m_receiver = std::make_shared<Receiver>();
    m_receiver->feature = feature;
    m_receiver->tag = tag;
}

void LuaResourceZipDownloaderDelegate::registerScriptHandler(int handler)
{
    // Replaces the receiver first if it is shared, so that the new function doesn't take over
    // downloads already begun. Feature and tag carry over.
    replaceReceiver(std::string(m_receiver->feature), m_receiver->tag);
    m_receiver->handler.reset(handler);
}

void LuaResourceZipDownloaderDelegate::unregisterScriptHandler()
{
    // Unlike registering, this acts on the shared receiver itself: downloads that began with it
    // turn to the feature.
    m_receiver->handler.reset();
}

void LuaResourceZipDownloaderDelegate::zipDownloadSuccess(CResourceDownloadManager*)
{
    // The copy keeps the receiver alive if the script function replaces it or ends this object.
    std::shared_ptr<const Receiver>(m_receiver)->report(true);
}

void LuaResourceZipDownloaderDelegate::zipDownloadFailure(CResourceDownloadManager*)
{
    std::shared_ptr<const Receiver>(m_receiver)->report(false);
}

void LuaResourceZipDownloaderDelegate::end()
{
    // Whatever still comes reaches nobody.
    m_receiver->feature.clear();
    unregisterScriptHandler();
    release();
}

CResourceZipDownloaderDelegate* LuaResourceZipDownloaderDelegate::createListener() const
{
    return engine::autoreleased(new Listener(m_receiver));
}

namespace
{
template <class T>
void startProcess(CResourceDownloadManager& manager, CResourceZipDownloaderDelegate* delegate, T* what)
{
    // Other delegates, and null, go to the manager unchanged.
    const auto* const shared = dynamic_cast<LuaResourceZipDownloaderDelegate*>(delegate);
    manager.startProcess(shared ? shared->createListener() : delegate, what);
}
}

static const auto base = engine::ScriptClass<CResourceZipDownloaderDelegate>("Game", "CResourceZipDownloaderDelegate");

// The script name release leads to end(), so the receiver is emptied before the reference is given
// up.
static const auto binding =
    engine::ScriptClass<LuaResourceZipDownloaderDelegate, engine::Object>("Game", "LuaResourceZipDownloaderDelegate")
        .constructor<const std::string&, int>()
        .function("sharedInstance", &LuaResourceZipDownloaderDelegate::sharedInstance)
        .method("zipDownloadSuccess", &LuaResourceZipDownloaderDelegate::zipDownloadSuccess, nullptr)
        .method("zipDownloadFailure", &LuaResourceZipDownloaderDelegate::zipDownloadFailure, nullptr)
        .method("registerScriptHandler", &LuaResourceZipDownloaderDelegate::registerScriptHandler)
        .method("unregisterScriptHandler", &LuaResourceZipDownloaderDelegate::unregisterScriptHandler)
        .method("release", &LuaResourceZipDownloaderDelegate::end);

static const auto manager =
    engine::ScriptClass<CResourceDownloadManager, engine::Object>("Game", "CResourceDownloadManager")
        .constructor<>()
        .method("startProcess", startProcess<Zentik::CRemoteResource>)
        .method("startProcess", startProcess<StoreData>)
        .method("startProcess", startProcess<engine::Array>)
        .method("getItemId", &CResourceDownloadManager::getItemId);
