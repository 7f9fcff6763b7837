#pragma once

#include <utility>

/// Counts its users, and deletes itself after the last.
class RCObject
{
public:
    void IncRef() { ++m_count; }
    void DecRef()
    {
        if (--m_count == 0)
            delete this;
    }

protected:
    virtual ~RCObject() = default;

private:
    int m_count = 0;
};

/// Owns an object together with its copies. The object needs nothing for that but a destructor.
template <class T> class RCIPtr
{
public:
    explicit RCIPtr(T* pointer = nullptr) : m_holder(new CountHolder(pointer)) { m_holder->IncRef(); }
    RCIPtr(const RCIPtr& other) : m_holder(other.m_holder) { m_holder->IncRef(); }
    ~RCIPtr() { m_holder->DecRef(); }
    RCIPtr& operator=(RCIPtr other) noexcept
    {
        std::swap(m_holder, other.m_holder);
        return *this;
    }

    T* Ptr() const { return m_holder->pointer; }
    T* operator->() const { return Ptr(); }
    T& operator*() const { return *Ptr(); }

private:
    struct CountHolder : RCObject
    {
        explicit CountHolder(T* object) : pointer(object) {}
        ~CountHolder() override { delete pointer; }
        T* const pointer;
    };

    CountHolder* m_holder;
};
