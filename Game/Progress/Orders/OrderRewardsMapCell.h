#pragma once

#include "Engine/Scene/Layer.h"

#include <string>

/// One reward on the path of order-point rewards. A big one stays hidden until it is reached.
class OrderRewardsMapCell : public engine::Layer
{
public:
    static OrderRewardsMapCell* create(int needPoints, int rewardId, int count, bool big, bool reached);
    using engine::Layer::init;
    bool init(int needPoints, int rewardId, int count, bool big, bool reached);

    int getRewardId() const { return m_rewardId; }
    void setRewardId(int id) { m_rewardId = id; }
    int getNeedOrderPoints() const { return m_needOrderPoints; }
    void setNeedOrderPoints(int points) { m_needOrderPoints = points; }
    bool getBigReward() const { return m_isBigReward; }
    void setBigReward(bool big) { m_isBigReward = big; }
    void setRewardCount(int count) { m_rewardCount = count; }

    /// Null while its picture is still downloaded.
    engine::Node* getIcon() const { return m_icon.get(); }
    void addIcon(const std::string& path);
    void addReachedMark();
    void onTouched();

private:
    /// A big reward is a surprise until the player has the points for it.
    bool isHidden() const;

    int m_needOrderPoints = 0;
    int m_rewardId = 0;
    int m_rewardCount = 0;
    bool m_isBigReward = false;
    engine::Weak<engine::Node> m_icon;
};
