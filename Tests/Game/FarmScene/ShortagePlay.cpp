/*
 * Checks that the alerts for missing gems and missing clover both lead to the shop.
 */
#include "Game/FarmScene/GameScene.h"
#include "Game/HUD/HUDTag.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(ShortagePlay, TheAlertLeadsToWhatIsMissing)
{
    const auto isShopOpen = [] { return GameScene::sharedInstance()->hasLayer("ShopLayer"); };
    Player player(R"({"op": 0})");
    player.pass(1s);
    player.ask([] { return GameScene::sharedInstance()->rcNotEnough(5), 0; });
    player.pass(1s);
    player.look("shortage-gems");
    player.tap("Get gems");
    player.waitFor(isShopOpen);
    // Closed in between, so that the last wait can be met only by the second opening.
    player.back();
    player.pass(1s);

    player.tap(HUDTag::tools);
    player.tap(HUDTag::automation);
    player.waitFor("You lack clover");
    player.look("shortage-clover");
    player.tap("OK");
    player.waitFor(isShopOpen);
}
