/*
 * Works out where the bones of a skeleton are and what its slots show at one moment. rest() gives
 * the starting values, apply() lays animations over them and mix() blends two poses; these touch
 * only local values, names, bends and the order. update() turns the result into world transforms
 * and attachment pointers, which cornerCount() and corners() read, so it has to run after the last
 * change and before those two. The worn skins are a separate list that only find() looks through.
 */
#include "Engine/Skeleton/SkeletonPose.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace engine
{

namespace
{

constexpr float radians = std::numbers::pi_v<float> / 180;

// Scales first, then rotates, then moves. The first two pairs say where the x and y axes go: 90
// degrees with a scale of (2, 1) gives about (0, 2) and (-1, 0).
AffineTransform transformOf(const Point& position, float rotation, const Point& scale)
{
    const float cosine = std::cos(rotation * radians);
    const float sine = std::sin(rotation * radians);
    return {cosine * scale.x, sine * scale.x, -sine * scale.y, cosine * scale.y, position.x, position.y};
}

/// The last key that was reached; null before the first.
template <class Key> const Key* keyAt(const std::vector<Key>& keys, float time)
{
    // The keys have to be sorted by time. A key counts from its exact time on, and among equal
    // times the last one wins.
    const auto next = std::upper_bound(keys.begin(), keys.end(), time,
                                       [](float moment, const Key& key) { return moment < key.time; });
    return next == keys.begin() ? nullptr : &*std::prev(next);
}

/// How far the value is on its way from this key to the next one.
template <class Key> float shareAt(const std::vector<Key>& keys, const Key& key, float time)
{
    // The key has to be an element of this vector and not a copy, since the next one is found by
    // its address. The last key gives 0, so callers may read key + 1 whenever the share isn't 0.
    if (&key == &keys.back())
        return 0;
    const Key& next = *(&key + 1);
    // Keys at 1 and 3 and a time of 1.5 hand 0.25 to the easing.
    return next.time > key.time ? key.ease.at((time - key.time) / (next.time - key.time)) : 0;
}

float between(float from, float to, float share)
{
    return from + (to - from) * share;
}

Point between(const Point& from, const Point& to, float share)
{
    return from + (to - from) * share;
}

/// The shorter way round.
float betweenAngles(float from, float to, float share)
{
    // The remainder lies between -180 and 180: from 350 to 10 the difference of -340 becomes 20,
    // so halfway is 360 and not 180.
    return from + std::remainder(to - from, 360.f) * share;
}

}

SkeletonPose::SkeletonPose(SkeletonData* data) : m_data(data)
{
    bones.resize(data->bones.size());
    slots.resize(data->slots.size());
    drawOrder.resize(slots.size());
    for (size_t i = 0; i < slots.size(); ++i)
    {
        slots[i].index = static_cast<int>(i);
        slots[i].bone = data->slots[i].bone;
    }
    // rest() only writes elements, so the lists must have their lengths by now; update() then
    // fills in what a new pose shows.
    rest();
    update();
}

void SkeletonPose::rest()
{
    for (size_t i = 0; i < bones.size(); ++i)
    {
        const BoneData& data = m_data->bones[i];
        bones[i].position = data.position;
        bones[i].rotation = data.rotation;
        bones[i].scale = data.scale;
    }
    for (size_t i = 0; i < slots.size(); ++i)
    {
        slots[i].color = m_data->slots[i].color;
        slots[i].attachmentName = m_data->slots[i].attachment;
        slots[i].bend.clear();
        drawOrder[i] = static_cast<int>(i);
    }
}

// Whatever has no timeline, or none whose first key is reached, keeps the value it had. That lets
// lower tracks show through.
void SkeletonPose::apply(const Animation& animation, float time)
{
    for (const SkeletonTimeline& timeline : animation.timelines)
    {
        const SkeletonTimeline::Key* const key = keyAt(timeline.keys, time);
        if (!key)
            continue;
        std::array<float, 4> value = key->value;
        const float share = shareAt(timeline.keys, *key, time);
        for (size_t i = 0; share != 0 && i < value.size(); ++i)
            value[i] = between(value[i], (key + 1)->value[i], share);

        const auto target = static_cast<size_t>(timeline.target);
        switch (timeline.property)
        {
        case SkeletonTimeline::Property::Rotation:
            // Bone keys are relative to the data, not to the pose so far. A bone at 30 degrees
            // with a key of 15 gets 45 however often this runs, and a later track replaces an
            // earlier one instead of adding to it. Colors below are absolute.
            bones[target].rotation = m_data->bones[target].rotation + value[0];
            break;
        case SkeletonTimeline::Property::Position:
            bones[target].position = m_data->bones[target].position + Point(value[0], value[1]);
            break;
        case SkeletonTimeline::Property::Scale:
            bones[target].scale = {m_data->bones[target].scale.x * value[0], m_data->bones[target].scale.y * value[1]};
            break;
        case SkeletonTimeline::Property::Color:
            slots[target].color = value;
            break;
        }
    }
    // Names come before bends, because a bend is taken only if its attachment is the one now asked
    // for.
    for (const AttachmentTimeline& timeline : animation.attachments)
    {
        if (const auto* const key = keyAt(timeline.keys, time))
            slots[static_cast<size_t>(timeline.slot)].attachmentName = key->attachment;
    }
    for (const BendTimeline& timeline : animation.bends)
    {
        SkeletonSlot& slot = slots[static_cast<size_t>(timeline.slot)];
        const BendTimeline::Key* const key = keyAt(timeline.keys, time);
        if (!key || slot.attachmentName != timeline.attachment)
            continue;
        slot.bend = key->offsets;
        const float share = shareAt(timeline.keys, *key, time);
        // Keys of one timeline need equally many offsets, as the next key is read by this one's
        // count.
        for (size_t i = 0; share != 0 && i < slot.bend.size(); ++i)
            slot.bend[i] = between(slot.bend[i], (key + 1)->offsets[i], share);
    }
    // The whole order is replaced. A key has to list all slots, because rest() writes one element
    // for each slot without resizing.
    if (const DrawOrderKey* const key = keyAt(animation.drawOrder, time))
        drawOrder = key->slots;
}

// This pose is the target: 0 gives the bones and colors of `from`, 1 changes nothing. Both need
// the same data, as the counts of this one are used for both.
void SkeletonPose::mix(const SkeletonPose& from, float share)
{
    for (size_t i = 0; i < bones.size(); ++i)
    {
        bones[i].position = between(from.bones[i].position, bones[i].position, share);
        bones[i].rotation = betweenAngles(from.bones[i].rotation, bones[i].rotation, share);
        bones[i].scale = between(from.bones[i].scale, bones[i].scale, share);
    }
    for (size_t i = 0; i < slots.size(); ++i)
    {
        for (size_t j = 0; j < slots[i].color.size(); ++j)
            slots[i].color[j] = between(from.slots[i].color[j], slots[i].color[j], share);
    }
}

void SkeletonPose::update()
{
    // A parent has to stand before its children in the data, since its world transform must be
    // ready when theirs is built on it. A negative parent marks a root.
    for (size_t i = 0; i < bones.size(); ++i)
    {
        SkeletonBone& bone = bones[i];
        bone.world = transformOf(bone.position, bone.rotation, bone.scale);
        const int parent = m_data->bones[i].parent;
        if (parent >= 0)
            bone.world = bone.world.concatenate(bones[static_cast<size_t>(parent)].world);
    }
    for (SkeletonSlot& slot : slots)
        slot.attachment = find(slot);
}

void SkeletonPose::wear(SkeletonSkin* skin)
{
    // Keeps a skin from being listed twice. Wearing one again moves it to the top.
    takeOff(skin);
    m_worn.push_back(skin);
}

void SkeletonPose::takeOff(SkeletonSkin* skin)
{
    std::erase(m_worn, skin);
}

void SkeletonPose::takeOffAll()
{
    m_worn.clear();
}

SkeletonAttachment* SkeletonPose::find(const SkeletonSlot& slot) const
{
    if (m_data->skins.empty())
        return nullptr;
    SkeletonSkin& base = m_data->skins.front();
    // From the topmost skin down, so the one put on last wins.
    for (auto skin = m_worn.rbegin(); skin != m_worn.rend(); ++skin)
    {
        if (SkeletonAttachment* const named = (*skin)->attachment(slot.index, slot.attachmentName))
            return named;
        // A slot that only this skin fills shows it whatever the animations say.
        SkeletonAttachment* const first = (*skin)->firstAttachment(slot.index);
        // This is decided skin by skin, so a filler in an upper skin wins even over the right name
        // in a lower one.
        if (first && !base.firstAttachment(slot.index))
            return first;
    }
    return slot.attachmentName.empty() ? nullptr : base.attachment(slot.index, slot.attachmentName);
}

size_t SkeletonPose::cornerCount(const SkeletonSlot& slot) const
{
    if (!slot.attachment)
        return 0;
    return slot.attachment->kind == SkeletonAttachment::Kind::Region ? 4 : slot.attachment->vertices.size();
}

// The slot has to show something, which a cornerCount() above 0 proves, and `into` needs two
// floats for each corner: 8 for a region.
void SkeletonPose::corners(const SkeletonSlot& slot, float* into) const
{
    const auto put = [&into](const Point& point)
    {
        *into++ = point.x;
        *into++ = point.y;
    };
    const SkeletonAttachment& shown = *slot.attachment;
    const AffineTransform& own = bones[static_cast<size_t>(slot.bone)].world;
    if (shown.kind == SkeletonAttachment::Kind::Region)
    {
        const AffineTransform place = transformOf(shown.position, shown.rotation, shown.scale).concatenate(own);
        const float x = shown.size.width / 2;
        const float y = shown.size.height / 2;
        for (const Point& corner : {Point(-x, -y), Point(x, -y), Point(x, y), Point(-x, y)})
            put(place.apply(corner));
        return;
    }

    for (size_t i = 0; i < shown.vertices.size(); ++i)
    {
        Point point;
        // Each bone places the vertex by itself and the results are weighted: (0, 0) and (10, 0)
        // with shares of 0.5 give (5, 0).
        for (const SkeletonAttachment::Pull& pull : shown.vertices[i])
            point += bones[static_cast<size_t>(pull.bone)].world.apply(pull.position) * pull.share;
        // An offset is a direction, so the bone's translation is taken out again and only its
        // rotation and scale count. The length test passes over an empty bend and one made for
        // another number of vertices.
        if (slot.bend.size() == shown.vertices.size())
            point += own.apply(slot.bend[i]) - Point(own.tx, own.ty);
        put(point);
    }
}

}
