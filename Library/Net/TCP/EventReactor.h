#pragma once

#include <memory>
#include <thread>

class EventReactorImpl;

/// Watches sockets on a thread of its own, and tells their handlers. Main thread.
class EventReactor
{
public:
    /// The one of the process.
    static EventReactor* instance();
    static void destory();

    /// Handlers are told when nothing has happened for so long.
    explicit EventReactor(unsigned long timeoutMicroseconds = 5'000'000);
    ~EventReactor();
    EventReactor(const EventReactor&) = delete;
    EventReactor& operator=(const EventReactor&) = delete;

    /// Handlers register here.
    EventReactorImpl* getReactorImpl() const { return m_impl.get(); }

    /// Starts the thread, unless it runs.
    void start();

private:
    static EventReactor* m_spReactor;

    const unsigned long m_timeout;
    std::unique_ptr<EventReactorImpl> m_impl;
    std::thread m_thread;
};
