/*
 * Recurses on the tag without its last digit, so each parent is found before its child.
 */
#include "Game/Farm/Map/NodeByTag.h"

#include "Engine/Scene/Node.h"

engine::Node* getNodeByTag(engine::Node* root, int tag)
{
    if (!root || tag < 0)
        return root;
    constexpr int base = 10;
    engine::Node* const parent = tag < base ? root : getNodeByTag(root, tag / base);
    return parent ? parent->childByTag(tag) : nullptr;
}
