#pragma once

#include "Engine/Base/Array.h"
#include "Engine/Base/Object.h"

class InviteAchieveData;

/// All invite achievements, the players who were invited, and what goes with them.
class InviteAchieveContext
{
public:
    InviteAchieveContext();
    virtual ~InviteAchieveContext();
    InviteAchieveContext(const InviteAchieveContext&) = delete;
    InviteAchieveContext& operator=(const InviteAchieveContext&) = delete;

    virtual int getLevel() const { return m_level; }
    virtual void setLevel(int level) { m_level = level; }
    virtual int getRewardRC() const { return m_rewardRC; }
    virtual void setRewardRC(int amount) { m_rewardRC = amount; }
    virtual int getRewardCoins() const { return m_rewardCoins; }
    virtual void setRewardCoins(int coins) { m_rewardCoins = coins; }
    virtual int getRewardsToGet() const { return m_rewardsToGet; }
    virtual void setRewardsToGet(int count) { m_rewardsToGet = count; }
    /// What the player gets for naming who invited them.
    virtual int getConfirmCoins() const { return m_confirmCoins; }
    virtual void setConfirmCoins(int coins) { m_confirmCoins = coins; }

    /// The achievements only.
    void clear();
    void addInviteAchieveData(InviteAchieveData* data);
    int getInviteAchieveDataCount() const;
    /// Null for an unknown one.
    InviteAchieveData* getInviteAchieveDataById(int id) const;
    engine::Array* getArrAchieveData() const { return m_achievements.get(); }
    /// PlayerData.
    engine::Array* getInvitedList() const { return m_invitedPlayers.get(); }
    /// The player has named who invited them, or may not.
    bool getIsInvited() const { return m_isInvited; }
    void setIsInvited(bool invited) { m_isInvited = invited; }
    void addRewardToGet(int count) { m_rewardsToGet += count; }
    void rewardClaimed() { --m_rewardsToGet; }
    /// Sorted once.
    engine::Array* getDisplayedAchievement();
    void checkAchievementCompletedAndAdd(InviteAchieveData* data);
    static bool moreProgressedAchievement(InviteAchieveData* first, InviteAchieveData* second);

private:
    int m_level = 5;
    int m_rewardRC = 1;
    int m_rewardCoins = 0;
    int m_rewardsToGet = 0;
    int m_confirmCoins = 500;
    engine::Ref<engine::Array> m_achievements;
    engine::Ref<engine::Array> m_displayedAchievements;
    engine::Ref<engine::Array> m_invitedPlayers;
    bool m_isInvited = true;
    int m_completedCount = 0;
};
