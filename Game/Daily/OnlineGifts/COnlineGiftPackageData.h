#pragma once

#include <array>
#include <cstdint>
#include <map>
#include <string>

/// One reward of an online gift: item or currency, and count.
struct OnlineReward
{
    std::string item;
    int count = 0;
};

/// One step of the online gifts: waiting time and two rewards.
class COnlineGiftPackageConfig
{
public:
    int getId() const { return m_id; }
    void setId(int id) { m_id = id; }
    /// Seconds.
    int getIntervalTime() const { return m_intervalTime; }
    void setIntervalTime(int seconds) { m_intervalTime = seconds; }
    void setReward(const OnlineReward& reward, int index);
    OnlineReward getReward(int index) const;
    bool getHasGot() const { return m_hasGot; }
    void setHasGot(bool got) { m_hasGot = got; }

private:
    int m_id = 0;
    int m_intervalTime = 0;
    std::array<OnlineReward, 2> m_rewards;
    bool m_hasGot = false;
};

/// The chain of online gifts and the step now running.
class COnlineGiftPackageData
{
public:
    void clear();
    void addOnlineGiftPackageConfig(const COnlineGiftPackageConfig& step);
    /// Null for none.
    COnlineGiftPackageConfig* getOnlineGiftPackageConfigById(int id);
    void setHasGotReward(int id, bool got);
    bool hasGotLastReward() const;
    /// 0 when there is nothing left to claim.
    int getCurrentGiftPackageId() const { return m_currentId; }
    void setCurrentGfitPackageId(int id) { m_currentId = id; }
    int getNextGiftPackageId() const;
    /// The last step can be claimed again and again.
    bool getLastRepeated() const { return m_lastRepeated; }
    void setLastRepeated(bool repeated) { m_lastRepeated = repeated; }
    /// Seconds since the step started.
    int getTimeElapsed() const;

    /// Goes on with a step. False when that can't be, and then nothing changes.
    bool init(int id, int seconds);
    /// The next step, ready to be claimed.
    bool init();
    void restart();

private:
    std::map<int, COnlineGiftPackageConfig> m_steps;
    int m_currentId = 0;
    int64_t m_start = 0; ///< of the step, in the server's seconds
    bool m_lastRepeated = false;
};
