/*
 * Plays the kitchen on the screen: cooking, buying what is missing, power, nested recipes, tools,
 * favourites, search and limited dishes. The helpers open the kitchen from the map and a dish from
 * its list; the tests then tap by caption, number or place and let game time pass. State is read
 * from the live game inside player.ask, or through getFarm() and saved(). Times matter, since
 * offers, limited dishes and power run on while the player waits.
 */
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Houses/Kitchen/CookingPanelParts.h"
#include "Game/Houses/Kitchen/KitchenController.h"
#include "Game/Houses/Kitchen/KitchenData.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Offers/Promotion/LimitPromotionController.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/Purse.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
// The map's id for the building; the oid that is tapped is looked up from it.
constexpr int kitchen = 600000;

// Ids of goods, used as numbers in saved actions and as text keys in the storage.
enum Item
{
    Milk = 2105,
    Egg = 2111,
    Pancakes = 2601,
    Dough = 2604,
    Pizza = 2605,
    Salad = 2606,
    OliveOil = 2621,
    Spoon = 2631
};

/// Of the list of cookbooks.
enum ListButton
{
    NextPage = 22,
    Favourites = 23,
    AllDishes = 24,
    RecentWords = 25,
    SearchWord = 26,
    ClearSearch = 27
};

// Reads the live game, so the tests call it inside player.ask.
int getPower()
{
    return GlobalData::instance()->getKitchenData()->getPower();
}

// Brings the building to the middle of the screen before tapping it, then waits for the name
// Pancakes. The list must therefore show that dish as soon as it opens.
void openKitchen(Player& player)
{
    player.ask([] { sceneMoveToNode(CGameMapHelper::getArea(kitchen), 0.5f, 0.5f, 0, 0); });
    player.pass(0.5s);
    player.tapObject(static_cast<int>(player.findObject(kitchen)["oid"].number()));
    player.waitFor("Pancakes");
    player.pass(1s);
}

void openCookbook(Player& player, const char* dish)
{
    player.tap(dish);
    player.pass(1s);
}

/// In the middle of the picture above what is written below it.
engine::Point getPicture(Player& player, const std::string& caption)
{
    // A caption at y 500 gives a point at y 420, because y grows downwards on the screen.
    constexpr float distance = 80;
    return waitForPlace(player, caption) - engine::Point(0, distance);
}

int countInBarn(Player& player, Item item)
{
    return static_cast<int>(player.getFarm()["storage"][std::to_string(item).c_str()].number());
}
}

TEST(KitchenPlay, CooksWithGoodsFromTheBarnAndBuysWhatIsMissing)
{
    Player player;
    openKitchen(player);
    player.look("kitchen");
    openCookbook(player, "Pancakes");
    player.look("kitchen-dish");
    // Taken just before cooking, so that the check below measures what this dish costs.
    const int power = player.ask([] { return getPower(); });
    player.tap(ButtonMake);
    player.pass(0.9s);
    player.pass(3s);
    EXPECT_EQ(player.saved("cook")["cook_id"], Pancakes);
    EXPECT_EQ(player.ask([] { return getPower(); }), power - 2);
    // The farm starts with 14 eggs and 6 of milk, and pancakes take 2 and 1.
    EXPECT_EQ(countInBarn(player, Egg), 14 - 2);
    EXPECT_EQ(countInBarn(player, Milk), 6 - 1);
    EXPECT_EQ(countInBarn(player, Pancakes), 1);

    player.tap(ButtonBack);
    player.pass(1s);
    openCookbook(player, "Salad");
    player.tap(ButtonMake);
    player.tap("OK"); // Ingredients are missing.
    player.tap(ButtonAskForMaterial2);
    player.pass(2s);
    player.look("kitchen-asks-friends");
    player.back();
    player.pass(2s);
    player.look("kitchen-asked-friends");
    player.ask(
        []
        {
            const int now = static_cast<int>(getServerSeconds());
            // The offer for olive oil lasts one minute. The two minutes that pass below outlast it
            // while the question is still open.
            LimitPromotionController::getInstance()->onItemActived(OliveOil, now, now + 60, "tc", 1, 0, 1);
        });
    player.tap(ButtonBuyMaterial2);
    player.pass(2min);
    player.tap("OK");
    player.pass(1s);
    player.look("kitchen-dearer");
    player.tap("OK"); // The offer has ended, so it is asked again.
    player.pass(1s);
    player.tap(ButtonMake);
    player.pass(10s);
    EXPECT_EQ(player.saved("cook")["cook_id"], Salad);
    EXPECT_EQ(countInBarn(player, OliveOil), 0);
    EXPECT_EQ(player.getFarm()["trade_currency"], 18);
}

