#pragma once

#include "Engine/Base/Object.h"

#include <string>

namespace Zentik
{
class CWebRequestBase;

/// Sends requests on worker threads and answers on the main thread.
class QMHttpClient : public engine::Object
{
public:
    static QMHttpClient* instance();

    /// From now on answers are delivered every frame.
    int init();

    void send(CWebRequestBase* request, bool retry);
    void sendSync(CWebRequestBase* request, bool retry);
    void setConnTimeout(int seconds) { m_connTimeout = seconds; }

    /// The proxy and the name servers of later transfers; empty means none and the system's. Any thread.
    void updateProxySetting(const std::string& proxy);
    std::string getProxySetting() const;
    void updateDNSServers(const std::string& servers);
    std::string getDNSServers() const;

private:
    int m_connTimeout = 10; ///< seconds
};
}
