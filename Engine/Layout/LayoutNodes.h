#pragma once

namespace engine
{

class Node;
class NodeLoaderLibrary;
struct LayoutNode;

/// Makes the node that a layout describes, without its children, members and handlers.
/// Its lengths are multiplied by `scale`. A node that can't be made leaves a plain one in its place.
Node* makeLayoutNode(const LayoutNode& source, float scale, const NodeLoaderLibrary* library);

/// Place, size, turn and visibility, as far as the layout tells them.
void placeLayoutNode(Node* node, const LayoutNode& source, float scale);

}
