#pragma once

#include <pthread.h>

namespace Zentik
{
/// A lock for many readers or one writer. Each function gives 0 when it succeeded, else the system's error.
class ReadWriteLock
{
public:
    ReadWriteLock();
    ~ReadWriteLock();
    ReadWriteLock(const ReadWriteLock&) = delete;
    ReadWriteLock& operator=(const ReadWriteLock&) = delete;

    int readLock();
    int tryReadLock();
    int writeLock();
    int tryWriteLock();
    int unlock();

private:
    pthread_rwlock_t m_lock;
};

/// Keeps a lock for reading while it lives.
template <class Lock> class ReadLockScope
{
public:
    explicit ReadLockScope(Lock* lock) : m_lock(lock) { m_lock->readLock(); }
    ~ReadLockScope() { m_lock->unlock(); }
    ReadLockScope(const ReadLockScope&) = delete;
    ReadLockScope& operator=(const ReadLockScope&) = delete;

private:
    Lock* m_lock;
};

/// Keeps a lock for writing while it lives.
template <class Lock> class WriteLockScope
{
public:
    explicit WriteLockScope(Lock* lock) : m_lock(lock) { m_lock->writeLock(); }
    ~WriteLockScope() { m_lock->unlock(); }
    WriteLockScope(const WriteLockScope&) = delete;
    WriteLockScope& operator=(const WriteLockScope&) = delete;

private:
    Lock* m_lock;
};
}
