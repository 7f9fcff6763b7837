/*
 * Plays the sign-in calendar over days and months: signing today, making up for missed days, the
 * rewards at a month's end and the presents for a new player. The helpers ask the running game for
 * its date and for the seconds left in the day, so that the tests can leave and come back at
 * chosen moments. A restart after each absence loads the farm at the new time. The saved farm then
 * shows what was really signed and paid.
 */
#include "Engine/Base/Array.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Daily/Calendar/CalendarCell.h"
#include "Game/Daily/Calendar/CalendarController.h"
#include "Game/Daily/Calendar/CalendarSignInLayer.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/HUD/HUDTag.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
// Finds the cell by its day number instead of by its place, since a day's place in the grid
// changes with the month. The number is passed along as an argument because the outer lambda
// captures nothing.
void tapDay(Player& player, int day)
{
    tapNode(
        player,
        [](int number)
        {
            return findVisible<CalendarCell>(GameScene::sharedInstance(),
                                             [number](CalendarCell& cell) { return cell.getDay() == number; });
        },
        day);
}

// The date comes from the game's calendar, which follows the server, and not from the clock of the
// machine that runs the test.
int getToday(Player& player)
{
    return player.ask(
        []
        {
            int year = 0;
            int month = 0;
            int day = 0;
            controllers()->getCalendarController()->getDate(year, month, day);
            return day;
        });
}

// The seconds until the calendar's day ends. They shrink as time passes, so a test has to ask
// again each time it needs them.
int getSecondsOfToday(Player& player)
{
    return player.ask([] { return controllers()->getCalendarController()->getDailyDeadline(); });
}

void openCalendar(Player& player)
{
    player.pass(2s);
    player.tap(HUDTag::menu);
    player.tap("Calendar");
    player.pass(2700ms); // today's picture swells and shrinks, and is large then
}
}

TEST(CalendarPlay, EachDayIsSignedOnce)
{
    // Ten days are signed, and today is not among them. One more makes the 11 that are checked
    // below.
    Player player(R"({"calendar": {"currentYear": 2020, "currentMonth": 9, "history": [1, 2, 3, 4, 6, 7, 8, 9, 11, 12],
                                   "cumulative_history": {"5": 1}}})");
    const int today = getToday(player);
    openCalendar(player);
    player.look("calendar");
    tapDay(player, today);
    player.pass(100ms);
    // The second tap comes while the first is still being shown, and the day must still be signed
    // only once.
    tapDay(player, today);
    player.pass(3s);
    EXPECT_TRUE(player.sees("Points of the day"));
    player.saved("dailySign");
    EXPECT_EQ(player.getFarm()["calendar"]["history"].size(), 11u);
    EXPECT_EQ(findDisagreement(player), "");

    player.restart();
    openCalendar(player);
    player.tap("Calendar");
    player.pass(1s);
    player.look("calendar-signed");
    // After the restart the day is known from the saved farm, so the tap brings a message and no
    // second reward.
    tapDay(player, today);
    player.pass(1s);
    EXPECT_TRUE(player.sees("You have this one already."));
    constexpr int close = 2;
    tapIn<CalendarSignInLayer>(player, close);
    player.pass(1s);
    EXPECT_FALSE(player.sees("The whole month"));
}

