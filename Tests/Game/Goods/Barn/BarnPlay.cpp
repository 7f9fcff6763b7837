/*
 * Plays the barn window as a player sees it: marking goods, selling them, searching, sorting and
 * reading the help. Stock is also changed through the controller while the window is open, as that
 * must correct what is marked and what a sale offers. The steps build on each other, since marks,
 * tile size and search words carry over from one to the next. Coins and saved actions show what
 * was really sold.
 */
#include "Engine/Menu/MenuItem.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/Barn/StoreListLayer.h"
#include "Game/Goods/Barn/StoreSelectPanel.h"
#include "Game/HUD/HUDTag.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/Purse.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

namespace
{
// The tags of the buttons and fields, as the player taps them.
enum Button
{
    Help = 2,
    NextSlide = 10,
    CloseSlides = 12,
    SellChosen = 26,
    SearchHistory = 202,
    Search = 306,
    ClearSearch = 310,
    SelectAll = 205,
    AllTab = 101,
    FruitTab = 103,
    TypedWord = 124881,
    LargeTiles = 201,
    SmallTiles = 206,
    SortMethods = 204
};
}

TEST(BarnPlay, SellsTheChosenGoodsAndSortsTheOthers)
{
    using namespace std::chrono_literals;
    // 24 corn at 8 coins and 9 carrots at 12 coins.
    Player player(R"({"storage": {"2004": 24, "2013": 9}})");
    const int coins = player.ask(getCoins);
    player.pass(2s);
    player.tap(HUDTag::barn);
    player.waitFor("Carrot");
    player.pass(1s);
    player.tap("Carrot");
    player.pass(1s);
    // The tenth carrot arrives while carrots are marked, which takes the mark away. Without the
    // second tap below there would be nothing to sell.
    player.ask([] { controllers()->getBarnController()->addProductToStore(2013, 1); }); // as a machine does
    player.pass(1s);
    player.tap("Carrot"); // what has changed isn't chosen any more
    player.look("barn");
    player.tap(SellChosen);
    player.pass(1s);
    player.tap("Sell");
    EXPECT_EQ(player.ask(getCoins), coins + 10 * 12);
    const Json sold = player.saved("sell_partial_storage")["sell_list"][0];
    EXPECT_EQ(sold["id"], 2013);
    EXPECT_EQ(sold["qty"], 10);

    player.tap(SmallTiles);
    player.pass(1s);
    player.look("barn-guide");
    player.tap(Help);
    player.pass(1s);
    player.look("barn-help");
    player.waitFor("1/2");
    player.tap(NextSlide);
    player.waitFor("2/2");
    player.pass(1s);
    player.look("barn-help-end");
    player.tap(CloseSlides);
    player.pass(1s);
    // The small tiles are found by their amount here; 24 is the corn, and the tap opens the panel
    // with the slider.
    player.tap("24");
    player.pass(1s);
    constexpr auto findKnob = []
    {
        constexpr int knob = 18;
        return findTagged(findVisible<StoreSelectPanel>(), knob);
    };
    // The labels 1 and 24 stand at the ends of the slider. Halfway between them lies 12.5, which
    // gives 12 corn, or 96 coins.
    const engine::Point middle = (waitForPlace(player, "1") + waitForPlace(player, "24")) / 2;
    player.drag({findPlace(player, findKnob), middle});
    player.pass(1s);
    player.look("barn-count");
    player.tap("Sell");
    player.pass(1s);
    EXPECT_EQ(player.ask(getCoins), coins + 10 * 12 + 12 * 8) << "half of the corn";
    player.tap(SortMethods);
    player.pass(1s);
    player.look("barn-sorting");
    player.tap("Amount");
    player.pass(1s);
    player.tap(Search);
    player.type("bread and butter");
    player.pass(0.1s);
    player.look("barn-search");
    player.tap(ClearSearch);
    player.pass(1s);
    player.tap(Search);
    player.type("milk");
    // The line break ends the typing, and the word then turns up in the search history.
    player.type("\n");
    player.pass(1s);
    player.tap(ClearSearch);
    player.tap(SearchHistory);
    player.pass(1s);
    player.look("barn-search-history");
    // The history shows the word in capitals, though it was typed in small letters.
    player.tap("MILK");
    player.pass(1s);
    player.tap(LargeTiles); // with names
    player.pass(1s);
    EXPECT_TRUE(player.sees("Milk"));
    EXPECT_FALSE(player.sees("Wheat"));
    player.tap(ClearSearch);
    player.pass(1s);

    player.tap(SelectAll);
    player.tap(SellChosen);
    player.pass(1s);
    // Selling everything has to be confirmed by typing a word before the button is tapped.
    player.tap(TypedWord);
    player.type("sell");
    player.pass(1s);
    player.look("barn-sell-all");
    player.tap("Sell all");
    player.pass(3s);
    player.look("barn-empty");
    EXPECT_GT(player.ask(getCoins), coins + 2000);
}

TEST(BarnPlay, SellsOnlyWhatIsMarked)
{
    using namespace std::chrono_literals;
    Player player(R"({"storage": {"2048": 2, "2004": 24, "2013": 9}})");
    player.pass(2s);
    player.tap(HUDTag::barn);
    player.waitFor("Apple");
    player.pass(1s);

    player.tap(Search);
    player.type("apple\n");
    player.pass(1s);
    // The mark is set while the search is on and has to survive clearing it: 2 apples at 22 coins
    // make 44.
    player.tap("Apple"); // all that the search has found
    player.tap(ClearSearch);
    player.pass(1s);
    player.look("barn-marked");
    EXPECT_TRUE(player.sees("Sell for 44")) << "the apples";
    player.tap("Corn");
    // This sells the carrots directly from their tile. The sale has a single entry, and the marked
    // goods stay marked: 44 for the apples and 24 * 8 = 192 for the corn make 236.
    player.tapBeside("Carrot", "Sell");
    player.pass(1s);
    player.tap("Sell");
    player.pass(1s);
    EXPECT_EQ(player.saved("sell_partial_storage")["sell_list"].size(), 1u);
    EXPECT_TRUE(player.sees("Sell for 236")) << "still the apples and the corn";

    player.tap(SmallTiles);
    player.pass(1s);
    player.tap(Help);
    player.tap(CloseSlides);
    player.pass(1s);
    player.look("barn-marked-small");
    tapFirst<engine::MenuItem, StoreListLayer>(player); // the cross on the corn
    player.pass(1s);
    EXPECT_TRUE(player.sees("Sell for 44")) << "the apples";
    player.tap(SellChosen);
    player.waitFor("Sell the chosen goods for 44 coins?");
    // The question must already be open when the apple goes, as this checks that an outdated offer
    // of 44 isn't carried out. One apple is left, so the offer becomes 22.
    player.ask([] { controllers()->getBarnController()->addProductToStore(2048, -1); }); // as a machine does
    player.waitFor("There is less in your barn now.");
    player.tap("OK");
    player.pass(1s);
    EXPECT_TRUE(player.sees("Sell for 22"));

    player.tap(LargeTiles);
    player.tap(FruitTab);
    // Tapped in the fruit tab, but the other tab must then offer to sell all as well.
    player.tap(SelectAll); // from now on also in other tabs
    player.tap(AllTab);
    player.pass(1s);
    player.look("barn-all-marked");
    EXPECT_TRUE(player.sees("Sell all for"));
    // Taking the mark off one product turns the offer for all goods back into one for the marked
    // goods.
    player.tap("Carrot");
    player.pass(1s);
    EXPECT_TRUE(player.sees("Sell for"));
}
