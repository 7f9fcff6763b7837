#pragma once

#include "Engine/Base/Geometry.h"

#include <array>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine
{

/// One value of one property at one moment of a sequence.
struct LayoutKey
{
    float time = 0;                  ///< seconds
    std::array<float, 3> value = {}; ///< as many as the property has; 0 or 1 for `visible`
    std::string picture;             ///< for `picture` only
};

/// How one property of one node changes during one sequence. Keys are in order of time, and there is at least one.
struct LayoutTrack
{
    enum class Property
    {
        Position,
        Scale,
        Rotation,
        Opacity,
        Color,
        Visible,
        Picture
    };

    int sequence = 0; ///< index into LayoutDocument::sequences
    Property property = Property::Position;
    std::vector<LayoutKey> keys;
};

/// A node of a layout as its file describes it. What the file leaves out stays as a new node of the kind has it.
struct LayoutNode
{
    enum class Kind
    {
        Node,
        Layer,
        ColorLayer,
        Sprite,
        NineSlice,
        Label,
        Menu,
        MenuItem,
        Button,
        ScrollView,
        Layout
    };
    using Color = std::array<uint8_t, 3>;

    Kind kind = Kind::Node;
    int tag = -1;
    std::string className; ///< of a registered loader
    std::string member;    ///< "root.name" names a member of the root, any other one of the owner
    std::string selector;  ///< likewise

    std::optional<Point> position, anchor, scale;
    std::optional<Size> size;
    std::optional<float> rotation; ///< degrees clockwise
    std::optional<bool> visible;
    std::optional<uint8_t> opacity;
    std::optional<Color> color;

    std::string picture, sheet; ///< a frame or file; the sheet that has the frame
    std::string selectedPicture, disabledPicture;
    bool flipX = false, flipY = false;
    bool enabled = true;
    Rect insets;

    std::string text, font;
    float fontSize = 20;
    Size box;
    int align = 1, valign = 1; ///< 0 left or top, 1 centre, 2 right or bottom

    bool horizontal = false; ///< direction of a scroll view
    std::string file;        ///< of an embedded layout

    std::optional<Color> endColor; ///< with one of these three a colour layer is a gradient
    std::optional<uint8_t> endOpacity;
    std::optional<Point> vector;

    std::vector<LayoutTrack> tracks;
    std::vector<LayoutNode> children; ///< in drawing order
};

struct LayoutSequence
{
    std::string name;
    float duration = 0; ///< seconds
    bool loop = false;
};

/// An interface layout as its compiled file (MessagePack) holds it, checked as a whole.
struct LayoutDocument
{
    LayoutNode root;
    std::vector<LayoutSequence> sequences;
    int autoSequence = -1; ///< index; -1 = none
    Size canvas;           ///< that the file was drawn for; zero = not told

    /// What becomes of members, kinds and animated properties that this version doesn't know.
    enum class Unknown
    {
        Refuse,
        Skip ///< a node of an unknown kind is a plain one
    };

    /// False for anything that no layout may contain; `problem` then says what and where.
    static bool parse(std::string_view bytes, LayoutDocument& into, std::string& problem,
                      Unknown unknown = Unknown::Refuse);
};

}
