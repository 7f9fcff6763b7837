#pragma once

namespace engine
{
class Node;
}

/// The icon of an item flies from its place in a panel to the HUD. FlyExplosion knows the targets.
void flyIconToHud(const engine::Node& icon, int itemId, int target);
void flyIconToGiftBox(const engine::Node& icon, int itemId);
