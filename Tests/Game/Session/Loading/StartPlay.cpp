/*
 * Plays the start of the game from the log-in to the farm, with pauses, a change of day and an
 * absent server in between. The tests drive a Player, which lets game time pass, leaves and
 * reenters the game and switches the server. Those that start at once meet the log-in themselves,
 * while a plain Player begins on the farm.
 */
#include "Engine/Base/Array.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Daily/Calendar/CalendarController.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/Loading/GameLoginLayer.h"
#include "Tests/Game/Farm/Island/GoToIsland.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

TEST(StartPlay, LeadsThroughTheLogInToTheFarm)
{
    constexpr int playButton = 4;
    Player player("", Player::Start::AtOnce);
    player.pass(std::chrono::seconds(1));
    player.look("start-advice");
    player.waitFor(playButton);
    player.look("start-log-in");
    // The publisher's window ends without an answer.
    player.ask(
        []
        {
            constexpr int logIn = 9901;
            const engine::Node* const scene = engine::Director::instance()->getRunningScene()->childByTag(logIn);
            // Leaves the buttons as they are while the publisher's window is open. The tap on the
            // play button below works only if returning to the game enables them again.
            static_cast<GameLoginLayer*>(scene->getChildren()->first())->setButtonsEnable(false);
        });
    player.leave(std::chrono::seconds(5));
    player.tap(playButton);
    player.waitForFarm();
    player.pass(std::chrono::seconds(1));
    player.look("start-farm");
    player.restart(); // and this time without a log-in
}

TEST(StartPlay, PausesInTheMiddleOfALoadHarmNothing)
{
    using namespace std::chrono_literals;
    constexpr int playButton = 4;
    constexpr int corn = 4;
    Player player("", Player::Start::AtOnce);
    player.waitFor(playButton);
    const int64_t coins = player.getFarm()["coins"].number();
    player.leave(10s); // the game doesn't know yet what it would save
    player.tap(playButton);
    player.waitForFarm();
    player.leave(10min);
    // The load gets only 50 ms between two pauses, so the ten pauses hit it at different stages.
    for (int i = 0; i < 10; ++i)
    {
        player.pass(50ms);
        player.leave(10s);
    }
    player.waitForFarm();
    player.pass(1s);
    EXPECT_EQ(player.getFarm()["coins"].number(), coins);
    player.getPlace(static_cast<int>(player.findObject(corn)["oid"].number()));
}

TEST(StartPlay, ALoadThatIsPausedOverNightBringsTodaysCalendar)
{
    using namespace std::chrono_literals;
    // The server's time plus the seconds left today has to be a multiple of 86400. At 50000 with
    // 36400 left the sum is 86400. If that deadline were kept for 15 hours, the sum would be
    // 140400, with a remainder of 54000.
    const auto getEndOfToday = []
    {
        return static_cast<int>(QMGameStateController::getServerTime()) +
               controllers()->getCalendarController()->getDailyDeadline();
    };
    constexpr int secondsOfDay = 86400;
    Player player;
    player.leave(10min);
    player.pass(50ms); // the server has answered
    player.leave(15h);
    player.waitForFarm();
    EXPECT_EQ(player.ask(getEndOfToday) % secondsOfDay, 0);

    // The same has to hold for a pause during the load of the island.
    player.pass(2s);
    player.tap(HUDTag::secondFarm);
    player.pass(60ms);
    player.leave(15h);
    player.waitFor([] { return isOn<SceneTypeSecondFarm>(); });
    EXPECT_EQ(player.ask(getEndOfToday) % secondsOfDay, 0);
}

TEST(StartPlay, AsksThePlayerWhenTheServerIsAway)
{
    Player player("", Player::Start::AtOnce);
    // The expected lines are named before the server goes away, as the failure may write them from
    // then on.
    player.expectInLog("ErrorCode: 1021652");
    player.expectInLog("onStepCompleted with step = 22, error code = 1021652");
    player.setServer(Player::Server::Away);
    player.waitFor("Try again");
    player.look("start-without-server");
    player.setServer(Player::Server::Well);
    player.tap("Try again");
    player.pass(std::chrono::seconds(1));
    EXPECT_FALSE(player.sees("Try again"));
}
