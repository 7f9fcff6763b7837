#pragma once

#include "Engine/Skeleton/SkeletonData.h"

#include <string>
#include <vector>

namespace engine
{

/// A bone as it stands now.
struct SkeletonBone
{
    Point position;
    float rotation = 0; ///< degrees counter-clockwise
    Point scale{1, 1};
    AffineTransform world; ///< from the bone's space to the skeleton's
};

/// A slot as it stands now.
struct SkeletonSlot
{
    int index = 0;
    int bone = 0;
    SkeletonColor color{};
    std::string attachmentName;               ///< what the animations ask for, whatever skins are worn
    SkeletonAttachment* attachment = nullptr; ///< in the skeleton's data; null = shows nothing
    std::vector<Point> bend;                  ///< offset of each vertex; empty = none
};

/// The moving part of a skeleton: where its bones are and what its slots show.
class SkeletonPose
{
public:
    explicit SkeletonPose(SkeletonData* data);

    std::vector<SkeletonBone> bones;
    std::vector<SkeletonSlot> slots; ///< in the order of the data
    std::vector<int> drawOrder;      ///< slot indices, from back to front

    /// Everything as the file has it. Worn skins stay.
    void rest();

    /// Lays one moment of an animation over the pose.
    void apply(const Animation& animation, float time);

    /// Goes back towards another pose; 1 = not at all. What can't be mixed stays.
    void mix(const SkeletonPose& from, float share);

    /// Places the bones in the skeleton's space and finds the attachments of the slots. Needed after every change.
    void update();

    /// Lays the skin's attachments over those worn so far; taking it off brings those back.
    void wear(SkeletonSkin* skin);
    void takeOff(SkeletonSkin* skin);
    void takeOffAll();

    /// Corners of what the slot shows, in the skeleton's space: x and y of each.
    /// A region gives bottom left, bottom right, top right, top left.
    size_t cornerCount(const SkeletonSlot& slot) const;
    void corners(const SkeletonSlot& slot, float* into) const;

private:
    SkeletonAttachment* find(const SkeletonSlot& slot) const;

    Ref<SkeletonData> m_data;
    std::vector<SkeletonSkin*> m_worn; ///< over the first skin, in the data; topmost last
};

}
