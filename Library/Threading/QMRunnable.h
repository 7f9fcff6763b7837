#pragma once

namespace Zentik
{
/// A task for a worker thread. It owns itself: whoever hands it over never touches it again, and Run() ends by deleting
/// it.
class QMRunnable
{
public:
    explicit QMRunnable(int priority) : m_priority(priority) {}
    virtual ~QMRunnable() = default;

    virtual void Run() = 0;

    /// The class of workers that runs it, 1 to 4.
    int getPriority() const { return m_priority; }

protected:
    int m_priority;
};
}
