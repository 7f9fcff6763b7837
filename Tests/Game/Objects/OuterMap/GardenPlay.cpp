/*
 * Harvests, buys and plants flowers in the garden's pots, then tries the guides that lead there.
 * The first test fills pots in two ways, with a flower from the token store and with one from the
 * gift box, and restarts before they bloom. The second calls the guide methods directly, as a
 * script would, and waits for their words. Passing time matters in both, because messages lie over
 * the pots and fade by themselves.
 */
#include "Engine/Base/Array.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/Objects/OuterMap/CGarden.h"
#include "Tests/Game/Farm/Island/GoToIsland.h"
#include "Tests/Game/Goods/GiftBox/UseGift.h"
#include "Tests/Game/Goods/Shop/OpenTokenStore.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
void goToGarden(Player& player)
{
    player.pass(2s);
    goToIsland(player);
    player.ask([] { CGarden::sharedInstance()->moveToAndFocusGarden(); });
    player.pass(1s);
}

// Pots are numbered from 1 while the layer's children start at 0, so pot 2 is the child at index
// 1. This holds only as long as the pots are the first children and in order.
void tapPot(Player& player, int number)
{
    tapNode(
        player,
        [](int place)
        {
            auto* const pots = GameScene::sharedInstance()->getGardenLayer()->getChildren();
            return static_cast<engine::Node*>(pots->objectAtIndex(place - 1));
        },
        number);
}
}

TEST(GardenPlay, FlowersFromTheTokenStoreBloomInItsPots)
{
    constexpr const char* tulips = "2025";
    constexpr const char* yellowTokens = "1002";
    Player player(R"({"gifts": {"1822": 1}})");
    goToGarden(player);
    player.look("garden");
    tapPot(player, 1);
    player.pass(1s);
    player.look("garden-harvest");
    player.saved("gardenTakeCare");
    // The starting farm is given no tulips, so the harvest of the first pot is what brings these
    // three.
    EXPECT_EQ(player.getFarm()["storage"][tulips], 3);

    tapPot(player, 2);
    player.waitFor("This pot is empty.");
    openTokenStore(player);
    player.tap("Green");
    player.pass(1s);
    player.tap("Yellow");
    player.pass(1s);
    player.look("garden-store");
    player.tap("4");
    player.tap("OK");
    player.waitFor("Tap the pot for your new flower.");
    player.look("garden-choice");
    // Buying does not settle the pot: after the OK the game asks for one, and this tap answers.
    // The trade is looked up only afterwards.
    tapPot(player, 2);
    player.saved("mysteryStoreTrade");
    EXPECT_EQ(player.getFarm()["mystery_store"]["data"]["ticket"][yellowTokens], 8);

    // This flower is used from the gift box without naming a pot. Pots 1 and 2 are passed over,
    // and the tap below finds it in pot 3.
    openGiftBox(player, 1822);
    useFirstGift(player);
    player.saved("plantFlower");
    player.pass(2s);
    player.look("garden-planted");
    tapPot(player, 3);
    player.waitFor("It blooms in 4:5");

    player.restart();
    goToGarden(player);
    // Longer than the 4:5x that the pot showed before the restart.
    player.pass(5min);
    player.look("garden-blooms");
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(GardenPlay, ScriptsShowTheWayThere)
{
    Player player;
    goToGarden(player);
    player.ask([] { CTaskGuideLayer::show(TaskGuideGarden, 1, 0, 0, 0, 640, 360, "", 1); });
    player.pass(3s);
    player.look("garden-guide");
    constexpr int sign = 2015;
    player.tap(sign);
    player.waitFor("Flowers in these pots bloom again and again.");
    player.pass(4s);

    player.ask([] { CGarden::sharedInstance()->showArrowGuideToUnlock(0, 3, 3); });
    player.pass(1s);
    player.look("garden-arrow");
    player.ask(
        []
        {
            // Several paragraphs of different length, so that the picture shows how the tip lays
            // out wrapped lines and gaps.
            CGarden::sharedInstance()->showInfoTips(
                "Flowers like the sea air.\n\n"
                "Plant one in each bed, and look after them: they want water, and a little patience.\n\n"
                "Soon the whole shore is in bloom!");
        });
    player.pass(1s);
    player.look("garden-tip");
    player.tap("OK");
    player.pass(1s);
    player.ask([] { CGarden::sharedInstance()->showGuideToExpand(5); });
    player.waitFor("Grow the farm to reach the garden.");
    // The next guide shows the same sentence. The first one has to be gone by then, or the second
    // wait would be met by the old message.
    player.pass(5s);
    player.ask([] { CGarden::sharedInstance()->moveToGuideToUnlockGarden(); });
    player.waitFor("Grow the farm to reach the garden.");
    player.pass(1s);
    player.look("garden-land");
    player.pass(4s); // the words lie over the pots
    tapPot(player, 2);
    player.waitFor("This pot is empty.");
}
