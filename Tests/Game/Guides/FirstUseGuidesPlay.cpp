/*
 * Plays the guides that a player meets on first use: the wharf that leads into fishing, the island
 * with its boat, the airship and the task button. Each test starts from a small JSON save that
 * places the player just before the guide, then taps, lets time pass and looks at the screen or at
 * the farm data. Where a guide waits for something to happen in the game, ask() triggers it
 * directly from inside.
 */
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/OuterMap/AirShipTrigger.h"
#include "Game/Session/Application/GameApplication.h"
#include "Tests/Game/Fishing/GoFishing.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(FirstUseGuidesPlay, TheWharfIsCelebratedAndLeadsIntoFishing)
{
    Player player(R"({"server": {"newcomer": true}, "level": 5, "story_data": []})");
    // One fixed spot serves for all stages, so the guide has to keep the wharf under it.
    const auto tapWharf = [&] { player.tap(640, 360); };
    player.pass(3s);
    player.look("wharf-guide");
    // The shop button is tapped while the wharf guide is showing, and must not open anything.
    player.tap(HUDTag::shop);
    player.pass(1s);
    EXPECT_FALSE(player.ask([] { return GameScene::sharedInstance()->hasLayer(); })) << "the shop has to wait";

    tapWharf();
    // Kept short, so that the picture is taken while the fireworks are still in the air.
    player.pass(700ms);
    player.look("wharf-guide-fireworks");
    tapWharf();
    player.pass(3s);
    player.look("wharf-guide-again");
    // The fishing data are read only after this action, which is what unlocks them.
    player.saved("fish_init");
    EXPECT_EQ(player.getFarm()["fish_data"]["fish_unlock"], "true");
    tapWharf();
    player.waitFor("Gladly");
    player.pass(3s);
    player.look("wharf-guide-lesson");
}

TEST(FirstUseGuidesPlay, AnIslandIsSightedAndABoatRepaired)
{
    Player player(R"({"unlock_sf": {"history": [], "data": {"301": {"1": 2, "2": 5, "3": 2}}}})");
    player.waitFor("Do you see the island");
    player.pass(1s);
    player.look("island-guide");
    player.tap("Show me");
    player.pass(3s);
    player.look("island-guide-ship");
    player.tap(200, 600);
    player.tap(640, 360);
    player.waitFor("Land in sight");
    player.pass(1s);
    player.look("island-guide-tasks");
    player.tap("OK");
    player.pass(1s);

    // Reports one collected product directly instead of having it gathered on the farm. It is what
    // the boat still lacked: the next tap on the second farm finds it ready.
    player.ask([] { getApp()->getEventCenter()->sigGameEvent(QMEvent("collect_product", "2048", 1)); });
    player.tap(HUDTag::secondFarm);
    player.waitFor("The boat is ready");
    player.pass(1s);
    player.look("island-guide-ready");
    // The save above names no coins, so 12480 comes from the default farm of Player; with the
    // reward it makes 12780.
    EXPECT_EQ(player.getFarm()["coins"], 12480 + 300) << "the reward";
    player.tap("Set sail");
    player.pass(3s);
    player.look("island-guide-road");
    player.tap(640, 360);
    player.waitFor(HUDTag::switchFarm);
}

// Fishing is still locked in this save, yet after the reload the boat has its say first, and its
// steps go through to the other farm undisturbed.
TEST(FirstUseGuidesPlay, TheWharfWaitsUntilThePlayerHasSailed)
{
    Player player(R"({"fish_data": {"fish_unlock": false}, "clientInfo": {"enterSF_guide_completed": "1"}})");
    player.ask([] { getApp()->startLightLoad(false); });
    player.waitForFarm();
    player.waitFor("The boat is ready");
    player.pass(1s);
    player.tap("Set sail");
    player.pass(3s);
    player.tap(640, 360);
    player.waitFor(HUDTag::switchFarm);
}

TEST(FirstUseGuidesPlay, TheFirstGoodsShowWhereTheAirshipLands)
{
    // Both guides are marked as not yet shown. The flags are strings, and the end of the test
    // expects "1" for the task panel.
    Player player(R"({"clientInfo": {"shown_first_use_airship": "0", "shown_mission_panel_guide": "0"}})");
    player.pass(2s);
    player.ask([] { AirShipTrigger::sharedInstance()->onAirTransferArrived(1, 2004, 5, 0, 1, 60); });
    player.waitFor("This airship carries");
    player.pass(7s);
    player.look("airship-guide");
    player.tap("OK");
    player.pass(3s);
    player.look("airship-guide-station");
    player.tap(640, 360);
    player.pass(1s);

    player.tap(HUDTag::secondFarm);
    player.waitFor(HUDTag::switchFarm);
    player.pass(2s);
    player.tap(HUDTag::switchFarm);
    player.pass(10s);
    player.look("task-button-guide");
    player.tap(HUDTag::task);
    player.pass(1s);
    player.tap(HUDTag::secondFarm);
    player.waitFor(HUDTag::switchFarm);
    EXPECT_EQ(player.getFarm()["clientInfo"]["shown_mission_panel_guide"], "1");
}

TEST(FirstUseGuidesPlay, TheAirshipIsExplainedOnTheFarmAndNotAtSea)
{
    Player player(R"({"clientInfo": {"shown_first_use_airship": "0"}})");
    goFishing(player);
    player.ask([] { AirShipTrigger::sharedInstance()->onAirTransferArrived(1, 2004, 5, 0, 1, 60); });
    player.pass(2s);
    // An arrival at sea shows nothing.
    EXPECT_FALSE(player.sees("This airship carries"));
    player.tap(HUDTag::backHomeItem);
    player.pass(2s);
    // The first arrival must not use up the explanation, so a second one on the farm still brings
    // it.
    player.ask([] { AirShipTrigger::sharedInstance()->onAirTransferArrived(2, 2004, 5, 0, 1, 60); });
    player.waitFor("This airship carries");
}
