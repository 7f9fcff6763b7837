#pragma once

#include <cstdint>

/// All fishing state of the player: gear, bait, chances, history.
class CFishingContext
{
public:
    virtual ~CFishingContext() = default;

    virtual bool getIsInFishingScene() const { return m_isInFishingScene; }
    virtual void setIsInFishingScene(bool is) { m_isInFishingScene = is; }

    // Chances to cast. They come back with time.

    int getMaxFishingChance() const;
    int getCurrFishingChance() const { return m_currentChance; }
    void setCurrFishingChance(int chance);
    /// Seconds until one comes back.
    int getFishingChanceIncreaseInterval() const { return m_chanceIncreaseInterval; }
    void setFishingChanceIncreaseInterval(int seconds) { m_chanceIncreaseInterval = seconds; }
    /// Server time.
    int64_t getFishingChanceLastRecoverTime() const { return m_lastRecoverTime; }
    void setFishingChanceLastRecoverTime(int64_t time) { m_lastRecoverTime = time; }

    /// A net is out.
    bool isNetFishing() const;
    /// Server time.
    int getNetFishEndTime() const { return m_netFishEndTime; }

private:
    bool m_isInFishingScene = false;
    int m_currentChance = 0;
    int m_chanceIncreaseInterval = 0;
    int64_t m_lastRecoverTime = 0;
    int m_netFishEndTime = 0;
};
