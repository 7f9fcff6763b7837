/*
 * Turns the names of record fields into small numbers and back, and keeps a type for each field.
 * One table serves the whole process: a hash map leads from name to number, and a vector indexed
 * by that number holds name and type. Number 0 means no field, so lookups by number answer it,
 * like any number out of range, with null or DBTypeNone.
 */
#include "Framework/DataBase.h"

#include "Library/Util/Lasting.h"
#include "Library/Util/TextHash.h"

#include <cstring>
#include <unordered_map>
#include <vector>

namespace
{
struct Key
{
    const char* name;
    DBType type;
};

/// The names of all fields. Their numbers are given out once and hold until the process ends.
struct Keys
{
    Keys()
    {
        // The most used fields come first: their numbers give them a fixed place in every record.
        const Key defaults[] = {
            {"type", DBTypeString},       {"pollinated", DBTypeInt}, {"kind", DBTypeString},
            {"upgrade_level", DBTypeInt}, {"scene", DBTypeInt},      {"buyable", DBTypeBool},
            {"animals", DBTypeString},    {"collect_in", DBTypeInt}, {"start_time", DBTypeString},
            {"automatic", DBTypeString},
        };
        for (const Key& key : defaults)
            add(key);
    }

    int add(const Key& key)
    {
        const int index = static_cast<int>(byIndex.size());
        byIndex.push_back(key);
        indices.emplace(key.name, index);
        return index;
    }

    bool knows(int index) const { return index > 0 && static_cast<size_t>(index) < byIndex.size(); }

    // Holds the pointers and not copies of the names, so a name must live as long as the table.
    std::unordered_map<const char*, int, my_Hash_Func, my_equal_to> indices;
    // Slot 0 is taken from the start, so the first default, "type", gets 1 and "automatic" gets
    // 10.
    std::vector<Key> byIndex{{nullptr, DBTypeNone}};
};

constinit Zentik::Lasting<Keys> keys;
}

int DataBase::getKey(const char* name, DBType type, bool create)
{
    if (!name)
        return 0;

    Keys& known = *keys;
    const auto found = known.indices.find(name);
    // The name is copied because the table keeps the pointer, while the caller's buffer may go
    // away.
    if (found == known.indices.end())
        return create ? known.add({strdup(name), type}) : 0;
    // The last creating call decides the type; a mere lookup leaves it alone.
    if (create)
        known.byIndex[static_cast<size_t>(found->second)].type = type;
    return found->second;
}

const char* DataBase::getKeyNameByIdx(int index)
{
    return keys->knows(index) ? keys->byIndex[static_cast<size_t>(index)].name : nullptr;
}

DBType DataBase::getDBTypeByIdx(int index)
{
    return keys->knows(index) ? keys->byIndex[static_cast<size_t>(index)].type : DBTypeNone;
}

bool DataBase::isDBTypeMemoryHold(DBType type)
{
    return type == DBTypeArray || type == DBTypeDictionary || type == DBTypeObject;
}

bool DataBase::isDBValueMemoryHold(int index)
{
    return isDBTypeMemoryHold(getDBTypeByIdx(index));
}
