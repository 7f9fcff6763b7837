#pragma once

#include "Engine/Base/Geometry.h"

#include <limits>

namespace engine
{
class Node;
}

/// Where a banner of this size covers least of what the player reads or taps, near the wanted place. Only what lies in
/// the banner's layer counts, and of that what no panel dims; the farm itself doesn't. All places are the middle, in
/// the window. `farthest` limits the way up or down from the wanted one.
engine::Point findFreePlace(const engine::Node& banner, const engine::Size& size, const engine::Point& wanted,
                            float farthest = std::numeric_limits<float>::max());
