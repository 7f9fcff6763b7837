#pragma once

#include <atomic>

namespace Zentik
{
/// A global that is made on first use, from any thread, and never destroyed. So it can be used before main() and until
/// the very end, whatever the order in which other globals come and go:
///     static inline constinit Lasting<std::map<int, Farm*>> s_farms;
template <class T> class Lasting
{
public:
    constexpr Lasting() = default;
    Lasting(const Lasting&) = delete;
    Lasting& operator=(const Lasting&) = delete;

    T* get() const
    {
        if (T* const value = m_value.load(std::memory_order_acquire))
            return value;
        T* const fresh = new T();
        T* first = nullptr;
        if (m_value.compare_exchange_strong(first, fresh, std::memory_order_acq_rel))
            return fresh;
        delete fresh;
        return first;
    }
    T& operator*() const { return *get(); }
    T* operator->() const { return get(); }

private:
    mutable std::atomic<T*> m_value{nullptr};
};
}
