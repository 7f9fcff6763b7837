/*
 * Visits a neighbour's farm and returns, checking that the shared map data follows the farm on
 * show and that the own farm comes back as it was.
 */
#include "Game/Common/GlobalData.h"
#include "Game/HUD/HUDTag.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr int corn = 4;
constexpr int pumpkin = 24;
// A tag in the window, not an item; that it equals pumpkin is chance.
constexpr int closeFriendsTab = 24;
constexpr int neighborsTab = 22;
}

TEST(NeighbourPlay, APlayerVisitsANeighbourAndFindsTheOwnFarmUntouched)
{
    Player player;
    player.pass(2s);
    // The whole map as text, so that a change to any object shows in the comparison at the end.
    const std::string before = player.getFarm()["map"].text();
    player.tap(HUDTag::neighbor);
    player.waitFor("Basil");
    player.tap(closeFriendsTab);
    player.waitFor("Clover");
    player.look("neighbours-close-friends");
    player.tap(neighborsTab);
    player.waitFor("Basil");
    player.look("neighbours");

    player.tap(660, 343); // the button below Basil
    player.waitFor(HUDTag::backHomeItem);
    player.pass(2s);
    player.look("neighbour-farm");
    // Pumpkins stand for the neighbour's farm and corn for the own one, so the pair tells which
    // map is loaded.
    EXPECT_TRUE(player.ask([] { return GlobalData::instance()->isThereAreaOnMap(pumpkin); }));
    EXPECT_FALSE(player.ask([] { return GlobalData::instance()->isThereAreaOnMap(corn); }));

    player.tap(HUDTag::backHomeItem);
    player.waitFor(HUDTag::shop);
    player.pass(2s);
    player.look("neighbour-home-again");
    EXPECT_TRUE(player.ask([] { return GlobalData::instance()->isThereAreaOnMap(corn); }));
    EXPECT_EQ(player.getFarm()["map"].text(), before);
}
