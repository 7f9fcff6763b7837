/*
 * Takes gifts out of the gift box onto the farm and checks that each is used up when it finds its
 * place, and kept when it does not. Most tests begin with place, which puts a gift into the
 * player's hand, then tap a plot, a tick or the way back, and count with getLeft what remains.
 * Coins are compared as well, because placing can be paid for with a gift or with money, and the
 * two must not be mixed up.
 */
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/GiftBox/CGiftBoxFreeGiftLayer.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/Popups/MoveRingTags.h"
#include "Game/UI/Text/CursorTextField.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/Purse.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr int hayBale = 100;
constexpr int sprinkler = 142;
// The item id of a plot on which corn grows. The corn seeds among the gifts have the same id, 4.
constexpr int plotWithCorn = 4;
constexpr int allGifts = 11; ///< the tab

// Starts placing the gift straight through the service, without opening the gift box, and gives
// the game 2 seconds to show it. The gift is not used up yet: that takes a tick or a tap on a
// plot.
void place(Player& player, int itemId)
{
    player.ask(
        [](int id)
        {
            CGiftService::instance()->useToGrandById(id);
            return true;
        },
        itemId);
    player.pass(2s);
}

// Asks the running game and not the saved farm. The id goes in as an argument, because the lambda
// captures nothing.
int getLeft(Player& player, int itemId)
{
    return player.ask([](int id) { return CGiftService::instance()->getGiftItemCountById(id, false); }, itemId);
}

/// The last one, which nothing hides.
int findEmptyPlot(Player& player)
{
    constexpr int emptySoil = 1;
    // The farm needs at least one empty plot, or there is no last one to return.
    return findObjects(player.getFarm(), emptySoil).back();
}
}

TEST(GiftPlacingPlay, DecorationsArePlacedUntilNoneIsLeft)
{
    Player player(R"({"gifts": {"100": 2}})");
    // The farm may have bales of its own, so the end is compared with this count plus 2.
    const size_t before = findObjects(player.getFarm(), hayBale).size();
    player.pass(1s);
    place(player, hayBale);
    player.look("gift-placing");
    player.tap(MoveRingTag::tick);
    player.pass(1s);
    EXPECT_EQ(getLeft(player, hayBale), 1);
    // After the first tick the next bale is already in hand, so placing goes on without another
    // call of place. The second tick uses the last one and ends it.
    EXPECT_TRUE(player.ask([] { return CGiftService::instance()->isUsingGiftToGrand(); }));
    player.tap(MoveRingTag::tick);
    player.pass(1s);
    EXPECT_EQ(getLeft(player, hayBale), 0);
    EXPECT_FALSE(player.ask([] { return CGiftService::instance()->isUsingGiftToGrand(); }));
    EXPECT_EQ(player.saved("add_object")["objects"][0]["is_gift"], 1);
    // A gift that is used up is gone from the farm, not kept with a count of 0.
    EXPECT_FALSE(player.getFarm()["gifts"]["100"]);
    EXPECT_EQ(findObjects(player.getFarm(), hayBale).size(), before + 2);
}

TEST(GiftPlacingPlay, ASprinklerGoesToThePlotThatIsTapped)
{
    Player player(R"({"gifts": {"142": 1}})");
    player.pass(1s);
    place(player, sprinkler);
    // tapObject wants the oid of an object, so the plot is first looked up by its item id.
    player.tapObject(static_cast<int>(player.findObject(plotWithCorn)["oid"].number()));
    player.pass(1s);
    EXPECT_EQ(getLeft(player, sprinkler), 0);
    EXPECT_EQ(player.saved("install_irrigation")["sprinkler"][0]["is_gift"], 1);
    EXPECT_FALSE(player.getFarm()["gifts"]["142"]);

    // It still counts for the well after a reload.
    player.leave(10min);
    player.waitForFarm();
    player.pass(5s);
    EXPECT_EQ(player.ask([] { return GlobalData::instance()->getPlayerData()->getsprinklersCount(1); }), 1);
}

