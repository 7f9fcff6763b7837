/*
 * Holds one month's sign-in state and works out from it what the player may take. Setters, many of
 * them open to scripts, fill in the date, the seconds left, the reward ids and the signed days.
 * Giving a reward means handing out the gift, saving a farm action and marking the reward or day,
 * so that the checks don't offer it twice. The day's end is worked out from the seconds left and
 * the server time of their reading, so setSecondRemian must run before the deadline has a meaning.
 */
#include "Game/Daily/Calendar/CalendarController.h"

#include "Engine/Base/Values.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Daily/Bonus/DailyBonusContext.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/Offers/Vip/VipManager.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"

#include <algorithm>
#include <string_view>
#include <tuple>
#include <utility>

namespace
{
constexpr int secondsOfDay = 86400;

int getServerTime()
{
    return static_cast<int>(QMGameStateController::getServerTime());
}

/// The server finds the player's own day by it.
std::pair<const char*, std::string> timeZone()
{
    return {"time_zone_offset", std::to_string(QMUtils::getSecondsFromGMT())};
}

void addGift(int itemId, const char* reason)
{
    CGiftService::instance()->addGift(itemId, 1, false, reason);
}
}

int CalendarController::getPriceOfDays(int missed)
{
    return getGemsToPay(missed);
}

// Date and deadline

void CalendarController::setSecondRemian(int seconds)
{
    m_secondsRemaining = seconds;
    m_readAt = getServerTime();
}

// Takes the time since the reading from the seconds read then. With 3600 seconds read at 1000 and
// a server time of 1600, 3000 are left. Once the day is over the result is 0 or negative, and
// catchUp relies on that.
int CalendarController::getDailyDeadline() const
{
    return m_secondsRemaining - (getServerTime() - m_readAt);
}

void CalendarController::setDate(int year, int month, int day)
{
    // Bounds the loop over years in getWeekDay. Month and day are stored as they come.
    m_year = std::clamp(year, 1, 9999);
    m_month = month;
    m_day = day;
}

void CalendarController::getDate(int& year, int& month, int& day) const
{
    year = m_year;
    month = m_month;
    day = m_day;
}

// Moves the deadline instead of reading the clock anew, so time already past midnight counts for
// the new day: -100 becomes 86300. The month doesn't roll over, so 32 follows 31.
void CalendarController::increaseDay()
{
    m_secondsRemaining += secondsOfDay;
    ++m_day;
}

// Steps day by day until the deadline lies ahead again. From -90000 seconds, the first step gives
// -3600 and the second 82800. Before the first reading m_readAt is 0 and nothing happens.
void CalendarController::catchUp()
{
    while (m_enabled && m_readAt != 0 && getDailyDeadline() <= 0)
    {
        // The month's last day is over. Clearing m_enabled ends the loop after this step, with the
        // day one past the month's end.
        if (m_day >= getMonthDayCount(m_year, m_month))
            setOutOfDate();
        increaseDay();
    }
}

bool CalendarController::isLeapYear(int year) const
{
    return year % 400 == 0 || (year % 4 == 0 && year % 100 != 0);
}

// Gives 0 for a month outside 1 to 12, so loops over its days don't run. February 2024 gives 28 +
// 1 = 29.
int CalendarController::getMonthDayCount(int year, int month) const
{
    constexpr int days[] = {31, 28, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31};
    if (month < 1 || month > 12)
        return 0;
    return days[month - 1] + (month == 2 && isLeapYear(year) ? 1 : 0);
}

// Counts the days from 1 January 2013 to the first of the month. For October 2013, January to
// September make 273 days; 273 % 7 is 0, and adding 2 gives 2, a Tuesday.
int CalendarController::getWeekDay(int year, int month) const
{
    constexpr int firstYear = 2013;
    constexpr int firstWeekDay = 2; ///< a Tuesday
    int days = 0;
    for (int past = firstYear; past < year; ++past)
        days += isLeapYear(past) ? 366 : 365;
    for (int past = 1; past < month; ++past)
        days += getMonthDayCount(year, past);
    return (days % 7 + firstWeekDay) % 7;
}

// Days

void CalendarController::setRewardID(int index, int itemId)
{
    if (index >= 0 && index < static_cast<int>(m_dayRewardIds.size()))
        m_dayRewardIds[index] = itemId;
}

// Gives 0 for an index outside 0 to 30, such as -1 when day 0 is looked up as day - 1.
int CalendarController::getRewardID(int index) const
{
    return index >= 0 && index < static_cast<int>(m_dayRewardIds.size()) ? m_dayRewardIds[index] : 0;
}

