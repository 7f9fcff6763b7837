#pragma once

#include <pthread.h>

namespace Zentik
{
/// A lock for one thread at a time, which may take it repeatedly when it is recursive.
class QMMutex
{
public:
    explicit QMMutex(bool recursive = false);
    ~QMMutex();
    QMMutex(const QMMutex&) = delete;
    QMMutex& operator=(const QMMutex&) = delete;

    void Lock();
    void Unlock();
    /// True when it was free.
    bool TryLock();

private:
    friend class QMCondition;
    pthread_mutex_t m_mutex;
};

/// Keeps a mutex locked for as long as it lives.
class QMMutexKeeper
{
public:
    explicit QMMutexKeeper(QMMutex& mutex) : m_mutex(mutex) { m_mutex.Lock(); }
    ~QMMutexKeeper() { m_mutex.Unlock(); }
    QMMutexKeeper(const QMMutexKeeper&) = delete;
    QMMutexKeeper& operator=(const QMMutexKeeper&) = delete;

private:
    QMMutex& m_mutex;
};
}
