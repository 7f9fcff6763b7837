#pragma once

#include <atomic>
#include <functional>
#include <memory>
#include <mutex>
#include <thread>
#include <vector>

struct event;
struct event_base;

namespace rtm
{
/// A thread that runs the events of its base, and what is posted to it.
class EventLoop
{
public:
    EventLoop();
    /// What is still waiting is dropped. The events of the base must be gone.
    ~EventLoop();
    EventLoop(const EventLoop&) = delete;
    EventLoop& operator=(const EventLoop&) = delete;

    event_base* getBase() const { return m_base.get(); }

    /// Any thread. Runs on the loop's thread, in order.
    void post(std::function<void()> task);

    /// Any thread. The loop ends after what it is doing now.
    void stop();
    /// Stops and waits for the end, after which the events belong to the caller.
    void join();
    bool isOver() const { return m_isOver; }

private:
    static void runTasks(int socket, short what, void* self);

    std::unique_ptr<event_base, void (*)(event_base*)> m_base;
    std::unique_ptr<event, void (*)(event*)> m_wake;
    std::mutex m_lock;
    std::vector<std::function<void()>> m_tasks;
    std::atomic<bool> m_isStopped{false};
    std::atomic<bool> m_isOver{false};
    std::thread m_thread;
};
}
