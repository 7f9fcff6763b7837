#pragma once

#include "Library/Net/TCP/EventReactorImpl.h"

#include <condition_variable>
#include <mutex>
#include <thread>
#include <vector>

/// A watched socket.
struct Event_Handle_Data
{
    EventHandler* handler;
    int fd;
    bool active = true; ///< false once the connection is to end
    bool awaitsOutput = false;
};

/// Watches sockets with poll(), and sleeps while nothing happens on them.
class EventReactorSelect : public EventReactorImpl
{
public:
    EventReactorSelect();
    ~EventReactorSelect() override;

    void registerHandler(EventHandler* handler, int fd) override;
    void removeHandler(EventHandler* handler) override;
    void awaitOutput(int fd) override;
    void handleClose(int fd) override;
    void eventLoop(unsigned long timeoutMicroseconds) override;
    void end() override;

private:
    using Function = int (EventHandler::*)(int);

    Event_Handle_Data* find(int fd);
    void wake() const;
    void closeInactive();
    void handleEvents(const Event_Handle_Data& socket, short events);
    void call(const Event_Handle_Data& socket, Function function);
    void finishCall();

    const int m_wake; ///< becomes readable to wake the loop
    std::mutex m_mutex;
    std::vector<Event_Handle_Data> m_sockets;
    bool m_isEnding = false;
    std::thread::id m_loop;
    EventHandler* m_called = nullptr; ///< the handler that the loop is calling now
    std::condition_variable m_returned;
};
