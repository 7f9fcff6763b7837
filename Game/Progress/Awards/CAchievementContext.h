#pragma once

#include "Engine/Base/Array.h"
#include "Engine/Base/Object.h"

#include <map>

class CAchievementData;

/// The lists of the achievement panel.
enum AchievementState : int
{
    AchievementStateUnlocked = 0,
    AchievementStateLocked = 1,
    AchievementStateAchieved = 2
};

/// The groups of achievements. The last one holds those of activities.
enum AchievementCategory : int
{
    AchievementCategory1 = 1,
    AchievementCategory2 = 2,
    AchievementCategory3 = 3,
    AchievementCategory4 = 4,
    AchievementCategory5 = 5,
    AchievementCategoryActivity = 6
};

/// What is told to the platform's own achievements.
enum GoogleAchievementType : int
{
    GoogleAchievementTypeFishing = 4,
    GoogleAchievementTypeLand = 5,
    GoogleAchievementTypeHelicopter = 6
};

/// All achievements by category, and the lists that are shown.
class CAchievementContext
{
public:
    CAchievementContext();
    virtual ~CAchievementContext();
    CAchievementContext(const CAchievementContext&) = delete;
    CAchievementContext& operator=(const CAchievementContext&) = delete;

    /// How many rewards wait.
    virtual int getRewardsToGet() const { return m_rewardsToGet; }
    virtual void setRewardsToGet(int count) { m_rewardsToGet = count; }
    virtual bool getNeverAchieved() const { return m_neverAchieved; }
    virtual void setNeverAchieved(bool never) { m_neverAchieved = never; }
    virtual bool getAchievementRewardedOnce() const { return m_rewardedOnce; }
    virtual void setAchievementRewardedOnce(bool once) { m_rewardedOnce = once; }
    virtual int getCompletedNum() const { return m_completedNum; }
    virtual void setCompletedNum(int count) { m_completedNum = count; }
    /// A claim has finished an achievement since the lists were built.
    virtual bool getStateChanged() const { return m_stateChanged; }
    virtual void setStateChanged(bool changed) { m_stateChanged = changed; }

    void addAchievementData(CAchievementData* data);
    void clearAchievementData();

    /// Null for an unknown category.
    engine::Array* getAchievementData(AchievementCategory category) const;
    std::map<AchievementCategory, engine::Ref<engine::Array>>& getAchievementData() { return m_categories; }
    /// Those that can count: open at the player's level, and not completed.
    engine::Array* getRunningAchievements();
    /// The player's progress was loaded: others may be running now.
    void onProgressLoaded() { m_running = nullptr; }
    /// Builds the lists anew.
    engine::Array* getAchievementData(AchievementState state) { return getDisplayedAchievement(state); }
    engine::Array* getDisplayedAchievement(AchievementState state);
    CAchievementData* getAchievementById(int id) const;
    AchievementState getAchievementState(CAchievementData* data) const;
    /// Drops the achievements of activities that are over.
    void refreshAchievementData();
    void checkAchievementCompletedAndAdd(CAchievementData* data);
    /// Of all lists.
    int getAchievementTotalCount() const;

    void updateNeigbAchievement(int neighbors);
    /// This platform has none.
    void updateGoogleAchievement(GoogleAchievementType, int, bool) {}
    void addRewardToGet(int count) { m_rewardsToGet += count; }
    void rewardClaimed() { --m_rewardsToGet; }

private:
    std::map<AchievementState, engine::Ref<engine::Array>> m_states;
    std::map<AchievementCategory, engine::Ref<engine::Array>> m_categories;
    engine::Ref<engine::Array> m_running; ///< null until it is asked for
    int m_runningLevel = 0;
    int m_rewardsToGet = 0;
    engine::Weak<CAchievementData> m_neighborAchievement;
    int m_completedNum = 0;
    bool m_neverAchieved = true;
    bool m_rewardedOnce = false;
    bool m_stateChanged = false;
};
