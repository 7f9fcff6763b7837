#pragma once

namespace engine
{
class Node;
}

/// Finds a layout node by the path that its tag spells: 131 is child 131 of child 13 of child 1. 0 is the root's own
/// child 0, a negative tag the root. Null when there is none.
engine::Node* getNodeByTag(engine::Node* root, int tag);
