#pragma once

namespace engine
{
class Node;
}

/// Both in a new node: side by side for 1, one above the other for 2. Null for anything else, or without one of them.
engine::Node* MergeTwoNodes(engine::Node* first, engine::Node* second, float gap, int direction);
