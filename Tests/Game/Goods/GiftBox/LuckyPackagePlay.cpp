/*
 * Shows bundles of rewards in the lucky package layer and checks that their coins are credited
 * once, however the layer is left. The helper open fills the controller and puts the layer on the
 * scene; the test then takes the rewards, taps again or goes back.
 */
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/GiftBox/LuckyPackage/CLuckyPackageController.h"
#include "Game/Goods/GiftBox/LuckyPackage/CLuckyPackageLayer.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/Purse.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
/// Shows so many of these rewards.
void open(Player& player, int count)
{
    player.ask(
        [](int howMany)
        {
            // Coins come first, so whatever the count, a bundle adds 100 coins. The count may be
            // at most 10, the number of rewards listed here.
            std::vector<rewardItem> all = {
                {"coins", 100},  {"rc", 2},    {"op", 5},          {"1004", 3}, {"gas", 4},
                {"nor_kett", 6}, {"power", 7}, {"green_token", 8}, {"xp", 9},   {"nor_fertilizer", 1}};
            CLuckyPackageController& rewards = *controllers()->getLuckyPackageController();
            // The controller keeps its rewards between calls, so the ones of the last bundle have
            // to go first.
            rewards.clearLuckyPackageData();
            for (int i = 0; i < howMany; ++i)
                rewards.addLuckyPackage(all[static_cast<size_t>(i)]);
            constexpr int touchPriority = -128;
            GameScene::sharedInstance()->addChild(CLuckyPackageLayer::create(0, 1, touchPriority), 100);
            return true;
        },
        count);
    player.pass(1s);
}
}

TEST(LuckyPackagePlay, CreditsEachBundleOnce)
{
    Player player;
    player.pass(1s);
    const int before = player.ask(getCoins);
    open(player, 4);
    player.look("lucky-package");
    player.tap("Take");
    player.pass(0.7s);
    EXPECT_EQ(player.ask(getCoins), before + 100);
    // Another tap while the rewards may still be on their way, which must not pay them a second
    // time.
    player.tap(640, 690);
    player.pass(3s);
    EXPECT_EQ(player.ask(getCoins), before + 100);

    open(player, 10);
    player.look("lucky-package-pages");
    // Ten rewards take more than one page, and a drag of 600 to the left turns to the next.
    player.drag({{900, 400}, {300, 400}});
    player.pass(1s);
    player.look("lucky-package-second-page");
    EXPECT_EQ(player.ask(getCoins), before + 200) << "there before it is taken, for who leaves at once";
    player.back();
    player.pass(3s);
    EXPECT_EQ(player.ask(getCoins), before + 200);
}
