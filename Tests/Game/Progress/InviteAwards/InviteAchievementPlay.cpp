#include "Game/HUD/HUDTag.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(InviteAchievementPlay, BringsFriendsTogetherAndPaysOnce)
{
    Player player(R"({"coins": 1000})");
    player.pass(2s);
    player.tap(HUDTag::menu);
    player.tap("Invite");
    player.waitFor("Friends who came");
    player.pass(2s);
    player.look("invite");
    player.tap(331, 412); // the friend who invited this player
    player.type("sage777");
    player.tap("Thank you!");
    player.pass(2s);
    player.look("invite-thanked");
    EXPECT_EQ(player.getFarm()["coins"], 1000 + 500) << "the player may leave now";
    player.tap(620, 490); // the reward for two friends
    player.tap(620, 490); // and once more
    player.pass(2s);

    // A new neighbour
    player.tap(331, 360);
    player.type("sage777");
    player.tap("Add");
    player.waitFor("Your invitation is on its way.");
    player.look("invite-neighbour");
    player.pass(5s);
    player.back();
    player.pass(1s);
    EXPECT_EQ(player.getFarm()["coins"], 1000 + 300 + 500);
}
