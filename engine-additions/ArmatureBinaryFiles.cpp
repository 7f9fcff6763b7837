/*
 * Turns binary skeleton and atlas records into the engine's armature objects. loadSkeletonFileBin
 * fills a record, and armatureOf, animationOf, slotOf and frameOf each copy one level of it.
 * Durations are counted in frames in the records and in seconds afterwards, so the frame rate is
 * handed down to animationOf. Cues of the animation's own frames and of the bones' timelines end
 * up in one list, sorted by time.
 */
#include "engine-additions/ArmatureBinaryFiles.h"

#include "Engine/Render/Texture.h"
#include "Engine/Skeleton/ArmatureData.h"
#include "engine-additions/SkeletonRecords.h"
#include "engine-additions/TextureAtlasRecord.h"

#include <algorithm>
#include <cmath>

namespace
{
engine::ArmatureTransform transformOf(const TransformRecord& record)
{
    return {{record.x, record.y}, {record.skewX, record.skewY}, {record.scaleX, record.scaleY}};
}

/// Frames to seconds.
float seconds(float frames, float frameRate)
{
    // NaN, infinite, zero and negative lengths all become 0, so that none of them spoils the
    // running sum of start times. 12 frames at a rate of 24 are 0.5 seconds.
    return std::isfinite(frames) && frames > 0 ? frames / frameRate : 0;
}

engine::ArmatureSlotData slotOf(const SlotRecord& record)
{
    engine::ArmatureSlotData slot;
    slot.name = record.name;
    slot.bone = record.parent;
    slot.blendMode = record.blendMode;
    slot.zOrder = record.zOrder;
    for (const DisplayRecord& display : record.displays)
        slot.displays.push_back({display.name,
                                 display.type == "armature",
                                 transformOf(display.transform),
                                 {display.pivot.x, display.pivot.y}});
    return slot;
}

// A frame without event, sound and action leaves no cue. The bone is empty for the animation's own
// frames; otherwise it names the timeline, and animationOf finds a bone's cues again by it.
void addCue(engine::ArmatureAnimationData& animation, const FrameRecord& frame, float time, const std::string& bone)
{
    if (!frame.event.empty() || !frame.sound.empty() || !frame.action.empty())
        animation.cues.push_back({time, frame.event, frame.sound, frame.action, bone});
}

engine::ArmatureFrame frameOf(const TransformFrameRecord& record)
{
    engine::ArmatureFrame frame;
    frame.visible = record.visible;
    // NaN as easing marks a frame that holds still until the next one. It must not get into the
    // easing itself, which becomes 0 then.
    frame.tween = !std::isnan(record.tweenEasing);
    frame.easing = frame.tween ? record.tweenEasing : 0;
    frame.turns = record.tweenRotate;
    frame.display = record.displayIndex;
    frame.zOrder = record.zOrder;
    frame.transform = transformOf(record.global);
    // The remainder moves each entry one place down: 0, 1 and 2 take entries 1, 2 and 3, and 3
    // takes entry 0.
    for (size_t i = 0; i < 4; ++i)
    {
        // The file has alpha first.
        frame.colorFactor[i] = record.color.multipliers[(i + 1) % 4];
        frame.colorOffset[i] = record.color.offsets[(i + 1) % 4];
    }
    return frame;
}

engine::ArmatureAnimationData animationOf(const AnimationRecord& record, float frameRate)
{
    engine::ArmatureAnimationData animation;
    animation.name = record.name;
    animation.rounds = record.loop;
    animation.fadeIn = record.fadeInTime;
    animation.duration = seconds(record.duration, frameRate);
    // Any other scale leaves the stretch as it is in new animation data.
    if (std::isfinite(record.scale) && record.scale > 0)
        animation.stretch = record.scale;

    float time = 0;
    // A frame starts where the ones before it end: after frames of 6 and 12 at a rate of 24, the
    // third starts at 0.75 seconds.
    for (const FrameRecord& frame : record.frames)
    {
        addCue(animation, frame, time, "");
        time += seconds(frame.duration, frameRate);
    }
    for (const auto& [bone, timeline] : record.timelines)
    {
        // Should a bone's timeline come again, the later one replaces the earlier one, its frames
        // here and its cues below.
        std::vector<engine::ArmatureFrame>& frames = animation.frames[bone];
        frames.clear();
        std::erase_if(animation.cues, [&name = bone](const engine::ArmatureCue& cue) { return cue.bone == name; });
        time = 0;
        for (const TransformFrameRecord& each : timeline.frames)
        {
            addCue(animation, each, time, bone);
            // A frame that doesn't tween has easing 0 too and so takes the animation's easing, but
            // its tween stays false.
            frames.push_back(frameOf(each));
            // The animation's easing is for frames without one of their own.
            if (frames.back().easing == 0 && std::isfinite(record.tweenEasing))
                frames.back().easing = record.tweenEasing;
            frames.back().time = time;
            frames.back().duration = seconds(each.duration, frameRate);
            // The sum needs the frame's own length; only after the loop does the last frame get
            // what is left. In an animation of 1 second, a last frame that starts at 0.75 gets
            // 0.25, and one that starts past the end gets 0.
            time += frames.back().duration;
        }
        // The last frame lasts until the end.
        if (!frames.empty())
            frames.back().duration = std::max(0.0f, animation.duration - frames.back().time);
    }
    // Cues were added timeline by timeline. The stable sort keeps that order among cues of the
    // same time, with the animation's own before those of the bones.
    std::stable_sort(animation.cues.begin(), animation.cues.end(),
                     [](const auto& one, const auto& other) { return one.time < other.time; });
    return animation;
}

engine::ArmatureData armatureOf(const ArmatureRecord& record, float frameRate)
{
    engine::ArmatureData armature;
    armature.name = record.name;
    for (const BoneRecord& bone : record.bones)
        armature.bones.push_back({bone.name, bone.parent, transformOf(bone.global)});
    // Only the first skin counts; without one the armature has bones and animations but no slots.
    if (!record.skins.empty())
        for (const SlotRecord& slot : record.skins.front().slots)
            armature.slots.push_back(slotOf(slot));
    for (const AnimationRecord& animation : record.animations)
        armature.animations.push_back(animationOf(animation, frameRate));
    return armature;
}
}