TEST(CalendarPlay, DaysAndMonthsEndWithTheServersTime)
{
    Player player;
    const int today = getToday(player);
    // Comes back one minute before the day ends, so that the day changes while the calendar is in
    // use.
    player.leave(std::chrono::seconds(getSecondsOfToday(player) - 60));
    player.restart();
    openCalendar(player);
    tapDay(player, today);
    player.pass(3s);
    player.tap("Calendar");
    // Waits two seconds beyond the end of the day without a restart. The next day must then be
    // open for signing.
    player.pass(std::chrono::seconds(getSecondsOfToday(player) + 2));
    tapDay(player, today + 1);
    player.pass(3s);

    // A day is missed, and signed for a gem.
    player.leave(48h);
    player.restart();
    openCalendar(player);
    player.tap("No"); // The streak of the daily bonus is broken, too.
    player.pass(3s);
    tapDay(player, today + 2);
    player.waitFor("Sign day");
    player.look("calendar-missed");
    player.tap("OK");
    player.pass(3s);
    player.saved("spendRcForCalendarSign");
    // The three days are today, the day after it and the missed one that was paid for.
    EXPECT_EQ(player.getFarm()["calendar"]["history"].size(), 3u);

    // What the month lacked is offered in the next one.
    player.leave(24h * 20);
    player.restart();
    openCalendar(player);
    player.tap("Last month");
    player.pass(2s);
    player.look("calendar-last-month");
    player.tap("Take");
    player.pass(1s);
    player.tap("OK");
    player.pass(3s);
    player.saved("getCalendarLastMonthReward");
    // The offer goes once its reward has been taken.
    EXPECT_FALSE(player.sees("Last month"));
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(CalendarPlay, TheMonthsEndOffersTheDaysThatWereMissed)
{
    Player player(R"({"reward_points": 60})");
    const int last = player.ask(
        []
        {
            const CalendarController* const calendar = controllers()->getCalendarController();
            int year = 0;
            int month = 0;
            int day = 0;
            calendar->getDate(year, month, day);
            return calendar->getMonthDayCount(year, month);
        });
    // With 30 days in the month and today the 3rd, this gives 27, and leaving for 27 days leads to
    // the 30th.
    const int daysAhead = last - getToday(player);
    player.leave(24h * daysAhead);
    player.restart();
    openCalendar(player);
    // The last day is signed first. Only then does the calendar offer the missed days, which the
    // tap on "OK" accepts, and the big reward follows.
    tapDay(player, last);
    player.pass(3s);
    player.look("calendar-month-end");
    player.tap("OK");
    player.pass(3s);
    player.look("calendar-big-reward");
    player.saved("spendRcForCalendarBigReward");
    player.saved("getCalendarBigReward");
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(CalendarPlay, ARewardThatArrivesWhileTheWindowClosesDoesNotKeepIt)
{
    Player player;
    openCalendar(player);
    player.ask(
        []
        {
            for (engine::Object* const child : *GameScene::sharedInstance()->getChildren())
                if (auto* const window = dynamic_cast<CalendarSignInLayer*>(child))
                {
                    // The order matters: the window is already closing when the animation starts,
                    // and that animation must not hold it in the scene.
                    window->close();
                    window->playAnim("2idle_got1"); // as when the month's last reward arrives
                }
        });
    player.pass(1s);
    EXPECT_FALSE(player.ask([] { return GameScene::sharedInstance()->hasLayer("CalendarSignInLayer"); }));
}

TEST(CalendarPlay, ANewPlayerIsWelcomedWithSevenPresents)
{
    Player player(R"({"daily_gift": {"newbie_user": true}})");
    // Taken before the first present, so that the present of the second day can be counted at the
    // end.
    const Json gifts = player.getFarm()["gifts"];
    player.pass(2s);
    player.tap(HUDTag::menu);
    player.tap("Calendar");
    player.waitFor("Days left: 7");
    player.pass(2s);
    player.look("newbie");
    player.tap("Take");
    player.pass(3s);
    player.saved("dailyBonusNewbieStart");
    player.saved("dailyBonusReceiveNewbieBonus");
    player.tap("First week");
    player.pass(1s);
    player.look("newbie-one-a-day");
    // One present a day: the first has been taken, so there is no button for another, and one date
    // is saved.
    EXPECT_FALSE(player.sees("Take"));
    EXPECT_EQ(player.getFarm()["daily_gift"]["newbie_days"].size(), 1u);

    // A day later the second present is due, and the days left fall from 7 to 6.
    player.leave(24h);
    player.restart();
    player.pass(2s);
    player.tap(HUDTag::menu);
    player.tap("Calendar");
    player.waitFor("Days left: 6");
    player.pass(2s);
    player.tap("Take");
    player.pass(30s);
    // The second day's present is one of item 3202, and the farm must hold exactly one more than
    // at the start.
    EXPECT_EQ(player.getFarm()["gifts"]["3202"], gifts["3202"].number() + 1);
}
