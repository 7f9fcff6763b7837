#pragma once

#include "Engine/Script/ScriptHandler.h"

#include <array>
#include <map>
#include <string>
#include <vector>

/// The month's sign-in calendar: signed days, rewards and rules. Days count from 1; the date is the server's.
class CalendarController
{
public:
    virtual ~CalendarController() = default;

    // The big reward of last month

    virtual int getLastMonthRewardID() const { return m_lastMonthRewardId; }
    virtual void setLastMonthRewardID(int itemId) { m_lastMonthRewardId = itemId; }
    /// The server time until which it can be bought.
    virtual int getLastMonthRewardLimitSecs() const { return m_lastMonthRewardLimit; }
    virtual void setLastMonthRewardLimitSecs(int time) { m_lastMonthRewardLimit = time; }
    virtual int getLastMonthUnRewardDays() const { return m_lastMonthUnrewardedDays; }
    virtual void setLastMonthUnRewardDays(int days) { m_lastMonthUnrewardedDays = days; }
    virtual bool getLastMonthTaskReward() const { return m_lastMonthRewardTaken; }
    virtual void setLastMonthTaskReward(bool taken) { m_lastMonthRewardTaken = taken; }

    // Date and deadline

    void setSecondRemian(int seconds);
    /// Seconds until today ends.
    int getDailyDeadline() const;
    void setDate(int year, int month, int day);
    void getDate(int& year, int& month, int& day) const;
    void increaseDay();
    /// The game may have run over midnight.
    void catchUp();
    bool isLeapYear(int year) const;
    int getMonthDayCount(int year, int month) const;
    /// Of the month's first day. 0 is Sunday.
    int getWeekDay(int year, int month) const;
    bool isEnable() const { return m_enabled; }
    void setEnable() { m_enabled = true; }
    void setOutOfDate() { m_enabled = false; }

    // Days. The rewards count from 0.

    void setRewardID(int index, int itemId);
    int getRewardID(int index) const;
    void setSigned(int day);
    bool hasSigned(int day) const;
    void setAllSigned();
    void setBigRewardID(int itemId) { m_bigRewardId = itemId; }
    int getBigRewardID() const { return m_bigRewardId; }
    void setBigRewardTooked() { m_bigRewardTaken = true; }
    bool isBigRewardTooked() const { return m_bigRewardTaken; }
    bool needToShowAtBegin() const;
    bool needShowCalendarIcon();
    void clearStatus();

    /// Of signing missed days, or of last month's big reward in their place: premium currency.
    static int getPriceOfDays(int missed);

    // What the player takes. Each gives the rewards, tells the server and marks the days; the panel takes the price.

    void signToday();
    void signMissedDay(int day);
    /// All that are left, when the month ends.
    void signMissedDays();
    /// How much premium currency it was; 0 for an item.
    int takeBigReward();
    bool isLastMonthRewardOffered() const;
    void takeLastMonthReward();

    // Rewards for many signed days

    void clearCumulativeRewards();
    void addCumulativeReward(int days, int itemId);
    const std::map<int, int>& getCumulativeRewards() const { return m_cumulativeRewards; }
    void clearCumulativeHistory();
    void addCumulativeHistory(int days, int value);
    int getCumulativeDays() const;
    std::vector<int> getPhases() const;
    bool isCumulativeRewardClaimed(int days) const;
    bool canClaimCumulativeReward(int days) const;
    void claimCumulativeReward(int days);

    /// The script function runs once when the sign-in window closes.
    void setCloseReturnHandler(int handler);
    int getCloseReturnHandler() const;
    void doCloseReturn();

    void setTheme(const std::string& theme) { m_theme = theme; }
    const std::string& getTheme() const { return m_theme; }

private:
    int m_lastMonthRewardId = 0;
    int m_lastMonthRewardLimit = 0;
    int m_lastMonthUnrewardedDays = 0;
    bool m_lastMonthRewardTaken = true;
    std::array<int, 31> m_dayRewardIds{};
    std::array<bool, 31> m_signedDays{};
    int m_secondsRemaining = 0; ///< of today, when they were read
    int m_readAt = 0;           ///< server time
    bool m_enabled = false;
    bool m_bigRewardTaken = false;
    int m_bigRewardId = 0;
    int m_year = 2013;
    int m_month = 10;
    int m_day = 9;
    engine::ScriptHandler m_closeReturnHandler;
    std::map<int, int> m_cumulativeRewards; ///< items by number of days
    std::map<int, int> m_cumulativeHistory;
    std::string m_theme;
};
