#pragma once

namespace engine
{
class Node;
}
class MComplexItemRendererFactory;
class MList;

/// Turns a node laid out with templates into a list.
class MComplexList
{
public:
    /// The children tagged 0, 1, ... leave the container and become the templates; the list's view takes their place.
    /// Direction 0 scrolls sideways, 1 up and down.
    static MList* createList(engine::Node* container, int direction, MComplexItemRendererFactory* factory);
};
