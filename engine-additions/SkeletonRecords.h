#pragma once

#include "engine-additions/MSSerialize.h"

#include <array>
#include <cstdint>
#include <string>
#include <utility>
#include <vector>

// What a binary skeleton file ("skeleton.zkb") holds, as it stands there: times in frames, places in the armature's
// space with y down, angles in degrees clockwise.

/// Place, skew and scale of a skeleton part.
class TransformRecord : public MSSerialize
{
public:
    float x = 0;
    float y = 0;
    float skewX = 0;
    float skewY = 0;
    float scaleX = 1;
    float scaleY = 1;

    MSBufWrapper& Save(MSBufWrapper& buffer) const override;
    bool Load(MSBufWrapper& buffer) override;
};

/// The point around which a picture turns, from its top left.
class PivotRecord : public MSSerialize
{
public:
    float x = 0;
    float y = 0;

    MSBufWrapper& Save(MSBufWrapper& buffer) const override;
    bool Load(MSBufWrapper& buffer) override;
};

/// Offsets (0 to 255) and factors for the colours of a frame.
class ColorTransformRecord : public MSSerialize
{
public:
    // Alpha, red, green, blue.
    std::array<float, 4> offsets{0, 0, 0, 0};
    std::array<float, 4> multipliers{1, 1, 1, 1};

    MSBufWrapper& Save(MSBufWrapper& buffer) const override;
    bool Load(MSBufWrapper& buffer) override;
};

/// One bone: its parent and place.
class BoneRecord : public MSSerialize
{
public:
    std::string name;
    std::string parent; ///< empty for a root
    float length = 0;
    int32_t scaleMode = 0;
    bool fixedRotation = false;
    TransformRecord global;

    MSBufWrapper& Save(MSBufWrapper& buffer) const override;
    bool Load(MSBufWrapper& buffer) override;
};

/// One picture of a slot, or an armature of the same skeleton.
class DisplayRecord : public MSSerialize
{
public:
    std::string name;
    std::string type;
    TransformRecord transform;
    PivotRecord pivot;

    MSBufWrapper& Save(MSBufWrapper& buffer) const override;
    bool Load(MSBufWrapper& buffer) override;
};

/// One slot: its bone, order and pictures.
class SlotRecord : public MSSerialize
{
public:
    std::string name;
    std::string parent; ///< a bone
    float zOrder = 0;
    std::string blendMode;
    std::vector<DisplayRecord> displays;

    MSBufWrapper& Save(MSBufWrapper& buffer) const override;
    bool Load(MSBufWrapper& buffer) override;
};

/// One skin: the slots that it fills.
class SkinRecord : public MSSerialize
{
public:
    std::string name;
    std::vector<SlotRecord> slots;

    MSBufWrapper& Save(MSBufWrapper& buffer) const override;
    bool Load(MSBufWrapper& buffer) override;
};

/// One frame of an animation with its event and sound.
class FrameRecord : public MSSerialize
{
public:
    float duration = 0;
    std::string action;
    std::string event;
    std::string sound;

    MSBufWrapper& Save(MSBufWrapper& buffer) const override;
    bool Load(MSBufWrapper& buffer) override;
};

/// One key frame in the movement of a bone.
class TransformFrameRecord : public FrameRecord
{
public:
    bool visible = true;
    float tweenEasing = 0; ///< NaN: no movement to the next frame
    int32_t tweenRotate = 0;
    int32_t displayIndex = 0;
    float zOrder = 0;
    TransformRecord global;
    PivotRecord pivot;
    bool hasColor = false;
    ColorTransformRecord color; ///< in the file only when there is one

    MSBufWrapper& Save(MSBufWrapper& buffer) const override;
    bool Load(MSBufWrapper& buffer) override;
};

/// The movement of one bone in an animation.
class TransformTimelineRecord : public MSSerialize
{
public:
    std::vector<TransformFrameRecord> frames;
    float scale = 1;
    float offset = 0;

    MSBufWrapper& Save(MSBufWrapper& buffer) const override;
    bool Load(MSBufWrapper& buffer) override;
};

/// One animation: its timing, frames and timelines.
class AnimationRecord : public MSSerialize
{
public:
    std::string name;
    int32_t loop = 0; ///< rounds; 0 = for ever
    float fadeInTime = 0;
    float duration = 0;
    float scale = 1;
    float tweenEasing = 0; ///< NaN: none
    std::vector<FrameRecord> frames;
    /// Each with its bone. Of two for the same bone the later one counts.
    std::vector<std::pair<std::string, TransformTimelineRecord>> timelines;

    MSBufWrapper& Save(MSBufWrapper& buffer) const override;
    bool Load(MSBufWrapper& buffer) override;
};

/// One armature: its bones, skins and animations.
class ArmatureRecord : public MSSerialize
{
public:
    std::string name;
    std::vector<BoneRecord> bones;
    std::vector<SkinRecord> skins;
    std::vector<AnimationRecord> animations;

    MSBufWrapper& Save(MSBufWrapper& buffer) const override;
    bool Load(MSBufWrapper& buffer) override;
};

/// A whole skeleton file.
class SkeletonRecord : public MSSerialize
{
public:
    std::string name;
    uint32_t frameRate = 24; ///< frames a second
    std::vector<ArmatureRecord> armatures;

    MSBufWrapper& Save(MSBufWrapper& buffer) const override;
    bool Load(MSBufWrapper& buffer) override;
};
