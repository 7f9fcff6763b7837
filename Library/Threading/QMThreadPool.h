#pragma once

#include <atomic>
#include <cstddef>

namespace Zentik
{
class QMRunnable;

/// Queue capacity and thread count of one class of work.
struct QMThreadInfo
{
    size_t queueCapacity;
    size_t threadCount;
};

/// Worker threads in four classes, each with a bounded queue of its own, so that one kind of work can't hold up
/// another.
class QMThreadPool
{
public:
    /// Until then, and after Stop(), every task is refused. Both belong to the main thread. The flag has no effect.
    static void Start(bool = true);
    /// Comes back when the last running task has ended, so long tasks look at isStopped(). What still waits is not run,
    /// unless the pool starts again. Happens by itself at exit.
    static void Stop();
    static bool isStopped();

    /// Takes over the task. False when it was refused and deleted: the queue is full and the task not forced, the pool
    /// doesn't run, or there is no such class. A task goes to the back of its queue or to the front.
    static bool AddTask(QMRunnable* task, bool force = false, bool back = true);
    /// For a task that Stop() has cut short. It runs anew when the pool starts again.
    static void PutBack(QMRunnable* task);
    /// How many tasks of a class wait.
    static size_t GetTaskCount(int priority);
    /// How many tasks of all classes run, or will at once, since a worker is free for them. Main thread.
    static size_t GetBusyCount();
    /// The next task of a class, which the caller has to run. Null when there is none.
    static QMRunnable* FetchTask(int priority);

    /// A thread of its own, outside the pool. Nobody waits for its end.
    static void CreateThread(QMRunnable* task);
    static void CreateThread(void (*function)());

private:
    struct QMThreadTaskQueueEntry;
    /// Null while the pool doesn't run, and for a class that doesn't exist.
    static QMThreadTaskQueueEntry* GetThreadTaskQueueEntry(int priority);
    static QMThreadTaskQueueEntry* findQueue(int priority);

    /// One for each class, made by the first start and kept for good.
    static std::atomic<QMThreadTaskQueueEntry*> sTaskQueues;
};
}