void CalendarController::setSigned(int day)
{
    if (day >= 1 && day <= static_cast<int>(m_signedDays.size()))
        m_signedDays[day - 1] = true;
}

bool CalendarController::hasSigned(int day) const
{
    return day >= 1 && day <= static_cast<int>(m_signedDays.size()) && m_signedDays[day - 1];
}

void CalendarController::setAllSigned()
{
    m_signedDays.fill(true);
}

bool CalendarController::needToShowAtBegin() const
{
    return !hasSigned(m_day);
}

bool CalendarController::needShowCalendarIcon()
{
    // Without a calendar the window behind the icon doesn't open.
    if (!isEnable())
        return false;
    const DailyBonusContext* const bonus = DailyBonusContext::sharedDailyBonusContext();
    const bool hasBonus = !bonus->getBonusData(false).empty() && !bonus->getIsDailyBonusGot();
    return hasBonus || needToShowAtBegin() || !VipManager::instance()->isDailyVipClaimed() ||
           (bonus->canShowNewbie() && !bonus->isNewbieRewardGotToday());
}

// Empties the month before new data is set. The date, last month's reward, the cumulative rewards
// and their history, the theme and the close handler stay, and have to be set or cleared on their
// own.
void CalendarController::clearStatus()
{
    m_secondsRemaining = 0;
    m_readAt = 0;
    m_enabled = false;
    m_bigRewardTaken = false;
    m_bigRewardId = 0;
    m_dayRewardIds.fill(0);
    m_signedDays.fill(false);
}

// What the player takes. The server agrees, or the next load says otherwise.

void CalendarController::signToday()
{
    if (hasSigned(m_day))
        return;
    // Days count from 1 and rewards from 0, so day 9 gets the reward at index 8.
    addGift(getRewardID(m_day - 1), "calendar_add_gift");
    constexpr int countedAs = 1; ///< by the tasks
    saveFarmAction("dailySign", {timeZone()}, countedAs);
    setSigned(m_day);
}

void CalendarController::signMissedDay(int day)
{
    if (hasSigned(day))
        return;
    addGift(getRewardID(day - 1), "calendar_add_gift");
    saveFarmAction("spendRcForCalendarSign", {timeZone(), {"day", std::to_string(day)}});
    setSigned(day);
}

// Gives the gifts of the unsigned days one by one, but saves one action for them together.
// setAllSigned must come after the loop, or no unsigned day would be left to reward.
void CalendarController::signMissedDays()
{
    for (int day = 1; day <= getMonthDayCount(m_year, m_month); ++day)
        if (!hasSigned(day))
            addGift(getRewardID(day - 1), "calendar_add_gift");
    saveFarmAction("spendRcForCalendarBigReward");
    setAllSigned();
}

// Returns 0 in two cases: the reward was taken before, or it is an item. Without store data it
// counts as an item and is given by its id.
int CalendarController::takeBigReward()
{
    if (m_bigRewardTaken)
        return 0;
    const StoreData* const reward = GlobalData::instance()->getStoreData(m_bigRewardId);
    const bool isCurrency = reward && std::string_view(reward->getKind()) == "rc";
    const int amount = isCurrency ? reward->getQuantity() : 0;
    if (isCurrency)
        GlobalData::instance()->addMoney(amount);
    else
        addGift(m_bigRewardId, "calendar_add_gift");
    saveFarmAction("getCalendarBigReward", {timeZone()});
    setBigRewardTooked();
    return amount;
}

// The taken flag starts as true, so nothing is offered until setLastMonthTaskReward(false) has
// been called. At the limit itself the offer is already over.
bool CalendarController::isLastMonthRewardOffered() const
{
    return QMGameStateController::getServerTime() < m_lastMonthRewardLimit && m_lastMonthUnrewardedDays != 0 &&
           !m_lastMonthRewardTaken;
}

// Doesn't check the offer, so isLastMonthRewardOffered has to be asked first. The flag set here
// makes that false afterwards.
void CalendarController::takeLastMonthReward()
{
    addGift(m_lastMonthRewardId, "calendar_last_month_big_reward");
    setLastMonthTaskReward(true);
    saveFarmAction("getCalendarLastMonthReward");
}

// Rewards for many signed days

void CalendarController::clearCumulativeRewards()
{
    m_cumulativeRewards.clear();
}

void CalendarController::addCumulativeReward(int days, int itemId)
{
    m_cumulativeRewards[days] = itemId;
}

void CalendarController::clearCumulativeHistory()
{
    m_cumulativeHistory.clear();
}