engine::ArmatureSkeleton* loadSkeletonFileBin(const std::string& path)
{
    SkeletonRecord record;
    if (!record.LoadBinFile(path.c_str()))
        return nullptr;
    auto* const skeleton = engine::autoreleased(new engine::ArmatureSkeleton);
    skeleton->name = record.name;
    // At least 1, because seconds() divides by it.
    const float frameRate = std::max(1.0f, static_cast<float>(record.frameRate));
    for (const ArmatureRecord& armature : record.armatures)
        skeleton->armatures.push_back(armatureOf(armature, frameRate));

    // Pictures that take another's place lie with their top left corner on the bone.
    for (const engine::ArmatureData& armature : skeleton->armatures)
        for (const engine::ArmatureSlotData& slot : armature.slots)
            for (const engine::ArmatureDisplayData& display : slot.displays)
                skeleton->pivots[display.name] = {};
    return skeleton;
}

engine::ArmatureAtlas* loadTextureAtlasFileBin(const std::string& path)
{
    TextureAtlasRecord record;
    if (!record.LoadBinFile(path.c_str()))
        return nullptr;
    auto* const atlas = engine::autoreleased(new engine::ArmatureAtlas);
    atlas->name = record.name;
    // The picture lies beside the atlas: "ui/hero.bin" with "hero.png" gives "ui/hero.png".
    // Without a slash, rfind answers npos, which wraps to 0 when 1 is added, and the folder is
    // empty.
    atlas->picture = path.substr(0, path.rfind('/') + 1) + record.imagePath;
    for (const auto& [name, region] : record.regions)
        atlas->regions[name] = {static_cast<float>(region.x), static_cast<float>(region.y),
                                static_cast<float>(region.width), static_cast<float>(region.height)};
    return atlas;
}
