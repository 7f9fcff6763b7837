#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Object.h"

#include <array>
#include <map>
#include <string>
#include <utility>
#include <vector>

namespace engine
{

class Texture;

/// Red, green, blue and alpha, each 0 to 255.
using SkeletonColor = std::array<float, 4>;

/// A named picture of a skeleton's atlas, as a part of a texture.
struct SkeletonRegion
{
    Ref<Texture> texture;
    Rect pixels;          ///< in the texture, from its top left; the size is that of the upright picture
    bool rotated = false; ///< stored turned 90 degrees clockwise

    /// The texture coordinate of a place in the upright picture, in shares from its top left.
    Point at(const Point& place) const;
};

/// A bone at rest. Angles are degrees, counter-clockwise, lengths points.
struct BoneData
{
    std::string name;
    int parent = -1; ///< index of an earlier bone; -1 = none
    Point position;
    float rotation = 0;
    Point scale{1, 1};
};

/// What a slot can show or mark.
struct SkeletonAttachment
{
    enum class Kind
    {
        Region,
        Mesh,
        BoundingBox,
        Clipping
    };

    /// Pulls a vertex along with a bone. The shares of one vertex add up to 1.
    struct Pull
    {
        int bone = 0;
        Point position; ///< in the bone's space
        float share = 1;
    };

    Kind kind = Kind::Region;
    std::string name;
    SkeletonColor color{255, 255, 255, 255};
    SkeletonRegion region; ///< of regions and meshes
    Size size;             ///< of regions and meshes, before `scale`

    // A region's place in the space of its slot's bone.
    Point position;
    float rotation = 0;
    Point scale{1, 1};

    // The outline of all other kinds.
    std::vector<std::vector<Pull>> vertices;
    std::vector<Point> corners;      ///< of a mesh: the place of each vertex in the region, 0 to 1 from its top left
    std::vector<uint16_t> triangles; ///< of a mesh: three vertices each
    int lastClippedSlot = -1;        ///< of a clipping outline: index of the slot up to which it cuts; -1 = all
};

struct SlotData
{
    std::string name;
    int bone = 0;
    std::string attachment; ///< shown at rest; empty = none
    SkeletonColor color{255, 255, 255, 255};
    bool additive = false;
};

/// A named set of attachments. Each belongs to one slot and is found there by its name.
struct SkeletonSkin
{
    std::string name;
    std::map<std::pair<int, std::string>, SkeletonAttachment> attachments; ///< by slot index and name

    SkeletonAttachment* attachment(int slot, const std::string& name);
    SkeletonAttachment* firstAttachment(int slot);
};

/// Tells listeners of a moment in an animation.
struct SkeletonEvent
{
    std::string name;
    int number = 0;
    float amount = 0;
    std::string text;
};

/// How a value goes from one key to the next: a Bezier curve from (0, 0) to (1, 1).
struct SkeletonEase
{
    enum class Kind
    {
        Linear,
        Stepped,
        Curve
    };

    Kind kind = Kind::Linear;
    Point first, second; ///< control points of a curve

    /// Share of the way done after that share of the time.
    float at(float share) const;
};

/// Movement of one bone or colour of one slot. Values are added to the rest pose; scales multiply it, colours replace
/// it.
struct SkeletonTimeline
{
    enum class Property
    {
        Rotation,
        Position,
        Scale,
        Color
    };

    struct Key
    {
        float time = 0; ///< seconds
        std::array<float, 4> value{};
        SkeletonEase ease;
    };

    Property property = Property::Rotation;
    int target = 0; ///< index of the bone or slot
    std::vector<Key> keys;
};

/// Which attachment a slot shows.
struct AttachmentTimeline
{
    struct Key
    {
        float time = 0;
        std::string attachment; ///< empty = none
    };

    int slot = 0;
    std::vector<Key> keys;
};

/// Bends the vertices of one attachment.
struct BendTimeline
{
    struct Key
    {
        float time = 0;
        std::vector<Point> offsets; ///< one for each vertex, in the space of the slot's bone
        SkeletonEase ease;
    };

    int slot = 0;
    std::string attachment;
    std::vector<Key> keys;
};

struct DrawOrderKey
{
    float time = 0;
    std::vector<int> slots; ///< all slot indices, from back to front
};

struct EventKey
{
    float time = 0;
    SkeletonEvent event;
};

/// One animation of a skeleton. Keys are in order of time.
class Animation : public Object
{
public:
    std::string name;
    float duration = 0; ///< seconds
    std::vector<SkeletonTimeline> timelines;
    std::vector<AttachmentTimeline> attachments;
    std::vector<BendTimeline> bends;
    std::vector<DrawOrderKey> drawOrder;
    std::vector<EventKey> events;
};

/// All that a skeleton file says, whatever its format: bones (parents first), slots (from back to front), skins,
/// animations.
class SkeletonData : public Object
{
public:
    std::vector<BoneData> bones;
    std::vector<SlotData> slots;
    std::vector<SkeletonSkin> skins; ///< the first is always worn
    std::vector<Ref<Animation>> animations;
    float mix = 0; ///< seconds in which one animation fades into the next

    int boneIndex(const std::string& name) const; ///< -1 = none, as below
    int slotIndex(const std::string& name) const;
    SkeletonSkin* skin(const std::string& name);
    Animation* animation(const std::string& name) const;
};

}
