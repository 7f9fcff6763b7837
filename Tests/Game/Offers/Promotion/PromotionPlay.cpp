#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/Popups/MoveRingTags.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Offers/Promotion/CSingleItemPromotionContext.h"
#include "Game/Offers/Promotion/CSingleItemPromotionLayer.h"
#include "Game/Offers/Promotion/GetInitData_Discount.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/Purse.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
/// The frame's buttons stand below its page.
void openOffers(Player& player)
{
    player.tap(HUDTag::specialPromotion);
    player.pass(1s);
}
}

TEST(PromotionPlay, AnOfferSellsOnceADay)
{
    constexpr int price = 12;
    constexpr int package = 7001;
    const auto isOffered = [] { return controllers()->getPromotionController()->isPackagePromotionAvailable(package); };
    Player player;
    player.waitFor(HUDTag::specialPromotion);
    player.pass(1s);
    const int before = player.ask(getGems);
    openOffers(player);
    player.tap("Buy");
    player.pass(1s);
    player.tap("OK");
    player.pass(2s);
    EXPECT_EQ(player.ask(getGems), before - price);
    EXPECT_FALSE(player.ask(isOffered));
    player.saved("purchase_package");

    player.restart();
    EXPECT_FALSE(player.ask(isOffered));
    player.pass(24h);
    player.restart();
    EXPECT_TRUE(player.ask(isOffered));
}

TEST(PromotionPlay, APackagePaidWithMoneyLeavesNoOfferBehind)
{
    Player player(R"({"discountdata": {"onsalepackage": {"7001": {"times": 0}, "7002": {"is_payment_player": 2}},
                      "luckypackage": [], "singleItem": {}}, "rc_tree": {"setting": {"590048": {"level": 99}}}})");
    player.waitFor(HUDTag::specialPromotion);
    player.pass(1s);
    openOffers(player);
    player.tap("Buy");
    player.pass(1s);
    player.tap("OK");
    player.pass(3s);
    player.back();
    player.waitFor("It lies in your gift box.");
    player.back();
    player.pass(2s);
    EXPECT_FALSE(player.ask([] { return hudOnScreen()->getSpecialPromotionBtn() != nullptr; }));
}

TEST(PromotionPlay, WhoLacksGemsIsLedToThemAlsoWhileTheyAreOnSale)
{
    Player player;
    player.waitFor(HUDTag::specialPromotion);
    player.pass(1s);
    player.ask(
        [] { return GlobalData::instance()->deductMoney(GlobalData::instance()->getPlayerData()->getMoney(), false); });
    openOffers(player);
    player.tap("Buy");
    player.pass(1s);
    player.look("offer-lacks-gems");
    player.ask(
        []
        {
            constexpr std::string_view sale = R"({"first": {"hasfirstdiscount": true, "firstdiscount": 100}})";
            Zentik::CJSONReader reader;
            reader.parse(sale.data(), sale.size());
            GetInitData_Discount::parse(reader.getRootDataObject());
        });
    player.tap("Get gems");
    player.waitFor("160 gems");
}

TEST(PromotionPlay, ThePanelLeafsThroughAllOffers)
{
    constexpr const char* withAGoat =
        R"({"discountdata": {"onsalepackage": {"7001": {"store_ids": [{"20037": 1}, {"3201": 10}, {"3301": 1}]}}}})";
    Player player(withAGoat);
    player.waitFor(HUDTag::specialPromotion);
    player.pass(1s);
    openOffers(player);
    player.tap("Goat"); // turns its card over
    player.waitFor("Gives: Goat's milk");
    player.pass(1s);
    player.look("offer-turned");
    player.tap("Gives: Goat's milk"); // and back
    int page = 0;
    for (const char* const title : {"A bundle for you", "Special deal", "Only today", "Gem tree"})
    {
        player.pass(1s);
        player.look("offer-" + std::to_string(++page));
        EXPECT_TRUE(player.sees(title)) << title;
        player.ask(
            []
            {
                CLuaHelper::executeGlobalFunction("discountdata/PromotionLayerImp.lua", "showNextOffer");
                return 0;
            });
    }
}