TEST(GiftPlacingPlay, SeedsAreSownOnPlots)
{
    constexpr int corn = 4;
    Player player(R"({"gifts": {"4": 2}})");
    player.pass(1s);
    // Looked up before the seeds are in hand; the tap on this plot then sows one of the two.
    const int plot = findEmptyPlot(player);
    place(player, corn);
    player.tapObject(plot);
    player.pass(1s);
    player.look("gift-seeds");
    EXPECT_EQ(getLeft(player, corn), 1);
    player.saved("add_plant");
    EXPECT_EQ(player.getFarm()["gifts"]["4"], 1);
}

TEST(GiftPlacingPlay, SeedsThatStillWaitForTheirFrameArePaidForInCoins)
{
    Player player(R"({"gifts": {"100": 1}})");
    player.pass(1s);
    // All of this happens in one call, so no frame passes between the slide over the plot and the
    // choice of the hay bale. The seeds are still waiting when the gift comes into hand. The gold
    // is read at the end, before they are charged.
    const int coins = player.ask(
        [](int plot)
        {
            GameMap* const map = mapOnScreen();
            const AreaData* const record = GlobalData::instance()->getAreaData(plot);
            map->setSelectedItemId(plotWithCorn);
            map->setState(GameMapState_seed);
            map->slideAction({record->getPosX(), record->getPosY()});
            CGiftService::instance()->useToGrandById(hayBale);
            return GlobalData::instance()->getPlayerData()->getGold();
        },
        findEmptyPlot(player));
    player.pass(2s);
    // The bale has not paid for the seeds: its count stays at 1, and the coins have dropped
    // instead.
    EXPECT_EQ(getLeft(player, hayBale), 1);
    EXPECT_LT(player.ask(getCoins), coins);
}

TEST(GiftPlacingPlay, AGiftThatFoundNoPlacePaysForNoSeeds)
{
    constexpr int drummer = 2246;
    // Serves as the text to tap in the choice of seeds, and is the amount by which the coins have
    // to fall.
    constexpr const char* priceOfCarrots = "9";
    Player player(R"({"gifts": {"2246": 1}})");
    player.pass(1s);
    const int coins = player.ask(getCoins);
    const int plot = findEmptyPlot(player);
    place(player, drummer);
    player.look("gift-for-a-base");
    // Leaving the choice of a base has to end the use of the gift as well, or the seeds sown next
    // would be charged to the drummer.
    player.back(); // to none of the bases
    player.pass(1s);
    // The first tap on the plot brings up the seeds, the second sows the ones that were chosen.
    player.tapObject(plot);
    player.pass(1s);
    player.tap(priceOfCarrots);
    player.pass(1s);
    player.tapObject(plot);
    player.saved("add_plant");
    EXPECT_EQ(getLeft(player, drummer), 1);
    EXPECT_EQ(player.ask(getCoins), coins - 9);
}

TEST(GiftPlacingPlay, TheGiftInHandIsUsedWhateverWasChosenSince)
{
    constexpr int corn = 4;
    constexpr int drummer = 2246;
    Player player(R"({"gifts": {"4": 1, "2246": 1}})");
    player.pass(1s);
    const int plot = findEmptyPlot(player);
    place(player, corn);
    // The drummer is chosen while the corn is still in hand. It finds no base, so the tap on the
    // plot has to use the corn and leave the drummer's count at 1.
    place(player, drummer);
    player.back(); // to none of the bases
    player.pass(1s);
    player.tapObject(plot);
    player.pass(1s);
    EXPECT_EQ(getLeft(player, corn), 0);
    EXPECT_EQ(getLeft(player, drummer), 1);
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(GiftPlacingPlay, AGiftThatReplacesNoPartIsStillFree)
{
    constexpr int trumpeter = 2248;
    // The map holds a stage with oid 1 and a drummer with oid 2 on the same spot, and
    // super_decoration ties the drummer to the stage. The place for a part is therefore taken when
    // the trumpeter arrives.
    Player player(R"({"gifts": {"2248": 1}, "map": {"map": [{"oid": 1, "itemid": 2245, "x": 14, "y": 24},
        {"oid": 2, "itemid": 2246, "x": 14, "y": 24}], "super_decoration": {"data": {"1": {"1": 2}}}}})");
    player.pass(1s);
    place(player, trumpeter);
    player.back(); // from the choice of a base
    player.pass(1s);
    EXPECT_TRUE(player.ask(
        [](int gift)
        {
            // The oid from the map above, not an item id.
            constexpr int stage = 1;
            // Puts the gift in hand before the attempt to combine, which needs the floating
            // object.
            CGiftService::instance()->useToMayByType(gift, GameMapState_ornament_place);
            return controllers()->getCombineController()->tryCombineObject(CGameMapHelper::getAreaByObjId(stage),
                                                                           mapOnScreen()->getFloatingObj(), true);
        },
        trumpeter));
    player.pass(1s);
    player.back(); // the drummer stays
    player.pass(1s);
    // The trumpeter is now set down by itself, and it is still the gift that pays for it.
    player.tap(MoveRingTag::tick);
    player.pass(1s);
    EXPECT_EQ(getLeft(player, trumpeter), 0);
}

