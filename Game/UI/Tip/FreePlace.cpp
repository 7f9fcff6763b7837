#include "Game/UI/Tip/FreePlace.h"

#include "Engine/Base/Array.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Farm/Map/LayerPanZoom.h"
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

void collectPlaces(const Node& node, std::vector<Rect>& taken)
{
    if (!node.isShown() || dynamic_cast<const LayerPanZoom*>(&node))
        return;
    if (dynamic_cast<const MaskLayer*>(&node))
        taken.clear();
    // A message may lie on a panel's paper.
    const engine::Size most(getWindow().width / 2, getWindow().height / 2);
    const Rect place = node.getNodeToWorldTransform().apply(Rect({}, node.getContentSize()));
    if (isSeen(node) && place.size.width < most.width && place.size.height < most.height)
        taken.push_back(place);
    for (engine::Object* const child : *node.getChildren())
        collectPlaces(*static_cast<Node*>(child), taken);
}
}

engine::Point findFreePlace(const Node& layer, const engine::Size& size, const engine::Point& wanted)
{
    constexpr float gap = 2;
    std::vector<Rect> taken;
    collectPlaces(layer, taken);
    const float middle = getWindow().height / 2;
    const bool goesDown = wanted.y > middle;
    // From the screen's edge to its middle, each one only pushes the message further.
    std::sort(taken.begin(), taken.end(),
              [goesDown](const Rect& a, const Rect& b)
              { return goesDown ? a.maxY() > b.maxY() : a.minY() < b.minY(); });
    const float highest = getWindow().height - size.height - adjusted(gap);
    Rect place({wanted.x - size.width / 2,
                std::clamp(wanted.y - size.height / 2, adjusted(gap), std::max(highest, adjusted(gap)))},
               size);
    const engine::Point inWindow(place.midX(), place.midY());
    for (const Rect& other : taken)
        if (place.intersects(other))
            place.origin.y = goesDown ? other.minY() - adjusted(gap) - size.height : other.maxY() + adjusted(gap);
    const bool isFound = goesDown ? place.minY() > middle : place.maxY() < middle;
    return isFound ? engine::Point(place.midX(), place.midY()) : inWindow;
}
