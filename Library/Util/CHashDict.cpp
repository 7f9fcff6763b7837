/*
 * Keeps objects under text or number keys, in two separate stores. m_texts holds the text-keyed
 * objects in the order in which their keys first came, and m_places gives each key its index
 * there. allObjects() lists these only, while count() adds both stores.
 */
#include "Library/Util/CHashDict.h"

#include "Engine/Base/Array.h"

CHashDict* CHashDict::create()
{
    return engine::autoreleased(new CHashDict);
}

void CHashDict::setObject(engine::Object* object, const std::string& key)
{
    if (!object)
        return;
    // A known key keeps its index, and the new object replaces the old one there. A third new key
    // gets index 2.
    const auto [entry, isNew] = m_places.try_emplace(key, m_texts.size());
    if (isNew)
        m_texts.emplace_back(object);
    else
        m_texts[entry->second] = object;
}

void CHashDict::setObject(engine::Object* object, int key)
{
    if (object)
        m_numbers[key] = object;
}

engine::Object* CHashDict::objectForKey(const std::string& key)
{
    const auto found = m_places.find(key);
    return found == m_places.end() ? nullptr : m_texts[found->second].get();
}

engine::Object* CHashDict::objectForKey(int64_t key)
{
    const auto found = m_numbers.find(static_cast<int>(key));
    return found == m_numbers.end() ? nullptr : found->second.get();
}

engine::Array* CHashDict::allObjects()
{
    engine::Array* const objects = engine::Array::create(static_cast<int>(m_texts.size()));
    for (const engine::Ref<engine::Object>& object : m_texts)
        objects->addObject(object);
    return objects;
}

unsigned CHashDict::count() const
{
    return static_cast<unsigned>(m_texts.size() + m_numbers.size());
}

void CHashDict::removeAllObjects()
{
    // The objects go last: one that dies may look into this dictionary.
    const auto texts = std::exchange(m_texts, {});
    const auto numbers = std::exchange(m_numbers, {});
    // A key left here would lead a lookup into the emptied m_texts.
    m_places.clear();
}
