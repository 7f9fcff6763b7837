#pragma once

#include "Library/Net/TCP/ClientEventHandler.h"
#include "Library/Net/TCP/EasyRingbuffer.h"

#include <atomic>
#include <semaphore>
#include <thread>

/// Is told what happens to a connection: the outcome of connecting by the thread that connects, all else on threads of
/// the connection.
class CTcpClientDelegate
{
public:
    virtual ~CTcpClientDelegate() = default;

    /// Must call the client's start(), which begins to receive messages.
    virtual void onConnected() = 0;
    virtual void onConnectError() = 0;
    /// The connection has ended. Comes after the last message.
    virtual void onClose() = 0;
    /// Nothing came for five seconds.
    virtual void onTimeOut() = 0;
    virtual void onReceiveMsg(const char* text) = 0;
};

/// Exchanges text messages with a server over TCP. Each is preceded by its length, as a number of four bytes. A client
/// connects once, and isn't destroyed by its own call-backs.
class CTcpClient : public ClientEventHandler
{
public:
    CTcpClient(CTcpClientDelegate* delegate, EventReactor* reactor, const std::string& host, unsigned port);
    ~CTcpClient() override;

    void start();
    /// Does nothing: the connection ends with the client or the server.
    void stop() {}

    /// Nothing is sent without a connection.
    void send(const char* text);

    int handleTimeout(int fd) override;
    int handleClose(int fd) override;

protected:
    void onConnectSuccess() override;
    void onConnectError() override;
    int onRead(int fd) override;

private:
    void executeReading();
    bool handlePacket();
    void finishReading();

    CTcpClientDelegate* const m_delegate;
    easy::EasyRingbuffer m_received;
    std::counting_semaphore<> m_news{0}; ///< counts what the reading thread hasn't looked at
    std::atomic<bool> m_isOver{false};   ///< nothing more is taken in
    std::thread m_reader;
};
