/*
 * Plays through purchases whose price or result differs from the plain case: limited offers,
 * books, rising prices, special deals, payments with money and looks of the farm. A test reads the
 * purse first, buys by tapping, and compares the purse with the amount expected. Offers are handed
 * to the promotion controller before the shop is opened. Most tests end by asking
 * findDisagreement() for an empty answer, some of them after a restart, so that the loaded farm is
 * covered too.
 */
#include "Engine/Base/Array.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Fishing/Scene/FishingSceneTags.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/Shop/ShopCell.h"
#include "Game/Goods/Shop/ShopLayer.h"
#include "Game/Goods/Shop/Supplies.h"
#include "Game/Goods/Shop/TokenStore/MysteryShopLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/HUD/InfoBar/ResourceBars.h"
#include "Game/Objects/Popups/MoveRingTags.h"
#include "Game/Offers/Promotion/LimitPromotionController.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Game/UI/Panel/FindNode.h"
#include "Host/GameServer.h"
#include "Tests/Game/Fishing/GoFishing.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/Purse.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr const char* limitedShelf = "For a short time";

constexpr auto getGas = [] { return GlobalData::instance()->getPlayerData()->getGasCount(); };

/// One piece, as a script offers it.
constexpr auto offerOne = [](int itemId, int coins)
{
    // The offer runs for an hour by the server's clock, so it can't end during the seconds that a
    // test plays.
    const auto now = static_cast<int>(getServerSeconds());
    LimitPromotionController::getInstance()->onItemActived(itemId, now, now + 3600, "coins", coins, 0, 1);
};

/// A script may buy what the cell shows, whatever its button says.
constexpr auto buyByScript = [](int itemId)
{
    // The panel is used without a check, so the shop has to be open. Only its present cells are
    // searched: the item's shelf must be the chosen one, and an id that no cell shows buys
    // nothing.
    const auto* const shop = GameScene::sharedInstance()->findPanel<ShopLayer>("ShopLayer");
    for (engine::Object* const each : *shop->getShopCells())
        if (auto* const cell = static_cast<ShopCell*>(each); cell->getShopData()->getId() == itemId)
            return cell->tryBuyItem();
};

void openShelf(Player& player, const char* shelf)
{
    player.tap(HUDTag::shop);
    player.pass(1s);
    player.tap(shelf);
    player.pass(1s);
}

/// The list of shelves follows the one that is chosen.
void openLastShelves(Player& player)
{
    openShelf(player, "Supplies");
    // The names go in the order of the list, because a later one may be out of reach until its
    // neighbour is chosen. Tests go on from here to shelves such as "Recipes" and "Looks".
    for (const char* const shelf : {"Trees", "Animals", "Machines", "Buildings", "Decorations", "On sale"})
    {
        player.tap(shelf);
        player.pass(1s);
    }
}
}

