/*
 * Tests a world point against a node's content by moving the point into the node's own
 * coordinates, where the content starts at the origin.
 */
#include "Game/UI/Panel/ContainsTouch.h"

#include "Engine/Input/Touch.h"
#include "Engine/Scene/Node.h"

bool containsTouchLocation(engine::Touch* touch, engine::Node* node)
{
    return touch && containsTouchLocation(touch->getLocation(), node);
}

bool containsTouchLocation(const engine::Point& worldPoint, engine::Node* node)
{
    return node && engine::Rect({}, node->getContentSize()).contains(node->convertToNodeSpace(worldPoint));
}
