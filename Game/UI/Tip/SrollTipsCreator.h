/*
 * Declares a stateless builder whose two fillers, for fixed and for growing rows, each rely on a
 * cell maker of their own.
 */
#pragma once

#include "Engine/Base/Geometry.h"
#include "Game/UI/Tip/CScrollTipsLayerData.h"

#include <vector>

struct TapTipsNode;

namespace engine
{
class Node;
class ScrollView;
}

/// Builds the scrolling list of hints inside a node. Rows whose text is cut are added to the tap nodes.
class SrollTipsCreator
{
public:
    using Rows = std::map<int, TipsDataNode>;

    // The container needs its size beforehand, since the view copies it.
    static bool initTipsView(engine::Node* container, const Rows& rows, float rowHeight,
                             std::vector<TapTipsNode>& tapNodes, bool multiLine);

    // The view size must be set by now; its width becomes the row width.
    static bool fillTipsNode(engine::ScrollView* view, const Rows& rows, float rowHeight,
                             std::vector<TapTipsNode>& tapNodes);
    static bool fillTipsNodeMultiline(engine::ScrollView* view, const Rows& rows, float rowHeight,
                                      std::vector<TapTipsNode>& tapNodes);
    // The size is exact here.
    static engine::Node* createTipCell(const TipsDataNode& row, const engine::Size& size,
                                       std::vector<TapTipsNode>& tapNodes);
    // Only the width is exact; the height may grow.
    static engine::Node* createTipCellMulitiline(const TipsDataNode& row, const engine::Size& size,
                                                 std::vector<TapTipsNode>& tapNodes);
};
