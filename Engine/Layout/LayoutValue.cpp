/*
 * Reads, writes and blends the animated properties of nodes, and works out what a track holds at a
 * given moment. Reading and applying use the same slots for the numbers: x and y, red, green and
 * blue, or the first one alone. Pictures travel beside the numbers. Visibility and pictures switch
 * from one value to the next, while the other properties are blended in a straight line.
 */
#include "Engine/Layout/LayoutValue.h"

#include "Engine/Menu/ControlButton.h"
#include "Engine/Menu/MenuItemImage.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"

#include <algorithm>
#include <cmath>

namespace engine
{

namespace
{

using Property = LayoutTrack::Property;

bool isSwitched(Property property)
{
    return property == Property::Visible || property == Property::Picture;
}

// A share of 0 gives `from` and 1 gives `to`; from 10 to 20, 0.25 gives 12.5. The share isn't
// clamped.
std::array<float, 3> mix(const std::array<float, 3>& from, const std::array<float, 3>& to, float share)
{
    std::array<float, 3> mixed{};
    for (size_t i = 0; i < mixed.size(); ++i)
        mixed[i] = from[i] + (to[i] - from[i]) * share;
    return mixed;
}

uint8_t toByte(float number)
{
    // Clamped before the cast, since a number outside the range of a byte would wrap: 300 becomes
    // 255, and 99.6 becomes 100.
    return static_cast<uint8_t>(std::lround(std::clamp(number, 0.f, 255.f)));
}

SpriteFrame* pictureOf(Node* node)
{
    if (const auto* sprite = dynamic_cast<Sprite*>(node))
        return sprite->getTexture() ? sprite->getDisplayFrame() : nullptr;
    if (const auto* nineSlice = dynamic_cast<NineSliceSprite*>(node))
        return nineSlice->getSpriteFrame();
    // Menu items and buttons have no picture of their own here; the question goes on to the node
    // that draws it.
    if (const auto* item = dynamic_cast<MenuItemSprite*>(node))
        return pictureOf(item->getNormalImage());
    if (const auto* button = dynamic_cast<ControlButton*>(node))
        return pictureOf(button->getBackground());
    return nullptr;
}

void show(Node* node, SpriteFrame* picture)
{
    // Without a picture the node keeps the one it shows.
    if (!picture)
        return;
    if (auto* sprite = dynamic_cast<Sprite*>(node))
        sprite->setDisplayFrame(picture);
    else if (auto* item = dynamic_cast<MenuItemImage*>(node))
        item->setNormalFrame(picture);
    else if (auto* button = dynamic_cast<ControlButton*>(node))
        show(button->getBackground(), picture);
    else if (auto* nineSlice = dynamic_cast<NineSliceSprite*>(node))
    {
        // Size and insets are put back after the change, so the new picture is stretched over the
        // same area as the old one.
        const Size size = nineSlice->getContentSize();
        const Rect insets = nineSlice->getCapInsets();
        nineSlice->setSpriteFrame(picture);
        nineSlice->setCapInsets(insets);
        nineSlice->setContentSize(size);
    }
}

}

bool LayoutValue::operator==(const LayoutValue& other) const
{
    // Pictures are equal only when they are the same frame object, and numbers only when they
    // match exactly.
    return numbers == other.numbers && picture.get() == other.picture.get();
}

LayoutValue readLayoutValue(Node* node, Property property)
{
    const auto* colored = dynamic_cast<ColorProtocol*>(node);
    switch (property)
    {
    case Property::Position:
        return {{node->getPositionX(), node->getPositionY()}, {}};
    case Property::Scale:
        return {{node->getScaleX(), node->getScaleY()}, {}};
    case Property::Rotation:
        return {{node->getRotation()}, {}};
    case Property::Visible:
        return {{node->isVisible() ? 1.f : 0.f}, {}};
    case Property::Picture:
        return {{}, pictureOf(node)};
    case Property::Opacity:
        // A node without colour and opacity reads as opaque, and below as a default Color3B.
        return {{colored ? float(colored->getOpacity()) : 255}, {}};
    case Property::Color:
        break;
    }
    const Color3B color = colored ? colored->getColor() : Color3B();
    return {{float(color.r), float(color.g), float(color.b)}, {}};
}

void applyLayoutValue(Node* node, Property property, const LayoutValue& value)
{
    const std::array<float, 3>& numbers = value.numbers;
    auto* colored = dynamic_cast<ColorProtocol*>(node);
    switch (property)
    {
    case Property::Position:
        node->setPosition(Point(numbers[0], numbers[1]));
        break;
    case Property::Scale:
        node->setScaleX(numbers[0]);
        node->setScaleY(numbers[1]);
        break;
    case Property::Rotation:
        node->setRotation(numbers[0]);
        break;
    case Property::Visible:
        // Any number but 0 shows the node.
        node->setVisible(numbers[0] != 0);
        break;
    case Property::Picture:
        show(node, value.picture);
        break;
    case Property::Opacity:
        if (colored)
            colored->setOpacity(toByte(numbers[0]));
        break;
    case Property::Color:
        if (colored)
            colored->setColor({toByte(numbers[0]), toByte(numbers[1]), toByte(numbers[2])});
        break;
    }
}

std::array<float, 3> layoutNumbersAt(const LayoutTrack& track, float time, const LayoutKey*& key)
{
    // The first key later than `time`. At exactly the time of a key, that key counts as reached,
    // and of several keys at one time the last one does.
    const auto next =
        std::upper_bound(track.keys.begin(), track.keys.end(), time,
                         [](float moment, const LayoutKey& candidate) { return moment < candidate.time; });
    // Before the first key, the first one stands in. The track must have a key, or this would read
    // past the end.
    const LayoutKey& reached = next == track.keys.begin() ? *next : *std::prev(next);
    key = &reached;
    // Values hold still before the first key and after the last, and switched properties hold
    // until the next key.
    if (next == track.keys.begin() || next == track.keys.end() || isSwitched(track.property))
        return reached.value;
    // With keys of 10 at 1 s and 20 at 3 s, 1.5 s gives a share of 0.25 and so 12.5. The divisor
    // is above zero, because `next` is later than `time` and `reached` isn't.
    return mix(reached.value, next->value, (time - reached.time) / (next->time - reached.time));
}

LayoutValue mixLayoutValues(Property property, const LayoutValue& from, const LayoutValue& to, float share)
{
    // A switched property stays at `from` for every share, even 1. The blended ones carry no
    // picture.
    return isSwitched(property) ? from : LayoutValue{mix(from.numbers, to.numbers, share), {}};
}

}
