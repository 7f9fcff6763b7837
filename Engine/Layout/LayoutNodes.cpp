/*
 * Turns the description of one layout node into a live scene node. A registered loader is asked
 * first when the layout names a class; if there is no class or the loader gives nothing, the kind
 * decides. The node then gets its content according to its real type, and last its tag, size,
 * place, turn and visibility. Placement is a function of its own because the root of an embedded
 * layout is placed again by the node that embeds it. Optional values that the layout leaves out
 * don't touch what the node already has.
 */
#include "Engine/Layout/LayoutNodes.h"

#include "Engine/Layout/LayoutPlan.h"
#include "Engine/Layout/NodeLoader.h"
#include "Engine/Menu/ControlButton.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemImage.h"
#include "Engine/Platform/Log.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Scene/ColorLayer.h"
#include "Engine/Scroll/ScrollView.h"
#include "Engine/Text/Label.h"

namespace engine
{

namespace
{

using Kind = LayoutNode::Kind;

Color3B toColor(const LayoutNode::Color& color)
{
    return {color[0], color[1], color[2]};
}

Label* makeLabel(const LayoutNode& source, float scale)
{
    return Label::create(source.text, source.font, source.fontSize * scale, source.box * scale,
                         static_cast<HorizontalAlignment>(source.align), static_cast<VerticalAlignment>(source.valign));
}

ColorLayer* makeColorLayer(const LayoutNode& source)
{
    // Without a colour the layer starts from a default Color3B, and without an opacity it is fully
    // opaque at 255.
    const Color4B start(source.color ? toColor(*source.color) : Color3B(), source.opacity.value_or(255));
    if (!source.endColor && !source.endOpacity && !source.vector)
        return ColorLayer::create(start);
    // One given value is enough for a gradient, and the others fall back. With only an end opacity
    // of 0, the layer runs from the start colour to a transparent default Color3B along (0, -1).
    const Color4B end(source.endColor ? toColor(*source.endColor) : Color3B(), source.endOpacity.value_or(255));
    return GradientLayer::create(start, end, source.vector.value_or(Point(0, -1)));
}

// Apart from labels and colour layers, which take their values at creation, the nodes come out
// bare here and dress() fills them.
Node* makeKind(const LayoutNode& source, float scale)
{
    switch (source.kind)
    {
    case Kind::Layer:
        return Layer::create();
    case Kind::ColorLayer:
        return makeColorLayer(source);
    case Kind::Sprite:
        return Sprite::create();
    case Kind::NineSlice:
        return NineSliceSprite::create();
    case Kind::Label:
        return makeLabel(source, scale);
    case Kind::Menu:
        return Menu::create();
    case Kind::MenuItem:
        return MenuItemImage::create();
    case Kind::Button:
        return ControlButton::create();
    case Kind::ScrollView:
        return ScrollView::create();
    case Kind::Node:
    // An embedded layout gets here only when it couldn't be built, so a plain node holds its
    // place.
    case Kind::Layout:
        break;
    }
    return Node::create();
}

// Null means that the kind has to decide. That is normal for a node without a class, and logged
// when the library, the loader or its node is missing.
Node* makeClass(const LayoutNode& source, const NodeLoaderLibrary* library)
{
    if (source.className.empty())
        return nullptr;
    NodeLoader* const loader = library ? library->loader(source.className) : nullptr;
    Node* const node = loader ? loader->createNode() : nullptr;
    if (!node)
        logLine(LogLevel::Error, "Layout", "no node of class %s", source.className.c_str());
    return node;
}

void dressLabel(Label& label, const LayoutNode& source, float scale)
{
    label.setFontName(source.font);
    label.setFontSize(source.fontSize * scale);
    label.setDimensions(source.box * scale);
    label.setHorizontalAlignment(static_cast<HorizontalAlignment>(source.align));
    label.setVerticalAlignment(static_cast<VerticalAlignment>(source.valign));
    label.setString(source.text);
}

void dressSprite(Sprite& sprite, const LayoutNode& source)
{
    // When no picture is found, the sprite keeps the frame it has, which matters for one that a
    // loader made. The flips are set either way.
    if (SpriteFrame* const frame = findLayoutPicture(source.picture, source.sheet))
        sprite.setDisplayFrame(frame);
    sprite.setFlipX(source.flipX);
    sprite.setFlipY(source.flipY);
}

void dressNineSlice(NineSliceSprite& nineSlice, const LayoutNode& source)
{
    SpriteFrame* const frame = findLayoutPicture(source.picture, source.sheet);
    if (!frame)
        return;
    nineSlice.setSpriteFrame(frame);
    // Insets equal to a default Rect count as not given.
    if (source.insets != Rect())
        nineSlice.setCapInsets(source.insets);
}

void dressMenuItem(MenuItem& item, const LayoutNode& source)
{
    // A loader may return a menu item without pictures, and that one takes only the enabled flag.
    // For the others, a picture that isn't found is passed on as null.
    if (auto* pictures = dynamic_cast<MenuItemImage*>(&item))
    {
        pictures->setNormalFrame(findLayoutPicture(source.picture, source.sheet));
        pictures->setSelectedFrame(findLayoutPicture(source.selectedPicture, source.sheet));
        pictures->setDisabledFrame(findLayoutPicture(source.disabledPicture, source.sheet));
    }
    item.setEnabled(source.enabled);
}

void dressButton(ControlButton& button, const LayoutNode& source, float scale)
{
    if (SpriteFrame* const frame = findLayoutPicture(source.picture, source.sheet))
        button.setBackground(NineSliceSprite::create(frame));
    if (!source.text.empty())
        button.setTitleLabel(makeLabel(source, scale));
}

// Goes by the real type of the node, not by source.kind, since a loader may return something other
// than the kind says. The first type that matches wins.
void dress(Node* node, const LayoutNode& source, float scale)
{
    if (auto* label = dynamic_cast<Label*>(node))
    {
        // A label without a class was made with all of this already.
        if (!source.className.empty())
            dressLabel(*label, source, scale);
    }
    else if (auto* sprite = dynamic_cast<Sprite*>(node))
        dressSprite(*sprite, source);
    else if (auto* nineSlice = dynamic_cast<NineSliceSprite*>(node))
        dressNineSlice(*nineSlice, source);
    else if (auto* item = dynamic_cast<MenuItem*>(node))
        dressMenuItem(*item, source);
    else if (auto* button = dynamic_cast<ControlButton*>(node))
        dressButton(*button, source, scale);
    else if (auto* scroll = dynamic_cast<ScrollView*>(node))
        scroll->setDirection(source.horizontal ? ScrollDirection::Horizontal : ScrollDirection::Vertical);

    // Outside the chain, so that nodes without a branch of their own, such as layers from a
    // loader, get their colour and opacity too.
    auto* const colored = dynamic_cast<ColorProtocol*>(node);
    if (colored && source.color)
        colored->setColor(toColor(*source.color));
    if (colored && source.opacity)
        colored->setOpacity(*source.opacity);
}

}

Node* makeLayoutNode(const LayoutNode& source, float scale, const NodeLoaderLibrary* library)
{
    Node* node = makeClass(source, library);
    if (!node)
        node = makeKind(source, scale);
    dress(node, source, scale);
    node->setPosition(Point()); // a new menu stands in the middle of the window
    // Comes after the reset, so a position in the layout wins; without one the node stays at the
    // origin.
    placeLayoutNode(node, source, scale);
    return node;
}

void placeLayoutNode(Node* node, const LayoutNode& source, float scale)
{
    node->setTag(source.tag);
    if (source.size)
    {
        // 100 x 50 at a scale of 2 becomes 200 x 100. A scroll view takes this size for its view
        // as well as for its content.
        const Size size = *source.size * scale;
        if (auto* scroll = dynamic_cast<ScrollView*>(node))
            scroll->setViewSize(size);
        node->setContentSize(size);
    }
    if (source.anchor)
    {
        // A layer counts its anchor only where the file gives one.
        node->setAnchorPoint(*source.anchor);
        node->setIgnoreAnchor(false);
    }
    if (source.position)
        node->setPosition(*source.position * scale);
    // These are ratios, so `scale` stays out of them. The lengths inside the node are multiplied
    // already and would grow twice.
    if (source.scale)
    {
        node->setScaleX(source.scale->x);
        node->setScaleY(source.scale->y);
    }
    if (source.rotation)
        node->setRotation(*source.rotation);
    if (source.visible)
        node->setVisible(*source.visible);
}

}
