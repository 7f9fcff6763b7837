/*
 * Opens a TCP connection and sends bytes over it without blocking. init connects on the calling
 * thread, tells the subclass and then registers with the reactor. write sends what the socket
 * takes at once and keeps the rest in m_waiting, which goes out on handleOutput or the next write.
 * m_mutex guards the handle and the waiting bytes; sendWaiting relies on its callers to hold it.
 */
#include "Library/Net/TCP/ClientEventHandler.h"

#include "Engine/Platform/Log.h"
#include "Library/Net/Address.h"
#include "Library/Net/TCP/EventReactor.h"
#include "Library/Net/TCP/EventReactorImpl.h"

#include <netinet/in.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <cerrno>
#include <cstring>

namespace
{
constexpr const char* tag = "tcp";
constexpr int longestConnecting = 5000; ///< milliseconds

bool finishConnecting(int fd)
{
    pollfd news{fd, POLLOUT, 0};
    int error = 0;
    socklen_t size = sizeof(error);
    // A writable socket only shows that the attempt is over; SO_ERROR tells whether it worked.
    // When poll returns 0, the five seconds have passed.
    return poll(&news, 1, longestConnecting) > 0 && getsockopt(fd, SOL_SOCKET, SO_ERROR, &error, &size) == 0 && !error;
}

/// Negative when it fails.
int connectTo(const std::string& host, unsigned port)
{
    const std::optional<sockaddr_in> address = Zentik::findAddress(host, port);
    if (!address)
        return -1;
    const int fd = socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
    if (fd < 0)
    {
        engine::logLine(engine::LogLevel::Error, tag, "error at socket: %s", std::strerror(errno));
        return -1;
    }
    const auto* const target = reinterpret_cast<const sockaddr*>(&*address);
    // A non-blocking connect usually reports EINPROGRESS, which is no failure yet.
    if (connect(fd, target, sizeof(*address)) == 0 || (errno == EINPROGRESS && finishConnecting(fd)))
        return fd;
    close(fd);
    return -1;
}
}

ClientEventHandler::ClientEventHandler(EventReactor* reactor, const std::string& host, unsigned port)
    : EventHandler(reactor), m_host(host), m_port(port)
{
}

ClientEventHandler::~ClientEventHandler()
{
    if (m_handle >= 0)
        close(m_handle);
}

void ClientEventHandler::init()
{
    if (isConnected())
        return;
    const int fd = connectTo(m_host, m_port);
    if (fd < 0)
    {
        onConnectError();
        return;
    }
    {
        const std::lock_guard lock(m_mutex);
        m_handle = fd;
        // What is left from an earlier connection may be part of a message and would garble the
        // new stream.
        m_waiting.clear();
    }
    // Comes before the registration, so that the subclass is ready when the first bytes arrive,
    // and after the lock is released, so that it can already send.
    onConnectSuccess();
    m_reactor->getReactorImpl()->registerHandler(this, fd);
}

bool ClientEventHandler::isConnected() const
{
    const std::lock_guard lock(m_mutex);
    return m_handle >= 0;
}

void ClientEventHandler::write(const char* data, size_t length)
{
    const std::lock_guard lock(m_mutex);
    if (m_handle < 0)
        return;
    sendWaiting();
    // A new message is refused whole while part of the last one waits. If 60 of 100 bytes have
    // gone out, the other 40 must follow before anything else, or the server would lose track of
    // where messages begin.
    if (!m_waiting.empty())
    {
        engine::logLine(engine::LogLevel::Error, tag, "error at send: the server doesn't keep up");
        return;
    }
    m_waiting.assign(data, length);
    sendWaiting();
}

int ClientEventHandler::handleOutput(int)
{
    const std::lock_guard lock(m_mutex);
    sendWaiting();
    return 0;
}

void ClientEventHandler::disconnect()
{
    // Keeps the handle from changing between the check and the call.
    const std::lock_guard lock(m_mutex);
    if (m_handle >= 0)
        m_reactor->getReactorImpl()->handleClose(m_handle);
}

void ClientEventHandler::sendWaiting()
{
    if (m_waiting.empty())
        return;
    // Without MSG_NOSIGNAL, sending to a closed connection would raise SIGPIPE, which ends the
    // process by default.
    const ssize_t sent = send(m_handle, m_waiting.data(), m_waiting.size(), MSG_NOSIGNAL);
    if (sent < 0 && errno != EAGAIN)
        m_reactor->getReactorImpl()->handleClose(m_handle);
    // The socket may take only part; the tail stays for the next try.
    if (sent > 0)
        m_waiting.erase(0, static_cast<size_t>(sent));
    if (!m_waiting.empty())
        m_reactor->getReactorImpl()->awaitOutput(m_handle);
}

int ClientEventHandler::handleClose(int)
{
    // Waits for a send in progress, so the descriptor isn't closed, and perhaps given to another
    // socket, in the middle of it.
    const std::lock_guard lock(m_mutex);
    close(m_handle);
    m_handle = -1;
    return 0;
}
