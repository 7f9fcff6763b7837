#pragma once

#include "Game/UI/Animation/CollectRewardData.h"

#include <vector>

/// What cleaning and collecting one kind of decoration pays.
class CollectableDecorationConfig
{
public:
    virtual ~CollectableDecorationConfig() = default;

    virtual int getId() const { return m_id; }
    virtual void setId(int itemId) { m_id = itemId; }
    /// How many collections pay the special rewards.
    virtual int getSpRewardTimes() const { return m_specialRewardTimes; }
    virtual void setSpRewardTimes(int times) { m_specialRewardTimes = times; }

    std::vector<CollectRewardData>& getHelpNeighborRewards() { return m_helpRewards; }
    std::vector<CollectRewardData>& getCollectDecorationRewards() { return m_collectRewards; }
    std::vector<CollectRewardData>& getSpecialRewards() { return m_specialRewards; }

    // The first reward for collecting: 0 and null for none

    int getCollectRewardId() const;
    const char* getCollectRewardType() const;
    int getCollectRewardNum() const;

    /// The key is a currency or an item. False for an unknown one.
    bool addCollectOrHelpReward(const char* key, int amount, bool isCollect, int specialTimes);

private:
    int m_id = 0;
    std::vector<CollectRewardData> m_helpRewards;
    std::vector<CollectRewardData> m_collectRewards;
    std::vector<CollectRewardData> m_specialRewards;
    int m_specialRewardTimes = -1;
};
