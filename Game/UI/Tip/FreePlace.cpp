/*
 * Finds the height at which a banner covers least. It collects the visible texts, small pictures
 * and other banners as weighted rectangles in window coordinates, then tries the banner at small
 * steps up and down and keeps the cheapest. The horizontal place stays as wanted.
 */
#include "Game/UI/Tip/FreePlace.h"

#include "Engine/Base/Array.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scroll/ScrollView.h"
#include "Engine/Text/Label.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <cmath>
#include <vector>

using engine::Node;
using engine::Rect;

namespace
{
// The weights multiply the covered area: 100 square units cost 100 on a picture, 300 on a text and
// 1000 on another banner.
constexpr float pictureWeight = 1;
constexpr float wordWeight = 3;
constexpr float bannerWeight = 10;

struct TakenPlace
{
    Rect place;
    float weight;
};

float getArea(const Rect& place)
{
    return place.size.width * place.size.height;
}

/// 0 for what may be covered, such as a panel's paper.
float weigh(const Node& node, const Rect& place)
{
    constexpr float largestPicture = 0.05f; ///< of the window
    const auto* const picture = dynamic_cast<const engine::ColorNode*>(&node);
    if (!picture || picture->getOpacity() == 0)
        return 0;
    if (const auto* const words = dynamic_cast<const engine::Label*>(picture))
        return words->getString().empty() ? 0 : wordWeight;
    const bool isPicture =
        dynamic_cast<const engine::Sprite*>(picture) || dynamic_cast<const engine::NineSliceSprite*>(picture);
    // In a window of 1000 by 600 a picture counts below 30000 square units. The area is that of
    // its visible part.
    return isPicture && getArea(place) < largestPicture * getArea(Rect({}, getWindow())) ? pictureWeight : 0;
}

/// Where it will stand: it may still be sliding in. False for any other node.
bool addBanner(const Node& node, std::vector<TakenPlace>& taken)
{
    const auto* const banner = dynamic_cast<const TipUiUtils*>(&node);
    // A banner without a place yet has no width; it is then treated like an ordinary node.
    if (!banner || !banner->isVisible() || banner->getBannerPlace().size.width <= 0)
        return false;
    taken.push_back({banner->getBannerPlace(), bannerWeight});
    return true;
}

Rect getCommonPart(const Rect& a, const Rect& b)
{
    const engine::Point corner(std::max(a.minX(), b.minX()), std::max(a.minY(), b.minY()));
    // Rectangles that don't meet give size 0 and not a negative one: spans 0 to 10 and 20 to 30
    // would make a width of -10.
    return {corner,
            {std::max(std::min(a.maxX(), b.maxX()) - corner.x, 0.0f),
             std::max(std::min(a.maxY(), b.maxY()) - corner.y, 0.0f)}};
}

/// Only what lies in the frame is seen.
void collectPlaces(const Node& node, const Node& newBanner, Rect frame, std::vector<TakenPlace>& taken)
{
    // What only makes way for a panel counts: most banners come when one closes.
    if (&node == &newBanner || !node.isVisible() || dynamic_cast<const LayerPanZoom*>(&node))
        return;
    // Whatever was collected before the mask is dimmed by it and drops out. This relies on
    // children being visited in drawing order.
    if (dynamic_cast<const MaskLayer*>(&node))
        taken.clear();
    // The banner's own children are not visited, or its text would count twice.
    if (addBanner(node, taken))
        return;
    const auto toWindow = node.getNodeToWorldTransform();
    // The frame is passed by value, so the narrowing holds for this list and its children only.
    if (const auto* const list = dynamic_cast<const engine::ScrollView*>(&node); list && list->isClippingToBounds())
        frame = getCommonPart(frame, toWindow.apply(Rect({}, list->getViewSize())));
    const Rect place = getCommonPart(frame, toWindow.apply(Rect({}, node.getContentSize())));
    if (const float weight = weigh(node, place); weight > 0)
        taken.push_back({place, weight});
    for (engine::Object* const child : *node.getChildren())
        collectPlaces(*static_cast<Node*>(child), newBanner, frame, taken);
}
}

engine::Point findFreePlace(const Node& banner, const engine::Size& size, const engine::Point& wanted, float farthest)
{
    constexpr float distanceWeight = 0.004f; ///< a short way is worth covering very little
    const float gap = adjusted(2);
    // A window height of 600, a banner of 100 and a gap of 2 give 498. For a banner taller than
    // the window it falls back to the gap, since clamp needs its low bound not above the high one.
    const float highest = std::max(getWindow().height - size.height - gap, gap);
    std::vector<TakenPlace> taken;
    const Node& layer = *banner.getParent();
    collectPlaces(layer, banner, Rect({}, getWindow()), taken);
    // Those over the whole farm cover the HUD's, and those of a panel without a mask stand beside them.
    if (const Node* const parent = layer.getParent())
        for (engine::Object* const object : *parent->getChildren())
        {
            // Beside the layer only banners count, either the sibling itself or its direct
            // children.
            const Node& sibling = *static_cast<Node*>(object);
            if (&sibling == &layer || !sibling.isVisible() || addBanner(sibling, taken))
                continue;
            for (engine::Object* const child : *sibling.getChildren())
                addBanner(*static_cast<Node*>(child), taken);
        }

    // From the middle to the lower left corner: (300, 300) with a size of 200 by 100 gives (200,
    // 250).
    const engine::Point corner(wanted.x - size.width / 2, std::clamp(wanted.y - size.height / 2, gap, highest));
    const auto rate = [&](float y)
    {
        const Rect withGap({corner.x, y - gap}, {size.width, size.height + 2 * gap});
        // Moving a banner 200 wide by 50 costs 0.004 * 200 * 50 = 40, as much as covering 40
        // square units of a picture.
        float covered = distanceWeight * size.width * std::abs(y - corner.y);
        for (const TakenPlace& other : taken)
            covered += other.weight * getArea(getCommonPart(withGap, other.place));
        return covered;
    };
    float best = corner.y;
    // The wanted place is rated first and only a strictly lower cost replaces it, so it wins a
    // tie. Among other equal places the lowest wins.
    float least = rate(best);
    // With the default for farthest the bounds become the whole range from gap to highest.
    for (float y = std::max(gap, best - farthest); y <= std::min(highest, corner.y + farthest); y += gap)
        if (const float covered = rate(y); covered < least)
        {
            best = y;
            least = covered;
        }
    return {wanted.x, best + size.height / 2};
}
