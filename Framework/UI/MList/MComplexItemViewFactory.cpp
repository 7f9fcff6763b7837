/*
 * Copies the template node that was set last and remembers under which pool key each copy went
 * out, so that recoverObject() can return it there even after the template has changed.
 */
#include "Framework/UI/MList/MComplexItemViewFactory.h"

#include "Engine/Scene/Node.h"
#include "Framework/UI/MList/MObjectPool.h"
#include "Framework/UI/MList/MObjectUtils.h"

using namespace engine;

MComplexItemViewFactory* MComplexItemViewFactory::create()
{
    return autoreleased(new MComplexItemViewFactory);
}

void MComplexItemViewFactory::setItemViewTemplate(Node* node, const char* key)
{
    // The key must not be null. Recycled copies are found by key alone, so one key has to stand
    // for one template.
    m_template = node;
    m_key = key;
}

Object* MComplexItemViewFactory::createObject(Object*)
{
    return MObjectUtils::copyCCNode(m_template);
}

Object* MComplexItemViewFactory::popObject(Object*)
{
    Object* const view = getObjectPool()->popObject(m_key, nullptr);
    if (view)
        m_keys[view] = m_key;
    return view;
}

void MComplexItemViewFactory::recoverObject(Object* object, Object*)
{
    const auto key = m_keys.find(object);
    if (key != m_keys.end())
        getObjectPool()->recoverObject(object, key->second);
}
