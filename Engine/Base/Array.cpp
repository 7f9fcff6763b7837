/*
 * Keeps an ordered list of objects in storage that several arrays may share. Whatever alters
 * members in place goes through change(), which first gives the array a list of its own. Null is
 * never inserted, so a null from objectAtIndex() can stand for a missing place.
 */
#include "Engine/Base/Array.h"

#include "Engine/Platform/Log.h"

#include <algorithm>

namespace engine
{
Array* Array::create(int capacity)
{
    auto* const array = new Array;
    if (capacity > 0)
        array->change().reserve(static_cast<size_t>(capacity));
    return autoreleased(array);
}

Array* Array::create(const Array* other)
{
    return autoreleased(other ? new Array(*other) : new Array);
}

Array::Members& Array::change()
{
    if (!m_members)
        m_members = std::make_shared<Members>();
    else if (m_members.use_count() > 1)
        m_members = std::make_shared<Members>(*m_members);
    return *m_members;
}

void Array::addObject(Object* object)
{
    insertObject(object, count());
}

void Array::insertObject(Object* object, int index)
{
    if (!object)
    {
        logLine(LogLevel::Error, "engine", "an array was given null to keep");
        return;
    }
    // With three members 9 becomes 3, which appends, and -1 becomes 0.
    const int place = std::clamp(index, 0, count());
    Members& members = change();
    members.emplace(members.begin() + place, object);
}

void Array::exchange(int index, int other)
{
    // Tested before change(), so that a call without effect doesn't split a shared list.
    if (!objectAtIndex(index) || !objectAtIndex(other) || index == other)
        return;
    Members& members = change();
    std::swap(members[static_cast<size_t>(index)], members[static_cast<size_t>(other)]);
}

void Array::removeObject(const Object* object)
{
    // Goes by identity, where indexOf() asks isEqual(), and takes out the first match only.
    for (int i = 0; i < count(); ++i)
        if (objectAtIndex(i) == object)
            return removeAt(i);
}

void Array::removeAt(int index)
{
    // The member dies last, when the array is whole again.
    const Ref<Object> removed = objectAtIndex(index);
    if (!removed)
        return;
    Members& members = change();
    members.erase(members.begin() + index);
}

void Array::removeLast()
{
    removeAt(count() - 1);
}

void Array::removeAll()
{
    // The members are let go on return, when this array is already empty. Arrays that share the
    // list keep it.
    const auto removed = std::move(m_members);
    m_members = nullptr;
}

int Array::indexOf(const Object* object) const
{
    if (!object)
        return -1;
    for (int i = 0; i < count(); ++i)
        if (objectAtIndex(i)->isEqual(object))
            return i;
    return -1;
}

Object* Array::copyWithZone(void*)
{
    // Not autoreleased, unlike the result of create(), so the caller owns it.
    return new Array(*this);
}
}
