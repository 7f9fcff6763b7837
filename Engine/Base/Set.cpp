/*
 * Tells members apart by address, not by isEqual, and searches them one by one, so adding gets
 * slower as the set grows.
 */
#include "Engine/Base/Set.h"

namespace engine
{
void Set::add(Object* object)
{
    if (!contains(object))
        m_members.addObject(object);
}

bool Set::contains(const Object* object) const
{
    for (int i = 0; i < count(); ++i)
        if (m_members.objectAtIndex(i) == object)
            return true;
    return false;
}

Object* Set::copyWithZone(void*)
{
    return new Set(*this);
}
}
