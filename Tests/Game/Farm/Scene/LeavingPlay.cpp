/*
 * Lets the player leave a farm, the sea or a visit while a panel, a second tap, a hovering object
 * or a slow answer is still pending, and checks that nothing of it turns up at the wrong place.
 * Two taps in a single step make the races repeatable. Tests end with expectFree, which needs the
 * barn button on screen and no other panel open, so the player must have arrived on a farm before
 * it is called.
 */
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/Fishing/Scene/FishingSceneTags.h"
#include "Game/Goods/Shop/ShopHelpers.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/Popups/MoveRingTags.h"
#include "Game/Players/Visit/NeighbourRewardBanner.h"
#include "Tests/Game/Farm/Island/GoToIsland.h"
#include "Tests/Game/Fishing/GoFishing.h"
#include "Tests/Game/Objects/Machines/ChooseProduct.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

// The player goes elsewhere while something is still on its way.

namespace
{
constexpr engine::Point closedLand(400, 600);

// Both taps reach the game within one ask, with no time passing between them, so the second comes
// before the first one's change of scene has run its course. Callers look up both places
// beforehand.
void tapTwo(Player& player, const engine::Point& first, const engine::Point& second)
{
    player.ask([](const engine::Point& a, const engine::Point& b) { return Hands::get().tapTwo(a, b), 0; }, first,
               second);
}

/// The farm answers: a panel opens and closes by the back key.
void expectFree(Player& player)
{
    player.tap(HUDTag::barn);
    player.waitFor("Corn");
    player.pass(1s);
    player.back();
    player.pass(1s);
    EXPECT_FALSE(player.ask([] { return GameScene::sharedInstance()->hasLayer(); }));
}
}

