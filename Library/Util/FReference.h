#pragma once

/// Stores the pointer of a held engine object.
template <class T> class FPointerBase
{
public:
    explicit FPointerBase(T* object = nullptr) : m_object(object) {}
    T* getNoRef() const { return m_object; }

protected:
    T* m_object;
};

/// Holds an engine object retained for as long as it lives.
template <class T> class FReference : public FPointerBase<T>
{
public:
    /// Without retaining it takes over a count that the caller owns.
    explicit FReference(T* object = nullptr, bool retains = true) : FPointerBase<T>(object)
    {
        if (retains)
            retain();
    }
    FReference(const FReference& other) : FPointerBase<T>(other) { retain(); }
    ~FReference()
    {
        if (this->m_object)
            this->m_object->release();
    }
    FReference& operator=(FReference other)
    {
        T* const mine = this->m_object;
        this->m_object = other.m_object;
        other.m_object = mine;
        return *this;
    }

private:
    void retain()
    {
        if (this->m_object)
            this->m_object->retain();
    }
};
