/*
 * Copies two sections of parsed data into shared objects: parse fills the DailyBonusContext,
 * parseCalendar the CalendarController. Both clear old state before they fill in the new, because
 * the helpers append and a second run would otherwise add to the first. The helpers write straight
 * to the context, and those for typed rewards turn each one into a BonusData through
 * parseDailyBonusData. The usual and the newbie rewards mark their big bonuses in different ways,
 * so each has its own loop.
 */
#include "Game/Daily/Bonus/GetInitData_DailyBonus.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/RewardKind.h"
#include "Game/Daily/Bonus/DailyBonusContext.h"
#include "Game/Daily/Calendar/CalendarController.h"
#include "Game/Session/Application/GameApplication.h"

#include <cstdlib>
#include <string>

using Zentik::DataElements;
using Zentik::DataMembers;
using Zentik::IDataObject;

namespace
{
DailyBonusContext* context()
{
    return DailyBonusContext::sharedDailyBonusContext();
}
}

void GetInitData_DailyBonus::parse(IDataObject* section)
{
    DailyBonusContext* const bonus = context();
    bonus->clearBonusData();
    IDataObject* const setting = Zentik::getMember(section, "setting");
    // Without a setting or a usual day bonus nothing below is read. Big bonuses alone do not
    // count, though they have been added by then.
    if (!setting || !parseDailyBonusSetting(setting->getObject("reward")))
        return;
    parseDailyBonusNewbieSetting(setting->getObject("New_reward"));
    parseDailyBonusSpeicalReward(setting->getObject("special_reward"));
    parseNewbieSignReward(setting->getObject("newbie_rewards"));
    parseNewbieDays(section->getObject("newbie_days"));
    parseContinueCostSettings(setting->getObject("continue_cost"));

    bonus->setContinuousDay(section->tryGetInt32("continuous_day", 0));
    bonus->setLastContinuousDay(section->tryGetInt32("last_continuous_day", 0));
    // Goes out after both streak counts are stored, so a listener that reads them gets the new
    // numbers.
    getApp()->getEventCenter()->sigGameEvent(QMEvent("default", "continues_login_days"));
    bonus->setIsDailyBonusGot(section->tryGetBool("is_rewarded"));
    bonus->setIsFirstLogin(section->tryGetBool("first_login"));
    bonus->setMaxContinuousDay(section->tryGetInt32("max_continuous_day", 0));
    bonus->setLoginGapDays(section->tryGetInt32("login_gap_days", 0));
    bonus->setNewBonusLeftDays(section->tryGetInt32("new_bonus_left_days", 0));
    // The duration comes from the setting, unlike its neighbours, which come from the section.
    bonus->setNewbieSignDuration(setting->tryGetInt32("duration", 0));
    bonus->setNewbieDeadline(section->tryGetInt32("newbie_deadline", 0));
    bonus->setIsNewbie(section->getBool("newbie_user", false));
}

/// The first element lists the big bonuses, the others are those of the days.
bool GetInitData_DailyBonus::parseDailyBonusSetting(IDataObject* rewards)
{
    int index = 0;
    for (IDataObject* const reward : DataElements(rewards))
    {
        BonusData bonus;
        // Only the first element is itself a list. For example [[A, B], C, D] gives the big
        // bonuses A and B and the day bonuses C and D.
        if (index++ == 0)
        {
            for (IDataObject* const big : DataElements(reward))
            {
                parseDailyBonusData(big, bonus);
                context()->addBigBonus(bonus, false);
            }
            continue;
        }
        parseDailyBonusData(reward, bonus);
        context()->addBonusData(bonus, false);
    }
    return !context()->getBonusData(false).empty();
}

bool GetInitData_DailyBonus::parseDailyBonusNewbieSetting(IDataObject* rewards)
{
    // Index of the big bonus in the flat list: of five rewards, 0 to 3 are for ordinary days and
    // the fifth is the big one.
    constexpr int bigBonus = 4;
    int index = 0;
    for (IDataObject* const reward : DataElements(rewards))
    {
        BonusData bonus;
        parseDailyBonusData(reward, bonus);
        if (index++ == bigBonus)
            context()->addBigBonus(bonus, true);
        else
            context()->addBonusData(bonus, true);
    }
    return !context()->getBonusData(true).empty();
}

