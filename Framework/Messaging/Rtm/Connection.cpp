/*
 * Carries length-prefixed frames over a libevent socket. Bytes that arrive gather in the input
 * buffer until readFrames() can cut out whole frames for the frame handler, while onEvent() turns
 * libevent's events into a ConnState for the change handler. Either handler may destroy the
 * connection while it runs, so both are copied before they are called, and no member is touched
 * once that has happened.
 */
#include "Framework/Messaging/Rtm/Connection.h"

#include "Framework/Messaging/Rtm/Frame.h"

#include <event2/buffer.h>
#include <event2/bufferevent.h>
#include <event2/event.h>
#include <netdb.h>
#include <netinet/in.h>
#include <netinet/tcp.h>
#include <strings.h>
#include <sys/socket.h>

#include <algorithm>
#include <cerrno>
#include <cstring>

namespace rtm
{
namespace
{
/// No message is nearly as long.
constexpr uint32_t maximumLength = 8 << 20;
// So long that in practice the read timeout is the one that ends a connection.
constexpr timeval writeTimeout{86400, 0};

ChainBuffer remove(evbuffer* input, size_t length)
{
    ChainBuffer frame;
    char part[4096];
    while (length > 0)
    {
        // Copies in pieces: 10000 bytes come as 4096, 4096 and 1808. If the input runs dry, the
        // frame is shorter than asked for.
        const int removed = evbuffer_remove(input, part, std::min(length, sizeof(part)));
        if (removed <= 0)
            break;
        frame.writeRaw(part, static_cast<size_t>(removed));
        length -= static_cast<size_t>(removed);
    }
    return frame;
}

void sendAtOnce(int socket)
{
    // Small frames go out at once and don't wait for earlier data to be acknowledged.
    const int on = 1;
    setsockopt(socket, IPPROTO_TCP, TCP_NODELAY, &on, sizeof(on));
}

ConnError describe(int code)
{
    return {code, evutil_socket_error_to_string(code)};
}
}

std::string lookUp(const std::string& host, int port)
{
    if (port < 0 || port > 65535)
        return {};
    addrinfo hints{};
    hints.ai_socktype = SOCK_STREAM;
    // The numeric form needs no name service and gives IPv4, where the name might give IPv6.
    const bool isThisMachine = strcasecmp(host.c_str(), "localhost") == 0;
    addrinfo* found = nullptr;
    if (getaddrinfo(isThisMachine ? "127.0.0.1" : host.c_str(), std::to_string(port).c_str(), &hints, &found) != 0)
        return {};
    // Takes the first result. The length is passed along because the raw bytes may contain zeros.
    const std::string address(reinterpret_cast<const char*>(found->ai_addr), found->ai_addrlen);
    freeaddrinfo(found);
    return address;
}

Connection::Connection(event_base* base, int timeoutSeconds, FrameHandler onFrame, ChangeHandler onChange)
    : m_socket(bufferevent_socket_new(base, -1, BEV_OPT_CLOSE_ON_FREE)), m_onFrame(std::move(onFrame)),
      m_onChange(std::move(onChange))
{
    // The socket is still -1 here: connect() or accept() supplies it, and freeing the bufferevent
    // closes it.
    bufferevent_setcb(
        m_socket, [](bufferevent*, void* self) { static_cast<Connection*>(self)->readFrames(); }, nullptr,
        [](bufferevent*, short what, void* self) { static_cast<Connection*>(self)->onEvent(what); }, this);
    const timeval readTimeout{timeoutSeconds, 0};
    bufferevent_set_timeouts(m_socket, &readTimeout, &writeTimeout);
}

Connection::~Connection()
{
    bufferevent_free(m_socket);
    // Tells readFrames(), when it is what called the handler, that the object no longer exists.
    if (m_isGone)
        *m_isGone = true;
}

bool Connection::connect(const std::string& address)
{
    bufferevent_enable(m_socket, EV_READ | EV_WRITE);
    // True means only that the attempt has begun. Its outcome arrives in onEvent().
    return bufferevent_socket_connect(m_socket, reinterpret_cast<const sockaddr*>(address.data()),
                                      static_cast<int>(address.size())) == 0;
}

void Connection::accept(int socket)
{
    // No Connected event follows for a socket that came in, so the option is set here.
    sendAtOnce(socket);
    bufferevent_setfd(m_socket, socket);
    bufferevent_enable(m_socket, EV_READ | EV_WRITE);
}

void Connection::send(const ChainBuffer& frame)
{
    for (const std::string& block : frame.blocks())
        bufferevent_write(m_socket, block.data(), block.size());
}

void Connection::readFrames()
{
    const FrameHandler onFrame = m_onFrame;
    bool isGone = false;
    m_isGone = &isGone;
    evbuffer* const input = bufferevent_get_input(m_socket);
    uint32_t length = 0;
    // Only looks at the length and leaves it in the buffer, so an incomplete frame is examined
    // afresh when more arrives.
    while (evbuffer_copyout(input, &length, sizeof(length)) == sizeof(length))
    {
        length = ntohl(length);
        if (length > maximumLength)
        {
            // The pointer leads to a local variable. It is cleared before the handler runs,
            // because afterwards the object may be gone.
            m_isGone = nullptr;
            const ChangeHandler onChange = m_onChange;
            return onChange(ConnState::Error, describe(EMSGSIZE));
        }
        // The length doesn't count its own bytes.
        if (evbuffer_get_length(input) < lengthSize + length)
            break;
        uint16_t flags = 0;
        uint32_t sequence = 0;
        std::optional<ChainBuffer> payload = removeHeader(remove(input, lengthSize + length), flags, sequence);
        // A header that can't be read still reaches the handler, with an empty payload.
        onFrame(flags, sequence, payload ? std::move(*payload) : ChainBuffer());
        if (isGone)
            return;
    }
    m_isGone = nullptr;
}

void Connection::onEvent(short what)
{
    // Read before other calls can change errno.
    const ConnError error = describe(EVUTIL_SOCKET_ERROR());
    ConnState state = ConnState::TimedOut;
    if (what & BEV_EVENT_CONNECTED)
        state = ConnState::Connected;
    else if (what & BEV_EVENT_ERROR)
        state = ConnState::Error;
    else if (what & BEV_EVENT_EOF)
        state = ConnState::Closed;
    if (state == ConnState::Connected)
        sendAtOnce(bufferevent_getfd(m_socket));
    const ChangeHandler onChange = m_onChange;
    onChange(state, error);
}
}
