/*
 * Plays the tutorial of the experience bank from its greeting to the farewell, then uses the bank
 * again without a guide. Each tap opens the state that the next wait or tap relies on, so the
 * steps can't change places. What the player owns is compared before and after, and the points
 * left over from the first exchange feed the second part.
 */
#include "Game/Guides/Tutorial/TutorialService.h"
#include "Game/HUD/HUDTag.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(TutorialPlay, IntroducesTheExperienceBank)
{
    Player player(R"({"level": 152, "experience": 574000})");
    // Kept from before the exchange, since the check at the end is for a gain of 3 and not for a
    // fixed amount.
    const double planks = player.getFarm()["gifts"]["3202"].number();
    player.pass(3s);
    player.leave(10min);
    player.pass(3s);
    player.look("tutorial-greeting"); // one that a reload broke off begins anew
    player.back();
    player.tap("Show me");
    player.waitFor("This star tells your level.");
    player.pass(1s);
    player.look("tutorial-star");
    player.back(); // keeps nobody from going on
    player.tap(640, 500);
    player.waitFor("And here the bank keeps your presents. Tap it!");
    player.pass(1s);
    player.look("tutorial-gift");
    player.tap(10087); // the gift
    player.waitFor("This is the bank: it counts all that you learn.");
    player.pass(1s);
    player.look("tutorial-bank");
    player.tap(640, 600);
    player.waitFor("Here you exchange points for presents.");
    player.pass(1s);
    player.look("tutorial-bank-presents");
    player.tap("Presents");
    player.pass(1s);
    player.look("tutorial-exchange");
    player.tap("Take");
    player.pass(3s);
    player.look("tutorial-exchanged");
    player.tap(650000); // the cross
    player.waitFor("Come back whenever you have new points.");
    player.pass(6s);
    player.look("tutorial-farewell");
    player.tap("Thank you!");
    player.pass(1s);
    // The farewell must really end the tutorial, not just close its last text.
    EXPECT_FALSE(player.ask([] { return TutorialService::sharedInstance()->isExecuting(); }));
    EXPECT_EQ(player.saved("exchangeExperience")["present"], 1);
    EXPECT_EQ(player.getFarm()["gifts"]["3202"].number(), planks + 3);
    EXPECT_EQ(findDisagreement(player), "");

    // It introduces itself once. Then the star leads there.
    player.restart();
    player.pass(3s);
    player.tap(HUDTag::expBar);
    player.waitFor("Points: 1");

    // Without points the presents are still to be seen.
    player.pass(1s);
    player.tap("Presents");
    player.pass(1s);
    // Spends the one point left: the star shows 1 before and 0 after, while the list of presents
    // still opens.
    player.tap("Take");
    player.pass(1s);
    player.tap(650000);
    player.tap(HUDTag::expBar);
    player.waitFor("Points: 0");
    player.pass(1s);
    player.tap("Presents");
    player.waitFor("3 for points: 1");
}
