#pragma once

namespace Zentik
{
class CWebRequestBase;

/// Sends requests. A factory can put another sender in its place.
class CWebServiceProxy
{
public:
    virtual ~CWebServiceProxy() = default;

    /// Takes over the request, which is deleted after its delegate has been told of the end.
    virtual void send(CWebRequestBase* request);
    /// The same, but returns at the end only.
    virtual void sendSync(CWebRequestBase* request);
    void setConnectionTimeout(unsigned seconds);
};
}
