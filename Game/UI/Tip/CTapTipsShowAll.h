#pragma once

#include "Engine/Base/Object.h"

#include <string>
#include <vector>

namespace engine
{
class Node;
class Touch;
}

/// A row of hints with its full text.
struct TapTipsNode
{
    engine::Weak<engine::Node> node;
    std::string text;
};

/// Shows the full text of a tapped row that was cut.
class CTapTipsShowAll
{
public:
    /// Remembers the row under the touch. Null when there is none.
    TapTipsNode* getTapedTipNode(engine::Touch* touch);
    void showTapTips(engine::Touch* touch, engine::Node* parent);

protected:
    std::vector<TapTipsNode> m_tapNodes;
    int m_tappedNode = -1; ///< index of the row remembered; -1 = none
};
