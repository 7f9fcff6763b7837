#pragma once

#include "Framework/Messaging/Rtm/ChainBuffer.h"
#include "Framework/Messaging/Rtm/ConnState.h"

#include <functional>
#include <string>

struct bufferevent;
struct event_base;

namespace rtm
{
/// The socket address of a host, in the system's own form. Empty when there is none. May take a while.
std::string lookUp(const std::string& host, int port);

/// A socket that carries frames, on the thread of its event base.
class Connection
{
public:
    using FrameHandler = std::function<void(uint16_t flags, uint32_t sequence, ChainBuffer&& payload)>;
    using ChangeHandler = std::function<void(ConnState, ConnError)>;

    /// Gives up when nothing arrives for so long. The handlers may destroy the connection, and must after its end.
    Connection(event_base* base, int timeoutSeconds, FrameHandler onFrame, ChangeHandler onChange);
    ~Connection();
    Connection(const Connection&) = delete;
    Connection& operator=(const Connection&) = delete;

    /// To an address from lookUp(). False when it can't even begin.
    bool connect(const std::string& address);
    /// Goes on with a connection that came in.
    void accept(int socket);

    void send(const ChainBuffer& frame);

private:
    void readFrames();
    void onEvent(short what);

    bufferevent* m_socket;
    FrameHandler m_onFrame;
    ChangeHandler m_onChange;
    bool* m_isGone = nullptr; ///< what the destructor sets, while frames are being handed out
};
}
