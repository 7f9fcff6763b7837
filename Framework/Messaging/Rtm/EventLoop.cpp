#include "Framework/Messaging/Rtm/EventLoop.h"

#include <event2/event.h>
#include <event2/thread.h>

#include <stdexcept>

namespace rtm
{
EventLoop::EventLoop()
{
    [[maybe_unused]] static const int locks = evthread_use_pthreads();
    m_base = event_base_new();
    if (!m_base)
        throw std::runtime_error("no event loop");
    m_wake = event_new(m_base, -1, EV_PERSIST, &EventLoop::runTasks, this);
    m_thread = std::thread(
        [this]
        {
            event_base_loop(m_base, EVLOOP_NO_EXIT_ON_EMPTY);
            m_isOver = true;
        });
}

EventLoop::~EventLoop()
{
    join();
    event_free(m_wake);
    event_base_free(m_base);
}

void EventLoop::post(std::function<void()> task)
{
    {
        const std::lock_guard lock(m_lock);
        m_tasks.push_back(std::move(task));
    }
    event_active(m_wake, 0, 0);
}

void EventLoop::runTasks(int, short, void* self)
{
    auto& loop = *static_cast<EventLoop*>(self);
    std::vector<std::function<void()>> tasks;
    {
        const std::lock_guard lock(loop.m_lock);
        tasks.swap(loop.m_tasks);
    }
    for (const auto& task : tasks)
    {
        if (loop.m_isStopped)
            break;
        task();
    }
    if (loop.m_isStopped)
        event_base_loopbreak(loop.m_base);
}

void EventLoop::stop()
{
    m_isStopped = true;
    event_active(m_wake, 0, 0);
}

void EventLoop::join()
{
    stop();
    if (m_thread.joinable())
        m_thread.join();
}
}
