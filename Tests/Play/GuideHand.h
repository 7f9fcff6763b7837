#pragma once

#include "Engine/Base/Geometry.h"

namespace engine
{
class Node;
}

/// The topmost hand of a guide below a node, or null. For lambdas that look into the game, as the next function.
engine::Node* findHand(engine::Node* node);
/// What the finger points at, a little beyond its tip, in the window.
engine::Point getHandTarget(engine::Node& hand);
