#pragma once

#include "Framework/Serialize/IDataObject.h"

namespace Zentik
{
/// The members of a dictionary in the document's order; none for null and for every other kind:
///     for (const auto [key, value] : DataMembers(section))
/// Key and value are never null, and last for one step.
class DataMembers
{
public:
    struct Member
    {
        const char* key;
        IDataObject* value;
    };

    explicit DataMembers(IDataObject* object) : m_object(object) {}

    class Walk
    {
    public:
        explicit Walk(IDataObject* object) : m_object(object) {}
        Member operator*() const
        {
            IDataDictMember* const member = m_object->currDictMember();
            return {member->key()->getString(), member->value()};
        }
        void operator++() { m_object->dictNext(); }
        bool operator!=(std::nullptr_t) const { return m_object && m_object->dictEnd(); }

    private:
        IDataObject* m_object;
    };
    Walk begin() const { return Walk(m_object && m_object->dictBegin() ? m_object : nullptr); }
    std::nullptr_t end() const { return nullptr; }

private:
    IDataObject* m_object;
};

/// The elements of an array, none of which is null; no elements for null and for every other kind:
///     for (IDataObject* const element : DataElements(list))
class DataElements
{
public:
    explicit DataElements(IDataObject* object) : m_object(object), m_size(object ? object->arraySize() : 0) {}

    class Walk
    {
    public:
        Walk(IDataObject* object, int index) : m_object(object), m_index(index) {}
        IDataObject* operator*() const { return m_object->getArrayObject(m_index); }
        void operator++() { ++m_index; }
        bool operator!=(const Walk& other) const { return m_index != other.m_index; }

    private:
        IDataObject* m_object;
        int m_index;
    };
    Walk begin() const { return {m_object, 0}; }
    Walk end() const { return {m_object, m_size}; }

private:
    IDataObject* m_object;
    int m_size;
};

/// A member that need not be there, of an object that need not be there. Null for every lack.
inline IDataObject* getMember(IDataObject* object, const char* key)
{
    return object ? object->getObject(key) : nullptr;
}

/// Whether it is there, and a dictionary.
inline bool isDictionary(IDataObject* object)
{
    return object && object->isDictionary();
}

/// A member that is a dictionary. Null for every other kind, too.
inline IDataObject* getDictionary(IDataObject* object, const char* key)
{
    IDataObject* const member = getMember(object, key);
    return isDictionary(member) ? member : nullptr;
}
}
