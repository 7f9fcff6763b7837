#pragma once

#include "Engine/Base/Object.h"

#include <cstdint>
#include <string>
#include <unordered_map>
#include <vector>

namespace engine
{
class Array;
}

/// Engine objects by text or by number, both at once. It retains them and never stores null.
/// Nothing in the game uses it yet.
class CHashDict : public engine::Object
{
public:
    static CHashDict* create();

    void setObject(engine::Object* object, const std::string& key);
    void setObject(engine::Object* object, int key);

    /// Null when there is none.
    virtual engine::Object* objectForKey(const std::string& key);
    virtual engine::Object* objectForKey(int64_t key);
    engine::Object* objectForKey(const char* key) { return objectForKey(std::string(key ? key : "")); }
    engine::Object* objectForKey(int key) { return objectForKey(static_cast<int64_t>(key)); }

    /// The objects under text keys, in the order in which the keys came.
    virtual engine::Array* allObjects();

    unsigned count() const;
    void removeAllObjects();

private:
    std::unordered_map<std::string, size_t> m_places;
    std::vector<engine::Ref<engine::Object>> m_texts;
    std::unordered_map<int, engine::Ref<engine::Object>> m_numbers;
};
