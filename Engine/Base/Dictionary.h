#pragma once

#include "Engine/Base/Object.h"

#include <memory>
#include <string>
#include <string_view>

namespace engine
{
class Array;

/// Objects by name or by number, in the order in which their keys came; a replaced value keeps its place. The first key
/// decides the kind of all: "7" and 7 find the same value. A text that is no number turns numbers into texts.
/// The dictionary retains its values and never stores null. The body of a range-for may change it in any way:
///     for (const auto& [key, value] : *dictionary)
class Dictionary : public Object
{
public:
    struct Entry
    {
        std::string key;
        Ref<Object> value;
    };

    static Dictionary* create();
    /// Shares the values, not later changes. Null gives an empty dictionary.
    static Dictionary* create(const Dictionary* other);

    void setObject(Object* object, std::string_view key);
    void setObject(Object* object, const char* key) { setObject(object, std::string_view(key ? key : "")); }
    void setObject(Object* object, long key);
    void setObject(Object* object, int key) { setObject(object, static_cast<long>(key)); }

    Object* objectForKey(std::string_view key) const;
    Object* objectForKey(const char* key) const { return objectForKey(std::string_view(key ? key : "")); }
    Object* objectForKey(long key) const;
    Object* objectForKey(int key) const { return objectForKey(static_cast<long>(key)); }

    void removeObjectForKey(std::string_view key);
    void removeObjectForKey(const char* key) { removeObjectForKey(std::string_view(key ? key : "")); }
    void removeObjectForKey(long key);
    void removeObjectForKey(int key) { removeObjectForKey(static_cast<long>(key)); }
    void removeAll();
    void addAll(const Dictionary* other);

    int count() const;
    bool hasNumberKeys() const { return m_hasNumberKeys; }
    /// String or Integer objects.
    Array* allKeys() const;

    Object* copyWithZone(void* zone) override;

    struct Table;
    struct End
    {
    };
    class Walk
    {
    public:
        explicit Walk(std::shared_ptr<const Table> table);
        const Entry& operator*() const { return *m_entry; }
        void operator++();
        bool operator!=(End) const { return m_entry; }

    private:
        const Entry* nextFrom(size_t place) const;

        std::shared_ptr<const Table> m_table;
        const Entry* m_entry = nullptr;
    };
    Walk begin() const { return Walk(m_table); }
    End end() const { return {}; }

private:
    Table& change();

    std::shared_ptr<Table> m_table;
    bool m_hasNumberKeys = false;
};
}
