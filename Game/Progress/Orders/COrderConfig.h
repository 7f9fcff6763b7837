#pragma once

#include <map>

/// The rewards for collected order points, step by step.
class COrderConfig
{
public:
    /// By order points: how many of which item.
    using PointsMap = std::map<int, std::map<int, int>>;

    virtual ~COrderConfig() = default;

    virtual int getOrderTaskRewardTokenId() { return m_taskRewardTokenId; }
    virtual void setOrderTaskRewardTokenId(int id) { m_taskRewardTokenId = id; }
    virtual int getOrderBonusTokenId() { return m_bonusTokenId; }
    virtual void setOrderBonusTokenId(int id) { m_bonusTokenId = id; }

    const PointsMap& getOrderPointsMap() const { return m_orderPoints; }
    /// Adds one of the item to what so many points bring.
    void setOrderPointReward(int points, int itemId);
    void clear();

private:
    PointsMap m_orderPoints;
    int m_taskRewardTokenId = 0;
    int m_bonusTokenId = 0;
};
