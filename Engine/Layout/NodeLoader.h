#pragma once

#include "Engine/Base/Object.h"

#include <string>
#include <unordered_map>

namespace engine
{

class Node;

/// Makes the nodes of one class that a layout names. The reader sets their properties.
class NodeLoader : public Object
{
public:
    /// An autoreleased node, or null: then the reader makes a node of the plain kind.
    virtual Node* createNode() = 0;
};

/// The classes that layouts may name beside the engine's own kinds of node.
class NodeLoaderLibrary : public Object
{
public:
    static NodeLoaderLibrary* create();

    /// Replaces an earlier loader of that name.
    void add(const char* className, NodeLoader* loader);

    /// Null for a class that nobody registered.
    NodeLoader* loader(const std::string& className) const;

private:
    std::unordered_map<std::string, Ref<NodeLoader>> m_loaders;
};

}
