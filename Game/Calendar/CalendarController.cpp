/*
 * Keeps the current date, the reward item ids and the marks for signed days in memory. The setters
 * for rewards and marks drop a position outside their table, and the matching getters answer 0 or
 * false for it, so callers need not know the table sizes. The two tables count differently: reward
 * indexes start at 0 and signed days at 1. Setting the date touches neither table.
 */
#include "Game/Calendar/CalendarController.h"

#include "Engine/Platform/NotBuiltYet.h"

void CalendarController::setSecondRemian(int)
{
    NOT_BUILT_YET;
}

int CalendarController::getDailyDeadline() const
{
    NOT_BUILT_YET;
    return 0;
}

// Stores the three parts as given, without a range check or a carry, so 31 February stays 31
// February. Reward ids and signed marks keep their values when the month changes.
void CalendarController::setDate(int year, int month, int day)
{
    m_year = year;
    m_month = month;
    m_day = day;
}

// Overwrites all three arguments. They have to be separate variables, because if two are the same
// one, the later assignment wins.
void CalendarController::getDate(int& year, int& month, int& day) const
{
    year = m_year;
    month = m_month;
    day = m_day;
}

void CalendarController::increaseDay()
{
    NOT_BUILT_YET;
}

bool CalendarController::isLeapYear(int) const
{
    NOT_BUILT_YET;
    return false;
}

int CalendarController::getMonthDayCount(int, int) const
{
    NOT_BUILT_YET;
    return 0;
}

int CalendarController::getWeekDay(int, int) const
{
    NOT_BUILT_YET;
    return 0;
}

// The index counts from 0. In a table of 31 entries, 30 is the last one stored, while -1 and 31
// are ignored without notice. The table is never enlarged here, and the cast keeps the comparison
// between signed numbers.
void CalendarController::setRewardID(int index, int itemId)
{
    if (index >= 0 && index < static_cast<int>(m_dayRewardIds.size()))
        m_dayRewardIds[index] = itemId;
}

int CalendarController::getRewardID(int index) const
{
    // Both bounds are tested before the element is read. A result of 0 can mean an index outside
    // the table or an entry that holds 0, and the caller can't tell which.
    return index >= 0 && index < static_cast<int>(m_dayRewardIds.size()) ? m_dayRewardIds[index] : 0;
}

// Days count from 1, so day 1 is stored in element 0 and the last accepted day equals the table
// size. Day 0 would give element -1, which is why the lower bound is 1. Marking a day twice
// changes nothing.
void CalendarController::setSigned(int day)
{
    if (day >= 1 && day <= static_cast<int>(m_signedDays.size()))
        m_signedDays[day - 1] = true;
}

bool CalendarController::hasSigned(int day) const
{
    // The && operators stop at the first false, so the element is read after both bounds have
    // passed. A day outside the table looks the same as one that isn't signed.
    return day >= 1 && day <= static_cast<int>(m_signedDays.size()) && m_signedDays[day - 1];
}

void CalendarController::setAllSigned()
{
    NOT_BUILT_YET;
}

bool CalendarController::needToShowAtBegin() const
{
    NOT_BUILT_YET;
    return false;
}

bool CalendarController::needShowCalendarIcon()
{
    NOT_BUILT_YET;
    return false;
}

void CalendarController::clearStatus()
{
    NOT_BUILT_YET;
}

void CalendarController::clearCumulativeRewards()
{
    NOT_BUILT_YET;
}

void CalendarController::addCumulativeReward(int, int)
{
    NOT_BUILT_YET;
}

void CalendarController::clearCumulativeHistory()
{
    NOT_BUILT_YET;
}

void CalendarController::addCumulativeHistory(int, int)
{
    NOT_BUILT_YET;
}

int CalendarController::getCumulativeDays() const
{
    NOT_BUILT_YET;
    return 0;
}

// The empty list makes a loop over the phases run zero times.
std::vector<int> CalendarController::getPhases() const
{
    NOT_BUILT_YET;
    return {};
}

bool CalendarController::isCumulativeRewardClaimed(int) const
{
    NOT_BUILT_YET;
    return false;
}

bool CalendarController::canClaimCumulativeReward(int) const
{
    NOT_BUILT_YET;
    return false;
}

void CalendarController::claimCumulativeReward(int)
{
    NOT_BUILT_YET;
}

void CalendarController::setCloseReturnHandler(int)
{
    NOT_BUILT_YET;
}

int CalendarController::getCloseReturnHandler() const
{
    NOT_BUILT_YET;
    return 0;
}

void CalendarController::doCloseReturn()
{
    NOT_BUILT_YET;
}
