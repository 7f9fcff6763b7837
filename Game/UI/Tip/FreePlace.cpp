#include "Game/UI/Tip/FreePlace.h"

#include "Engine/Base/Array.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <vector>

using engine::Node;
using engine::Rect;

namespace
{
bool isSeen(const Node& node)
{
    const auto* const picture = dynamic_cast<const engine::ColorNode*>(&node);
    return picture && picture->getOpacity() > 0 &&
           (dynamic_cast<const engine::Sprite*>(picture) || dynamic_cast<const engine::NineSliceSprite*>(picture));
}

struct Places
{
    std::vector<Rect> all;
    std::vector<Rect> banners;
};

/// Where it will stand: it may still be sliding in. False for any other node.
bool addBanner(const Node& node, Places& taken)
{
    const auto* const banner = dynamic_cast<const TipUiUtils*>(&node);
    if (!banner || banner->getBannerPlace().size.width <= 0)
        return false;
    taken.all.push_back(banner->getBannerPlace());
    taken.banners.push_back(banner->getBannerPlace());
    return true;
}

void collectPlaces(const Node& node, Places& taken)
{
    if (!node.isShown() || dynamic_cast<const LayerPanZoom*>(&node))
        return;
    if (dynamic_cast<const MaskLayer*>(&node))
        taken = {};
    if (addBanner(node, taken))
        return;
    // A message may lie on a panel's paper.
    const engine::Size most(getWindow().width / 2, getWindow().height / 2);
    const Rect place = node.getNodeToWorldTransform().apply(Rect({}, node.getContentSize()));
    if (isSeen(node) && place.size.width < most.width && place.size.height < most.height)
        taken.all.push_back(place);
    for (engine::Object* const child : *node.getChildren())
        collectPlaces(*static_cast<Node*>(child), taken);
}

/// False where everything is full up to the middle of the screen.
bool makeWay(Rect& place, std::vector<Rect> taken)
{
    const float gap = adjusted(2);
    const float middle = getWindow().height / 2;
    const bool goesDown = place.midY() > middle;
    // From the screen's edge to its middle, each one only pushes the message further.
    std::ranges::sort(taken, [goesDown](const Rect& a, const Rect& b)
                      { return goesDown ? a.maxY() > b.maxY() : a.minY() < b.minY(); });
    Rect moved = place;
    for (const Rect& other : taken)
        if (moved.intersects(other))
            moved.origin.y = goesDown ? other.minY() - gap - moved.size.height : other.maxY() + gap;
    const bool isFound = goesDown ? moved.minY() > middle : moved.maxY() < middle;
    if (isFound)
        place = moved;
    return isFound;
}
}

engine::Point findFreePlace(const Node& layer, const engine::Size& size, const engine::Point& wanted)
{
    const float gap = adjusted(2);
    const float highest = std::max(getWindow().height - size.height - gap, gap);
    Rect place({wanted.x - size.width / 2, std::clamp(wanted.y - size.height / 2, gap, highest)}, size);
    Places taken;
    collectPlaces(layer, taken);
    // Those over the whole farm cover the HUD's.
    if (const Node* const parent = layer.getParent())
        for (engine::Object* const sibling : *parent->getChildren())
            addBanner(*static_cast<Node*>(sibling), taken);
    if (!makeWay(place, taken.all))
        makeWay(place, taken.banners);
    return {place.midX(), place.midY()};
}
