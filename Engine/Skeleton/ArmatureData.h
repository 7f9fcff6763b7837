#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Object.h"

#include <array>
#include <map>
#include <string>
#include <vector>

namespace engine
{

class Texture;

/// Place of an armature part: y points down, angles are degrees clockwise.
struct ArmatureTransform
{
    Point position;
    Point skew; ///< both alike for a plain rotation
    Point scale{1, 1};
};

struct ArmatureBoneData
{
    std::string name;
    std::string parent; ///< empty = none
    ArmatureTransform transform;
};

/// One of the things that a slot can show: a picture, or another armature of the skeleton.
struct ArmatureDisplayData
{
    std::string name;
    bool isArmature = false;
    ArmatureTransform transform;
    Point pivot; ///< points from the picture's top left
};

struct ArmatureSlotData
{
    std::string name;
    std::string bone;
    float zOrder = 0;
    bool additive = false;
    std::vector<ArmatureDisplayData> displays;
};

/// One moment in the movement of a bone.
struct ArmatureFrame
{
    float time = 0;     ///< seconds from the start
    float duration = 0; ///< seconds
    bool visible = true;
    bool tween = true; ///< moves on to the next frame; false = jumps there
    float easing = 0;  ///< -1 to 0 slow start, 0 even, 0 to 1 slow end
    int turns = 0;     ///< whole turns on the way to the next frame
    int display = 0;   ///< index of what the slots show; below 0 = nothing
    float zOrder = 0;
    ArmatureTransform transform;
    std::array<float, 4> colorFactor{1, 1, 1, 1}; ///< red, green, blue, alpha
    std::array<float, 4> colorOffset{};           ///< the same, 0 to 255
    std::string event;
};

struct ArmatureAnimationData
{
    std::string name;
    int rounds = 0; ///< 0 = for ever
    float fadeIn = 0;
    float duration = 0;                                      ///< seconds, as above
    std::vector<std::pair<float, std::string>> events;       ///< by time
    std::map<std::string, std::vector<ArmatureFrame>> bones; ///< bones without an entry are hidden
};

struct ArmatureData
{
    std::string name;
    std::vector<ArmatureBoneData> bones; ///< parents first
    std::vector<ArmatureSlotData> slots;
    std::vector<ArmatureAnimationData> animations;
};

/// A skeleton file, whatever its format: several armatures that can show each other.
class ArmatureSkeleton : public Object
{
public:
    std::string name;
    std::vector<ArmatureData> armatures;
};

/// A picture with named regions.
class ArmatureAtlas : public Object
{
public:
    std::string name;
    std::string picture;                 ///< path
    std::map<std::string, Rect> regions; ///< pixels from the picture's top left
};

}
