/*
 * Runs posted tasks in order on a thread of its own, which also serves the sockets and timers of
 * its event base. post() fills a locked list and wakes the thread, and runTasks() empties it.
 * After stop(), tasks not yet begun are dropped.
 */
#include "Framework/Messaging/Rtm/EventLoop.h"

#include <event2/event.h>
#include <event2/thread.h>

#include <csignal>
#include <stdexcept>

namespace rtm
{
namespace
{
/// Writing to a peer that has hung up fails, and doesn't end the process.
void blockPipeSignal()
{
    sigset_t signals;
    sigemptyset(&signals);
    sigaddset(&signals, SIGPIPE);
    // Applies to the calling thread alone, so it has to run on the loop's own.
    pthread_sigmask(SIG_BLOCK, &signals, nullptr);
}

event_base* newBase()
{
    // libevent needs its locks set up before a base is created, or other threads couldn't wake it.
    [[maybe_unused]] static const int locks = evthread_use_pthreads();
    return event_base_new();
}
}

EventLoop::EventLoop() : m_base(newBase(), &event_base_free), m_wake(nullptr, &event_free)
{
    if (!m_base)
        throw std::runtime_error("no event loop");
    m_wake.reset(event_new(getBase(), -1, EV_PERSIST, &EventLoop::runTasks, this));
    m_thread = std::thread(
        [this]
        {
            blockPipeSignal();
            event_base_loop(getBase(), EVLOOP_NO_EXIT_ON_EMPTY);
            m_isOver = true;
        });
}

EventLoop::~EventLoop()
{
    join();
}

void EventLoop::post(std::function<void()> task)
{
    {
        const std::lock_guard lock(m_lock);
        m_tasks.push_back(std::move(task));
    }
    event_active(m_wake.get(), 0, 0);
}

void EventLoop::runTasks(int, short, void* self)
{
    auto& loop = *static_cast<EventLoop*>(self);
    std::vector<std::function<void()>> tasks;
    {
        const std::lock_guard lock(loop.m_lock);
        // Tasks run without the lock, so they may post further ones.
        tasks.swap(loop.m_tasks);
    }
    for (const auto& task : tasks)
    {
        if (loop.m_isStopped)
            break;
        task();
    }
    if (loop.m_isStopped)
        event_base_loopbreak(loop.getBase());
}

void EventLoop::stop()
{
    m_isStopped = true;
    event_active(m_wake.get(), 0, 0);
}

void EventLoop::join()
{
    stop();
    // A second join() finds nothing to wait for.
    if (m_thread.joinable())
        m_thread.join();
}
}
