#pragma once

#include "Engine/Base/Object.h"
#include "Game/Progress/Stories/Reward/RewardsData.h"

#include <string>
#include <vector>

/// How far the player has come in one invite achievement.
class InviteAchievementState
{
public:
    /// Phases whose reward was claimed. For invited players: the round to claim next.
    int getRewardsPhase() const { return m_rewardsPhase; }
    void setRewardsPhase(int phase) { m_rewardsPhase = phase; }
    /// Phases reached.
    int getCurrPhase() const { return m_currPhase; }
    void setCurrPhase(int phase) { m_currPhase = phase; }
    /// As the server counts.
    int getCollected() const { return m_collected; }
    void setCollected(int collected) { m_collected = collected; }

private:
    int m_rewardsPhase = 0;
    int m_currPhase = 0;
    int m_collected = 0;
};

/// One step of an invite achievement.
class InviteAchievePhase : public engine::Object
{
public:
    /// The count that completes it.
    virtual int getTotal() const { return m_total; }
    virtual void setTotal(int total) { m_total = total; }

    /// May be null.
    RewardsData* getRewardData() const { return m_rewards.get(); }
    void setRewardsData(RewardsData* rewards) { m_rewards = rewards; }

private:
    engine::Ref<RewardsData> m_rewards;
    int m_total = 0;
};

/// One achievement for bringing friends into the game. That of type "user" pays again for each round of its first
/// phase.
class InviteAchieveData : public engine::Object
{
public:
    virtual int getId() const { return m_id; }
    virtual void setId(int id) { m_id = id; }

    std::string getTitle() const;
    void setTitle(const std::string& key) { m_title = key; }
    /// Empty without a phase.
    std::string getDescription() const;
    void setDescription(const std::string& key) { m_description = key; }
    const std::string& getType() const { return m_type; }
    void setType(const std::string& type);
    int getTypeValue() const { return m_typeValue; }
    void setTypeValue(int value) { m_typeValue = value; }
    /// Null changes nothing.
    void addAchievePhase(InviteAchievePhase* phase);
    int getPhaseCount() const { return static_cast<int>(m_phases.size()); }
    InviteAchievementState* getAchievementState() { return &m_state; }

    /// Null where there is none, as the next one.
    InviteAchievePhase* getCurrentPhase() const;
    /// The next one to claim.
    InviteAchievePhase* getRewardPhase() const;
    /// Works out the phase from the collected count.
    void setCurrentPhase(int collected);
    bool isCompleted() const;
    bool isRewarding() const;
    int getPreRewardPhaseTotal() const;
    /// From 0 to 1.
    float getProgress() const;
    /// Leaves the text alone without a phase to claim.
    void getProgressStr(std::string& text) const;

private:
    bool isRepeated() const { return m_type == "user"; }
    /// From 0. For invited players there is only the first one.
    InviteAchievePhase* getPhaseAt(int index) const;
    int getShownPhase() const;

    std::string m_title;
    std::string m_description;
    std::string m_type;
    int m_typeValue = 0;
    std::vector<engine::Ref<InviteAchievePhase>> m_phases;
    InviteAchievementState m_state;
    int m_id = 0;
};
