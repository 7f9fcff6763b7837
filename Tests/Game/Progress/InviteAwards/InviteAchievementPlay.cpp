/*
 * Plays the invitation window: names the friend who invited the player, claims a reward with a
 * double tap, and invites a neighbour. The coins at the end show that each payment was made once.
 */
#include "Engine/Scroll/EditBox.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Progress/InviteAwards/InviteAchievementCell.h"
#include "Game/Progress/InviteAwards/InviteAchievementLayer.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
// Finds an input field by its placeholder, since the window has more than one. The text is passed
// as an argument because the search itself captures nothing.
void tapField(Player& player, const std::string& placeHolder)
{
    tapNode(
        player,
        [](const std::string& wanted)
        {
            return findVisible<engine::EditBox>(findVisible<InviteAchievementLayer>(), [&](engine::EditBox& field)
                                                { return field.getPlaceHolder() == wanted; });
        },
        placeHolder);
}
}

TEST(InviteAchievementPlay, BringsFriendsTogetherAndPaysOnce)
{
    Player player(R"({"coins": 1000})");
    player.pass(2s);
    player.tap(HUDTag::menu);
    player.tap("Invite");
    player.waitFor("Friends who came");
    player.pass(2s);
    player.look("invite");
    tapField(player, "Who invited you?");
    player.type("sage777");
    player.tap("Thank you!");
    player.pass(2s);
    EXPECT_EQ(player.getFarm()["coins"], 1000 + 500) << "the player may leave now";
    constexpr auto findReward = [] { return findVisible<engine::MenuItem>(findVisible<InviteAchievementCell>()); };
    // The place is noted before the first tap, so the second one hits the same spot whatever the
    // button has become.
    const engine::Point reward = findPlace(player, findReward);
    for (int i = 0; i < 2; ++i)
        player.tap(reward.x, reward.y);
    player.pass(2s);

    // A new neighbour
    tapField(player, "A friend's farm ID");
    player.type("sage777");
    player.tap("Add");
    player.waitFor("Invitation sent");
    player.look("invite-neighbour");
    player.pass(5s);
    player.back();
    player.pass(1s);
    // 1800 in all: the claim paid 300 once. A second payment would make it 2100.
    EXPECT_EQ(player.getFarm()["coins"], 1000 + 300 + 500);
}
