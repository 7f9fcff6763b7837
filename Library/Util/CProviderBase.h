#pragma once

#include <set>
#include <vector>

namespace Zentik
{
/// An owning set of consumers, each held once.
template <class T> class CProviderBase
{
public:
    CProviderBase() = default;
    virtual ~CProviderBase() { deleteAllConsumers(); }
    CProviderBase(const CProviderBase&) = delete;
    CProviderBase& operator=(const CProviderBase&) = delete;

    /// Null changes nothing.
    virtual void addConsumer(T* consumer)
    {
        if (consumer)
            m_consumers.insert(consumer);
    }
    virtual void deleteConsumer(T* consumer)
    {
        if (m_consumers.erase(consumer))
            delete consumer;
    }
    /// Lets go of it without deleting it.
    virtual void removeConsumer(T* consumer) { m_consumers.erase(consumer); }

    void deleteAllConsumers()
    {
        while (!m_consumers.empty())
            delete m_consumers.extract(m_consumers.begin()).value();
    }

protected:
    const std::set<T*>& getConsumers() const { return m_consumers; }

    /// Calls the function with every consumer, which may add and remove consumers.
    template <class F> void forEachConsumer(F function) const
    {
        const std::vector<T*> consumers(m_consumers.begin(), m_consumers.end());
        for (T* const consumer : consumers)
            if (m_consumers.count(consumer))
                function(consumer);
    }

private:
    std::set<T*> m_consumers;
};
}
