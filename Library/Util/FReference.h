#pragma once

#include <utility>

/// Stores the pointer of a held engine object.
template <class T> class FPointerBase
{
public:
    explicit FPointerBase(T* object = nullptr) : m_object(object) {}
    T* getNoRef() const { return m_object; }
    operator T*() const { return m_object; }
    T* operator->() const { return m_object; }

protected:
    T* m_object;
};

/// Holds an engine object retained for as long as it lives. The game itself holds objects by engine::Ref.
template <class T> class FReference : public FPointerBase<T>
{
public:
    /// Unless it retains, it takes over one reference that the caller owns.
    explicit FReference(T* object = nullptr, bool retains = false) : FPointerBase<T>(object)
    {
        if (retains && object)
            object->retain();
    }
    FReference(const FReference& other) : FReference(other.m_object, true) {}
    ~FReference()
    {
        if (this->m_object)
            this->m_object->release();
    }
    FReference& operator=(FReference other)
    {
        std::swap(this->m_object, other.m_object);
        return *this;
    }
};
