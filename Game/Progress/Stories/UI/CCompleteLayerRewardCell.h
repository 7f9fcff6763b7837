#pragma once

#include "Engine/Scene/Node.h"

class RewardIconNode;
enum IconType : int;

/// One reward on the pages of the completion panel.
class CCompleteLayerRewardCell : public engine::Node
{
public:
    /// Null for no reward. `extra` is the id of an item.
    static CCompleteLayerRewardCell* create(IconType type, int count, const engine::Size& size, int extra);

    using engine::Node::init;
    bool init(IconType type, int count, const engine::Size& size, int extra);

    RewardIconNode* getIcon() const;

private:
    engine::Weak<RewardIconNode> m_icon;
};
