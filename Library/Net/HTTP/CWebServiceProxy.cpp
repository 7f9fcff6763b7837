#include "Library/Net/HTTP/CWebServiceProxy.h"

#include "Library/Net/HTTP/QMHttpClient.h"

namespace Zentik
{
void CWebServiceProxy::send(CWebRequestBase* request)
{
    QMHttpClient::instance()->send(request, false);
}

void CWebServiceProxy::sendSync(CWebRequestBase* request)
{
    QMHttpClient::instance()->sendSync(request, false);
}

void CWebServiceProxy::setConnectionTimeout(unsigned seconds)
{
    QMHttpClient::instance()->setConnTimeout(static_cast<int>(seconds));
}
}
