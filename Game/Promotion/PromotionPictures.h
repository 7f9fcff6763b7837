#pragma once

namespace engine
{
class Node;
struct Point;
struct Size;
}

/// Fits a picture into a box around a point of a node. Something turns there while there is no picture.
void placePromotionPicture(engine::Node* node, const char* path, const engine::Size& box, const engine::Point& center,
                           int zOrder);
