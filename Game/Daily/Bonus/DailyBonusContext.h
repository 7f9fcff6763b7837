#pragma once

#include <map>
#include <set>
#include <string>
#include <vector>

/// One reward or price of the daily bonus.
class BonusData
{
public:
    BonusData() = default;
    BonusData(const std::string& type, int amount, int id) : m_type(type), m_id(id), m_amount(amount) {}

    /// A currency, or an item in digits.
    const std::string& getType() const { return m_type; }
    int getAmount() const { return m_amount; }
    int getId() const { return m_id; }
    void setId(int id) { m_id = id; }
    void Set(const std::string& type, int amount, int id) { *this = BonusData(type, amount, id); }

private:
    std::string m_type = "unknown";
    int m_id = 0; ///< the day of a special reward, the missed days of a price
    int m_amount = 0;
};

/// The item that a new player gets on one day.
struct NewbieReward
{
    int day = 0;
    int itemId = 0;
};

/// The player's login streak and the rewards it pays.
class DailyBonusContext
{
public:
    /// The days of a streak come in blocks; the last one of each pays the big bonus.
    static constexpr int daysOfBlock = 5;

    static DailyBonusContext* sharedDailyBonusContext();

    virtual ~DailyBonusContext() = default;

    virtual bool getIsDailyBonusGot() const { return m_isDailyBonusGot; }
    virtual void setIsDailyBonusGot(bool got) { m_isDailyBonusGot = got; }
    virtual bool getIsFirstLogin() const { return m_isFirstLogin; }
    virtual void setIsFirstLogin(bool first) { m_isFirstLogin = first; }
    /// Today counts.
    virtual int getContinuousDay() const { return m_continuousDay; }
    virtual void setContinuousDay(int day) { m_continuousDay = day; }
    /// What a renewal restores.
    virtual int getLastContinuousDay() const { return m_lastContinuousDay; }
    virtual void setLastContinuousDay(int day) { m_lastContinuousDay = day; }
    virtual int getMaxContinuousDay() const { return m_maxContinuousDay; }
    virtual void setMaxContinuousDay(int day) { m_maxContinuousDay = day; }
    virtual int getLoginGapDays() const { return m_loginGapDays; }
    virtual void setLoginGapDays(int days) { m_loginGapDays = days; }
    virtual int getNewBonusLeftDays() const { return m_newBonusLeftDays; }
    virtual void setNewBonusLeftDays(int days) { m_newBonusLeftDays = days; }
    /// Seconds.
    virtual int getNewbieSignDuration() const { return m_newbieSignDuration; }
    virtual void setNewbieSignDuration(int seconds) { m_newbieSignDuration = seconds; }
    /// Server time; 0 while it hasn't started.
    virtual double getNewbieDeadline() const { return m_newbieDeadline; }
    virtual void setNewbieDeadline(double time) { m_newbieDeadline = time; }
    virtual bool getIsNewbie() const { return m_isNewbie; }
    virtual void setIsNewbie(bool newbie) { m_isNewbie = newbie; }

    void clearBonusData();
    void addBonusData(const BonusData& bonus, bool newBonus);
    void addBigBonus(const BonusData& bonus, bool newBonus);
    void addSpecialBonus(const BonusData& bonus);
    void addContinueCost(const BonusData& cost);
    const std::vector<BonusData>& getBonusData(bool newBonus) const;
    /// These two leave the record as it is when there is none.
    bool getSpecialBonus(int day, BonusData& bonus) const;
    bool getContinueCost(int gapDays, BonusData& cost) const;
    int getMaxGapDays() const;
    BonusData getBigBonusByIndex(int index) const;
    BonusData getTodayBonus() const { return getBonusIn(0); }
    /// What the player gets so many days from now. Unknown where the server has named nothing.
    BonusData getBonusIn(int days) const;
    /// The series for newcomers pays then. It counts all days, also those that the player misses.
    bool isNewcomersDay(int days) const;

    // A new player's first days

    void addNewbieReward(int day, int itemId);
    bool getNewbieReward(int day, NewbieReward& reward) const;
    void addNewbieSignDays(const std::string& date);
    /// How many are signed.
    int getNewbieSignDays() const { return static_cast<int>(m_newbieSignedDays.size()); }
    bool isNewbieSignedDay(const std::string& date) const;
    /// As 2024-03-07.
    std::string getToday() const;
    /// The item, or 0.
    int claimNewbieReward();
    bool canShowNewbie() const;
    bool isNewbieRewardGotToday() const;

private:
    bool m_isDailyBonusGot = false;
    bool m_isFirstLogin = false;
    int m_continuousDay = 0;
    int m_lastContinuousDay = 0;
    int m_maxContinuousDay = 0;
    int m_loginGapDays = 0;
    int m_newBonusLeftDays = 0;
    int m_newbieSignDuration = 0;
    double m_newbieDeadline = 0;
    bool m_isNewbie = false;
    std::vector<BonusData> m_dayRewards;
    std::vector<BonusData> m_bigBonuses;
    std::vector<BonusData> m_continueCosts;
    std::vector<BonusData> m_newDayRewards;
    std::vector<BonusData> m_newBigBonuses;
    std::vector<BonusData> m_specialRewards;
    std::map<int, NewbieReward> m_newbieRewards; ///< by day
    std::set<std::string> m_newbieSignedDays;    ///< dates
};
