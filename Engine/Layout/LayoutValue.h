#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Layout/LayoutDocument.h"

#include <array>
#include <string>

namespace engine
{

class Node;
class SpriteFrame;

/// What an animated property of a node holds at a moment.
struct LayoutValue
{
    std::array<float, 3> numbers{};
    Ref<SpriteFrame> picture;

    bool operator==(const LayoutValue& other) const;
};

/// The property as the node has it now.
LayoutValue readLayoutValue(Node* node, LayoutTrack::Property property);

/// Does nothing on a node without such a property.
void applyLayoutValue(Node* node, LayoutTrack::Property property, const LayoutValue& value);

/// The numbers of a track at a time, in seconds. Before the first key and after the last they stand still.
/// `key` is the last key that was reached.
std::array<float, 3> layoutNumbersAt(const LayoutTrack& track, float time, const LayoutKey*& key);

/// A share of the way from one value to another. Pictures and visibility stay at the first.
LayoutValue mixLayoutValues(LayoutTrack::Property property, const LayoutValue& from, const LayoutValue& to,
                            float share);

}
