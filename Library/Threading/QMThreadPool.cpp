/*
 * Runs tasks on fixed groups of worker threads, one group and one queue for each priority.
 * AddTask() picks the queue, and a worker asleep in take() wakes, runs the task and reports its
 * end. All queues share sStopped: Stop() sets it, wakes the workers and joins them, while waiting
 * tasks stay for the next Start(). Each queue's mutex guards its tasks and its running count.
 */
#include "Library/Threading/QMThreadPool.h"

#include "Engine/Platform/Log.h"
#include "Library/Threading/QMCondition.h"
#include "Library/Threading/QMMutex.h"
#include "Library/Threading/QMRunnable.h"

#include <algorithm>
#include <csignal>
#include <deque>
#include <iterator>
#include <system_error>
#include <thread>
#include <vector>

namespace Zentik
{
namespace
{
/// From class 1 on.
constexpr QMThreadInfo sConfigThreadCount[] = {{128, 2}, {512, 1}, {1024, 4}, {512, 2}};

// Also false before the first Start(); until then the missing queues make AddTask() refuse.
std::atomic<bool> sStopped{false};

// Deletes only a task that throws, since Run() otherwise ends by doing so. An exception that left
// the thread's function would end the process.
void runTask(QMRunnable* task)
{
    try
    {
        task->Run();
    }
    catch (...)
    {
        delete task;
    }
}

/// False when the system has no thread left.
template <class F, class... A> bool startThread(F function, A... arguments)
{
    try
    {
        // Detached, because destroying a joinable std::thread ends the process.
        std::thread(function, arguments...).detach();
        return true;
    }
    catch (const std::system_error& error)
    {
        engine::logLine(engine::LogLevel::Error, "threads", "no new thread: %s", error.what());
        return false;
    }
}

/// The process answers these signals on other threads.
void blockSignals()
{
    sigset_t signals;
    sigemptyset(&signals);
    for (const int signal : {SIGHUP, SIGUSR1, SIGUSR2})
        sigaddset(&signals, signal);
    // The mask belongs to the calling thread, so each worker sets its own in work().
    pthread_sigmask(SIG_BLOCK, &signals, nullptr);
}
}

// One class's queue with its workers. A worker's task moves from the deque to runningCount in
// take() and leaves it in onTaskEnded().
struct QMThreadPool::QMThreadTaskQueueEntry
{
    size_t capacity;
    QMMutex mutex;
    QMCondition filled;
    std::deque<QMRunnable*> tasks;
    size_t runningCount = 0;
    std::vector<std::thread> threads; ///< touched by Start() and Stop() only

    bool add(QMRunnable* task, bool force, bool back)
    {
        {
            const QMMutexKeeper keeper(mutex);
            // With 128 tasks waiting in class 1, the next is refused unless forced.
            if (!force && tasks.size() >= capacity)
                return false;
            if (back)
                tasks.push_back(task);
            else
                tasks.push_front(task);
        }
        // The mutex is free by now, so the woken worker needn't wait for this thread.
        filled.Notify();
        return true;
    }

    /// Null when the queue is empty or the pool stopped. Only workers wait: they get null only in the latter case, and
    /// their tasks count as running.
    QMRunnable* take(bool wait)
    {
        const QMMutexKeeper keeper(mutex);
        // Tested again after each wait: it may end without a reason, or another worker may have
        // taken the task.
        while (wait && tasks.empty() && !sStopped)
            filled.Wait(mutex);
        if (tasks.empty() || sStopped)
            return nullptr;
        QMRunnable* const task = tasks.front();
        tasks.pop_front();
        // Counted under the same lock as the removal, so countBusy() can't miss a task in between.
        if (wait)
            ++runningCount;
        return task;
    }

    void onTaskEnded()
    {
        const QMMutexKeeper keeper(mutex);
        --runningCount;
    }

    size_t count()
    {
        const QMMutexKeeper keeper(mutex);
        return tasks.size();
    }

    /// Tasks that run, or that a free worker is about to take.
    size_t countBusy()
    {
        const QMMutexKeeper keeper(mutex);
        // With 2 workers, 1 running task and 3 waiting ones, min(4, 2) gives 2. After a stop no
        // waiting task is about to start, so only running ones count.
        return sStopped ? runningCount : std::min(runningCount + tasks.size(), threads.size());
    }

    void work()
    {
        blockSignals();
        while (QMRunnable* const task = take(true))
        {
            runTask(task);
            onTaskEnded();
        }
    }

    void startWorkers(size_t wanted)
    {
        // Workers made before a failure stay, and the class runs with fewer.
        try
        {
            while (threads.size() < wanted)
                threads.emplace_back(&QMThreadTaskQueueEntry::work, this);
        }
        catch (const std::system_error& error)
        {
            engine::logLine(engine::LogLevel::Error, "threads", "too few workers: %s", error.what());
        }
    }

