/*
 * Plays the wheel in the running game: the player opens it from its object on the farm, turns it
 * by a drag, takes the prize and pays for another turn. The helpers find the wheel on the screen
 * and read the spin count from the controller. The test then checks that count after a restart and
 * again a day later.
 */
#include "Game/Common/CControllerManager.h"
#include "Game/Daily/FortuneWheel/CFortuneWheelController.h"
#include "Game/Daily/FortuneWheel/FortuneWheelLayer.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/Purse.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr int wheelItem = 34000;
/// Of the wheel.
engine::Point findMiddle(Player& player)
{
    constexpr int wheel = 0;
    return findPlace(player, [] { return findTagged(findVisible<FortuneWheelLayer>(), wheel); });
}

void flick(Player& player)
{
    const engine::Point middle = findMiddle(player);
    // An arc to the right of the middle, through (100, -100), (130, 0) and (80, 110) as seen from
    // there, so that the drag goes around the wheel. The 4 seconds give it time to stop.
    player.drag({{middle.x + 100, middle.y - 100}, {middle.x + 130, middle.y}, {middle.x + 80, middle.y + 110}});
    player.pass(4s);
}

int countSpins(Player& player)
{
    return player.ask([] { return controllers()->getFortuneWheelController()->getSpinTimes(); });
}
}

TEST(FortuneWheelPlay, TurnsThreeTimesADay)
{
    Player player;
    const int gems = player.ask(getGems);
    // Taps go by the object's own number, which is looked up here by its item id.
    const int wheel = static_cast<int>(player.findObject(wheelItem)["oid"].number());
    player.tapObject(wheel);
    player.pass(2s);
    player.look("wheel");
    flick(player);
    player.look("wheel-reward");
    EXPECT_EQ(countSpins(player), 1);
    EXPECT_EQ(player.saved("getWheelSpin")["spin_time"], 1);

    const engine::Point middle = findMiddle(player);
    player.tap(middle.x, middle.y);
    player.pass(3s);
    player.look("wheel-next");
    player.saved("getWheelReward");
    player.tap("Again");
    player.tap("OK");
    player.pass(2s);
    EXPECT_EQ(player.ask(getGems), gems - 2);
    // This prize is not taken, so that the restart and then midnight find it still waiting.
    flick(player);
    EXPECT_EQ(countSpins(player), 2);

    player.restart();
    player.tapObject(wheel);
    player.pass(2s);
    EXPECT_EQ(countSpins(player), 2) << "the reward waits where it was won";

    // At midnight a new wheel comes, and the panel with the old one goes.
    player.pass(24h);
    EXPECT_EQ(countSpins(player), 0);
    EXPECT_FALSE(player.ask([] { return GameScene::sharedInstance()->hasLayer("FortuneWheelLayer"); }));
    EXPECT_EQ(findDisagreement(player), "") << "the player has the prize that still waited";
}
