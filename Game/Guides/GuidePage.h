#pragma once

#include "Engine/Base/Callback.h"
#include "Engine/Base/Color.h"
#include "Engine/Base/Geometry.h"

#include <initializer_list>

namespace engine
{
class Label;
class Layer;
class Node;
}

/// What the pages of all illustrated guides share: a layout with a description, and a hand that taps in it.
namespace GuidePage
{
/// Loads the layout into the page, which takes its size. Null when it is missing.
engine::Node* load(engine::Layer* page, const char* layoutFile);
/// Puts the description on the layout, centred at these parts of the page's size.
engine::Label* addDescription(engine::Layer* page, engine::Node* layout, const char* textKey, float x, float y);
/// In the font of counts, at a part of the box's size. 0 is no tag.
engine::Label* addText(engine::Node* box, const char* text, const engine::Color3B& color, const engine::Point& part,
                       int tag = 0);
/// Of an item's picture, by the density of the screen.
float pictureScale();
/// A way in points of the design, on this screen.
engine::Point adjustedWay(float x, float y);

// The hand. Each calls back at its end; pressing does so while the hand is down.

void press(engine::Node* hand, const engine::Callback<>& clicked);
void showClickWave(engine::Node* wave, const engine::Callback<>& done);
void moveHand(engine::Node* hand, const engine::Point& target, const engine::Callback<>& done);

/// Shows the pages in a navigation panel on the parent. A null is left out.
void show(engine::Layer* parent, std::initializer_list<engine::Layer*> pages);
}
