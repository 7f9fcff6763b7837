/*
 * Keeps the rewards and streak of the daily bonus and works out what a given day pays. The add
 * methods fill the lists, and getBonusIn chooses among them: the newcomers' series first, then a
 * special day, then the five-day block. A second part follows a new player's first days, where the
 * number of signed dates decides which reward is next. The add methods append to one shared
 * object, so clearBonusData has to come before a fresh load, or the lists grow by a second copy.
 */
#include "Game/Daily/Bonus/DailyBonusContext.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Daily/Calendar/CalendarController.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Library/Util/CStringBuffer.h"
#include "Library/Util/Lasting.h"

#include <algorithm>

namespace
{
constexpr int newbieDays = 7;

// The first record with that id wins. On a miss found is left untouched, and callers rely on that
// to keep a fallback in it.
bool findById(const std::vector<BonusData>& list, int id, BonusData& found)
{
    const auto record =
        std::find_if(list.begin(), list.end(), [id](const BonusData& bonus) { return bonus.getId() == id; });
    if (record == list.end())
        return false;
    found = *record;
    return true;
}

/// An unknown one, which pays nothing, where the server has named none.
BonusData at(const std::vector<BonusData>& list, int index)
{
    return index >= 0 && index < static_cast<int>(list.size()) ? list[index] : BonusData();
}
}

DailyBonusContext* DailyBonusContext::sharedDailyBonusContext()
{
    static Zentik::Lasting<DailyBonusContext> one;
    return one.get();
}

void DailyBonusContext::clearBonusData()
{
    // The assignment below resets all members, so these two are put aside first and survive it.
    const int leftDays = m_newBonusLeftDays;
    const int duration = m_newbieSignDuration;
    *this = DailyBonusContext();
    m_continuousDay = 1;
    m_newBonusLeftDays = leftDays;
    m_newbieSignDuration = duration;
}

void DailyBonusContext::addBonusData(const BonusData& bonus, bool newBonus)
{
    (newBonus ? m_newDayRewards : m_dayRewards).push_back(bonus);
}

void DailyBonusContext::addBigBonus(const BonusData& bonus, bool newBonus)
{
    (newBonus ? m_newBigBonuses : m_bigBonuses).push_back(bonus);
}

void DailyBonusContext::addSpecialBonus(const BonusData& bonus)
{
    m_specialRewards.push_back(bonus);
}

void DailyBonusContext::addContinueCost(const BonusData& cost)
{
    m_continueCosts.push_back(cost);
}

const std::vector<BonusData>& DailyBonusContext::getBonusData(bool newBonus) const
{
    return newBonus ? m_newDayRewards : m_dayRewards;
}

bool DailyBonusContext::getSpecialBonus(int day, BonusData& bonus) const
{
    return findById(m_specialRewards, day, bonus);
}

bool DailyBonusContext::getContinueCost(int gapDays, BonusData& cost) const
{
    return findById(m_continueCosts, gapDays, cost);
}

int DailyBonusContext::getMaxGapDays() const
{
    int most = 0;
    for (const BonusData& cost : m_continueCosts)
        most = std::max(most, cost.getId());
    return most;
}

BonusData DailyBonusContext::getBigBonusByIndex(int index) const
{
    // Past the end the last big bonus repeats: with three of them day 25 asks for index 4 and gets
    // index 2. An empty list makes the index -1, which at() answers with an unknown bonus.
    return at(m_bigBonuses, std::min(index, static_cast<int>(m_bigBonuses.size()) - 1));
}

bool DailyBonusContext::isNewcomersDay(int days) const
{
    return m_newBonusLeftDays > std::max(0, days);
}

BonusData DailyBonusContext::getBonusIn(int days) const
{
    if (isNewcomersDay(days))
    {
        // With 3 days left today is index 2, tomorrow 3 and the day after 4. More than five days
        // left would give a negative index, so it stops at 0.
        const int index = std::max(0, daysOfBlock - m_newBonusLeftDays + days);
        // The last of the five is the big one.
        const bool isBig = index == daysOfBlock - 1 && index >= static_cast<int>(m_newDayRewards.size());
        return isBig ? at(m_newBigBonuses, 0) : at(m_newDayRewards, index);
    }
    const int day = m_continuousDay + days;
    BonusData special;
    if (getSpecialBonus(day, special))
        return special;
    // Day 7 leaves 2 and pays the second day reward; day 10 leaves 0 and pays the big bonus at 10
    // / 5 - 1 = 1, the second.
    const int dayOfBlock = day % daysOfBlock;
    return dayOfBlock ? at(m_dayRewards, dayOfBlock - 1) : getBigBonusByIndex(day / daysOfBlock - 1);
}

// A new player's first days

void DailyBonusContext::addNewbieReward(int day, int itemId)
{
    m_newbieRewards[day] = {day, itemId};
}

bool DailyBonusContext::getNewbieReward(int day, NewbieReward& reward) const
{
    const auto found = m_newbieRewards.find(day);
    if (found == m_newbieRewards.end())
        return false;
    reward = found->second;
    return true;
}

void DailyBonusContext::addNewbieSignDays(const std::string& date)
{
    m_newbieSignedDays.insert(date);
}

bool DailyBonusContext::isNewbieSignedDay(const std::string& date) const
{
    return m_newbieSignedDays.contains(date);
}

std::string DailyBonusContext::getToday() const
{
    const CalendarController* const calendar = controllers()->getCalendarController();
    int year = 0;
    int month = 0;
    int day = 0;
    calendar->getDate(year, month, day);
    // The calendar counts on past the month's end until the next load.
    if (const int last = calendar->getMonthDayCount(year, month); last > 0 && day > last)
    {
        // Day 32 of January becomes February 1. In December 12 / 12 adds a year and 12 % 12 + 1
        // gives month 1.
        day -= last;
        year += month / 12;
        month = month % 12 + 1;
    }
    return Zentik::CStringBuffer<32>("%d-%02d-%02d", year, month, day).toString();
}

int DailyBonusContext::claimNewbieReward()
{
    NewbieReward reward;
    // Signed dates, not calendar days, pick the reward: after two of them day 3 is next, however
    // many days were missed. It is looked up before signing, which raises the count.
    if (!getNewbieReward(getNewbieSignDays() + 1, reward))
        return 0;
    addNewbieSignDays(getToday());
    CGiftService::instance()->addGift(reward.itemId, 1, false, "calendar_newbie_sign_gift");
    return reward.itemId;
}

bool DailyBonusContext::canShowNewbie() const
{
    // A deadline of 0 or less sets no limit, and the moment of the deadline itself still counts.
    return m_isNewbie && getNewbieSignDays() < newbieDays &&
           (m_newbieDeadline <= 0 || m_newbieDeadline >= QMGameStateController::getServerTime());
}

bool DailyBonusContext::isNewbieRewardGotToday() const
{
    return isNewbieSignedDay(getToday());
}
