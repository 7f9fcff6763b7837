/*
 * Checks the sign-in calendar's controller: its date arithmetic, how it reads the server's month,
 * how it moves on with server time, and that it pays each reward once. Tests parse a calendar
 * document, then push the server time forward or claim rewards. Passing time alone only runs down
 * the deadline; catchUp is what turns the page to the next day. The controller and the store
 * belong to shared objects, so an item added for a test is removed at its end.
 */
#include "Game/Daily/Calendar/CalendarController.h"

#include "Engine/Base/Dictionary.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/Daily/Bonus/GetInitData_DailyBonus.h"
#include "Tests/Support/ActionQueue.h"

namespace
{
class Calendar : public ActionQueue
{
protected:
    static void parse(const std::string& section)
    {
        Zentik::CJSONReader reader;
        ASSERT_TRUE(reader.parse(section.data(), section.size()));
        GetInitData_DailyBonus::parseCalendar(reader.getRootDataObject());
    }
    // Posts what has been claimed, notes the methods and answers with an empty object, so that the
    // next call reports only newer claims.
    std::string takeSent()
    {
        queue.postActions(true);
        const std::string methods = sent();
        answer("{}");
        return methods;
    }
    static void passServerTime(int seconds)
    {
        QMGameStateController::syncServerTime(QMGameStateController::getServerTime() + seconds);
    }

    const engine::AutoreleasePool pool;
    CalendarController& calendar = *controllers()->getCalendarController();
};
}

TEST_F(Calendar, KnowsItsMonths)
{
    const struct
    {
        int year;
        int month;
        int days;
        // The weekday of the month's first day, with Monday as 1: January 2013 began on a Tuesday,
        // hence 2. February has 29 days in 2024 but 28 in 2100, which is no leap year.
        int firstWeekDay;
    } cases[] = {{2013, 1, 31, 2}, {2013, 2, 28, 5}, {2024, 2, 29, 4}, {2026, 12, 31, 2}, {2100, 2, 28, 1}};
    for (const auto& each : cases)
    {
        EXPECT_EQ(calendar.getMonthDayCount(each.year, each.month), each.days) << each.year << "-" << each.month;
        EXPECT_EQ(calendar.getWeekDay(each.year, each.month), each.firstWeekDay) << each.year << "-" << each.month;
    }
    // A month that does not exist has no days.
    EXPECT_EQ(calendar.getMonthDayCount(2024, 13), 0);
}

TEST_F(Calendar, TakesTheServersMonthAndNothingBeyondIt)
{
    // Of the history only 1 and "2" count: text is accepted, while 32, 0 and -5 are no days of the
    // month. This gives the 2 cumulative days below.
    parse(R"({"data": {"1": 7, "3": 9}, "timeleft": 100, "history": [1, "2", 32, 0, -5], "currentYear": 2024,
        "currentMonth": 2, "currentDay": 3, "cumulative_login_reward": {"7": 1, "14": "2"}, "cumulative_history": {"7": 1}})");
    EXPECT_TRUE(calendar.isEnable());
    // Rewards are asked for by an index from 0, so index 0 is day "1". Day 2 is absent from the
    // document and gets the usual reward.
    EXPECT_EQ(calendar.getRewardID(0), 7);
    EXPECT_EQ(calendar.getRewardID(1), 21) << "the usual reward";
    EXPECT_EQ(calendar.getCumulativeDays(), 2);
    EXPECT_TRUE(calendar.isCumulativeRewardClaimed(7));
    EXPECT_EQ(calendar.getPhases(), (std::vector{7, 14}));

    passServerTime(60);
    EXPECT_EQ(calendar.getDailyDeadline(), 40);
    // 101 of the 100 seconds have now passed, so the deadline stands at -1 until catchUp begins
    // day 4. One second of that day is already gone, which leaves 86399.
    passServerTime(41);
    EXPECT_EQ(calendar.getDailyDeadline(), -1);
    calendar.catchUp();
    EXPECT_EQ(calendar.getDailyDeadline(), 86399);
    EXPECT_TRUE(calendar.needToShowAtBegin());
    // Day 4 plus 25 is 29 February 2024. The calendar still works on that day and closes one day
    // later, since the document knows nothing of March.
    passServerTime(25 * 86400); // the month's last day
    calendar.catchUp();
    EXPECT_TRUE(calendar.isEnable());
    passServerTime(86400);
    calendar.catchUp();
    EXPECT_FALSE(calendar.isEnable());
    EXPECT_FALSE(calendar.needShowCalendarIcon()) << "it would open nothing";
}

TEST_F(Calendar, PaysEachRewardOnce)
{
    auto* const gems = engine::autoreleased(new StoreData);
    gems->setStringValue("kind", "rc");
    gems->setIntValue("quantity", 30);
    GlobalData::instance()->getStoreDict()->setObject(gems, "900");
    // Day 1 is signed and today is day 2. Signing today therefore makes two days, enough for the
    // cumulative reward at 2 but not for the one at 3.
    parse(
        R"({"data": {"1": 7}, "currentYear": 2024, "currentMonth": 2, "currentDay": 2, "history": [1], "big_reward": 900,
        "cumulative_login_reward": {"2": 8, "3": 9}, "lastMonthDays": 3, "lastMonthReward": 8,
        "getLastMonthRewardLimit": 2000000000})");

    calendar.signToday();
    calendar.signToday();
    // Two calls to signToday make one request.
    EXPECT_EQ(takeSent(), "MobileDataHandler.handle: dailySign");
    calendar.claimCumulativeReward(2);
    calendar.claimCumulativeReward(2);
    // Only two days are signed, so this claim must add no request to the one for the reward at 2.
    calendar.claimCumulativeReward(3);
    EXPECT_EQ(takeSent(), "MobileDataHandler.handle: calendarReceiveCumulativeReward");

    const int money = GlobalData::instance()->getPlayerData()->getMoney();
    // The first call returns the 30 rc of item 900, and the second returns 0 and pays nothing.
    EXPECT_EQ(calendar.takeBigReward(), 30);
    EXPECT_EQ(calendar.takeBigReward(), 0);
    EXPECT_EQ(GlobalData::instance()->getPlayerData()->getMoney(), money + 30);
    EXPECT_EQ(takeSent(), "MobileDataHandler.handle: getCalendarBigReward");

    EXPECT_TRUE(calendar.isLastMonthRewardOffered());
    calendar.takeLastMonthReward();
    EXPECT_FALSE(calendar.isLastMonthRewardOffered());
    GlobalData::instance()->getStoreDict()->removeObjectForKey("900");
}
