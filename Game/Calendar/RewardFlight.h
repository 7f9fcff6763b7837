#pragma once

namespace engine
{
class Node;
}

/// The icon of an item flies from its place in a panel to the gift box.
void flyIconToGiftBox(const engine::Node& icon, int itemId);
