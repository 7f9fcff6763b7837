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

/// Place of an armature part: y points down, angles are degrees clockwise.
struct ArmatureTransform
{
    Point position;
    Point skew; ///< turn of the y axis and of the x axis; both alike for a plain rotation
    Point scale{1, 1};

    /// The place of a part that is given in this one's space. Parts pass on their scale to positions alone.
    ArmatureTransform apply(const ArmatureTransform& inner) const;
    /// The way back: what `apply` turns into the outer place.
    ArmatureTransform relative(const ArmatureTransform& outer) const;
    /// A share of the way to another place, turning the shorter way round and so many whole turns beside it.
    ArmatureTransform towards(const ArmatureTransform& other, float share, int turns = 0) const;
};

struct ArmatureBoneData
{
    std::string name;
    std::string parent;          ///< empty = none
    ArmatureTransform transform; ///< in the parent's space, once settled
    int parentIndex = -1;        ///< once settled
};

/// One of the things that a slot can show: a picture, or another armature of the skeleton.
struct ArmatureDisplayData
{
    std::string name;
    bool isArmature = false;
    ArmatureTransform transform; ///< in the bone's space
    Point pivot;                 ///< points from the picture's top left
};

struct ArmatureSlotData
{
    std::string name;
    std::string bone;
    std::string blendMode; ///< "add", "multiply" and "screen"; all others draw as usual
    float zOrder = 0;
    std::vector<ArmatureDisplayData> displays;
    int boneIndex = -1; ///< once settled
};

/// One moment in the movement of a bone.
struct ArmatureFrame
{
    float time = 0;     ///< seconds from the start
    float duration = 0; ///< seconds
    bool visible = true;
    bool tween = true;                            ///< moves on to the next frame; false = jumps there
    float easing = 0;                             ///< below 0 a slow start, above 0 a slow end, down to -1 and up to 1
    int turns = 0;                                ///< whole turns on the way to the next frame
    int display = 0;                              ///< index of what the slots show; below 0 = nothing
    float zOrder = 0;                             ///< added to that of the slots
    ArmatureTransform transform;                  ///< in the parent's space, once settled
    std::array<float, 4> colorFactor{1, 1, 1, 1}; ///< red, green, blue, alpha
    std::array<float, 4> colorOffset{0, 0, 0, 0}; ///< the same, added after, 0 to 255
};

/// What happens at a moment of an animation. Each text may be empty.
struct ArmatureCue
{
    float time = 0;
    std::string event; ///< for listeners
    std::string sound; ///< likewise
    /// The animation that begins: on the armatures that the bone shows, or without a bone on this one.
    std::string action;
    std::string bone;
};

struct ArmatureAnimationData
{
    std::string name;
    int rounds = 0; ///< 0 = for ever
    float fadeIn = 0;
    float duration = 0;                                       ///< seconds, as above
    float stretch = 1;                                        ///< how many times as long a round takes
    std::vector<ArmatureCue> cues;                            ///< by time
    std::map<std::string, std::vector<ArmatureFrame>> frames; ///< by bone; bones without any are hidden
};

struct ArmatureData
{
    std::string name;
    std::vector<ArmatureBoneData> bones;
    std::vector<ArmatureSlotData> slots;
    std::vector<ArmatureAnimationData> animations;

    /// Files give all places in the armature's space, and bones in any order. Puts parents first and brings bones and
    /// frames into their parents' space. False when a bone is missing or is its own ancestor.
    bool settle();

    int boneIndex(const std::string& name) const; ///< -1 = none
    const ArmatureAnimationData* animation(const std::string& name) const;

private:
    bool orderBones();
    void settleFrames(ArmatureAnimationData& animation) const;
    ArmatureTransform unsettledPlace(const ArmatureAnimationData& animation, int bone, float time) const;
};

/// A skeleton file, whatever its format: several armatures that can show each other.
class ArmatureSkeleton : public Object
{
public:
    std::string name;
    std::vector<ArmatureData> armatures;
    std::map<std::string, Point> pivots; ///< of pictures, by name, for those who replace them

    const ArmatureData* armature(const std::string& name) const;
};

/// A picture with named regions.
class ArmatureAtlas : public Object
{
public:
    std::string name;
    std::string picture;                 ///< path
    std::map<std::string, Rect> regions; ///< pixels from the picture's top left
    Ref<Texture> texture;                ///< the factory loads it
};

/// The place on the way from a frame to the next one at a time of the animation.
ArmatureTransform armatureTransformAt(const std::vector<ArmatureFrame>& frames, float time);
const ArmatureFrame& armatureFrameAt(const std::vector<ArmatureFrame>& frames, float time);

}
