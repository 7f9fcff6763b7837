/*
 * Keeps loaders in a hash map by class name, each held by a reference, so that one stays alive
 * while its entry does.
 */
#include "Engine/Layout/NodeLoader.h"

namespace engine
{

NodeLoaderLibrary* NodeLoaderLibrary::create()
{
    return autoreleased(new NodeLoaderLibrary);
}

void NodeLoaderLibrary::add(const char* className, NodeLoader* loader)
{
    m_loaders[className] = loader;
}

NodeLoader* NodeLoaderLibrary::loader(const std::string& className) const
{
    const auto found = m_loaders.find(className);
    return found == m_loaders.end() ? nullptr : found->second.get();
}

}
