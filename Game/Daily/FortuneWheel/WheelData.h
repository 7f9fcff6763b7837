#pragma once

#include <array>
#include <vector>

/// Items, reward and price of one stage of the wheel. The items stand in tiers from 1 up.
class WheelData
{
public:
    static constexpr int topTier = 3; ///< has the top prizes

    void addWheelItem(int itemId, int tier);
    /// 0 for none.
    int getWheelItem(int index, int tier) const;
    const std::vector<int>& getVecItems(int tier) const;
    /// The item's tier, or 0.
    int getLevelOfItemId(int itemId) const;
    int getRewardId() const { return m_rewardId; }
    void setRewardId(int itemId) { m_rewardId = itemId; }
    int getRCCost() const;
    void setRCCost(int rc) { m_rcCost = rc; }

private:
    std::array<std::vector<int>, topTier> m_tiers;
    int m_rewardId = 0;
    int m_rcCost = 0;
};