TEST(OffersPlay, WhatIsSoldOutSellsNoMore)
{
    constexpr int canOfGas = 3402;
    constexpr int decorations[] = {2403, 3004, 2413, 2407, 1001, 2406, 2408};
    Player player;
    player.pass(1s);
    // The can costs 5 here and 50 on its usual shelf, so the coins spent tell which of the two was
    // bought.
    player.ask(offerOne, canOfGas, 5);
    for (const int other : decorations)
        player.ask(offerOne, other, 90);
    const int coins = player.ask(getCoins);
    const int gas = player.ask(getGas);
    openShelf(player, limitedShelf);
    player.look("offer-limited");
    player.buy("Can of gas");
    player.pass(4s);
    player.look("offer-limited-sold-out");
    // Two ways to a second piece are tried: the button that now says it is sold out, and the
    // script, which doesn't go through the button. Neither may change coins or gas beyond the
    // first purchase.
    player.tap("Sold out");
    player.ask(buyByScript, canOfGas);
    player.pass(1s);
    EXPECT_EQ(player.ask(getCoins), coins - 5);
    EXPECT_EQ(player.ask(getGas), gas + 5);
    // The offer being used up must not block the item elsewhere. The same can is bought again at
    // its usual price, which makes 5 + 50 coins in all.
    for (const char* const shelf : {"Currency", "Supplies"})
    {
        player.tap(shelf);
        player.pass(1s);
    }
    player.look("offer-limited-usual-shelf");
    player.buy("Can of gas");
    player.pass(1s);
    EXPECT_EQ(player.ask(getCoins), coins - 5 - 50);
    player.saved("spend_rp");
    player.back();
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(OffersPlay, AnOfferForTheFarmCountsOnceItStandsThere)
{
    constexpr int sunflowers = 2402;
    Player player;
    player.pass(1s);
    player.ask(offerOne, sunflowers, 7);
    const int coins = player.ask(getCoins);
    openShelf(player, limitedShelf);
    player.buy("Sunflowers");
    player.waitFor(MoveRingTag::tick);
    // Cancelling the placement must give the single piece back to the offer; otherwise the second
    // purchase below would find it sold out.
    player.tap(MoveRingTag::cross);
    player.pass(1s);
    openShelf(player, limitedShelf);
    player.buy("Sunflowers");
    player.waitFor(MoveRingTag::tick);
    player.tap(MoveRingTag::tick);
    player.pass(2s);
    // One payment of 7 for two purchases begun: the cancelled one has cost nothing.
    EXPECT_EQ(player.ask(getCoins), coins - 7);
    player.tap(HUDTag::shop);
    player.pass(1s);
    // The only piece of the only offer made here now stands on the farm, so the shelf itself has
    // gone from the shop.
    EXPECT_FALSE(player.sees(limitedShelf));
    player.back();
    player.pass(1s);
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(OffersPlay, ABookIsLearntOnce)
{
    constexpr int bookOfSoups = 2611;
    constexpr int secondRecipe = 650002; ///< the button there
    Player player(farmAround(R"({"itemid": 650007, "oid": 1, "x": 20, "y": 24})",
                             R"("level": 16, "experience": 6100, "storage": {"2004": 6, "2105": 1})"));
    player.pass(1s);
    openLastShelves(player);
    player.tap("Recipes");
    player.pass(1s);
    player.look("offer-book");
    player.buy("Book of soups");
    player.pass(1s);
    player.back(); // the question whether to see the recipe
    player.pass(1s);
    // Read after the book is paid, so that whatever changes from here on could only come from
    // buying it a second time.
    const int coins = player.ask(getCoins);
    // As with a sold out offer, both the button and the script are tried, and neither may charge
    // again.
    player.tap("Learnt");
    player.ask(buyByScript, bookOfSoups);
    player.pass(1s);
    EXPECT_EQ(player.ask(getCoins), coins);

    // The restart makes the game load the farm anew, so the recipe has to come from what was saved
    // and not from what the shop left in memory.
    player.restart();
    player.pass(1s);
    player.tapObject(1);
    player.waitFor("Corn soup");
    player.pass(1s);
    player.look("stove");
    player.tap(secondRecipe);
    EXPECT_EQ(player.saved("stoveCook")["job"], 2);
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(OffersPlay, AnItemThatIsOfferedTwiceCostsWhatItsButtonSays)
{
    constexpr int tent = 2404; // the item of the day, for a quarter less
    Player player;
    player.pass(1s);
    player.ask(offerOne, tent, 20);
    const int coins = player.ask(getCoins);
    openShelf(player, limitedShelf);
    player.buy("Tent");
    player.waitFor(MoveRingTag::tick);
    player.tap(MoveRingTag::tick);
    player.pass(2s);
    // Both reductions apply, one on top of the other: the offer sets 20, and a quarter less is 20
    // - 5 = 15.
    EXPECT_EQ(player.ask(getCoins), coins - 15);
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(OffersPlay, PricesThatRiseAreShownAndTakenInOtherPanels)
{
    constexpr int well = 2310;
    // Each of the three items has a single tier from a count of 0, so the changed price holds from
    // the first piece on: 7 gems for the brick, 11 coins for a carrot, 900 coins for the rod.
    Player player(R"({"gifts": {"3201": 0, "3202": 0, "3203": 0},
                       "priceEnhance": {"3203": [{"count": 0, "rp_price": 7}], "13": [{"count": 0, "price": 11}],
                                        "700010": [{"count": 0, "price": 900}]}})");
    player.tapObject(static_cast<int>(player.findObject(well)["oid"].number()));
    player.tap("More");
    player.tap("Deepen the well");
    player.waitFor("Water for 10 sprinklers");
    player.pass(1s);
    player.look("offer-risen");
    const int gems = player.ask(getGems);
    player.buy("Brick");
    player.waitFor("Price in gems: 7");
    player.tap("OK");
    player.pass(1s);
    EXPECT_EQ(player.ask(getGems), gems - 7);
    player.back();
    player.pass(1s);

    constexpr int carrot = 13;
    constexpr int emptySoil = 1;
    const int coins = player.ask(getCoins);
    // Carrots that already grow on the farm are counted first, so that the difference later gives
    // just the ones sown here.
    const size_t carrots = findObjects(player.getFarm(), carrot).size();
    const std::vector<int> plots = findObjects(player.getFarm(), emptySoil);
    player.tapObject(plots.back());
    player.pass(1s);
    // The picker labels a seed with its price, so finding "11" already shows that the tier is used
    // there.
    player.tap("11");
    player.pass(1s);
    // The finger goes from the last empty plot to the first and sows what lies on its way. How
    // many plots that is depends on the farm, so the number is counted afterwards: 3 sown would
    // cost 33.
    player.drag({player.getPlace(plots.back()), player.getPlace(plots.front())});
    player.pass(3s);
    player.saved("add_plant");
    const int sown = static_cast<int>(findObjects(player.getFarm(), carrot).size() - carrots);
    EXPECT_GT(sown, 1);
    EXPECT_EQ(player.ask(getCoins), coins - 11 * sown);
    player.tap("Done");
    player.pass(1s);

    goFishing(player);
    player.tap(FishingSceneTagRodButton);
    player.pass(1s);
    player.buy("Bamboo rod");
    player.waitFor("900 coins");
    player.tap("OK");
    player.pass(1s);
    // The coins were read before sowing, so both purchases are in the sum. With 3 carrots that is
    // 33 + 900 = 933.
    EXPECT_EQ(player.ask(getCoins), coins - 11 * sown - 900);
    player.saved("buyFishingRod");
    player.restart();
    EXPECT_EQ(findDisagreement(player), "");
    EXPECT_EQ(player.ask(getCoins), coins - 11 * sown - 900);
}

TEST(OffersPlay, TheShopOpensWhereTheItemIsAndClosesWithWhatLiesBelow)
{
    constexpr int tokenStoreButton = 22;
    constexpr int helpButton = 41;
    Player player;
    player.pass(1s);
    // The item is asked for by its id alone, with no shelf chosen, so the shop has to find the
    // right shelf itself.
    player.ask(
        []
        {
            constexpr int sprinkler = 142;
            showInShop(sprinkler);
        });
    player.waitFor("Sprinkler");
    player.back();
    player.pass(1s);

    player.tap(HUDTag::shop);
    player.pass(1s);
    player.tap(tokenStoreButton);
    player.pass(2s);
    player.tap(helpButton); // the hand leads there at the first visit
    player.pass(1s);
    player.back();
    player.pass(1s);
    constexpr int bar = 20160928;
    // The bar is looked up inside the token store, so that a bar of the same class elsewhere on
    // the screen isn't hit. It opens the shop above the store.
    tapNode(player, [] { return findNode(findVisible<CRcBar>(findVisible<MysteryShopLayer>()), {bar}); });
    player.pass(1s);
    for (const char* const shelf : {"Supplies", "Trees"})
    {
        player.tap(shelf);
        player.pass(1s);
    }
    player.buy("Lemon tree");
    player.pass(1s);
    // The map has to be free for this tap: the shop and the token store below it must both have
    // closed when the tree was bought. The saved object shows that the tree was placed.
    player.tap(MoveRingTag::tick);
    player.saved("add_object");
}

TEST(OffersPlay, ASeedOnSaleIsSownOnceAtItsPrice)
{
    // Two empty plots, but a deal of at most one seed of item 3 for 1 coin, with none of it taken
    // yet.
    Player player(
        farmAround(R"({"itemid": 1, "oid": 1, "x": 20, "y": 24}, {"itemid": 1, "oid": 2, "x": 22, "y": 24})",
                   R"("special_deal": {"setting": {"setting": {"3": {"max": 1, "price": {"1": {"coins": 1}}}}},
                       "data": {"daily_deadline": 2000000000, "weekly_deadline": 2000000000, "daily_refresh": 0,
                                "daily_list": {"3": 0}, "weekly_list": {}}})"));
    player.pass(1s);
    const int coins = player.ask(getCoins);
    openShelf(player, "Special deals");
    player.tap("1");
    player.pass(1s);
    // The first tap uses up the seed. The second plot is tapped all the same, and must neither be
    // sown nor cost another coin.
    for (const int plot : {1, 2})
    {
        player.tapObject(plot);
        player.pass(1s);
    }
    player.pass(3s); // the tip goes
    player.look("offer-seed-sown");
    EXPECT_EQ(player.ask(getCoins), coins - 1);
    EXPECT_EQ(player.saved("specialTrade")["itemid"], 3);
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(OffersPlay, ADecorationThatIsPaidWithMoneyComesAsAGift)
{
    constexpr int roseBed = 2431;
    Player player;
    player.pass(1s);
    openLastShelves(player);
    player.look("offer-decorations");
    // A price may stand on several cells, so the button is picked by the name beside it.
    player.tapBeside("Rose bed", "RMB 6");
    player.pass(2s);
    player.saved("loadPayment");
    // It isn't placed on the map like a decoration for coins: it waits among the gifts, counted
    // under its id.
    EXPECT_EQ(player.getFarm()["gifts"][std::to_string(roseBed).c_str()], 1);
    player.tap("Festivals");
    player.pass(1s);
    player.look("offer-decorations-festivals");
    player.back();
    player.restart();
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(OffersPlay, ALookOfTheFarmIsBoughtOnceAndStays)
{
    constexpr auto getTheme = [] { return GameScene::sharedInstance()->getCurrThemeID(); };
    constexpr int autumn = 2511;
    Player player;
    player.pass(1s);
    // Read before the failed attempt, so a charge for that would show in the final sum as well.
    const int gems = player.ask(getGems);
    openLastShelves(player);
    player.tap("Looks");
    player.pass(1s);
    player.look("offer-themes");
    // Its pictures are fetched only now.
    player.setServer(Player::Server::Away);
    player.tapBeside("Golden autumn", "Look");
    player.waitFor("can't be fetched");
    player.setServer(Player::Server::Well);
    player.tapBeside("Golden autumn", "Look");
    player.waitFor("12 gems");
    player.pass(1s);
    player.look("offer-theme");
    player.tap("Buy");
    player.pass(1s);
    player.look("offer-theme-asked");
    player.tap("OK");
    player.pass(2s);
    player.look("theme-autumn");
    EXPECT_EQ(player.ask(getGems), gems - 12);
    EXPECT_EQ(player.ask(getTheme), autumn);
    player.pass(15s);
    player.restart();
    player.pass(1s);
    // The look has to be loaded with the farm, since the restart drops what was only set in the
    // running game.
    EXPECT_EQ(player.ask(getTheme), autumn);
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(OffersPlay, AFarmWhoseLookCannotBeFetchedStandsOnItsMeadow)
{
    constexpr int playButton = 4;
    // The look is already owned and chosen. Starting at once leaves the game before its play
    // button, which gives time to set up the answers below before the farm is loaded.
    Player player(R"({"clientInfo": {"farm_theme": "2513", "farm_theme_2513": "1"}})", Player::Start::AtOnce);
    player.getServer().answerEach(
        [](const GameServer::Request& request) -> std::optional<GameServer::Answer>
        {
            // Only the files of looks are refused. The empty result leaves other requests to the
            // server's usual answer, without which the farm couldn't load.
            if (request.url.starts_with("/static/assets/farm_theme/"))
                return GameServer::Answer{.status = 404};
            return {};
        });
    player.tap(playButton);
    player.waitForFarm();
    // A map on the layer means the farm was drawn despite the missing pictures.
    EXPECT_TRUE(
        player.ask([] { return GameScene::sharedInstance()->getPanZoomLayer()->childByTag(TmxMapTag) != nullptr; }));
}
