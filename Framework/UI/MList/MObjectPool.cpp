/*
 * Moves objects between two lists for each key: popObject takes from the free one, or from the
 * factory, into the one in use, and recoverObject puts them back.
 */
#include "Framework/UI/MList/MObjectPool.h"

#include "Framework/UI/MList/MiFactory.h"

using namespace engine;

MObjectPool* MObjectPool::create()
{
    return make<MObjectPool>();
}

Object* MObjectPool::popObject(const std::string& key, Object* data)
{
    Shelf& shelf = m_shelves[key];
    Ref<Object> object = shelf.free.first();
    if (object)
        shelf.free.removeAt(0);
    else if (m_factory)
        object = m_factory->createObject(data);
    if (object)
        shelf.inUse.addObject(object);
    return object;
}

void MObjectPool::recoverObject(Object* object, const std::string& key)
{
    const auto shelf = m_shelves.find(key);
    if (shelf == m_shelves.end() || !shelf->second.inUse.contains(object))
        return;
    // Added before it is removed, so that the object has an owner throughout.
    shelf->second.free.addObject(object);
    shelf->second.inUse.removeObject(object);
}
