#pragma once

#include "Library/Net/TCP/EventHandler.h"

#include <mutex>
#include <string>

/// An outgoing connection to one host and port.
class ClientEventHandler : public EventHandler
{
public:
    ClientEventHandler(EventReactor* reactor, const std::string& host, unsigned port);
    /// Before that, the subclass must have removed itself from the reactor.
    ~ClientEventHandler() override;

    /// Connects, which takes up to five seconds, and tells how it went.
    virtual void init();
    bool isConnected() const;

    /// Drops the whole message when the send buffer is full; none is ever sent in part. Any thread.
    void write(const char* data, size_t length);

    int handleInput(int fd) override { return onRead(fd); }
    int handleOutput(int fd) override;
    int handleTimeout(int) override { return 0; }
    int handleClose(int fd) override;

protected:
    virtual void onConnectSuccess() {}
    virtual void onConnectError() {}
    virtual int onRead(int fd) = 0;

    /// Ends the connection soon.
    void disconnect();

private:
    void sendWaiting();

    const std::string m_host;
    const unsigned m_port;
    mutable std::mutex m_mutex;
    int m_handle = -1;
    std::string m_waiting; ///< the unsent rest of a message
};
