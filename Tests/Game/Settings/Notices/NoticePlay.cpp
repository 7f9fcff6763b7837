/*
 * Plays the announcement that the server's switches describe: when it appears, where its buttons
 * lead and how it closes. The page itself is opened by a platform call, so the tests look for its
 * address among the recorded calls.
 */
#include "Tests/Play/Player.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(NoticePlay, AnAnnouncementShowsOnceADay)
{
    using testing::Contains;
    using testing::HasSubstr;
    Player player(
        R"({"server": {"switches": {"annoucement": {"url": "https://news.example/fair", "title": "Harvest fair",
        "button": "To the farm", "jump_url": "https://news.example/rules", "jump_button_text": "Rules",
        "display_per_day": 1, "level_max": 50}}}})");
    player.waitFor("Harvest fair");
    player.pass(1s);
    player.look("notice");
    EXPECT_THAT(player.takeCalls(), Contains(HasSubstr("openWebView(https://news.example/fair")));
    player.tap("To the farm");
    player.pass(1s);
    EXPECT_FALSE(player.sees("Harvest fair"));

    // A restart on the same day must not bring the announcement back, as display_per_day is 1 and
    // its one showing is spent.
    player.restart();
    player.pass(1s);
    EXPECT_FALSE(player.sees("Harvest fair"));

    // A day later it may show again, and this time the other button is tried: it opens jump_url
    // and closes the announcement as well.
    player.leave(24h);
    player.waitFor("Rules");
    player.tap("Rules");
    player.pass(1s);
    EXPECT_THAT(player.takeCalls(), Contains(HasSubstr("https://news.example/rules")));
    EXPECT_FALSE(player.sees("Harvest fair"));
}

TEST(NoticePlay, TheBackKeyClosesAnAnnouncementOverAFarmThatWasReloaded)
{
    Player player(
        R"({"server": {"switches": {"annoucement": {"url": "https://news.example/fair", "title": "Harvest fair",
        "button": "To the farm", "display_per_day": 1, "level_max": 50}}}})");
    player.tap("To the farm");
    // After a day away the announcement returns while the farm is loaded again. The back key has
    // to reach the announcement even though the farm beneath it is new.
    player.leave(24h);
    player.waitFor("Harvest fair");
    player.waitForFarm();
    player.back();
    player.pass(1s);
    EXPECT_FALSE(player.sees("Harvest fair"));
}