TEST(KitchenPlay, AgreeingToATicketNeverTakesCoins)
{
    Player player(R"({"priceEnhance": {"2621": [{"count": 0, "price": 50}]}})");
    player.ask(
        []
        {
            // The offer lasts 60 seconds, so the kitchen has to be opened and the question asked
            // before they are over.
            const int now = static_cast<int>(getServerSeconds());
            LimitPromotionController::getInstance()->onItemActived(OliveOil, now, now + 60, "tc", 1, 0, 1);
        });
    // Counted before the purchase begins. The OK comes after the offer's end and agreed to a
    // ticket, so it must not be turned into a payment of coins.
    const int coins = player.ask(getCoins);
    openKitchen(player);
    openCookbook(player, "Salad");
    player.tap(ButtonBuyMaterial2);
    player.pass(2min);
    player.tap("OK");
    player.pass(1s);
    EXPECT_EQ(player.ask(getCoins), coins);
    player.look("kitchen-offer-ended");
}

TEST(KitchenPlay, PowerComesBackAlsoWhileTheGameIsClosed)
{
    // Power 1 is less than the 2 that pancakes take, so Make leads to the shop for power.
    Player player(R"({"kitchen": {"userinfo": {"power": 1}, "power_setting": {"power_interval": 60}}})");
    openKitchen(player);
    openCookbook(player, "Pancakes");
    player.tap(ButtonMake);
    player.pass(1s);
    player.tap("OK");
    player.pass(1s);
    player.look("kitchen-power-shop");
    player.buy("Firewood");
    player.pass(1s);
    // Firewood adds 5 to the 1 from the start.
    EXPECT_EQ(player.ask([] { return getPower(); }), 1 + 5);
    player.leave(150s);
    player.pass(2s);
    const int power = player.ask([] { return getPower(); });
    // 150 seconds hold two whole steps of 60, so at least 2 power must have come back. The other
    // seconds passed may complete a further step, hence no exact number.
    EXPECT_GE(power, 1 + 5 + 2);
    player.restart();
    EXPECT_GE(player.ask([] { return getPower(); }), power);
    // One step may fall due while the game restarts, but the time away must not be counted twice.
    EXPECT_LE(player.ask([] { return getPower(); }), power + 1);
}

