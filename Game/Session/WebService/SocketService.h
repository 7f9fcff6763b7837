#pragma once

#include "Library/Net/TCP/CTcpClient.h"

#include <memory>

/// The game's one TCP connection. What happens on it becomes signals of the event centre, on the main thread.
class SocketService : public CTcpClientDelegate
{
public:
    static SocketService* getInstance();

    ~SocketService() override;

    /// Once in the process.
    void initTcpClient(const char* address, unsigned port);
    /// Dropped while there is no connection.
    void send(const char* text);

    void onConnected() override;
    void onConnectError() override;
    void onClose() override;
    void onTimeOut() override {}
    void onReceiveMsg(const char* text) override;

private:
    std::unique_ptr<CTcpClient> m_client;
};
