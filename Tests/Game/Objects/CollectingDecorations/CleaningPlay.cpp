/*
 * Plays the cleaning of decorations from both sides: the owner collects what friends have earned,
 * at home and from the warehouse, and a visitor cleans at a neighbour's or blows a horn there. The
 * tests tap what is on the screen, then check the actions that were saved and the farm they lead
 * to. Time is moved on by the tests themselves, as both collecting and cleaning are limited by the
 * day.
 */
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/HUD/InfoBar/CInfoBar.h"
#include "Game/HUD/InfoBar/CInfoBarGroup.h"
#include "Game/UI/Panel/FindNode.h"
#include "Tests/Game/Players/Visit/Visit.h"
#include "Tests/Play/Hands.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr int flamingo = 2421;
constexpr int snail = 2422;
}

TEST(CleaningPlay, FriendsCleanDecorationsAndTheirOwnerCollectsOnceADay)
{
    Player player;
    const int oid = player.findObject(flamingo)["oid"].number();
    // Read before collecting, since the check below is for a gain of exactly 100.
    const double coins = player.getFarm()["coins"].number();
    player.pass(2s);
    player.look("cleaning-home");
    player.tapObject(oid);
    player.waitFor("Friends at work");
    player.pass(1s);
    player.look("cleaning-friends");
    player.tap("Collect");
    player.pass(1s);
    player.look("cleaning-collected");
    player.saved("collectableDoecrationCollect");
    EXPECT_EQ(player.getFarm()["coins"].number(), coins + 100);

    // The collection has to survive a new start: on the same day a tap shows just the decoration's
    // name.
    player.restart();
    player.pass(2s);
    player.tapObject(oid);
    player.pass(300ms);
    EXPECT_TRUE(player.sees("Flamingo"));
    EXPECT_FALSE(player.sees("Friends at work"));

    // In the warehouse it is cleaned, too.
    player.tap(HUDTag::tools);
    player.pass(1s);
    player.tap(HUDTag::storage);
    player.pass(1s);
    // With the storage tool chosen, this tap puts the flamingo away instead of opening it.
    player.tapObject(oid);
    player.pass(1s);
    player.tap("Done");
    // A day later the decoration can be collected again.
    player.leave(24h);
    player.restart();
    player.pass(2s);
    // The snail on the ground is tapped, yet the stored flamingo has to turn up in what opens.
    player.tapObject(player.findObject(snail)["oid"].number());
    player.waitFor("Flamingo");
    player.tap("Collect");
    player.pass(2500ms);
    player.look("cleaning-stored-collected");
    player.pass(20s); // until it is saved
    // One collection from the ground and one from the warehouse make 2.
    EXPECT_EQ(player.getFarm()["server"]["decorations"][std::to_string(oid).c_str()]["times"], 2);
}

TEST(CleaningPlay, AVisitorCleansOneDecorationOfANeighbour)
{
    Player player;
    player.pass(2s);
    visit(player, "basil");
    player.look("cleaning-neighbour");
    player.tapObject(findThere(player, flamingo));
    player.pass(500ms);
    player.look("cleaning-brush");
    EXPECT_EQ(player.saved("neighborClean")["neighborid"], "basil");
    player.pass(3s);
    // Another decoration on the same farm is refused, so the limit holds for the neighbour and not
    // for the single object.
    player.tapObject(findThere(player, snail));
    player.pass(300ms);
    EXPECT_TRUE(player.sees("You have cleaned here today"));

    player.tap(HUDTag::backHomeItem);
    player.waitFor(HUDTag::shop);
    player.pass(2s);
    // Cleaning elsewhere must not use up what waits at home.
    player.tapObject(player.findObject(flamingo)["oid"].number());
    player.waitFor("Friends at work");
}

TEST(CleaningPlay, WhoIsOnTheWayToTheNextNeighbourCleansNothing)
{
    Player player;
    player.pass(2s);
    visit(player, "basil");
    // The loading screen comes with the next frame.
    player.ask(
        [](const engine::Point& decoration)
        {
            // Visit, one frame and tap happen inside a single ask, so that the tap falls between
            // leaving basil and arriving at clover.
            GameUtil::visitNeighbor("clover", false);
            Hands::get().runFrame();
            Hands::get().tap(decoration);
        },
        player.getPlace(findThere(player, flamingo)));
    // Waits for the arrival and then some more, so that a cleaning saved late would still be
    // found.
    player.waitFor(HUDTag::backHomeItem);
    player.pass(10s);
    for (const Json& action : player.takeSaved())
        EXPECT_NE(action["method"].text(), "neighborClean");
}

TEST(CleaningPlay, AHornTellsAnAbsentNeighbourOfTheVisit)
{
    Player player;
    player.pass(2s);
    visit(player, "juniper");
    player.look("cleaning-horn");
    player.tapObject(findThere(player, flamingo));
    player.pass(4s);
    player.look("cleaning-horn-blown");
    // The one tap has to save two actions, the visitor's reward and the notification to the
    // neighbour.
    EXPECT_EQ(player.saved("getRedheartReward")["id"], "juniper");
    EXPECT_EQ(player.saved("collectable_decoration_notification")["type"], "push_notification");

    // Looks the node up through the current HUD at the time it is called, so no pointer is kept
    // across frames.
    constexpr auto findLitQuestionMark = []
    {
        CInfoBarGroup* const counters = hudOnScreen()->getInfoBarGroup();
        return findNode(counters->getInfoBar(kPropertyCleanDeco), {7, 1});
    };
    tapNode(player, findLitQuestionMark);
    player.waitFor("Tap a loudspeaker");
    player.pass(1s);
    player.look("cleaning-hint");
    player.back();
    player.pass(1s);
    EXPECT_FALSE(player.sees("Tap a loudspeaker"));
}
