#pragma once

namespace engine
{
class Node;
class Sprite;
struct Point;
struct Size;
}

// What most panels are put together with.

/// The picture of a loaded sheet, or a replacement where there is none.
engine::Sprite* makeSprite(const char* frame);
/// A length of the design on this screen.
float adjusted(float length);
/// In points.
engine::Size getWindow();
/// In the node's own space.
engine::Point middleOf(const engine::Node& node);
