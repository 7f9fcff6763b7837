#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Signal.h"
#include "Engine/Scene/Layer.h"
#include "Game/Goods/GiftBox/LuckyPackage/rewardItem.h"

#include <vector>

namespace engine
{
class Node;
}

/// One reward, or one page of them, in a lucky package.
class CLuckyPackageRewardViewCell : public engine::Layer, public engine::has_slots
{
public:
    static CLuckyPackageRewardViewCell* create(const engine::Size& size, const std::vector<rewardItem>& rewards,
                                               bool outline);
    /// Shown in a copy of the node.
    static CLuckyPackageRewardViewCell* create(engine::Node* node, const std::vector<rewardItem>& rewards,
                                               bool outline);
    void onEnter() override;
    void onExit() override;

    void beginBlink(int index, int columns);
    void innerBlink(float);
    void runRewardAnimation();
    void flyExplosion(engine::Node* node);

protected:
    bool initRewardIconAndNum();
    bool initRewardIcon(int index);
    bool initRewardNum(int index);
    engine::Point getIconOrNumLabelPostion(int index, bool isIcon);

private:
    static constexpr uint8_t dimOpacity = 100;

    bool initFromTemplate(engine::Node& model);

    std::vector<rewardItem> m_rewards;
    bool m_hasOutline = false;             ///< on the older pages, around the counts
    engine::Weak<engine::Node> m_template; ///< a copy of the layout's cell, null on the older pages
    int m_columns = 0;
};
