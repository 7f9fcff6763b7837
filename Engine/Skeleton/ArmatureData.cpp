/*
 * Brings the places of an armature file into their parents' spaces, then answers where a bone is
 * at a given time. ArmatureData::settle does the first in a fixed order: sort the bones, make them
 * local, link the slots, then convert the frames of each animation. armatureTransformAt does the
 * second, picking a frame by time and moving from it towards the next. Lookups by name give
 * pointers into the vectors, which hold only while those vectors stay unchanged.
 */
#include "Engine/Skeleton/ArmatureData.h"

#include "Engine/Render/Texture.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace engine
{

namespace
{

constexpr float pi = std::numbers::pi_v<float>;

AffineTransform matrixOf(const ArmatureTransform& transform)
{
    const Point skew = transform.skew * (pi / 180);
    const Point& scale = transform.scale;
    return {std::cos(skew.y) * scale.x, std::sin(skew.y) * scale.x, -std::sin(skew.x) * scale.y,
            std::cos(skew.x) * scale.y, transform.position.x,       transform.position.y};
}

float eased(float share, float easing)
{
    // At share 0.5 an easing of -1 gives about 0.29 and 1 gives about 0.71; -0.5 goes only half as
    // far from the straight line, to about 0.40. With 0 the share stays as it is.
    const float curve = easing < 0 ? 1 - std::cos(share * pi / 2) : std::sin(share * pi / 2);
    return share + (curve - share) * std::min(1.f, std::abs(easing));
}

template <class Named> const Named* find(const std::vector<Named>& list, const std::string& name)
{
    const auto found = std::find_if(list.begin(), list.end(), [&](const Named& member) { return member.name == name; });
    return found == list.end() ? nullptr : &*found;
}

}

ArmatureTransform ArmatureTransform::apply(const ArmatureTransform& inner) const
{
    return {matrixOf(*this).apply(inner.position), skew + inner.skew, inner.scale};
}

ArmatureTransform ArmatureTransform::relative(const ArmatureTransform& outer) const
{
    return {matrixOf(*this).inverse().apply(outer.position), outer.skew - skew, outer.scale};
}

ArmatureTransform ArmatureTransform::towards(const ArmatureTransform& other, float share, int turns) const
{
    // The remainder lies within -180 to 180: from 350 to 10 it is 20, not -340, so half way is
    // 360. With one turn the way is 380, and half of it ends at 540.
    const auto turned = [&](float from, float to)
    { return from + (std::remainder(to - from, 360.f) + static_cast<float>(turns) * 360) * share; };
    return {position + (other.position - position) * share,
            {turned(skew.x, other.skew.x), turned(skew.y, other.skew.y)},
            scale + (other.scale - scale) * share};
}

const ArmatureFrame& armatureFrameAt(const std::vector<ArmatureFrame>& frames, float time)
{
    // The frame before the first later one is current: with frames at 0 and 0.5, a time of 0.5
    // gives the second already. Frames must be sorted by time and not empty; ahead of the first
    // frame, the first one counts.
    const auto next = std::upper_bound(frames.begin(), frames.end(), time,
                                       [](float moment, const ArmatureFrame& frame) { return moment < frame.time; });
    return next == frames.begin() ? *next : *std::prev(next);
}

ArmatureTransform armatureTransformAt(const std::vector<ArmatureFrame>& frames, float time)
{
    const ArmatureFrame& frame = armatureFrameAt(frames, time);
    // The last frame has no successor to move to, so the step to the next element below stays
    // inside the vector.
    if (&frame == &frames.back() || !frame.tween || frame.duration <= 0 || time <= frame.time)
        return frame.transform;

    const float share = eased(std::min(1.f, (time - frame.time) / frame.duration), frame.easing);
    return frame.transform.towards((&frame + 1)->transform, share, frame.turns);
}

int ArmatureData::boneIndex(const std::string& boneName) const
{
    const ArmatureBoneData* const bone = find(bones, boneName);
    return bone ? static_cast<int>(bone - bones.data()) : -1;
}

const ArmatureAnimationData* ArmatureData::animation(const std::string& animationName) const
{
    return find(animations, animationName);
}

const ArmatureData* ArmatureSkeleton::armature(const std::string& armatureName) const
{
    return find(armatures, armatureName);
}

bool ArmatureData::orderBones()
{
    std::vector<ArmatureBoneData> ordered;
    std::vector<ArmatureBoneData> waiting = std::move(bones);
    while (!waiting.empty())
    {
        // Each pass takes the bones whose parent is ordered already: with wing listed before its
        // parent body, the first pass takes body and the second wing, with parentIndex 0. A pass
        // that takes none means a missing parent or a circle, and bones is left empty.
        const size_t before = waiting.size();
        std::erase_if(waiting,
                      [&](const ArmatureBoneData& bone)
                      {
                          const ArmatureBoneData* const parent = find(ordered, bone.parent);
                          if (!bone.parent.empty() && !parent)
                              return false;
                          // Worked out before push_back, which may move the storage and leave
                          // parent dangling.
                          const int parentIndex = parent ? static_cast<int>(parent - ordered.data()) : -1;
                          ordered.push_back(bone);
                          ordered.back().parentIndex = parentIndex;
                          return true;
                      });
        if (waiting.size() == before)
            return false;
    }
    bones = std::move(ordered);
    return true;
}

bool ArmatureData::settle()
{
    if (!orderBones())
        return false;
    // Backwards, so that a child is converted while its parent's transform still stands in the
    // armature's space.
    for (auto bone = bones.rbegin(); bone != bones.rend(); ++bone)
    {
        if (bone->parentIndex >= 0)
            bone->transform = bones[static_cast<size_t>(bone->parentIndex)].transform.relative(bone->transform);
    }
    for (ArmatureSlotData& slot : slots)
    {
        slot.boneIndex = boneIndex(slot.bone);
        if (slot.boneIndex < 0)
            return false;
    }
    for (ArmatureAnimationData& animation : animations)
    {
        for (const auto& [bone, frames] : animation.frames)
        {
            if (boneIndex(bone) < 0)
                return false;
        }
        std::erase_if(animation.frames, [](const auto& entry) { return entry.second.empty(); });
        // Needs the bones to be local by now: a parent without frames gets its place from its
        // resting transform.
        settleFrames(animation);
    }
    return true;
}

/// Where a bone is in the armature's space while its frames are still given there.
ArmatureTransform ArmatureData::unsettledPlace(const ArmatureAnimationData& animation, int bone, float time) const
{
    if (bone < 0)
        return {};
    const ArmatureBoneData& data = bones[static_cast<size_t>(bone)];
    const auto frames = animation.frames.find(data.name);
    return frames != animation.frames.end() ? armatureTransformAt(frames->second, time)
                                            : unsettledPlace(animation, data.parentIndex, time).apply(data.transform);
}

/// Children first, so that each still finds its parents in the armature's space.
void ArmatureData::settleFrames(ArmatureAnimationData& animation) const
{
    for (auto bone = bones.rbegin(); bone != bones.rend(); ++bone)
    {
        const auto own = animation.frames.find(bone->name);
        if (own == animation.frames.end())
            continue;
        // The parent is taken at this frame's own time, between its frames if need be. With an
        // unturned, unscaled parent at (10, 0), a frame at (15, 5) becomes (5, 5).
        for (ArmatureFrame& frame : own->second)
            frame.transform = unsettledPlace(animation, bone->parentIndex, frame.time).relative(frame.transform);
    }
}

}
