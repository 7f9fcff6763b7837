#pragma once

#include "Engine/Scene/Node.h"

#include <initializer_list>

/// Follows the tags down from a node. Null when one is missing.
inline engine::Node* findNode(engine::Node* node, std::initializer_list<int> tags)
{
    for (const int tag : tags)
        node = node ? node->childByTag(tag) : nullptr;
    return node;
}
