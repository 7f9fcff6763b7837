#pragma once

#include "Game/Common/StoreData.h"

#include <string>

class CFishHistory;

/// A fish species: weights, strength, stars and special reward.
class CFishConfig : public StoreData
{
public:
    using StoreData::StoreData;

    virtual int getAchievementRewardCoins() const { return m_achievementRewardCoins; }
    virtual void setAchievementRewardCoins(int value) { m_achievementRewardCoins = value; }
    virtual int getAchievementRewardRC() const { return m_achievementRewardRC; }
    virtual void setAchievementRewardRC(int value) { m_achievementRewardRC = value; }

    // What the catalogue says

    /// "fish", "shellfish", "shrimps", "crabs", "marine_life", "marine_flora" or "special".
    std::string getFishType() const;
    /// The hook that catches it.
    int getFishhookId() const;
    int getFishBookPos() const;
    int getJumpIntervalMinMS() const;
    int getJumpIntervalMaxMS() const;
    int getJumpPower() const;
    int getStamina() const;
    int getStaminaIncrementPerSecond() const;
    /// Points of the design.
    int getJumpDistanceIntervalMin() const;
    int getJumpDistanceIntervalMax() const;
    /// Levels from 1 to 3.
    float getWeightMinByLevel(int level) const;
    float getWeightMaxByLevel(int level) const;
    int getWeightChanceByLevel(int level) const;
    float getSpecialRewardBasicChance() const;
    float getSpecialRewardFailureIncreaseChance() const;
    std::string getSpecialRewardType() const;
    std::string getSpecialRewardContent() const;

    // Stars of the fishing book: 0 to 3 for each of three records. The next values are -1 when none is left.

    /// Index 0 to 2. Fewer taps are better.
    void setBestCatchThreshold(int index, int taps) { m_bestCatch[index] = taps; }
    void setCaughtThreshold(int index, int count) { m_caught[index] = count; }

    int getBestCatchLevel(int taps) const;
    int getCaughtLevel(int count) const;
    int getWeightLevel(float weight) const;
    int getNextBestCatchLevelVal(int taps) const;
    int getNextCaughtLevelVal(int count) const;
    float getNextWeightLevelVal(float weight) const;
    /// The count is exactly what a star asks for.
    bool isCaughtTimeLevelUp(int count) const;
    bool hasFinishedAllLevel(CFishHistory* history) const;

    // The special reward becomes likelier with each miss. The device counts the misses.

    float getSpecialRewardChance() const;
    int getCatchFailureTime() const;
    std::string getCatchFailureTimeKey() const;
    void increaseCatchFailureTime();
    void clearCatchFailureTime();

private:
    int m_bestCatch[3] = {};
    int m_caught[3] = {};
    int m_achievementRewardCoins = 0;
    int m_achievementRewardRC = 0;
};