    void joinWorkers()
    {
        for (std::thread& thread : threads)
            thread.join();
        threads.clear();
    }

    // sStopped changes without the mutex. Without this pass through it, a worker between its test
    // and its sleep could miss the notification, and joinWorkers() would hang.
    void wakeAll()
    {
        // Whoever saw the pool running is asleep by the time that the mutex is free.
        {
            const QMMutexKeeper keeper(mutex);
        }
        filled.NotifyAll();
    }
};

// Null before any constructor of a global runs, so even an early call finds a valid value.
constinit std::atomic<QMThreadPool::QMThreadTaskQueueEntry*> QMThreadPool::sTaskQueues{nullptr};

void QMThreadPool::Start(bool)
{
    if (sTaskQueues && !sStopped)
        return;

    // No worker may be left when the other globals are destroyed.
    static const struct AtExit
    {
        ~AtExit() { Stop(); }
    } atExit;

    constexpr size_t classes = std::size(sConfigThreadCount);
    if (!sTaskQueues)
    {
        auto* const queues = new QMThreadTaskQueueEntry[classes];
        for (size_t i = 0; i < classes; ++i)
            queues[i].capacity = sConfigThreadCount[i].queueCapacity;
        // Published after the capacities are set, since other threads read the pointer without a
        // lock.
        sTaskQueues = queues;
    }
    // Must come before the workers start, or take() would give them null and they would end at
    // once.
    sStopped = false;
    for (size_t i = 0; i < classes; ++i)
        sTaskQueues[i].startWorkers(sConfigThreadCount[i].threadCount);
}

void QMThreadPool::Stop()
{
    // Must come before the wake-up, or a woken worker would see the pool running and sleep again.
    sStopped = true;
    if (!sTaskQueues)
        return;
    for (size_t i = 0; i < std::size(sConfigThreadCount); ++i)
        sTaskQueues[i].wakeAll();
    for (size_t i = 0; i < std::size(sConfigThreadCount); ++i)
        sTaskQueues[i].joinWorkers();
}

bool QMThreadPool::isStopped()
{
    return sStopped;
}

bool QMThreadPool::AddTask(QMRunnable* task, bool force, bool back)
{
    if (!task)
        return false;
    // The priority is read before the task is queued; afterwards a worker may already have run and
    // deleted it.
    QMThreadTaskQueueEntry* const queue = GetThreadTaskQueueEntry(task->getPriority());
    if (queue && queue->add(task, force, back))
        return true;
    delete task;
    return false;
}

void QMThreadPool::PutBack(QMRunnable* task)
{
    // Uses findQueue() because GetThreadTaskQueueEntry() gives null once the pool has stopped. The
    // task goes in front of those that wait, even when the queue is full.
    if (QMThreadTaskQueueEntry* const queue = findQueue(task->getPriority()))
        queue->add(task, true, false);
    else
        delete task;
}

size_t QMThreadPool::GetTaskCount(int priority)
{
    QMThreadTaskQueueEntry* const queue = findQueue(priority);
    return queue ? queue->count() : 0;
}

size_t QMThreadPool::GetBusyCount()
{
    QMThreadTaskQueueEntry* const queues = sTaskQueues;
    size_t count = 0;
    for (size_t i = 0; queues && i < std::size(sConfigThreadCount); ++i)
        count += queues[i].countBusy();
    return count;
}

QMRunnable* QMThreadPool::FetchTask(int priority)
{
    QMThreadTaskQueueEntry* const queue = GetThreadTaskQueueEntry(priority);
    // Doesn't block, and the task isn't counted as running.
    return queue ? queue->take(false) : nullptr;
}

QMThreadPool::QMThreadTaskQueueEntry* QMThreadPool::GetThreadTaskQueueEntry(int priority)
{
    return sStopped ? nullptr : findQueue(priority);
}

QMThreadPool::QMThreadTaskQueueEntry* QMThreadPool::findQueue(int priority)
{
    QMThreadTaskQueueEntry* const queues = sTaskQueues;
    const bool exists = queues && priority >= 1 && priority <= static_cast<int>(std::size(sConfigThreadCount));
    // Classes count from 1: priority 3 is index 2, with room for 1024 tasks and 4 workers.
    return exists ? &queues[priority - 1] : nullptr;
}

void QMThreadPool::CreateThread(QMRunnable* task)
{
    // When no thread started, nobody else has the task, so it is deleted here.
    if (task && !startThread(runTask, task))
        delete task;
}

void QMThreadPool::CreateThread(void (*function)())
{
    if (function)
        startThread(function);
}
}