bool GetInitData_DailyBonus::parseDailyBonusSpeicalReward(IDataObject* rewards)
{
    for (const auto [day, reward] : DataMembers(rewards))
    {
        BonusData bonus;
        parseDailyBonusData(reward, bonus);
        // The member's name is the day, and it replaces the id that was read from the reward
        // itself. A name that is no number gives 0.
        bonus.setId(std::atoi(day));
        context()->addSpecialBonus(bonus);
    }
    return true;
}

bool GetInitData_DailyBonus::parseNewbieSignReward(IDataObject* rewards)
{
    for (const auto [day, itemId] : DataMembers(rewards))
        context()->addNewbieReward(std::atoi(day), itemId->tryGetInt32());
    return true;
}

bool GetInitData_DailyBonus::parseNewbieDays(IDataObject* days)
{
    // The dates are the member names, and the values are not used.
    for (const auto [date, value] : DataMembers(days))
        context()->addNewbieSignDays(date);
    return true;
}

bool GetInitData_DailyBonus::parseContinueCostSettings(IDataObject* costs)
{
    for (const auto [days, cost] : DataMembers(costs))
        for (const auto [currency, price] : DataMembers(cost))
        {
            // The days take the third argument, where a reward has its id. {"3": {"coins": 5}}
            // becomes BonusData("coins", 5, 3).
            context()->addContinueCost(BonusData(currency, price->tryGetInt32(), std::atoi(days)));
            break; // There is one price.
        }
    return true;
}

// Anything but a dictionary becomes an empty type with zeros, and the callers still add it, so
// later rewards keep their day. A ticket takes the name of the token with its id, and stays
// "ticket" if there is no such token.
void GetInitData_DailyBonus::parseDailyBonusData(IDataObject* bonus, BonusData& out)
{
    if (!bonus || !bonus->isDictionary())
        return out.Set("", 0, 0);
    const std::string type = bonus->getString("item_type", "");
    const int id = bonus->tryGetInt32("id", 0);
    const RewardKind* const token = type == "ticket" ? findToken(id) : nullptr;
    out.Set(token ? token->name : type, bonus->tryGetInt32("num", 0), id);
}

void GetInitData_DailyBonus::parseCalendar(IDataObject* section)
{
    CalendarController* const calendar = controllers()->getCalendarController();
    calendar->clearStatus();
    if (!section)
        return;
    constexpr int usualReward = 21;
    IDataObject* const rewards = section->getObject("data");
    // Days are named from "1" but stored from 0: of 30 members, "30" goes to index 29 and "1" to
    // index 0. A day that has no member under its number gets the usual reward.
    for (int day = rewards ? rewards->dictSize() : 0; day > 0; --day)
        calendar->setRewardID(day - 1, rewards->tryGetInt32(std::to_string(day).c_str(), usualReward));
    calendar->setSecondRemian(section->tryGetInt32("timeleft", 0));
    for (IDataObject* const signedDay : DataElements(section->getObject("history")))
        calendar->setSigned(signedDay->tryGetInt32());

    calendar->setDate(section->tryGetInt32("currentYear", 0), section->tryGetInt32("currentMonth", 0),
                      section->tryGetInt32("currentDay", 0));
    calendar->setBigRewardID(section->tryGetInt32("big_reward", 0));
    // The setter takes no value, so it may run only when the big reward has been taken.
    if (section->tryGetBool("getBigReward"))
        calendar->setBigRewardTooked();
    calendar->setLastMonthUnRewardDays(section->tryGetInt32("lastMonthDays", 0));
    calendar->setLastMonthTaskReward(section->tryGetBool("getLastMonthReward"));
    calendar->setLastMonthRewardID(section->tryGetInt32("lastMonthReward", 0));
    calendar->setLastMonthRewardLimitSecs(section->tryGetInt32("getLastMonthRewardLimit", 0));
    // Lies behind the check for a section, so the calendar is not enabled from here without one.
    calendar->setEnable();

    // Both cumulative lists are emptied right before they are filled, since the calls in the loops
    // add to them.
    calendar->clearCumulativeRewards();
    for (const auto [days, itemId] : DataMembers(section->getObject("cumulative_login_reward")))
        calendar->addCumulativeReward(std::atoi(days), itemId->tryGetInt32());
    calendar->clearCumulativeHistory();
    for (const auto [days, value] : DataMembers(section->getObject("cumulative_history")))
        calendar->addCumulativeHistory(std::atoi(days), value->tryGetInt32());
    calendar->setTheme(section->getString("theme", ""));
}