TEST(PromotionPlay, TheFirstPurchaseIsOfferedWithTheFarm)
{
    Player player(R"({"discountdata": {"first_few_time_pay": {"show_interval": 86400, "show_how_long": 7200, "times": 1,
                      "data": [{"store_id": 3132, "rate": 50}]}}})");
    player.pass(4s);
    player.look("first-purchase");
    const auto getSecondsLeft = []
    { return controllers()->getPromotionController()->getFourNovicePromotionCountTimes(); };
    const int64_t left = player.ask(getSecondsLeft);
    player.pass(10s);
    EXPECT_LE(player.ask(getSecondsLeft), left - 9);
    const int before = player.ask(getGems);
    player.tap("Buy");
    player.pass(3s);
    EXPECT_EQ(player.ask(getGems), before + 120);
    player.saved("loadPayment");
    player.restart();
    EXPECT_EQ(player.ask([] { return controllers()->getPromotionController()->getPurchasedTimes(); }), 1);
}

TEST(PromotionPlay, AGemTreeIsBoughtPlantedHarvestedAndRenewed)
{
    constexpr int gemTree = 590048;
    constexpr int gemsAtOnce = 10;
    constexpr int gemsPerHarvest = 4;
    Player player(R"({"rc_tree": {"setting": {"590048": {"collect_times": 2}}}})");
    player.pass(1s);
    int gems = player.ask(getGems);
    player.ask(
        []
        {
            CPromotionController* const offers = controllers()->getPromotionController();
            offers->purchaseSpecialRC(controllers()->getShopController()->getShopDataForType(3133, "gift"));
            return true;
        });
    player.pass(3s);
    EXPECT_EQ(player.ask(getGems), gems += gemsAtOnce);
    player.saved("loadPayment");
    EXPECT_EQ(player.getFarm()["gifts"]["590048"], 1);
    player.tap("OK");
    player.pass(1s);
    player.back();
    player.pass(1s);

    player.ask(
        []
        {
            CGiftService::instance()->useToGrandById(gemTree);
            return true;
        });
    player.pass(2s);
    player.tap(MoveRingTag::tick);
    player.pass(2s);
    const int tree = static_cast<int>(player.findObject(gemTree)["oid"].number());
    player.tapObject(tree);
    player.pass(2s);
    EXPECT_EQ(player.ask(getGems), gems += gemsPerHarvest);
    player.tapObject(tree);
    player.pass(1s);
    player.look("gem-tree-growing");
    EXPECT_EQ(player.ask(getGems), gems);

    player.pass(60s);
    player.restart();
    player.tapObject(tree);
    player.pass(2s);
    EXPECT_EQ(player.ask(getGems), gems += gemsPerHarvest);
    player.tapObject(tree);
    player.pass(1s);
    player.look("gem-tree-renewal");
    player.tap("RMB 6");
    player.pass(3s);
    player.restart();
    player.pass(60s);
    player.tapObject(tree);
    player.pass(2s);
    EXPECT_EQ(player.ask(getGems), gems + gemsPerHarvest);
}

TEST(PromotionPlay, ASingleItemIsSoldForLess)
{
    Player player;
    player.pass(1s);
    player.ask(
        []
        {
            const auto panel = engine::Ref<CSingleItemPromotionLayer>::adopt(new CSingleItemPromotionLayer);
            const bool isBuilt = panel->init();
            GameScene::sharedInstance()->addChild(panel, 1000);
            return isBuilt;
        });
    player.pass(2s);
    player.look("single-item");
    player.ask(
        []
        {
            constexpr int64_t never = 4102358400; // in 2099, as people write it
            controllers()->getPromotionController()->getSingleItemPromotionContext()->setEndTime(never);
            return true;
        });
    player.pass(2s);
    const int before = player.ask(getCoins);
    player.tap("Buy");
    player.tap("OK");
    player.pass(2s);
    EXPECT_EQ(player.ask(getCoins), before - 195);
    player.saved("purchase_singleItemDiscount");
    EXPECT_EQ(player.getFarm()["gifts"]["2404"], 1);
    player.tap("OK"); // leads to the gift box
    player.waitFor([] { return GameScene::sharedInstance()->hasLayer("CGiftBoxFreeGiftLayer"); });
}

TEST(PromotionPlay, AnItemFromTheGiftBoxLeavesTheOfferOfTheDay)
{
    constexpr int tent = 2404;
    Player player(R"({"gifts": {"2404": 1}})");
    player.pass(1s);
    player.ask(
        []
        {
            CGiftService::instance()->useToGrandById(tent);
            return true;
        });
    player.pass(2s);
    player.tap(MoveRingTag::tick);
    player.pass(2s);
    EXPECT_EQ(player.saved("add_object")["objects"][0]["is_gift"], 1);
    player.restart();
    EXPECT_TRUE(player.ask(
        [] { return controllers()->getPromotionController()->getSingleItemPromotionContext()->isValidPromotion(); }));
}
