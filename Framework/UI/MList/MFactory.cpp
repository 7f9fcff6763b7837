/*
 * Gives a factory its own pool and passes objects in and out under one fixed key.
 */
#include "Framework/UI/MList/MFactory.h"

#include "Framework/UI/MList/MObjectPool.h"

using namespace engine;

namespace
{
const std::string poolKey = "MObjectPool";
}

MFactory::MFactory() : m_pool(MObjectPool::create())
{
    m_pool->setFactory(this);
}

MFactory::~MFactory()
{
    // The pool may outlive the factory if others hold it, so it must not keep the pointer.
    m_pool->setFactory(nullptr);
}

Object* MFactory::createObject(Object*)
{
    return nullptr;
}

Object* MFactory::popObject(Object*)
{
    return m_pool->popObject(poolKey, nullptr);
}

void MFactory::recoverObject(Object* object, Object*)
{
    m_pool->recoverObject(object, poolKey);
}
