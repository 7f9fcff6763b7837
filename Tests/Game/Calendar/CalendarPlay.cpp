/*
 * Plays the daily signing through the user interface: it opens the calendar, signs today's cell,
 * and looks at what was saved. Then it restarts the game and taps the same cell again. The pauses
 * give windows and animations time to finish before the next tap.
 */
#include "Game/Calendar/CalendarController.h"
#include "Game/Common/CControllerManager.h"
#include "Game/HUD/HUDTag.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr int firstCellTag = 29; ///< a day's cell has this and the day

// Asks the game's own calendar for the day, so that the test taps the cell the game takes for
// today.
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

void openCalendar(Player& player)
{
    player.pass(2s);
    player.tap(HUDTag::menu);
    player.tap("Calendar");
    player.pass(2s);
}
}

TEST(CalendarPlay, EachDayIsSignedOnce)
{
    Player player;
    const int today = getToday(player);
    openCalendar(player);
    player.look("calendar");
    // On the 12th this is tag 29 + 12 = 41.
    player.tap(firstCellTag + today);
    player.pass(100ms);
    player.look("calendar-signing");
    // This second tap comes while the first signing is still under way; the history must still
    // hold one entry.
    player.tap(firstCellTag + today);
    player.pass(3s);
    player.look("calendar-signed");
    EXPECT_TRUE(player.sees("Points of the day"));
    player.saved("dailySign");
    EXPECT_EQ(player.getFarm()["calendar"]["history"].size(), 1u);

    player.restart();
    openCalendar(player);
    player.tap("Calendar");
    player.pass(1s);
    player.look("calendar-after-restart");
    player.tap(firstCellTag + today);
    player.pass(1s);
    player.look("calendar-signed-already");
}
