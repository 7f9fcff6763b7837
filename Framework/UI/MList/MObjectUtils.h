#pragma once

namespace engine
{
class ColorLayer;
class Label;
class Layer;
class Menu;
class MenuItemSprite;
class NineSliceSprite;
class Node;
class Sprite;
}

/// Copies node trees, so that one template shows many times. Copied menu items have no handlers.
class MObjectUtils
{
public:
    /// By the node's kind.
    static engine::Node* copyCCNodeChild(engine::Node* node);
    /// A plain node, whatever the kind.
    static engine::Node* copyCCNode(engine::Node* node);
    static void copyCCNodeChildren(engine::Node* source, engine::Node* target);

    static engine::Sprite* copyCCSprite(engine::Sprite* sprite);
    static engine::Label* copyCCLabelTTF(engine::Label* label);
    static engine::ColorLayer* copyCCLayerColor(engine::ColorLayer* layer);
    static engine::Layer* copyCCLayer(engine::Layer* layer);
    static engine::Menu* copyCCMenu(engine::Menu* menu);
    static engine::NineSliceSprite* copyCCScale9Sprite(engine::NineSliceSprite* sprite);
    static engine::MenuItemSprite* copyCCMenuItemSprite(engine::MenuItemSprite* item);
};
