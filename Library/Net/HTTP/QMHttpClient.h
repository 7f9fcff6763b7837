#pragma once

#include "Engine/Base/Object.h"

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

private:
    int m_connTimeout = 10; ///< seconds
};
}
