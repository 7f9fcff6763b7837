#pragma once

class EventReactor;

/// Reacts to what happens on its sockets. The reactor calls it on the reactor's own thread. Any answer but 0 ends the
/// connection.
class EventHandler
{
public:
    explicit EventHandler(EventReactor* reactor) : m_reactor(reactor) {}
    virtual ~EventHandler() = default;
    EventHandler(const EventHandler&) = delete;
    EventHandler& operator=(const EventHandler&) = delete;

    /// There is something to read, or the peer has gone.
    virtual int handleInput(int fd) = 0;
    /// The socket takes bytes again, as the handler had asked to be told.
    virtual int handleOutput(int fd) = 0;
    /// For a while nothing has happened on any socket.
    virtual int handleTimeout(int fd) = 0;
    /// The connection is over, and the socket no longer watched: it is the handler's to close.
    virtual int handleClose(int fd) = 0;

protected:
    EventReactor* const m_reactor;
};
