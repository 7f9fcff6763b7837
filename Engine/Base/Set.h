#pragma once

#include "Engine/Base/Array.h"

namespace engine
{
/// A few different objects, such as the touches of one event. It retains them, keeps the order of adding, and may be
/// changed while it is walked.
class Set : public Object
{
public:
    static Set* create() { return autoreleased(new Set); }

    void add(Object* object);
    void remove(const Object* object) { m_members.removeObject(object); }
    void removeAll() { m_members.removeAll(); }

    int count() const { return m_members.count(); }
    bool contains(const Object* object) const;
    /// The first one; null when the set is empty.
    Object* any() const { return m_members.first(); }

    Object* copyWithZone(void* zone) override;

    Array::Walk begin() const { return m_members.begin(); }
    Array::End end() const { return {}; }

private:
    Array m_members;
};
}
