/*
 * Answers lookups in skeleton data and works out texture coordinates and eased shares of time.
 * Searches by name run through a list and give the first match, or else -1 or null. The pointers
 * handed out belong to the data; one to a skin holds only until the list of skins changes.
 */
#include "Engine/Skeleton/SkeletonData.h"

#include "Engine/Render/Texture.h"

#include <algorithm>

namespace engine
{

namespace
{

template <class Named> int indexOf(const std::vector<Named>& list, const std::string& name)
{
    const auto found = std::find_if(list.begin(), list.end(), [&](const Named& member) { return member.name == name; });
    return found == list.end() ? -1 : static_cast<int>(found - list.begin());
}

}

Point SkeletonRegion::at(const Point& place) const
{
    const Size& size = pixels.size;
    // Turned clockwise, the upright top left lies at the stored top right. For a 60 by 20 picture
    // stored at (130, 0), place (0, 0) becomes pixel (20, 0), so x is 150 before the division.
    const Point pixel = rotated ? Point((1 - place.y) * size.height, place.x * size.width)
                                : Point(place.x * size.width, place.y * size.height);
    return {(pixels.origin.x + pixel.x) / static_cast<float>(texture->getPixelsWide()),
            (pixels.origin.y + pixel.y) / static_cast<float>(texture->getPixelsHigh())};
}

SkeletonAttachment* SkeletonSkin::attachment(int slot, const std::string& attachmentName)
{
    const auto found = attachments.find({slot, attachmentName});
    return found == attachments.end() ? nullptr : &found->second;
}

SkeletonAttachment* SkeletonSkin::firstAttachment(int slot)
{
    // An empty name sorts first, so this lands on the slot's first name in string order or, if it
    // has none, on a later slot, which the check rejects.
    const auto found = attachments.lower_bound({slot, std::string()});
    return found == attachments.end() || found->first.first != slot ? nullptr : &found->second;
}

float SkeletonEase::at(float share) const
{
    if (kind == Kind::Linear)
        return share;
    // The value holds until the next key takes over.
    if (kind == Kind::Stepped)
        return 0;

    // The curve runs through time as well as through the value, so its parameter is searched for first.
    const auto curve = [](float first, float second, float t)
    { return 3 * (1 - t) * (1 - t) * t * first + 3 * (1 - t) * t * t * second + t * t * t; };
    // Each step halves the range, so 14 leave 1/16384 of it. The search relies on time rising
    // along the curve, as it does with both x between 0 and 1.
    constexpr int steps = 14;
    float low = 0;
    float high = 1;
    for (int i = 0; i < steps; ++i)
    {
        const float middle = (low + high) / 2;
        (curve(first.x, second.x, middle) < share ? low : high) = middle;
    }
    return curve(first.y, second.y, (low + high) / 2);
}

int SkeletonData::boneIndex(const std::string& name) const
{
    return indexOf(bones, name);
}

int SkeletonData::slotIndex(const std::string& name) const
{
    return indexOf(slots, name);
}

SkeletonSkin* SkeletonData::skin(const std::string& name)
{
    const int index = indexOf(skins, name);
    return index < 0 ? nullptr : &skins[static_cast<size_t>(index)];
}

Animation* SkeletonData::animation(const std::string& name) const
{
    const auto found = std::find_if(animations.begin(), animations.end(),
                                    [&](const Ref<Animation>& animation) { return animation->name == name; });
    return found == animations.end() ? nullptr : found->get();
}

}
