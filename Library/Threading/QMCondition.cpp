/*
 * Wraps a POSIX condition variable that works with a QMMutex. A waiter locks the mutex, tests its
 * condition in a loop and waits; the mutex is held again on return.
 */
#include "Library/Threading/QMCondition.h"

#include "Library/Threading/QMMutex.h"

#include <cerrno>
#include <ctime>

namespace Zentik
{
QMCondition::QMCondition()
{
    pthread_cond_init(&m_condition, nullptr);
}

QMCondition::~QMCondition()
{
    // Some systems say that it is busy, others wait in here until the last thread has left.
    do
        NotifyAll();
    while (pthread_cond_destroy(&m_condition) == EBUSY);
}

void QMCondition::Wait(QMMutex& mutex)
{
    pthread_cond_wait(&m_condition, &mutex.m_mutex);
}

bool QMCondition::TimeWait(QMMutex& mutex, int seconds)
{
    if (seconds < 0)
    {
        Wait(mutex);
        return true;
    }
    timespec deadline;
    // The timed wait wants a point in time, measured on the clock that a default condition uses.
    clock_gettime(CLOCK_REALTIME, &deadline);
    deadline.tv_sec += seconds;
    return pthread_cond_timedwait(&m_condition, &mutex.m_mutex, &deadline) != ETIMEDOUT;
}

void QMCondition::Notify()
{
    pthread_cond_signal(&m_condition);
}

void QMCondition::NotifyAll()
{
    pthread_cond_broadcast(&m_condition);
}
}
