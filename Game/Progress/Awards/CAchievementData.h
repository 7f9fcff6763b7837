#pragma once

#include "Engine/Base/Object.h"
#include "Game/Progress/Stories/Reward/RewardsData.h"

#include <string>
#include <vector>

/// One step of an achievement: what it asks for, and what it pays.
class CAchievementPhase : public engine::Object
{
public:
    /// The count that completes it.
    virtual int getTotal() const { return m_total; }
    virtual void setTotal(int total) { m_total = total; }

    /// May be null.
    RewardsData* getRewardData() const { return m_rewards.get(); }
    /// Null changes nothing.
    void setRewardsData(RewardsData* rewards);

private:
    int m_total = 0;
    engine::Ref<RewardsData> m_rewards;
};

/// How far the player has come in one achievement.
class CAchievementState
{
public:
    int getCollected() const { return m_collected; }
    void setCollected(int collected) { m_collected = collected; }
    /// Phases reached, which is also the index of the one worked on.
    int getCurrPhase() const { return m_currPhase; }
    void setCurrPhase(int phase) { m_currPhase = phase; }
    /// Phases whose reward was claimed.
    int getRewardsPhase() const { return m_rewardsPhase; }
    void setRewardsPhase(int phase) { m_rewardsPhase = phase; }
    /// Counts each item once.
    void addCollectedItem(int id);

private:
    std::vector<int> m_collectedItems;
    int m_rewardsPhase = 0;
    int m_currPhase = 0;
    int m_collected = 0;
};

/// One achievement with its phases, what the player has reached, and how both are shown.
class CAchievementData : public engine::Object
{
public:
    explicit CAchievementData(int id);

    virtual int getId() const { return m_id; }
    virtual void setId(int id) { m_id = id; }
    /// The player's level from which it is open.
    virtual int getDisplayLevel() const { return m_displayLevel; }
    virtual void setDisplayLevel(int level) { m_displayLevel = level; }
    virtual int getCategory() const { return m_category; }
    virtual void setCategory(int category) { m_category = category; }

    // Its definition

    void setTitle(const std::string& key) { m_title = key; }
    void setDescription(const std::string& key) { m_description = key; }
    const std::string& getType() const { return m_type; }
    void setType(const std::string& type) { m_type = type; }
    const std::string& getFilter() const { return m_filter; }
    void setFilter(const std::string& filter) { m_filter = filter; }
    const std::string& getAction() const { return m_action; }
    void setAction(const std::string& action) { m_action = action; }
    void setTips(const std::string& tips) { m_tips = tips; }
    /// The activity that it belongs to; usually empty.
    const std::string& getActivity() const { return m_activity; }
    void setActivity(const std::string& activity) { m_activity = activity; }
    void addAchievePhase(CAchievementPhase* phase);

    // Its phases. Null where there is none.

    int getPhaseCount() const;
    /// From 1.
    CAchievementPhase* getPhaseByIndex(int index) const;
    CAchievementPhase* getCurrentPhase() const;
    /// The next one to claim.
    CAchievementPhase* getRewardPhase() const;
    CAchievementPhase* getLastPhase() const;

    // What the player has reached

    CAchievementState* getAchievementState() { return &m_state; }
    bool isCompleted() const;
    bool isUnlocked() const;
    /// A reward waits.
    bool isRewarding() const;
    bool checkPhaseProgressed() const;
    /// Catches up with phases that were passed. Whether it may be shown.
    bool checkAchievementData();

    void addCollected(int count);
    void addCollectedItem(int id);
    /// Never lowers the count.
    void setCollected(int count);

    // As it is shown

    int getCollected() const;
    /// From 0 to 1.
    float getProgress() const;
    int getPreRewardPhaseTotal() const;
    /// Both are -1 without a phase. Whether the achievement is completed.
    bool getTotalAndCollected(int& total, int& collected) const;
    void getProgressStr(std::string& first, std::string& second) const;
    std::string getTitle() const;
    /// Empty without a phase.
    std::string getDescription() const;
    std::string getTips() const;

private:
    int getShownPhase() const;
    bool reachNextPhase();

    std::string m_title;
    std::string m_description;
    std::string m_type;
    std::string m_filter;
    std::string m_action;
    std::string m_tips;
    std::string m_activity;
    std::vector<engine::Ref<CAchievementPhase>> m_phases;
    CAchievementState m_state;
    int m_id;
    int m_displayLevel = 1;
    int m_category = 0;
};
