/*
 * Copies a node tree from the top down. NodeClone makes each single copy, while copyCCNodeChild
 * and copyCCNodeChildren call each other to go deeper. The typed methods all lead to
 * copyCCNodeChild and only cast its result back.
 */
#include "Framework/UI/MList/MObjectUtils.h"

#include "Engine/Base/Array.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Scene/ColorLayer.h"
#include "Engine/Text/Label.h"
#include "engine-additions/NodeClone.h"

using namespace engine;

namespace
{
/// A copy is of the kind that the node has in truth.
template <class Kind> Kind* copyAs(Kind* node)
{
    return static_cast<Kind*>(MObjectUtils::copyCCNodeChild(node));
}
}

Node* MObjectUtils::copyCCNodeChild(Node* node)
{
    bool hasChildren = false;
    Node* const copy = NodeClone::copyNode(node, hasChildren);
    // Of the layers only menus are copied with what they hold.
    if (hasChildren && (dynamic_cast<Menu*>(node) || !dynamic_cast<Layer*>(node)))
        copyCCNodeChildren(node, copy);
    return copy;
}

Node* MObjectUtils::copyCCNode(Node* node)
{
    if (!node)
        return nullptr;
    // Only place and size come over from the node itself; its children are copied by their own
    // kinds.
    Node* const copy = Node::create();
    NodeClone::copyPlace(*node, *copy);
    copy->setContentSize(node->getContentSize());
    copyCCNodeChildren(node, copy);
    return copy;
}

void MObjectUtils::copyCCNodeChildren(Node* source, Node* target)
{
    // Null on either side means nothing to copy.
    if (!source || !target)
        return;
    for (Object* const child : *source->getChildren())
        target->addChild(copyCCNodeChild(static_cast<Node*>(child)));
}

Sprite* MObjectUtils::copyCCSprite(Sprite* sprite)
{
    return copyAs(sprite);
}

Label* MObjectUtils::copyCCLabelTTF(Label* label)
{
    return copyAs(label);
}

ColorLayer* MObjectUtils::copyCCLayerColor(ColorLayer* layer)
{
    return copyAs(layer);
}

// Unless it is a menu in truth, the layer comes back without its children. To get those as well,
// use copyCCNode, which puts them under a plain node.
Layer* MObjectUtils::copyCCLayer(Layer* layer)
{
    return copyAs(layer);
}

Menu* MObjectUtils::copyCCMenu(Menu* menu)
{
    return copyAs(menu);
}

NineSliceSprite* MObjectUtils::copyCCScale9Sprite(NineSliceSprite* sprite)
{
    return copyAs(sprite);
}

MenuItemSprite* MObjectUtils::copyCCMenuItemSprite(MenuItemSprite* item)
{
    return copyAs(item);
}
