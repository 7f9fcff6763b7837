#include "Engine/Base/Object.h"

#include <unistd.h>
#include <vector>

namespace engine
{
namespace
{
/// The count of an object that its last release destroys: what its destructor calls may retain and release it again.
constexpr int dying = 1 << 30;

constexpr int keeperCount = static_cast<int>(Keeper::Layouts) + 1;
std::atomic<void (*)(Object*)> forgetters[keeperCount];

/// What one thread has autoreleased.
struct Pool
{
    std::vector<Object*> objects;
    std::vector<Object*> batch;
    size_t mark = 0; ///< where the innermost AutoreleasePool begins

    void drain()
    {
        // What is released here may autorelease more.
        while (objects.size() > mark)
        {
            std::vector<Object*> released = std::move(batch);
            released.assign(objects.begin() + static_cast<ptrdiff_t>(mark), objects.end());
            objects.resize(mark);
            for (Object* object : released)
                object->release();
            released.clear();
            batch = std::move(released);
        }
    }
};

// A plain pointer, so that objects which die after the thread's other locals still find a pool.
thread_local Pool* threadPool = nullptr;

struct PoolEnd
{
    /// At the end of the program the objects stay: what they need to die may be gone by then.
    ~PoolEnd()
    {
        if (getpid() == gettid())
            return;
        threadPool->mark = 0;
        threadPool->drain();
        delete std::exchange(threadPool, nullptr);
    }
};

Pool& pool()
{
    if (!threadPool)
    {
        threadPool = new Pool;
        thread_local const PoolEnd end;
        static_cast<void>(end);
    }
    return *threadPool;
}
}

Object::~Object()
{
    if (const uint8_t keepers = m_keepers.load(std::memory_order_acquire))
    {
        for (int i = 0; i < keeperCount; ++i)
            if (keepers & 1 << i)
                forgetters[i].load()(this);
    }
    if (Lifeline* const line = m_lifeline.load(std::memory_order_acquire))
    {
        line->over.store(true, std::memory_order_release);
        Life::letGo(line);
    }
}

void Object::retain()
{
    m_count.fetch_add(1, std::memory_order_relaxed);
}

void Object::release()
{
    if (m_count.fetch_sub(1, std::memory_order_acq_rel) != 1)
        return;
    m_count.store(dying, std::memory_order_relaxed);
    if (Lifeline* const line = m_lifeline.load(std::memory_order_acquire))
        line->over.store(true, std::memory_order_release);
    delete this;
}

void Object::autorelease()
{
    pool().objects.push_back(this);
}

int Object::getRetainCount() const
{
    const int count = m_count.load(std::memory_order_relaxed);
    return count < dying / 2 ? count : 0;
}

Object* Object::copyWithZone(void*)
{
    return nullptr;
}

void Object::markKept(Keeper keeper)
{
    m_keepers.fetch_or(static_cast<uint8_t>(1 << static_cast<int>(keeper)), std::memory_order_release);
}

void Object::setForgetter(Keeper keeper, void (*forget)(Object*))
{
    forgetters[static_cast<int>(keeper)] = forget;
}

Lifeline* Object::lifeline() const
{
    if (Lifeline* const line = m_lifeline.load(std::memory_order_acquire))
        return line;
    auto* const fresh = new Lifeline;
    fresh->over = getRetainCount() == 0;
    Lifeline* other = nullptr;
    if (m_lifeline.compare_exchange_strong(other, fresh, std::memory_order_acq_rel))
        return fresh;
    delete fresh;
    return other;
}

AutoreleasePool::AutoreleasePool() : m_outerMark(std::exchange(pool().mark, pool().objects.size())) {}

AutoreleasePool::~AutoreleasePool()
{
    drain();
    pool().mark = m_outerMark;
}

void AutoreleasePool::drain()
{
    pool().drain();
}
}
