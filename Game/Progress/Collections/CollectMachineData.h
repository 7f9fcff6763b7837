#pragma once

#include "Game/Progress/Collections/CollectChance.h"
#include "Game/Progress/Collections/CollectReward.h"

#include <string>
#include <vector>

/// One collect machine: its items, rewards and count.
class CollectMachineData
{
public:
    static constexpr int activityMachineId = 790000; ///< collects for an activity and stands on no map

    int getMachineId() const { return m_machineId; }
    void setMachineId(int id) { m_machineId = id; }
    const std::string& getActivityName() const { return m_activityName; }
    void setActivityName(const std::string& name) { m_activityName = name; }
    void setChanceConfig(const CollectChance& chance) { m_chance = chance; }
    void addReward(const CollectReward& reward) { m_rewards.push_back(reward); }
    std::vector<CollectReward>& getCollectRewards() { return m_rewards; }
    /// Null for none.
    CollectReward* getReward(int index);
    void addCollectItems(int itemId) { m_collectItems.push_back(itemId); }
    float getOpExchangeRatio() const { return m_opExchangeRatio; }
    void setOpExchangeRatio(float ratio) { m_opExchangeRatio = ratio; }
    bool hasMachineBought() const { return m_bought; }
    void setMachineBought(bool bought) { m_bought = bought; }
    int getCollectionCount() const { return m_collectionCount; }
    void setCollectionCount(int count) { m_collectionCount = count; }
    void addCollectionCount(int count) { m_collectionCount += count; }

    /// Pays with premium currency or collected items. False when the price is another one, or too high.
    bool tradeReward(int rewardId, int cost, bool premium);
    /// Every other reward was traded once.
    bool lastRewardActivated() const;
    bool canMachineUpgrade() const;

    int getCollectId() const;
    /// Picks another one.
    int randomCollectId();
    /// -1 without a machine on the map.
    int getMachineUpgradeLevel() const;
    bool isActivityCollectData() const { return m_machineId == activityMachineId; }
    bool isActivityCollectOpen() const;
    /// Draws whether the producer drops something now.
    bool willDrop(int producerId) const;

private:
    int m_machineId = 0;
    int m_currentCollectId = 0;
    std::string m_activityName;
    CollectChance m_chance;
    std::vector<CollectReward> m_rewards;
    std::vector<int> m_collectItems;
    float m_opExchangeRatio = 1;
    bool m_bought = false;
    int m_collectionCount = 0;
};
