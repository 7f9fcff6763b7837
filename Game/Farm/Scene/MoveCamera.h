#pragma once

#include "Engine/Base/Callback.h"

namespace engine
{
class Node;
}

/// Moves the farm until the node stands at that part of the window, (0.5, 0.5) for its middle. A scale of 0 keeps the
/// present one. GameUtil has the same for points and tiles.
void sceneMoveToNode(engine::Node* node, float x, float y, float duration, float scale,
                     const engine::Callback<>& done = {});
