/*
 * Wraps a POSIX mutex, plain or recursive.
 */
#include "Library/Threading/QMMutex.h"

namespace Zentik
{
QMMutex::QMMutex(bool recursive)
{
    pthread_mutexattr_t attributes;
    pthread_mutexattr_init(&attributes);
    // A plain one deadlocks when its owner locks it again; a recursive one needs as many unlocks
    // as locks.
    pthread_mutexattr_settype(&attributes, recursive ? PTHREAD_MUTEX_RECURSIVE : PTHREAD_MUTEX_NORMAL);
    pthread_mutex_init(&m_mutex, &attributes);
    pthread_mutexattr_destroy(&attributes);
}

QMMutex::~QMMutex()
{
    pthread_mutex_destroy(&m_mutex);
}

void QMMutex::Lock()
{
    pthread_mutex_lock(&m_mutex);
}

void QMMutex::Unlock()
{
    pthread_mutex_unlock(&m_mutex);
}

bool QMMutex::TryLock()
{
    return pthread_mutex_trylock(&m_mutex) == 0;
}
}
