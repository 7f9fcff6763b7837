/*
 * Plays animations on tracks and derives a skeleton's pose from them only when somebody asks for
 * it. Whatever moves the tracks or changes the skins marks the pose as old, and pose() then
 * rebuilds it once for all who look at it until the next change. The update advances the tracks
 * first and reports what happened afterwards, because listeners may change or even release the
 * skeleton.
 */
#include "Engine/Skeleton/SkeletonAnimation.h"

#include "Engine/Skeleton/SkeletonFile.h"

namespace engine
{

namespace
{

// Finds the first member by its address, so iterating the list must give references to its own
// elements, not copies. Bones "root" and "arm" give "root,arm"; an empty list gives an empty
// string, as front() is then never reached.
template <class List, class Name> std::string join(const List& list, const Name& nameOf)
{
    std::string names;
    for (const auto& member : list)
        names += (&member == &list.front() ? "" : ",") + nameOf(member);
    return names;
}

}

SkeletonAnimation* SkeletonAnimation::createWithJsonFile(const std::string& json, const std::string& atlas, float scale)
{
    // The Ref keeps the data alive until initWithData has stored its own.
    const Ref<SkeletonData> data = loadSkeleton(json, atlas, scale);
    return data ? createWithData(data) : nullptr;
}

SkeletonAnimation* SkeletonAnimation::createWithData(SkeletonData* data)
{
    auto* const skeleton = new SkeletonAnimation;
    return autoreleased(skeleton, skeleton->initWithData(data));
}

bool SkeletonAnimation::initWithData(SkeletonData* data)
{
    if (!data || !init())
        return false;
    m_data = data;
    m_pose = std::make_unique<SkeletonPose>(data);
    scheduleUpdate();
    return true;
}

/// Posed when it is looked at, so that a new animation never shows a frame of the one before.
SkeletonPose& SkeletonAnimation::pose() const
{
    if (m_isPoseOld)
    {
        m_isPoseOld = false;
        // The order counts: the tracks pose on top of the rest pose, and update() needs the result
        // of both.
        m_pose->rest();
        m_tracks.pose(*m_pose);
        m_pose->update();
    }
    return *m_pose;
}

void SkeletonAnimation::update(float dt)
{
    // A listener may drop the last other reference; this one keeps the members valid until the
    // function returns.
    const Ref<SkeletonAnimation> self(this);
    m_tracks.advance(dt);
    // Before the report, so that a listener who looks at the skeleton gets the pose of the new
    // time.
    poseChanged();

    // Who takes the skeleton off stage may be gone with it, and hears nothing more.
    const bool isOnStage = isRunning();
    m_tracks.report(
        [this, isOnStage](Moment moment, TrackEntry* entry, const SkeletonEvent& event)
        {
            tell(moment, entry, event);
            // False once the stage state differs from that before the report. A skeleton that is
            // updated off stage still hears its moments, as long as it stays off.
            return isRunning() == isOnStage;
        });
}

TrackEntry* SkeletonAnimation::setAnimation(const std::string& name, bool loop)
{
    return setAnimation(0, name, loop);
}

TrackEntry* SkeletonAnimation::setAnimation(int track, const std::string& name, bool loop)
{
    // Looked up before anything is touched, so an unknown name leaves both the tracks and the pose
    // as they are.
    Animation* const animation = findAnimation(name);
    if (!animation)
        return nullptr;
    poseChanged();
    return m_tracks.play(track, animation, loop, m_data->mix);
}

TrackEntry* SkeletonAnimation::addAnimation(const std::string& name, bool loop, float delay)
{
    Animation* const animation = findAnimation(name);
    if (!animation)
        return nullptr;
    poseChanged();
    return m_tracks.queue(0, animation, loop, delay, m_data->mix);
}

Animation* SkeletonAnimation::findAnimation(const std::string& name) const
{
    return m_data->animation(name);
}

bool SkeletonAnimation::hasAnimation(const std::string& name) const
{
    return findAnimation(name);
}

void SkeletonAnimation::showSkin(const std::string& name)
{
    // Skins are put on the stored pose directly, without rebuilding it first; marking it as old is
    // enough, since the next look rebuilds it.
    if (SkeletonSkin* const skin = m_data->skin(name))
        m_pose->wear(skin);
    poseChanged();
}

void SkeletonAnimation::hideSkin(const std::string& name)
{
    if (SkeletonSkin* const skin = m_data->skin(name))
        m_pose->takeOff(skin);
    poseChanged();
}

void SkeletonAnimation::hideAllSkins()
{
    m_pose->takeOffAll();
    poseChanged();
}

std::string SkeletonAnimation::getAllBoneNames() const
{
    return join(m_data->bones, [](const BoneData& bone) { return bone.name; });
}

std::string SkeletonAnimation::getAllSlotNames() const
{
    return join(m_data->slots, [](const SlotData& slot) { return slot.name; });
}

std::string SkeletonAnimation::getAllAnimationNames() const
{
    return join(m_data->animations, [](const Ref<Animation>& animation) { return animation->name; });
}

}
