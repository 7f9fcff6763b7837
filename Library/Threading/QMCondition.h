#pragma once

#include <pthread.h>

namespace Zentik
{
class QMMutex;

/// Lets threads wait until another one notifies them.
class QMCondition
{
public:
    QMCondition();
    /// Wakes whoever still waits.
    ~QMCondition();
    QMCondition(const QMCondition&) = delete;
    QMCondition& operator=(const QMCondition&) = delete;

    /// The mutex is free while the thread waits. It may wake without a reason.
    void Wait(QMMutex& mutex);
    /// False when the time is over. Below 0 there is no limit.
    bool TimeWait(QMMutex& mutex, int seconds);
    void Notify();
    void NotifyAll();

private:
    pthread_cond_t m_condition;
};
}
