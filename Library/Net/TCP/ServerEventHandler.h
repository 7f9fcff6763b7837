#pragma once

#include "Library/Net/TCP/EventHandler.h"

#include <cstddef>
#include <mutex>
#include <vector>

/// A listening socket and the connections that it accepts. A subclass says what they are for.
class ServerEventHandler : public EventHandler
{
public:
    ServerEventHandler(EventReactor* reactor, unsigned port) : EventHandler(reactor), m_port(port) {}
    /// Before that, the subclass must have called stop().
    ~ServerEventHandler() override = default;

    /// Listens on all addresses of this machine. False when the port can't be had.
    bool init();
    /// The listening socket.
    int getHandle() const { return m_handle; }
    /// Sends the same to every connection. Any thread.
    void broadcast(const char* data, size_t length);

    int handleInput(int fd) override;
    int handleOutput(int) override { return 0; }
    int handleTimeout(int) override { return 0; }
    int handleClose(int fd) override;

protected:
    virtual void onConnectionAccepted(int fd) = 0;
    /// Returns -1 when it has read nothing; four bytes are then read and dropped.
    virtual int onConnectionReadable(int fd) = 0;
    virtual void onConnectionClosed(int fd) = 0;

    /// As recv and send. A connection that is over is closed soon.
    ptrdiff_t read(int fd, char* buffer, size_t size);
    ptrdiff_t write(int fd, const char* data, size_t length);

    /// Closes all sockets.
    void stop();

private:
    void accept();

    const unsigned m_port;
    int m_handle = -1;
    std::mutex m_mutex;
    std::vector<int> m_connections;
};
