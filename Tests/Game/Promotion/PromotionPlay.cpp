#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Promotion/CPromotionController.h"
#include "Game/Promotion/CSalePackageContext.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(PromotionPlay, AnOfferSellsOnceADay)
{
    constexpr int price = 12;
    const auto gems = [] { return GlobalData::instance()->getPlayerData()->getMoney(); };
    const auto isOffered = []
    { return controllers()->getPromotionController()->getSalePackageContext()->isThereValidPackage(); };
    Player player;
    player.waitFor(HUDTag::specialPromotion);
    player.pass(1s);
    player.look("offer");
    const int before = player.ask(gems);
    player.tap(HUDTag::specialPromotion);
    player.pass(2s);
    player.look("offer-panel");
    player.tap("12 gems");
    player.pass(1s);
    player.look("offer-bought");
    EXPECT_EQ(player.ask(gems), before - price);
    EXPECT_FALSE(player.ask(isOffered));
    player.saved("purchase_package");

    player.restart();
    EXPECT_FALSE(player.ask(isOffered));
    player.pass(24h);
    player.restart();
    EXPECT_TRUE(player.ask(isOffered));
}