TEST(KitchenPlay, WhoseFireBurnsLowGetsMatchesForLess)
{
    Player player(R"({"kitchen": {"userinfo": {"power": 4}}})");
    openKitchen(player);
    openCookbook(player, "Pancakes");
    player.tap(ButtonMake);
    player.pass(4s);
    player.saved("cook");
    // The shop button is on the HUD, so the kitchen has to be closed first.
    player.ask([] { GameScene::sharedInstance()->closeAllLayers(); });
    player.pass(1s);
    player.tap(HUDTag::shop);
    player.pass(1s);
    player.tap("For a short time");
    player.pass(1s);
    player.buy("Box of matches");
    player.saved("buyLimitGift");
    // 4 at the start, less 2 for the pancakes, and 20 from the matches make 22, before and after
    // the restart.
    EXPECT_EQ(player.ask([] { return getPower(); }), 4 - 2 + 20);
    player.restart();
    EXPECT_EQ(player.ask([] { return getPower(); }), 4 - 2 + 20);
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(KitchenPlay, CraftsWhatADishNeedsAndComesBackToIt)
{
    Player player(R"({"storage": {"2604": 1}})");
    openKitchen(player);
    openCookbook(player, "Pizza");
    // Opens the recipe of the first material on top of the pizza's.
    player.tap(ButtonCraftMaterial1);
    player.pass(1s);
    player.look("kitchen-nested");
    player.tap(ButtonMake);
    player.pass(7s);
    player.look("kitchen-enough-made");
    player.tap("OK");
    player.pass(1s);
    player.tap(ButtonMake);
    player.pass(10s);
    EXPECT_EQ(player.saved("cook")["cook_id"], Pizza);
    // Nothing is left over: the dough from the start and what was crafted went into the pizza.
    EXPECT_EQ(countInBarn(player, Dough), 0);

    // Goes into the dough's recipe again, so that there is a place to return to from the barn.
    player.tap(ButtonCraftMaterial1);
    player.pass(1s);
    player.tap(ButtonBarn);
    player.waitFor("Barn");
    player.pass(1s);
    player.back();
    player.pass(2s);
    EXPECT_TRUE(player.sees("Dough")) << "the kitchen opens where the player left it";

    // From the barn on to the laboratory: that was no detour.
    constexpr int laboratory = 311;
    player.tap(ButtonBarn);
    player.waitFor("Barn");
    player.tap(laboratory);
    player.pass(2s);
    player.look("kitchen-left");
    // The flag is checked besides the screen, because a kitchen that still wanted to reopen might
    // not show yet.
    EXPECT_FALSE(player.ask([] { return controllers()->getKitchenController()->needReopenKitchen(); }));
    EXPECT_FALSE(player.sees("Dough"));
}

TEST(KitchenPlay, ToolsAreBoughtAndFavouritesFound)
{
    Player player;
    openKitchen(player);
    openCookbook(player, "Porridge");
    // The porridge's tool is missing, and the OK leads to where it is sold.
    player.tap(ButtonMake);
    player.tap("OK");
    player.pass(1s);
    player.look("kitchen-tool");
    player.tap(ButtonBuyUtensilCoins);
    player.tap("OK");
    player.pass(1s);
    player.tap(ButtonLike);
    player.pass(5s);
    player.look("kitchen-first-favourite");
    player.tap("Look");
    player.pass(5s);
    player.look("kitchen-favourite-hand");
    player.tap(Favourites);
    player.pass(5s);
    // Porridge is the dish that was liked, so pancakes must be gone from the list.
    EXPECT_FALSE(player.sees("Pancakes"));
    EXPECT_EQ(player.getFarm()["kitchen"]["utensils"][std::to_string(Spoon).c_str()], 1);

    player.tap(AllDishes);
    player.pass(1s);
    player.tap(NextPage);
    player.pass(2s);
    player.look("kitchen-locked");
    player.tap(SearchWord);
    // The line break that follows ends the input and starts the search.
    player.type("p");
    player.type("\n");
    player.pass(1s);
    player.look("kitchen-found");
    EXPECT_TRUE(player.sees("Pizza"));
    EXPECT_FALSE(player.sees("Dough"));
    player.tap(ClearSearch);
    player.pass(1s);
    EXPECT_TRUE(player.sees("Dough"));
    player.tap(RecentWords);
    player.pass(1s);
    player.look("kitchen-recent-words");
    // Words are kept in capitals, so the typed p is listed as P.
    player.tap("P");
    player.pass(1s);
    EXPECT_TRUE(player.sees("Pizza"));
    EXPECT_FALSE(player.sees("Dough"));

    // A dish's time ends while the kitchen is open
    player.tap(ClearSearch);
    player.ask(
        []
        {
            const auto now = static_cast<int64_t>(QMGameStateController::getServerTime());
            // One day is 86400 seconds, so a start 100000 seconds ago puts the pizza's end 13600
            // seconds in the past.
            GlobalData::instance()->getStoreData(Pizza)->setLimitConfig(now - 100'000, 1, 0, 0);
        });
    player.pass(1s);
    player.tap(RecentWords);
    player.pass(1s);
    // The search has to run again to drop the pizza. Dough has no p in its name, so its absence
    // shows that the search was applied and not the whole list shown.
    player.tap("P");
    player.pass(1s);
    EXPECT_FALSE(player.sees("Pizza") || player.sees("Dough"));
}

TEST(KitchenPlay, TheFingerTellsNamesAndMovesPanels)
{
    Player player(R"({"gifts": {"2621": 3}, "kitchen": {"userinfo": {"power": 35}}})");
    player.ask(
        []
        {
            constexpr int day = 86400;
            const auto now = static_cast<int64_t>(QMGameStateController::getServerTime());
            // Salad is one day into its six. Pizza has 65 seconds left, enough to be there when
            // the kitchen opens.
            GlobalData::instance()->getStoreData(Salad)->setLimitConfig(now - day, 6, 0, 0);
            GlobalData::instance()->getStoreData(Pizza)->setLimitConfig(now - day + 65, 1, 0, 0);
        });
    openKitchen(player);
    player.look("kitchen-limited");
    openCookbook(player, "Salad");
    // A picture is found by the text under it, here the amount of tomatoes.
    const engine::Point tomatoes = getPicture(player, "4");
    player.tap(tomatoes.x, tomatoes.y);
    player.waitFor("Grows on your fields");
    player.look("kitchen-material-tip");
    player.pass(5s);
    const engine::Point salad = getPicture(player, "You have 0");
    player.hold(salad.x, salad.y, 0.4s);
    player.pass(2s);
    player.tap(PartPowerIcon);
    player.pass(1s);
    player.tap("OK");
    player.pass(1s);
    player.look("kitchen-vip");
    player.back();
    player.pass(1s);
    player.tap(ButtonGiftBoxForMaterial2);
    player.pass(2s);
    // A drag almost level to the right, 450 across and 10 down.
    player.drag({{500, 560}, {700, 565}, {950, 570}});
    player.pass(2s);
    // Together with the seconds passed above, this goes beyond the 65 that the pizza had.
    player.pass(60s);
    EXPECT_FALSE(player.sees("Pizza")) << "its time is over";
    player.back();
    player.pass(1s);
    // Going back closed the kitchen, so its list must be gone.
    EXPECT_FALSE(player.sees("Pancakes"));
}

TEST(KitchenPlay, ANewLevelLeavesTheKitchenAsItWas)
{
    Player player(R"({"kitchen": {"favorite": [2601, 2606, 2605, 2608, 2610, 2612, 2607]}})");
    openKitchen(player);
    openCookbook(player, "Pancakes");
    // Experience is added while the dish is open, so the windows for the new level come over the
    // kitchen.
    player.ask([] { GlobalData::instance()->addExperience(197); });
    player.tap(ButtonMake);
    player.tap("OK"); // a story that asked for the level
    player.waitFor("New level!");
    player.pass(2s);
    player.look("kitchen-level");
    player.tap("OK");
    player.waitFor("New seeds");
    player.pass(1s);
    player.tap("Take all");
    player.pass(3s);
    player.tap(ButtonBack);
    player.pass(1s);
    // After the level's windows the back button must still lead from the dish to the list.
    EXPECT_TRUE(player.sees("Porridge"));
    player.tap(Favourites);
    player.pass(1s);
    player.look("kitchen-favourites");
}

TEST(KitchenPlay, ManyRecipesBehindOneAnotherStayInReach)
{
    // Each dish needs the next one.
    constexpr int chain[] = {2601, 2607, 2606, 2604, 2605, 2608, 2602};
    std::string cookbooks;
    // Links a dish to the one after it by making that its first material. Seven dishes give six
    // recipes; the last one is just an ingredient and gets no entry here.
    for (size_t i = 0; i + 1 < std::size(chain); ++i)
        cookbooks += (i ? ", \"" : "\"") + std::to_string(chain[i]) + R"(": {"utensil": 0, "materials": [{"id": )" +
                     std::to_string(chain[i + 1]) + R"(, "qty": 1}, {"id": 2003, "qty": 1}]})";
    Player player(R"({"kitchen": {"cookbook": {)" + cookbooks + "}}}");
    openKitchen(player);
    openCookbook(player, "Pancakes");
    // Five steps go from 2601 to 2608, so six recipes lie behind one another.
    for (int i = 0; i < 5; ++i)
    {
        player.tap(ButtonCraftMaterial1);
        player.pass(1.5s);
    }
    player.look("kitchen-deep");
    EXPECT_TRUE(player.sees("Cookies"));
    // The fourth of the chain is 2604, the dough, so its tab leads back past the two recipes
    // opened after it.
    constexpr int fourthTab = 53;
    player.tap(fourthTab);
    player.pass(2s);
    EXPECT_TRUE(player.sees("Dough"));
    // The finger moves 180 down, which must bring up the salad, the recipe before the dough in the
    // chain.
    player.drag({{450, 400}, {450, 440}, {450, 500}, {450, 580}});
    player.pass(2s);
    EXPECT_TRUE(player.sees("Salad"));
}
