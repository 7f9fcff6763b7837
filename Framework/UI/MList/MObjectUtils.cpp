#include "Framework/UI/MList/MObjectUtils.h"

#include "Engine/Base/Array.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Scene/ColorLayer.h"
#include "Engine/Text/Label.h"

using namespace engine;

namespace
{
void copyPlace(const Node& source, Node& copy)
{
    copy.setIgnoreAnchor(source.isIgnoreAnchor());
    copy.setAnchorPoint(source.getAnchorPoint());
    copy.setPosition(source.getPosition());
    copy.setScaleX(source.getScaleX());
    copy.setScaleY(source.getScaleY());
    copy.setTag(source.getTag());
}
}

Node* MObjectUtils::copyCCNodeChild(Node* node)
{
    if (auto* const layer = dynamic_cast<ColorLayer*>(node))
        return copyCCLayerColor(layer);
    if (auto* const label = dynamic_cast<Label*>(node))
        return copyCCLabelTTF(label);
    if (auto* const sprite = dynamic_cast<Sprite*>(node))
        return copyCCSprite(sprite);
    if (auto* const menu = dynamic_cast<Menu*>(node))
        return copyCCMenu(menu);
    if (auto* const layer = dynamic_cast<Layer*>(node))
        return copyCCLayer(layer);
    if (auto* const sprite = dynamic_cast<NineSliceSprite*>(node))
        return copyCCScale9Sprite(sprite);
    if (auto* const item = dynamic_cast<MenuItemSprite*>(node))
        return copyCCMenuItemSprite(item);
    return copyCCNode(node);
}

Node* MObjectUtils::copyCCNode(Node* node)
{
    if (!node)
        return nullptr;
    Node* const copy = Node::create();
    copyPlace(*node, *copy);
    copy->setContentSize(node->getContentSize());
    copy->setRotation(node->getRotation());
    copy->setVisible(node->isVisible());
    copy->setNodeId(node->getNodeId());
    copyCCNodeChildren(node, copy);
    return copy;
}

void MObjectUtils::copyCCNodeChildren(Node* source, Node* target)
{
    if (!source || !target)
        return;
    for (Object* const child : *source->getChildren())
        target->addChild(copyCCNodeChild(static_cast<Node*>(child)));
}

Sprite* MObjectUtils::copyCCSprite(Sprite* sprite)
{
    if (!sprite)
        return nullptr;
    Sprite* const copy = Sprite::create();
    copy->setTexture(sprite->getTexture());
    copy->setUnflippedOffset(sprite->getUnflippedOffset());
    copy->setTextureRect(sprite->getTextureRect(), sprite->isTextureRotated(), sprite->getContentSize());
    copy->setFlipX(sprite->isFlipX());
    copy->setFlipY(sprite->isFlipY());
    copyPlace(*sprite, *copy);
    copy->setOpacity(sprite->getOpacity());
    copy->setColor(sprite->getColor());
    copy->setRotation(sprite->getRotation());
    copy->setVisible(sprite->isVisible());
    copy->setGrayMode(sprite->isGrayMode());
    copy->setBlink(sprite->isBlink());
    copy->setBlinkColor(sprite->getBlinkColor());
    copyCCNodeChildren(sprite, copy);
    return copy;
}

Label* MObjectUtils::copyCCLabelTTF(Label* label)
{
    if (!label)
        return nullptr;
    Label* const copy = Label::create(label->getString(), label->getFontName(), label->getFontSize(),
                                      label->getDimensions(), label->getHorizontalAlignment());
    copy->setColor(label->getColor());
    copy->setOpacity(label->getOpacity());
    copyPlace(*label, *copy);
    copy->setRotation(label->getRotation());
    copy->setVerticalAlignment(label->getVerticalAlignment());
    return copy;
}

ColorLayer* MObjectUtils::copyCCLayerColor(ColorLayer* layer)
{
    if (!layer)
        return nullptr;
    ColorLayer* const copy = ColorLayer::create({layer->getColor(), layer->getOpacity()});
    copy->setContentSize(layer->getContentSize());
    copyPlace(*layer, *copy);
    copy->setBlendFunc(layer->getBlendFunc());
    return copy;
}

Layer* MObjectUtils::copyCCLayer(Layer* layer)
{
    if (!layer)
        return nullptr;
    Layer* const copy = Layer::create();
    copy->setContentSize(layer->getContentSize());
    copyPlace(*layer, *copy);
    return copy;
}

Menu* MObjectUtils::copyCCMenu(Menu* menu)
{
    if (!menu)
        return nullptr;
    Menu* const copy = Menu::create();
    copy->setContentSize(menu->getContentSize());
    copyPlace(*menu, *copy);
    copy->setRotation(menu->getRotation());
    copyCCNodeChildren(menu, copy);
    return copy;
}

NineSliceSprite* MObjectUtils::copyCCScale9Sprite(NineSliceSprite* sprite)
{
    if (!sprite)
        return nullptr;
    SpriteFrame* const frame = sprite->getSpriteFrame();
    NineSliceSprite* const copy =
        frame ? NineSliceSprite::create(frame, sprite->getCapInsets()) : NineSliceSprite::create();
    copy->setZOrder(sprite->getZOrder());
    copy->setContentSize(sprite->getContentSize());
    copyPlace(*sprite, *copy);
    copy->setOpacity(sprite->getOpacity());
    copy->setColor(sprite->getColor());
    copy->setRotation(sprite->getRotation());
    return copy;
}

MenuItemSprite* MObjectUtils::copyCCMenuItemSprite(MenuItemSprite* item)
{
    if (!item)
        return nullptr;
    MenuItemSprite* const copy =
        MenuItemSprite::create(copyCCNodeChild(item->getNormalImage()), copyCCNodeChild(item->getSelectedImage()),
                               copyCCNodeChild(item->getDisabledImage()));
    copyPlace(*item, *copy);
    copy->setRotation(item->getRotation());
    // Both follow the pictures as long as nobody sets them.
    if (copy->getContentSize() != item->getContentSize())
        copy->setContentSize(item->getContentSize());
    if (copy->getColor() != item->getColor())
        copy->setColor(item->getColor());
    return copy;
}
