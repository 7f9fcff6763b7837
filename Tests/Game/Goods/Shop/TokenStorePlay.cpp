/*
 * Plays the token store from the shop's window: opens the help, buys two offers with green tokens,
 * fails to afford a third, looks at a locked tab, refreshes the general offers and waits for the
 * day's renewal. It is one session in which the token counts follow from each other, 40, 30 and
 * 18, so a purchase put in between changes the later checks. The lambdas at the top read the
 * game's own state and are run through player.ask().
 */
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreController.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(TokenStorePlay, SellsForTokensRunsOutAndRenewsItself)
{
    constexpr int tokenStoreButton = 22;
    constexpr int helpButton = 41;
    constexpr int refreshButton = 17;
    constexpr const char* priceOfTheLunch = "10";
    constexpr const char* priceOfThePlanks = "12";
    constexpr const char* priceOfThePostBox = "25";
    const auto greenTokens = [] { return GlobalData::instance()->getTokenData(1001); };
    const auto usedRefreshes = []
    { return CMysteryStoreController::getInstance()->getRefreshConfigbyKind("general")->refreshedFreeTimes; };
    const auto isLunchSoldOut = []
    { return CMysteryStoreController::getInstance()->getMysteryStoreDatabyType("green")->isTradeDoneToday(204); };
    Player player;
    player.pass(1s);
    player.tap(HUDTag::shop);
    player.pass(1s);
    player.tap(tokenStoreButton);
    player.pass(2s);
    player.look("tokens");
    player.tap(helpButton); // the hand leads there at the first visit
    player.pass(1s);
    player.look("tokens-explained");
    player.back();
    player.pass(1s);

    player.tap("Green");
    player.pass(1s);
    player.tap(priceOfTheLunch);
    player.waitFor("10 green tokens");
    player.pass(1s);
    player.look("tokens-question");
    // The tap on the price only brings up the question. The 10 tokens go with "OK", which leaves
    // 30.
    EXPECT_EQ(player.ask(greenTokens), 40);
    player.tap("OK");
    player.pass(1s);
    EXPECT_EQ(player.ask(greenTokens), 30);
    player.tap(priceOfThePlanks); // in the second row
    player.tap("OK");
    player.pass(10s);
    player.look("tokens-sold-out");
    // 30 - 12 = 18, and the farm's data has to show the same number below.
    EXPECT_EQ(player.ask(greenTokens), 18);
    EXPECT_EQ(player.saved("mysteryStoreTrade")["realtionship_id"], 207);
    EXPECT_EQ(player.getFarm()["mystery_store"]["data"]["ticket"]["1001"], 18);

    // 25 is more than the 18 that are left, so nothing may be taken.
    player.tap(priceOfThePostBox);
    player.pass(1s);
    player.look("tokens-too-few");
    player.back();
    player.pass(1s);
    EXPECT_EQ(player.ask(greenTokens), 18);
    player.tap("Purple");
    player.waitFor("level 15"); // where it opens
    player.pass(1s);
    player.look("tokens-locked");

    player.tap("Green");
    player.pass(1s);
    player.tap("General");
    player.pass(1s);
    player.tap(refreshButton);
    player.tap("OK");
    player.pass(3s);
    EXPECT_EQ(player.ask(usedRefreshes), 1);
    // Only the general offers were refreshed, so the green one that was bought stays sold out.
    EXPECT_TRUE(player.ask(isLunchSoldOut));
    const double untilMidnight = player.ask(
        []
        {
            return static_cast<double>(CMysteryStoreController::getInstance()->getDeadlinebyKind("green")) -
                   QMGameStateController::getServerTime();
        });
    // Stops 3 seconds before the deadline, so the 8 seconds that follow run 5 seconds past it.
    player.pass(std::chrono::duration<double>(untilMidnight - 3));
    player.pass(8s); // frame by frame, for the game must not ask too early
    // Past the deadline, both the trades of the day and the free refreshes start over.
    EXPECT_FALSE(player.ask(isLunchSoldOut));
    EXPECT_EQ(player.ask(usedRefreshes), 0);
}
