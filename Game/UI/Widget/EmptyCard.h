#pragma once

#include "Engine/Base/Geometry.h"

namespace engine
{
class Node;
}

/// The card on which an empty list says why, behind all that the node has so far. The place is in parts of the node's
/// size.
engine::Node* addEmptyCard(engine::Node& list, const engine::Rect& place);
