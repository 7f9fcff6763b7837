/*
 * Types a gift code into the panel, takes the gift, and then tries the same code a second time.
 * The first round runs against a slow server, so that the panel is already closed when the answer
 * comes. The second must end in a refusal that leaves the coins alone.
 */
#include "Game/Common/CControllerManager.h"
#include "Game/Daily/GiftCodes/GiftPackageController.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/Purse.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
void redeem(Player& player, const std::string& code)
{
    constexpr int zeroKey = 100;
    // The keys are tagged in a row from 100 on, so '7' is 107. A code may therefore hold nothing
    // but digits.
    for (const char digit : code)
        player.tap(zeroKey + digit - '0');
    player.tap("Redeem");
}
}

TEST(GiftCodePlay, ACodeIsGoodForOnce)
{
    Player player;
    player.pass(1s);
    ASSERT_TRUE(player.ask([] { return controllers()->getGiftPackageController()->isEnabled(); }));
    const int before = player.ask(getCoins);
    const auto open = []
    {
        GameScene::sharedInstance()->showGiftPackageLayer();
        return true;
    };
    player.ask(open);
    player.pass(1s);
    // The delay leaves time to go back before the answer is there; the gift must show up all the
    // same.
    player.setServer(Player::Server::Slow);
    redeem(player, "123456789012345");
    player.pass(1s);
    player.back();
    player.pass(1s);
    EXPECT_FALSE(player.sees("Redeem")) << "the panel closes before the answer";
    player.waitFor("Your gift");
    player.setServer(Player::Server::Well);
    player.pass(1s);
    player.look("gift-code-reward");
    player.tap("Take");
    player.pass(1.5s);
    EXPECT_FALSE(player.ask([] { return GameScene::sharedInstance()->hasLayer(); })) << "popups would wait for it";
    EXPECT_EQ(player.ask(getCoins), before + 500);
    EXPECT_EQ(findDisagreement(player), "");
    player.kill();
    EXPECT_EQ(player.ask(getCoins), before + 500) << "the server has used up the code";

    player.pass(2s);
    player.ask(open);
    player.pass(1s);
    redeem(player, "123456789012345");
    player.waitFor("This code has been used already.");
    player.tap("Try again");
    player.pass(1s);
    player.look("gift-code");
    player.tap("C");
    // Still 500 more than at the start, not 1000.
    EXPECT_EQ(player.ask(getCoins), before + 500);
}
