#pragma once

#include "Engine/Base/Geometry.h"

#include <vector>

namespace engine
{
class Node;
}
class Player;

/// The topmost hand of a guide below a node, or null. For lambdas that look into the game, as the next function.
engine::Node* findHand(engine::Node* node);
/// What the finger points at, a little beyond its tip, in the window.
engine::Point getHandTarget(engine::Node& hand);
/// Watches the farm for a while: where the hand's tip is on the surface. Several places when it shows a way; none
/// without a hand.
std::vector<engine::Point> watchHand();

/// What it points at now, on the surface. (0, 0) without a hand.
engine::Point getHandTarget(Player& player);
/// Taps there, some times.
void followHand(Player& player, int times = 1);
