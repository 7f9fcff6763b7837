#pragma once

#include "Engine/Base/Geometry.h"

namespace engine
{
class Node;
class Touch;
}

/// Whether it lies in the node's content. False for null.
bool containsTouchLocation(engine::Touch* touch, engine::Node* node);
bool containsTouchLocation(const engine::Point& worldPoint, engine::Node* node);
