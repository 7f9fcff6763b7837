/*
 * Runs one TCP connection and turns its events into event centre signals. initTcpClient creates
 * the client and connects on a thread of its own; the client then reports back through the on...
 * methods, which post to the director so that listeners run on the main thread. The client is kept
 * after a close or an error.
 */
#include "Game/Session/WebService/SocketService.h"

#include "Engine/Scene/Director.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Net/TCP/EventReactor.h"
#include "Library/Threading/QMRunnable.h"
#include "Library/Threading/QMThreadPool.h"
#include "Library/Util/Lasting.h"

#include <string>

namespace
{
/// A server that doesn't answer holds this up for seconds.
class Connecting : public Zentik::QMRunnable
{
public:
    // Keeps a reference only, so the client must outlive the attempt.
    explicit Connecting(CTcpClient& client) : QMRunnable(1), m_client(client) {}
    void Run() override
    {
        m_client.init();
        // The object frees itself, so it must come from new and nobody may touch it after Run.
        delete this;
    }

private:
    CTcpClient& m_client;
};

// The signal is captured by value and the event centre looked up only when the posted call runs,
// so nothing here depends on the caller's stack.
void tell(engine::Signal<> CQMEventCenter::*signal)
{
    engine::Director::instance()->post([signal] { (getApp()->getEventCenter()->*signal)(); });
}
}

SocketService* SocketService::getInstance()
{
    static Zentik::Lasting<SocketService> one;
    return one.get();
}

SocketService::~SocketService() = default;

void SocketService::initTcpClient(const char* address, unsigned port)
{
    // A second call is ignored, even with another address or after the connection has closed.
    if (m_client)
        return;
    // Set before the thread starts, because onConnected uses m_client and may come from that
    // thread.
    m_client = std::make_unique<CTcpClient>(this, EventReactor::instance(), address, port);
    Zentik::QMThreadPool::CreateThread(new Connecting(*m_client));
}

void SocketService::send(const char* text)
{
    if (m_client && m_client->isConnected())
        m_client->send(text);
}

void SocketService::onConnected()
{
    // The client is started before the signal is posted, so listeners that answer with a send find
    // it running.
    m_client->start();
    tell(&CQMEventCenter::sigSocketConnected);
}

void SocketService::onConnectError()
{
    tell(&CQMEventCenter::sigSocketConnectError);
}

void SocketService::onClose()
{
    m_client->stop();
    tell(&CQMEventCenter::sigSocketClosed);
}

void SocketService::onReceiveMsg(const char* text)
{
    // Copies the text, since the posted call runs later, when the caller's buffer may be gone.
    engine::Director::instance()->post([message = std::string(text)]
                                       { getApp()->getEventCenter()->sigSocketMessage(message); });
}
