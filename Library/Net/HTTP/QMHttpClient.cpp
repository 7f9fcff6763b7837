#include "Library/Net/HTTP/QMHttpClient.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Debugging/LogTypes.h"
#include "Library/Net/HTTP/CWebRequestBase.h"
#include "Library/Net/HTTP/IWebRequestDelegate.h"
#include "Library/Util/Lasting.h"

#include <memory>
#include <mutex>

namespace Zentik
{
namespace
{
/// Replaced on the main thread while workers read it.
struct SharedText
{
    void set(const std::string& newText)
    {
        const std::lock_guard guard(lock);
        text = newText;
    }
    std::string get()
    {
        const std::lock_guard guard(lock);
        return text;
    }

    std::mutex lock;
    std::string text;
};

constinit Lasting<SharedText> proxySetting;
constinit Lasting<SharedText> dnsServer;
}

QMHttpClient::QMHttpClient() = default;
QMHttpClient::~QMHttpClient() = default;

QMHttpClient* QMHttpClient::instance()
{
    static QMHttpClient client;
    return &client;
}

int QMHttpClient::init()
{
    NOT_BUILT_YET;
    return 0;
}

void QMHttpClient::send(CWebRequestBase* request, bool)
{
    NOT_BUILT_YET;
    const std::unique_ptr<CWebRequestBase> owned(request);
    if (!request)
        return;
    constexpr int noAnswer = 1021600;
    request->setError(LogCategory::Network, noAnswer, "");
    if (IWebRequestDelegate* const delegate = request->getDelegate())
        delegate->onWebRequestFailed(request);
}

void QMHttpClient::sendSync(CWebRequestBase* request, bool retry)
{
    send(request, retry);
}

void QMHttpClient::updateProxySetting(const std::string& proxy)
{
    proxySetting->set(proxy);
}

std::string QMHttpClient::getProxySetting() const
{
    return proxySetting->get();
}

void QMHttpClient::updateDNSServers(const std::string& servers)
{
    dnsServer->set(servers);
}

std::string QMHttpClient::getDNSServers() const
{
    return dnsServer->get();
}
}
