#pragma once

#include "Engine/Base/Geometry.h"

namespace engine
{
class Node;
}

/// Where a message of this size covers nothing that the player reads or taps: at the wanted place, or the nearest one
/// towards the middle of the screen. Only what lies in the layer counts, and of that what no panel dims; the farm
/// itself doesn't. Where everything is full, it only makes way for other banners. All places are the middle, in the
/// window.
engine::Point findFreePlace(const engine::Node& layer, const engine::Size& size, const engine::Point& wanted);
