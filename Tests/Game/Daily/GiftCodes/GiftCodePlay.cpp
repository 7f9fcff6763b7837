#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Daily/GiftCodes/GiftPackageController.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
void redeem(Player& player, const std::string& code)
{
    constexpr int zeroKey = 100;
    for (const char digit : code)
        player.tap(zeroKey + digit - '0');
    player.tap("Redeem");
}

int getCoins(Player& player)
{
    return player.ask([] { return GlobalData::instance()->getPlayerData()->getGold(); });
}
}

TEST(GiftCodePlay, ACodeIsGoodForOnce)
{
    Player player;
    player.pass(1s);
    ASSERT_TRUE(player.ask([] { return controllers()->getGiftPackageController()->isEnabled(); }));
    const int before = getCoins(player);
    const auto open = []
    {
        GameScene::sharedInstance()->showGiftPackageLayer();
        return true;
    };
    player.ask(open);
    player.pass(1s);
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
    player.pass(0.5s);
    player.look("gift-code-taken");
    player.pass(1s);
    EXPECT_FALSE(player.ask([] { return GameScene::sharedInstance()->hasLayer(); })) << "popups would wait for it";
    EXPECT_EQ(getCoins(player), before + 500);
    EXPECT_EQ(findDisagreement(player), "");
    player.kill();
    EXPECT_EQ(getCoins(player), before + 500) << "the server has used up the code";

    player.pass(2s);
    player.ask(open);
    player.pass(1s);
    redeem(player, "123456789012345");
    player.waitFor("This code has been used already.");
    player.look("gift-code-used");
    player.tap("Try again");
    player.pass(1s);
    player.tap("C");
    player.look("gift-code");
    EXPECT_EQ(getCoins(player), before + 500);
}
