#pragma once

#include "Engine/Skeleton/SkeletonData.h"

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
    SkeletonAttachment* attachment = nullptr; ///< in the skeleton's data; null = shows nothing
    std::string attachmentName;               ///< what the animation asks for, whatever skins are worn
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

    /// Places the bones in the skeleton's space, parents first.
    void updateWorld();

    /// Lays the skin's attachments over those worn so far; `takeOff` brings those back.
    void wear(SkeletonSkin* skin);
    void takeOff(SkeletonSkin* skin);
    void takeOffAll();

    /// Shows the attachment of that name from the topmost skin that has it.
    void setAttachment(SkeletonSlot& slot, const std::string& name);

    /// Corners or outline of the slot's attachment in the skeleton's space, appended to `into`.
    /// A region gives bottom left, bottom right, top right, top left.
    void outline(const SkeletonSlot& slot, std::vector<Point>& into) const;

private:
    void dress();

    Ref<SkeletonData> m_data;
    std::vector<SkeletonSkin*> m_worn; ///< in the data, topmost last
};

}