TEST(LeavingPlay, ThePanelOfClosedLandStaysOnItsFarm)
{
    Player player;
    player.pass(2s);
    player.tap(closedLand.x, closedLand.y);
    player.tap(HUDTag::secondFarm); // which loads
    player.waitFor([] { return isOn<SceneTypeSecondFarm>(); });
    player.pass(2s);
    player.back();
    player.pass(1s);
    goHome(player);
    expectFree(player);

    // The same two taps again, since a farm that has to load and one that already stands can take
    // different ways.
    player.tap(closedLand.x, closedLand.y);
    player.tap(HUDTag::secondFarm); // which stands already
    player.pass(3s);
    player.look("leaving-closed-land");
    EXPECT_FALSE(player.sees("Grow"));
    expectFree(player);
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(LeavingPlay, TheShopStaysClosedForWhoHasLeft)
{
    Player player;
    player.pass(2s);
    // The way to the island is tapped first, so the shop's button is hit by someone already
    // leaving.
    tapTwo(player, waitForPlace(player, HUDTag::secondFarm), waitForPlace(player, HUDTag::shop));
    player.waitFor([] { return isOn<SceneTypeSecondFarm>(); });
    player.pass(2s);
    expectFree(player);
}

TEST(LeavingPlay, WhoTapsIslandAndWharfAtOnceComesToTheIsland)
{
    Player player;
    // One player goes through both rounds: the first visit builds the island's scene, the second
    // finds it standing. The flag changes no step and only names the round in a failure.
    for (const bool isIslandBuilt : {false, true})
    {
        player.pass(2s);
        player.ask([] { sceneMoveToNode(FishingWharf::sharedInstance(), 0.5f, 0.5f, 0, 0); });
        player.pass(1s);
        tapTwo(player, waitForPlace(player, HUDTag::secondFarm), wharfHut);
        player.waitFor([] { return isOn<SceneTypeSecondFarm>(); });
        player.pass(2s);
        EXPECT_FALSE(player.ask([] { return CFishingScene::getInstance() != nullptr; })) << isIslandBuilt;
        expectFree(player);
        // The next round starts from the home farm, where the button to the second farm and the
        // wharf are.
        goHome(player);
    }
}

TEST(LeavingPlay, ThePanelsOfTheSeaGoWithIt)
{
    Player player;
    player.pass(2s);
    goFishing(player);
    // The way home comes first, so the hook button is tapped when the cast is already being left.
    tapTwo(player, waitForPlace(player, HUDTag::backHomeItem), waitForPlace(player, FishingSceneTagHookButton));
    EXPECT_FALSE(player.sees("Use")) << "there is no cast any more for which the player could choose";
    player.pass(2s);
    player.look("leaving-sea");
    expectFree(player);
}

TEST(LeavingPlay, ThePanelsOfTheFarmDoNotWaitForWhoGoesFishing)
{
    Player player(farmAround(R"({"oid": 1, "itemid": 2120, "x": 2, "y": 34})", R"("storage": {"46": 2})"));
    player.pass(2s);
    player.ask([] { sceneMoveToNode(FishingWharf::sharedInstance(), 0.5f, 0.5f, 0, 0); });
    player.pass(1s);
    player.look("leaving-wharf");
    // Both places are read before the first round. The second one therefore relies on the shop's
    // button being where it was after the return from the sea.
    for (const engine::Point& panel : {getPlaceOfChoice(player), waitForPlace(player, HUDTag::shop)})
    {
        tapTwo(player, panel, wharfHut);
        // Time for the sea to arrive, as its button for the way home is tapped next.
        player.pass(2s);
        player.look("leaving-for-the-sea");
        player.tap(HUDTag::backHomeItem);
        player.pass(2s);
        player.look("leaving-back");
        EXPECT_FALSE(player.sees("Popcorn stand"));
        expectFree(player);
    }
}

TEST(LeavingPlay, WhatHoversDoesNotWaitForThePlayersReturn)
{
    constexpr int hayBale = 100;
    Player player;
    player.pass(2s);
    player.ask([] { startPlacing(*mapOnScreen(), *GlobalData::instance()->getStoreData(hayBale)); });
    // The tick shows that the object hovers; leaving earlier would test nothing.
    player.waitFor(MoveRingTag::tick);
    player.ask([] { controllers()->getSceneManager()->switchScene(); }); // as the token store does
    player.waitFor([] { return isOn<SceneTypeSecondFarm>(); });
    player.pass(2s);
    goHome(player);
    player.look("leaving-hovering");
    // Asked back on the home farm, whose map must have dropped the object although it was neither
    // placed nor cancelled by the player.
    EXPECT_FALSE(player.ask([] { return mapOnScreen()->getFloatingObj() != nullptr; }));
    expectFree(player);
}

TEST(LeavingPlay, AWaitingScreenGoesWithItsPanel)
{
    Player player;
    player.pass(2s);
    // Slow from before the first tap, so that the answers are still due while the panel is open.
    player.setServer(Player::Server::Slow);
    player.tap(closedLand.x, closedLand.y);
    player.tap(HUDTag::neighbor);
    player.pass(10s);
    // The server recovers before the back key, so expectFree is not held up by slow answers.
    player.setServer(Player::Server::Well);
    player.back();
    player.pass(1s);
    expectFree(player);
}

TEST(LeavingPlay, TwoFingersBeginOneVisit)
{
    Player player;
    player.pass(2s);
    player.ask([] { return GameUtil::visitNeighbor("juniper", false), 0; });
    player.waitFor([] { return isOn<SceneTypeDefault, false>(); });
    player.pass(2s);
    player.tap(NeighbourRewardBanner::collectTag);
    player.pass(2s);
    // After collecting, the banner's button with the same tag leads on to the next friend. Its
    // place is read once and used in all three double taps.
    const engine::Point next = waitForPlace(player, NeighbourRewardBanner::collectTag);
    // Either finger may come first, so both orders are played.
    for (const bool isIslandFirst : {true, false})
    {
        const engine::Point island = waitForPlace(player, HUDTag::switchFarm);
        tapTwo(player, isIslandFirst ? island : next, isIslandFirst ? next : island);
        player.pass(3s);
        // Which farm wins depends on the order of the taps, so either one of the visited farms
        // will do.
        player.waitFor([] { return isOn<SceneTypeDefault, false>() || isOn<SceneTypeSecondFarm, false>(); });
        player.pass(2s);
    }
    // The way home and the way on.
    tapTwo(player, waitForPlace(player, HUDTag::backHomeItem), next);
    player.waitFor([] { return isOn<SceneTypeDefault>(); });
    player.pass(2s);
    expectFree(player);
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(LeavingPlay, WhoRemovesTheOnlyFriendFindsTheOwnFarmsAgain)
{
    constexpr int corn = 4;
    constexpr int closeFriendsTab = 24;
    // With these eight set to false, Clover is the close friend whom the test expects in the tab
    // and removes.
    Player player(R"({"server": {"closeFriends": {"hazel": false, "olive": false, "ginger": false, "bay": false,
                                                  "ivy": false, "heath": false, "violet": false, "moss": false}}})");
    player.pass(2s);
    // The visit begins on the island, so that the return to the second farm further down shows
    // that the player comes back to where the visit started.
    goToIsland(player);
    player.tap(HUDTag::neighbor);
    player.waitFor("Juniper");
    player.tap(closeFriendsTab);
    player.waitFor("Clover");
    player.pass(1s);
    player.tap("Visit");
    player.waitFor([] { return isOn<SceneTypeDefault, false>(); });
    player.pass(2s);
    constexpr int bin = 22; ///< beside the name
    tapIn<NeighbourRewardBanner>(player, bin);
    player.pass(1s);
    player.tap("OK");
    player.waitFor([] { return isOn<SceneTypeSecondFarm>(); });
    player.pass(2s);
    goHome(player);
    // The corn belongs to the player's own home farm; finding it shows that the friend's data no
    // longer stands in its place.
    EXPECT_TRUE(player.ask([](int item) { return GlobalData::instance()->isThereAreaOnMap(item); }, corn));
    expectFree(player);
    EXPECT_EQ(findDisagreement(player), "");
}
