/*
 * Joins two nodes under a new parent that is as large as both together with the gap. Sizes are
 * measured after scaling, and both nodes get a centred anchor, so each position is the middle of a
 * node.
 */
#include "Game/Players/Neighbours/ListPanel/MergeTwoNodes.h"

#include "Engine/Scene/Node.h"

#include <algorithm>

using engine::Node;
using engine::Size;

namespace
{
enum Direction : int
{
    SideBySide = 1,
    Stacked = 2
};

Size getScaledSize(const Node& node)
{
    const Size size = node.getContentSize();
    return {size.width * node.getScaleX(), size.height * node.getScaleY()};
}
}

Node* MergeTwoNodes(Node* first, Node* second, float gap, int direction)
{
    if (!first || !second || (direction != SideBySide && direction != Stacked))
        return nullptr;
    const Size one = getScaledSize(*first);
    const Size other = getScaledSize(*second);
    Node* const both = Node::create();
    for (Node* const node : {first, second})
    {
        node->setAnchorPoint({0.5f, 0.5f});
        both->addChild(node);
    }
    if (direction == SideBySide)
    {
        // Widths 30 and 50 with a gap of 10 give 90: the centres lie at 15 and 90 - 25 = 65, which
        // leaves 30 to 40 free.
        const Size size(one.width + other.width + gap, std::max(one.height, other.height));
        both->setContentSize(size);
        first->setPosition(one.width / 2, size.height / 2);
        second->setPosition(size.width - other.width / 2, size.height / 2);
    }
    else
    {
        // Y grows upwards, so the first node goes to the top.
        const Size size(std::max(one.width, other.width), one.height + other.height + gap);
        both->setContentSize(size);
        first->setPosition(size.width / 2, size.height - one.height / 2);
        second->setPosition(size.width / 2, other.height / 2);
    }
    return both;
}
