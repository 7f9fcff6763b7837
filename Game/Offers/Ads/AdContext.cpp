/*
 * Keeps the reminder count in the device's UserDefaults and finds the reward for a country, with
 * fallbacks when none is set.
 */
#include "Game/Offers/Ads/AdContext.h"

#include "Engine/Files/UserDefaults.h"
#include "Game/Common/RewardKind.h"

namespace
{
constexpr const char* remindTimesKey = "video_ad_remind_times";
constexpr std::pair<int, int> usualReward{GreenToken, 15};
}

AdContext::AdContext() : m_currentRemindTimes(engine::UserDefaults::instance()->getInt(remindTimesKey)) {}

// Leaves the counters, the user type, the interval and the secret key as they were.
void AdContext::reset()
{
    m_type = AdTypeVideo;
    m_startLevel = m_remindsPerDay = m_maxWatchCount = m_vipSettingSwitchLevel = 0;
    m_startTime = m_endTime = 0;
    m_language.clear();
    m_channelId.clear();
    m_willShowError = false;
    m_rewards.clear();
}

void AdContext::setCurrentRemindTimes(int times)
{
    m_currentRemindTimes = times;
    engine::UserDefaults::instance()->setInt(remindTimesKey, times);
    // Written out at once, so that a reminder still counts if the game ends right after it.
    engine::UserDefaults::instance()->flush();
}

void AdContext::onReminded()
{
    setCurrentRemindTimes(m_currentRemindTimes + 1);
}

void AdContext::addAdReward(const std::string& country, int ticketId, int count)
{
    m_rewards[country] = {ticketId, count};
}

std::pair<int, int> AdContext::getReward(const std::string& country) const
{
    // The country's own entry wins, then "default"; with neither, the player gets 15 of
    // GreenToken.
    for (const std::string& name : {country, std::string("default")})
        if (const auto reward = m_rewards.find(name); reward != m_rewards.end())
            return reward->second;
    return usualReward;
}
