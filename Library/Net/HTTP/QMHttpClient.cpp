#include "Library/Net/HTTP/QMHttpClient.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Debugging/LogTypes.h"
#include "Library/Net/HTTP/CWebRequestBase.h"
#include "Library/Net/HTTP/IWebRequestDelegate.h"

#include <memory>

namespace Zentik
{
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
}
