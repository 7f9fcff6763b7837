/*
 * Hands each call to a POSIX read-write lock and returns its result, so only a 0 means that the
 * caller holds the lock.
 */
#include "Library/Threading/ReadWriteLock.h"

namespace Zentik
{
ReadWriteLock::ReadWriteLock()
{
    pthread_rwlock_init(&m_lock, nullptr);
}

ReadWriteLock::~ReadWriteLock()
{
    pthread_rwlock_destroy(&m_lock);
}

int ReadWriteLock::readLock()
{
    return pthread_rwlock_rdlock(&m_lock);
}

int ReadWriteLock::tryReadLock()
{
    // Gives EBUSY instead of waiting for a writer.
    return pthread_rwlock_tryrdlock(&m_lock);
}

int ReadWriteLock::writeLock()
{
    return pthread_rwlock_wrlock(&m_lock);
}

int ReadWriteLock::tryWriteLock()
{
    return pthread_rwlock_trywrlock(&m_lock);
}

int ReadWriteLock::unlock()
{
    return pthread_rwlock_unlock(&m_lock);
}
}
