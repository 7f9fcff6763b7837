#pragma once

class EventHandler;

/// The way in which a reactor watches sockets. Any thread.
class EventReactorImpl
{
public:
    virtual ~EventReactorImpl() = default;

    /// Watches a socket, which must not block.
    virtual void registerHandler(EventHandler* handler, int fd) = 0;
    /// Stops watching all sockets of a handler. Other threads wait for a running call of it to end.
    virtual void removeHandler(EventHandler* handler) = 0;
    /// Calls handleOutput once, as soon as the socket takes bytes.
    virtual void awaitOutput(int fd) = 0;
    /// Ends a connection soon.
    virtual void handleClose(int fd) = 0;

    /// Calls the handlers until end().
    virtual void eventLoop(unsigned long timeoutMicroseconds) = 0;
    virtual void end() = 0;
};
