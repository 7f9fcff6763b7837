#pragma once

#include "Engine/Base/Geometry.h"

namespace engine
{
class NineSliceSprite;
class Node;
class Sprite;
}

// What most panels are put together with.

/// The picture of a loaded sheet, or a replacement where there is none.
engine::Sprite* makeSprite(const char* frame);
/// The same, stretched.
engine::NineSliceSprite* makeNineSlice(const char* frame, const engine::Rect& capInsets = {});
/// What a web page covers as soon as it has come, and where the phone can't show one.
void addPagePicture(engine::Node& page);
/// A length of the design on this screen.
float adjusted(float length);
/// In points.
engine::Size getWindow();
/// In the node's own space.
engine::Point middleOf(const engine::Node& node);
