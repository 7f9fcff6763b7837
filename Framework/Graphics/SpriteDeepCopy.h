#pragma once

namespace engine
{
class Node;
class Sprite;
}

/// Copies a sprite or node with everything below it. What is no sprite becomes a plain node.
class SpriteDeepCopy
{
public:
    static engine::Node* copyNodeChild(engine::Node* node);
    static engine::Sprite* copySprite(engine::Sprite* sprite);
    static engine::Node* copyNode(engine::Node* node);
    static void copyNodeChildren(engine::Node* source, engine::Node* target);
};
