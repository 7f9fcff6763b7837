#pragma once

#include "Engine/Base/Object.h"

#include <memory>
#include <vector>

namespace engine
{
/// Objects in order, which it retains. Null is never stored. The body of a range-for may change the array in any way:
/// the walk goes on over the members as they were when it began.
class Array : public Object
{
    using Members = std::vector<Ref<Object>>;

public:
    static Array* create(int capacity = 0);
    /// Shares the members, not later changes. Null gives an empty array.
    static Array* create(const Array* other);

    void addObject(Object* object);
    /// An index outside means the nearest end.
    void insertObject(Object* object, int index);
    void exchange(int index, int other);
    /// The first occurrence, by pointer.
    void removeObject(const Object* object);
    void removeAt(int index);
    void removeLast();
    void removeAll();

    int count() const { return m_members ? static_cast<int>(m_members->size()) : 0; }
    /// Null outside.
    Object* objectAtIndex(int index) const
    {
        return index >= 0 && index < count() ? (*m_members)[static_cast<size_t>(index)].get() : nullptr;
    }
    Object* first() const { return objectAtIndex(0); }
    Object* last() const { return objectAtIndex(count() - 1); }
    /// The first equal member, by isEqual; -1 when there is none.
    int indexOf(const Object* object) const;
    bool contains(const Object* object) const { return indexOf(object) >= 0; }

    Object* copyWithZone(void* zone) override;

    struct End
    {
    };
    class Walk
    {
    public:
        explicit Walk(std::shared_ptr<const Members> members) : m_members(std::move(members)) {}
        Object* operator*() const { return (*m_members)[m_index]; }
        void operator++() { ++m_index; }
        bool operator!=(End) const { return m_members && m_index < m_members->size(); }

    private:
        std::shared_ptr<const Members> m_members;
        size_t m_index = 0;
    };
    Walk begin() const { return Walk(m_members); }
    End end() const { return {}; }

private:
    /// The members for a change: a copy of its own while a walk or another array still reads them.
    Members& change();

    std::shared_ptr<Members> m_members;
};
}