TEST(GiftPlacingPlay, ABaseThatIsMissingIsOfferedFromWhereItLies)
{
    constexpr int rock = 2405;
    constexpr int cactus = 2406;
    Player player(R"({"gifts": {"100": 1, "2406": 1}})");
    player.pass(1s);
    // Asks for the hay bale to be combined with a base. The search narrows the list of gifts to
    // the bale, and its index is looked up after that, because the search changes which gifts are
    // listed.
    const auto combine = [&player](int baseId)
    {
        player.ask(
            [](int base)
            {
                CGiftService& gifts = *CGiftService::instance();
                gifts.setCurrentGiftType(GIFT_TYPE_ALL);
                gifts.init();
                gifts.doSearch("hay"); // the base is not in the list on the screen
                gifts.onUseCombineChildToBaseConfirmed(gifts.getIndexById(std::to_string(hayBale)), base);
                return true;
            },
            baseId);
    };
    // The player has no rock among the gifts, so one is offered for sale. The cactus is among them
    // and is offered from there.
    combine(rock);
    player.waitFor("Buy one?");
    player.tap("Buy");
    player.waitFor("Rock");
    player.pass(1s);
    player.back();
    player.pass(1s);

    combine(cactus);
    player.waitFor("A base lies in your gift box.");
    player.look("gift-base");
    player.tap("OK");
    player.pass(1s);
    player.tap(MoveRingTag::tick);
    player.pass(1s);
    // The tick has placed the cactus alone: the bale that was to go on it is still a gift.
    EXPECT_EQ(getLeft(player, cactus), 0);
    EXPECT_EQ(getLeft(player, hayBale), 1);
}

TEST(GiftPlacingPlay, GiftsAreFoundByNameAndPlacedFromTheGiftBox)
{
    Player player(R"({"gifts": {"100": 1}})");
    player.pass(1s);
    player.tap(HUDTag::giftBox);
    player.pass(1s);
    player.tap(allGifts);
    // This gift does not match the search, so it shows whether the list is whole or narrowed.
    player.waitFor("Milk ice");
    player.pass(1s);
    tapFirst<CursorTextField>(player);
    player.type("hay");
    player.pass(1s);
    player.type("\n");
    player.pass(1s);
    EXPECT_TRUE(player.sees("Hay bale"));
    EXPECT_FALSE(player.sees("Milk ice"));
    player.look("giftbox-found");
    player.tap(CGiftBoxFreeGiftLayer::cancelSearchButton);
    player.waitFor("Milk ice");
    player.tap(CGiftBoxFreeGiftLayer::searchHistoryButton);
    player.pass(1s);
    player.look("giftbox-history");
    // A word from the history searches again without typing, and leaves the bale as the gift whose
    // "Use" is tapped next.
    player.tap("hay");
    player.pass(1s);
    EXPECT_FALSE(player.sees("Milk ice"));
    player.tap("Use");
    player.pass(2s);
    player.tap(MoveRingTag::tick);
    player.pass(1s);
    EXPECT_EQ(getLeft(player, hayBale), 0);
}
