/*
 * Holds what AdCenter consults before it offers, plays or pays for a video. The settings are plain
 * values that are set from outside, and AdCenter applies the limits, not this class. Of the
 * counters only the reminders are stored on the device; the watched videos live in memory. Rewards
 * are looked up by country.
 */
#pragma once

#include "Engine/Base/Object.h"
#include "Game/Offers/Ads/AdTypes.h"

#include <cstdint>
#include <map>
#include <string>
#include <utility>

/// Settings and counters of rewarded videos.
class AdContext : public engine::Object
{
public:
    AdContext();

    /// A PaidUserLimitType.
    virtual int getAdUserType() const { return m_adUserType; }
    virtual void setAdUserType(int value) { m_adUserType = value; }
    virtual int getType() const { return m_type; }
    virtual void setType(int value) { m_type = value; }
    virtual int getStartLevel() const { return m_startLevel; }
    virtual void setStartLevel(int value) { m_startLevel = value; }
    // With 0 AdCenter offers no balloon.
    virtual int getRemindsPerDay() const { return m_remindsPerDay; }
    virtual void setRemindsPerDay(int value) { m_remindsPerDay = value; }
    virtual int getMaxWatchCount() const { return m_maxWatchCount; }
    virtual void setMaxWatchCount(int value) { m_maxWatchCount = value; }
    /// Seconds between two looks for a video.
    virtual int getAdInterval() const { return m_adInterval; }
    // With 0 AdCenter looks once an hour.
    virtual void setAdInterval(int value) { m_adInterval = value; }
    virtual int64_t getStartTime() const { return m_startTime; }
    // Compared with the server's seconds, not the device's clock. As long as start and end are
    // both 0, the present lies after the end and no balloon is allowed.
    virtual void setStartTime(int64_t value) { m_startTime = value; }
    virtual int64_t getEndTime() const { return m_endTime; }
    virtual void setEndTime(int64_t value) { m_endTime = value; }
    virtual const std::string& getLanguage() const { return m_language; }
    virtual void setLanguage(const std::string& value) { m_language = value; }
    virtual const std::string& getChannelId() const { return m_channelId; }
    virtual void setChannelId(const std::string& value) { m_channelId = value; }
    virtual const std::string& getSecretKey() const { return m_secretKey; }
    // Goes to the provider when it is made and into the signature of each claim, so it must be set
    // before either.
    virtual void setSecretKey(const std::string& value) { m_secretKey = value; }
    virtual bool getWillShowError() const { return m_willShowError; }
    virtual void setWillShowError(bool value) { m_willShowError = value; }
    virtual int getCurrentWatchCount() const { return m_currentWatchCount; }
    // AdCenter sets it to 0 for another player.
    virtual void setCurrentWatchCount(int value) { m_currentWatchCount = value; }
    virtual int getCurrentWatchCountForLuckyWheel() const { return m_currentWatchCountForLuckyWheel; }
    virtual void setCurrentWatchCountForLuckyWheel(int value) { m_currentWatchCountForLuckyWheel = value; }
    virtual int getCurrentRemindTimes() const { return m_currentRemindTimes; }
    /// From this VIP level on, the player may switch the balloon off.
    virtual int getVipSettingSwitchLevel() const { return m_vipSettingSwitchLevel; }
    virtual void setVipSettingSwitchLevel(int value) { m_vipSettingSwitchLevel = value; }

    void reset();
    /// The device remembers it.
    void setCurrentRemindTimes(int times);
    void onReminded();
    // Called when the reward is paid, not when the video ends, so an unclaimed video does not yet
    // count towards the maximum.
    void onWatched() { ++m_currentWatchCount; }
    // A second reward for the same country replaces the first. The name "default" serves the
    // countries without an entry.
    void addAdReward(const std::string& country, int ticketId, int count);
    int getRewardTicketId(const std::string& country) const { return getReward(country).first; }
    int getRewardCount(const std::string& country) const { return getReward(country).second; }

private:
    /// Ticket and count.
    std::pair<int, int> getReward(const std::string& country) const;

    int m_adUserType = 0;
    int m_type = AdTypeVideo;
    int m_startLevel = 0;
    int m_remindsPerDay = 0;
    int m_maxWatchCount = 0;
    int m_adInterval = 0;
    int64_t m_startTime = 0;
    int64_t m_endTime = 0;
    std::string m_language;
    std::string m_channelId;
    std::string m_secretKey;
    bool m_willShowError = false;
    int m_currentWatchCount = 0;
    int m_currentWatchCountForLuckyWheel = 0;
    int m_vipSettingSwitchLevel = 0;
    // The constructor replaces this 0 with the number stored on the device.
    int m_currentRemindTimes = 0;
    std::map<std::string, std::pair<int, int>> m_rewards; ///< ticket and count by country
};