// The key alone marks the reward as claimed; isCumulativeRewardClaimed doesn't look at the value.
void CalendarController::addCumulativeHistory(int days, int value)
{
    m_cumulativeHistory[days] = value;
}

int CalendarController::getCumulativeDays() const
{
    return static_cast<int>(std::count(m_signedDays.begin(), m_signedDays.end(), true));
}

// The map sorts by key, so rewards added for 14, 3 and 7 days come out as 3, 7, 14.
std::vector<int> CalendarController::getPhases() const
{
    std::vector<int> phases;
    for (const auto& [days, itemId] : m_cumulativeRewards)
        phases.push_back(days);
    return phases;
}

bool CalendarController::isCumulativeRewardClaimed(int days) const
{
    return m_cumulativeHistory.contains(days);
}

// With 7 days signed, unclaimed rewards for 3 and 7 days can be claimed, and one for 14 can't.
bool CalendarController::canClaimCumulativeReward(int days) const
{
    return !isCumulativeRewardClaimed(days) && getCumulativeDays() >= days;
}

void CalendarController::claimCumulativeReward(int days)
{
    if (!canClaimCumulativeReward(days))
        return;
    // Recorded before the gift, so a repeated call finds the reward claimed.
    addCumulativeHistory(days, 1);
    if (const auto reward = m_cumulativeRewards.find(days); reward != m_cumulativeRewards.end())
        addGift(reward->second, "calendar_cumulative_gift");
    saveFarmAction("calendarReceiveCumulativeReward", {{"day", std::to_string(days)}});
}

// The window closes

void CalendarController::setCloseReturnHandler(int handler)
{
    m_closeReturnHandler.reset(handler);
}

int CalendarController::getCloseReturnHandler() const
{
    return m_closeReturnHandler.getId();
}

// Moves the function out before calling it. A handler set during the call then stays in the
// member, while clearing the member afterwards would lose it.
void CalendarController::doCloseReturn()
{
    // The function may ask for another call.
    const engine::ScriptHandler handler = std::move(m_closeReturnHandler);
    handler.call({engine::String::create("")});
}

// Scripts call the methods by these names, so the strings must stay as they are, odd spellings
// included, even if a C++ method is renamed.
static const auto binding = engine::ScriptClass<CalendarController>("Game", "CalendarController")
                                .constructor<>()
                                .method("setSecondRemian", &CalendarController::setSecondRemian)
                                .method("getDailyDeadline", &CalendarController::getDailyDeadline)
                                .method("setRewardID", &CalendarController::setRewardID)
                                .method("getRewardID", &CalendarController::getRewardID)
                                .method("setDate", &CalendarController::setDate)
                                .method(
                                    "getDate",
                                    [](const CalendarController& calendar, int, int, int)
                                    {
                                        // Scripts may hand in variables to fill.
                                        int year = 0;
                                        int month = 0;
                                        int day = 0;
                                        calendar.getDate(year, month, day);
                                        // The C++ getDate fills references, so this wrapper hands
                                        // the three values back as a tuple. Its int parameters
                                        // aren't read.
                                        return std::tuple(year, month, day);
                                    },
                                    0, 0, 0)
                                .method("getWeekDay", &CalendarController::getWeekDay)
                                .method("isLeapYear", &CalendarController::isLeapYear)
                                .method("getMonthDayCount", &CalendarController::getMonthDayCount)
                                .method("isEnable", &CalendarController::isEnable)
                                .method("setOutOfDate", &CalendarController::setOutOfDate)
                                .method("setEnable", &CalendarController::setEnable)
                                .method("increaseDay", &CalendarController::increaseDay)
                                .method("setSigned", &CalendarController::setSigned)
                                .method("setAllSigned", &CalendarController::setAllSigned)
                                .method("hasSigned", &CalendarController::hasSigned)
                                .method("setBigRewardID", &CalendarController::setBigRewardID)
                                .method("getBigRewardID", &CalendarController::getBigRewardID)
                                .method("setBigRewardTooked", &CalendarController::setBigRewardTooked)
                                .method("isBigRewardTooked", &CalendarController::isBigRewardTooked)
                                .method("needToShowAtBegin", &CalendarController::needToShowAtBegin)
                                .method("clearStatus", &CalendarController::clearStatus)
                                .method("needShowCalendarIcon", &CalendarController::needShowCalendarIcon)
                                .method("setCloseReturnHandler", &CalendarController::setCloseReturnHandler)
                                .method("getCloseReturnHandler", &CalendarController::getCloseReturnHandler);
