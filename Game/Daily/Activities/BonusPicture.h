#pragma once

#include "Engine/Base/Geometry.h"

#include <string>

namespace engine
{
class Node;
}

/// Shows a picture file in a node, as large as fits the box. A spinner stands in while the file isn't there.
void showBonusPicture(engine::Node* node, const std::string& path, const engine::Point& middle, const engine::Size& box,
                      int zOrder);
