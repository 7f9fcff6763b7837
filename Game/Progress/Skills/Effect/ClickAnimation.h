#pragma once

namespace engine
{
class Node;
}

/// Squashes a tapped skill target for a moment.
void runClickAnimation(engine::Node* node);
