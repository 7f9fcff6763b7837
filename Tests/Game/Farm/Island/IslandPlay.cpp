/*
 * Plays the change between the home farm and the island, with harvests, popups, visits to
 * neighbours, long pauses and a failing server in between. Most tests go there and back with
 * goToIsland and goHome, then compare the saved farm or ask the running game. Where loading
 * matters, findLoads tells from the server's requests whether a farm was fetched or just shown
 * again, and whether harvests were saved before that.
 */
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/RareSeeds/RareSeedsTakeCareUI.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Panel/SlideWindow.h"
#include "Host/GameServer.h"
#include "Tests/Game/Farm/Island/GoToIsland.h"
#include "Tests/Game/Players/Visit/Visit.h"
#include "Tests/Play/Purse.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
/// Gifts for time in the game note that time whenever the farm is left.
const std::string allGiftsTaken = R"("onlinegiftpackage": {"onlinegiftpackage_last_repeat": false,
    "data": [{"step_num": 1}, {"step_num": 2}, {"step_num": 3}]})";

constexpr int corn = 4;
constexpr int labButton = 20160321; ///< which the scripts add to each new HUD
constexpr const char* cornInBarn = "2004";

std::vector<int> findCorn(const Json& farm)
{
    return findObjects(farm, corn);
}

/// The first two plots, which are ripe.
void harvest(Player& player, const std::vector<int>& plots)
{
    // The tap picks the first plot, and the drag from there to the second harvests both. The list
    // needs two entries, which may be the same plot.
    player.tapObject(plots[0]);
    player.pass(1s);
    player.drag({player.getPlace(plots[0]), player.getPlace(plots[1])});
    player.pass(1s);
}

/// What was loaded since the last time, and when harvests were saved.
std::string findLoads(Player& player)
{
    std::string loads;
    // Taking the requests empties the server's list. A call whose result is dropped therefore
    // serves to forget what came before.
    for (const GameServer::Request& request : player.getServer().takeRequests())
        for (const std::string name : {"collect_product", "light_loading", "secondFarm_loading"})
            if (request.body.find('"' + name + '"') != std::string::npos)
                loads += name + ' ';
    return loads;
}
}

TEST(IslandPlay, FarmsThatStayBuiltChangePlacesAtOnce)
{
    Player player;
    player.pass(2s);
    player.tap(HUDTag::secondFarm);
    player.pass(100ms);
    player.look("island-loading");
    // What opens now explains the farm that the player leaves.
    player.ask([] { showSlides("Guide_Store_2.ccbi"); });
    player.waitFor([] { return isOn<SceneTypeSecondFarm>(); });
    player.pass(2s);
    player.look("island");

    // Both farms are compared with this state: the harvest must take two plots from the island and
    // none from home.
    const Json before = player.getFarm();
    const std::vector<int> plots = findCorn(before["second_farm"]);
    harvest(player, plots);
    player.pass(3s); // the corn flies to the barn
    player.look("island-harvested");
    player.saved("collect_product");
    const Json after = player.getFarm();
    EXPECT_EQ(after["storage"][cornInBarn].number(), before["storage"][cornInBarn].number() + 2);
    EXPECT_EQ(findCorn(after["second_farm"]).size(), plots.size() - 2);
    EXPECT_EQ(findCorn(after).size(), findCorn(before).size());

    findLoads(player);
    goHome(player);
    player.waitFor(labButton);
    // The island's camera may still glide. What is cut off around a small farm at home doesn't count there.
    EXPECT_FLOAT_EQ(player.ask(
                        []
                        {
                            LayerPanZoom* const camera = GameScene::sharedSecondInstance()->getPanZoomLayer();
                            // The camera is set to the place where it already is, so the anchor
                            // must come out in the middle, at 0.5, whatever the island's camera is
                            // doing.
                            camera->setPosition(engine::Point(camera->getPosition()));
                            return camera->getAnchorPoint().x;
                        }),
                    0.5f);
    // What the player places next must not take the place of something that stands there.
    EXPECT_FALSE(player.ask(
        []
        {
            GlobalData* const game = GlobalData::instance();
            // Takes the number that the next object would get and looks for something on the farm
            // that already has it.
            return game->getObjectItemByOid(game->getObjectNumberAndIncrease()) != nullptr;
        }));
    harvest(player, findCorn(before));
    goToIsland(player);
    // One harvest was saved and no farm was loaded, although the player has gone home and back to
    // the island since the list was emptied.
    EXPECT_EQ(findLoads(player), "collect_product ");
    EXPECT_EQ(findCorn(player.getFarm()).size(), findCorn(before).size() - 2);

    player.restart();
    EXPECT_TRUE(player.ask([] { return isOn<SceneTypeDefault>(); }));
    player.pass(2s);
    goToIsland(player);
    player.leave(10min);
    player.waitFor([] { return isOn<SceneTypeSecondFarm>(); });
    player.pass(2s);
    // One plot is left after the first harvest, so it is given twice. The farm must have no corn
    // afterwards.
    harvest(player, {plots[2], plots[2]});
    player.tap("OK"); // a story has ended
    goHome(player);
    EXPECT_TRUE(findCorn(player.getFarm()["second_farm"]).empty());
}

TEST(IslandPlay, NoPopupDarkensTheFarmThatStaysBehind)
{
    Player player;
    player.pass(2s);
    // A bare layer stands in for any popup of the queue. It is open when the trip begins and is
    // closed on the island, while the farm it darkened is out of sight.
    player.ask([] { controllers()->getNodeQueueManager()->pushNodeToQueue(engine::make<engine::Layer>()); });
    player.pass(1s);
    player.ask([] { getApp()->startSecondFarmLoad(); });
    player.waitFor([] { return isOn<SceneTypeSecondFarm>(); });
    player.pass(2s);
    player.ask([] { controllers()->getNodeQueueManager()->popNodeFromQueue(true); });
    player.pass(1s);
    goHome(player);
    EXPECT_FALSE(player.ask([] { return GameScene::sharedInstance()->childByTag(KMaskTag) != nullptr; }));
    // With the mask gone the HUD can be tapped again.
    player.tap(HUDTag::barn);
}

TEST(IslandPlay, ATreeThereIsNoStageThoughItHasTheNumberOfOneAtHome)
{
    // A stage with a violinist can't be sold.
    Player player(R"({"map": {"map": [{"oid": 8, "itemid": 2245, "x": 14, "y": 24},
        {"oid": 9, "itemid": 2247, "x": 14, "y": 24}], "super_decoration": {"data": {"8": {"2": 9}}}}})");
    player.pass(2s);
    // Looks the object up by number alone, so the same call means the stage at home and the tree
    // on the island.
    const auto canSell = [] { return CGameMapHelper::isObjCanSell(CGameMapHelper::getAreaByObjId(8)); };
    EXPECT_FALSE(player.ask(canSell));
    goToIsland(player);
    EXPECT_TRUE(player.ask(canSell));
}

TEST(IslandPlay, AGemTreeAtHomeThatIsRenewedMeanwhileGrowsAgain)
{
    // The tree has been collected from 5 times and its deadline is 0, so it needs the renewal
    // before it gives gems again.
    Player player(R"({"map": {"map": [{"oid": 8, "itemid": 590048, "x": 14, "y": 24}]},
        "rc_tree": {"data": {"590048": {"collect_times": 5, "deadline": 0}}}})");
    player.pass(2s);
    goToIsland(player);
    goHome(player);
    goToIsland(player); // now both farms are on stage, one of them hidden
    // The purchase is reported while the island is shown, and the hidden home farm has to take it
    // in. Its tree then has a minute to grow and gives 4 gems.
    player.ask([] { controllers()->getPromotionController()->onPurchesedRcTreeRenewalSuccessfully("", 0, "", 3134); });
    goHome(player);
    player.pass(1min);
    const int before = player.ask(getGems);
    player.tapObject(8);
    player.pass(2s);
    EXPECT_EQ(player.ask(getGems), before + 4);
}

TEST(IslandPlay, ARarePlantWhosePanelWasOpenCanStillBeWatered)
{
    constexpr int plant = 1;
    Player player(R"({"map": {"map": [{"itemid": 5203, "oid": 1, "x": 22, "y": 26, "start_time": -100}]},
        "rare_seeds": {"plants": {"1": {"stage": 1, "fluid": 1}}}})");
    player.pass(3s);
    // This opens the plant's panel, and the trip begins without closing it. The second tap on the
    // plant must open a panel whose pot works, which takes the plant from stage 1 to 2.
    player.tapObject(plant);
    player.pass(1s);
    goToIsland(player);
    goHome(player);
    player.tapObject(plant);
    player.pass(1s);
    player.tap(RareSeedsTakeCareUI::potTag);
    player.pass(2s);
    EXPECT_EQ(player.getFarm()["rare_seeds"]["plants"]["1"]["stage"], 2);
}

TEST(IslandPlay, AVisitFromThereLeavesTheHomeFarmsRecords)
{
    Player player;
    player.pass(2s);
    // Asks for the home farm's records by scene type, so it counts the same corn wherever the
    // player is.
    const auto countCorn = []
    { return GlobalData::instance()->getMapData(SceneTypeDefault)->getAreaDataCountByID(corn); };
    const int before = player.ask(countCorn);
    goToIsland(player);
    visit(player, "juniper");
    player.ask([] { return GameUtil::visitNeighbor("basil", false), 0; });
    // The neighbour's name is checked too, because isOn alone already holds on the first
    // neighbour's farm, before the second visit has begun.
    player.waitFor(
        []
        {
            return controllers()->getNeighborController()->getLastVisitedNeighborUid() == "basil" &&
                   isOn<SceneTypeDefault, false>();
        });
    player.pass(2s);
    player.tap(HUDTag::backHomeItem);
    // The way back leads to the island, where the visits started, and not to the home farm.
    player.waitFor([] { return isOn<SceneTypeSecondFarm>(); });
    EXPECT_EQ(player.ask(countCorn), before);
}

TEST(IslandPlay, AFarmIsLoadedEachTimeWhereTheServerWantsIt)
{
    // With the fast switch off, the trips must show up as loads. The gifts are taken so that no
    // note of their time is among the actions.
    Player player("{" + allGiftsTaken + R"(, "server": {"switches": {"fast_scene_switch": false}}})");
    player.pass(2s);
    findLoads(player);
    goToIsland(player);
    const std::vector<int> plots = findCorn(player.getFarm()["second_farm"]);
    harvest(player, plots);
    goHome(player);
    goToIsland(player);
    // In order: there, the harvest saved, home, and there again. The harvest must come before the
    // next load, or the loaded farm would still have the corn.
    EXPECT_EQ(findLoads(player), "secondFarm_loading collect_product light_loading secondFarm_loading ");
    EXPECT_EQ(findCorn(player.getFarm()["second_farm"]).size(), plots.size() - 2);
}

TEST(IslandPlay, AFailedWayThereCanBeTriedAgain)
{
    Player player("{" + allGiftsTaken + "}");
    player.pass(2s);
    // Announced before the failure, which writes both lines to the log.
    player.expectInLog("ErrorCode: 1001001");
    player.expectInLog("error code = 1001001");
    player.getServer().answerEach(
        [](const GameServer::Request& request) -> std::optional<GameServer::Answer>
        {
            // Other requests get no answer here and go on to the server as usual; the load of the
            // island gets a reply that is no farm, though its status is 200.
            if (request.body.find("secondFarm_loading") == std::string::npos)
                return {};
            return GameServer::Answer{.status = 200, .body = "no farm"};
        });
    player.tap(HUDTag::secondFarm);
    player.waitFor("The island can't be reached");
    player.look("island-unreachable");
    // Without the function the server answers by itself again, so the second try can succeed.
    player.getServer().answerEach({});
    player.tap("Try again");
    player.waitFor([] { return isOn<SceneTypeSecondFarm>(); });
    player.pass(2s);
    goHome(player);
}

TEST(IslandPlay, ALongPauseReloadsTheFarmOnceAllIsSaved)
{
    Player player;
    player.pass(2s);
    const std::vector<int> plots = findCorn(player.getFarm());
    findLoads(player);
    harvest(player, plots);
    player.leave(10min);
    player.pass(5s);
    // The harvest goes out before the farm is fetched, so the reload can't bring the corn back.
    EXPECT_EQ(findLoads(player), "collect_product light_loading ");

    player.expectInLog("ErrorCode: 1021652");
    player.setServer(Player::Server::Away);
    // The other two plots; the farm at home has four with corn, and none is left at the end.
    harvest(player, {plots[2], plots[3]});
    player.leave(10min);
    player.pass(5s);
    // While the harvest can't be saved, a reload would lose it, so none may be asked for. It
    // follows once the server is back and the player tries again.
    EXPECT_EQ(findLoads(player).find("light_loading"), std::string::npos);
    player.setServer(Player::Server::Well);
    player.tap("Try again");
    player.pass(5s);
    EXPECT_EQ(findLoads(player), "collect_product light_loading ");
    EXPECT_TRUE(findCorn(player.getFarm()).empty());
}

TEST(IslandPlay, NoAlertStaysInTheWayWhenTheFarmThereLoadsAnew)
{
    Player player;
    player.pass(2s);
    goToIsland(player);
    // The number of gems is itself the label to tap; it leads to the shop that sells them.
    player.tap(std::to_string(player.ask(getGems)));
    player.pass(2s);
    player.tap("RMB 6");
    player.waitFor("OK");
    player.leave(10min);
    player.pass(100ms);
    EXPECT_FALSE(player.sees("OK")) << "the shop below it is gone";
    // Shown while the farm is still loading. Unlike the alert of the shop, this one belongs to no
    // panel that goes away, so it must outlast the load.
    player.ask([] { QMAlertWindow::Show(0, "News", nullptr, "OK"); });
    player.waitFor([] { return isOn<SceneTypeSecondFarm>(); });
    player.pass(2s);
    EXPECT_TRUE(player.sees("News"));
    player.back();
    EXPECT_FALSE(player.sees("News"));
    // The harvest shows that nothing invisible still catches the touches.
    harvest(player, findCorn(player.getFarm()["second_farm"]));
    player.saved("collect_product");
    goHome(player);
}

TEST(IslandPlay, TheShopCountsTheTreesOfTheNursery)
{
    constexpr int orangeTree = 60;
    // One orange tree of the home farm is in the nursery. The shop on the island has to add it to
    // those that stand there.
    Player player(R"({"tree_warehouse": {"trees": {"900": 1}},
        "map": {"map": [{"oid": 900, "itemid": 60, "x": 10, "y": 10}]}})");
    player.pass(2s);
    goToIsland(player);
    const int owned =
        player.ask([](int itemId) { return GlobalData::instance()->getItemOwnedCount(itemId, false); }, orangeTree);
    EXPECT_EQ(owned, 1 + static_cast<int>(findObjects(player.getFarm()["second_farm"], orangeTree).size()));
}

TEST(IslandPlay, TheShopHasSawsForTheTreesThere)
{
    constexpr int farmAides = 3;
    Player player;
    player.pass(2s);
    goToIsland(player);
    player.ask(
        [](int classIndex)
        {
            // Opened on the island at the class of farm aides and with "saw" given, so the saw
            // must be on offer there as well.
            GameScene::sharedInstance()->showShopLayer(0, classIndex, 0, false, true, false, "saw", false);
            return 0;
        },
        farmAides);
    player.waitFor("Super Saw");
}

TEST(IslandPlay, TheBayTellsThatItsHarbourOpensSoon)
{
    constexpr int bay = 650042;
    Player player("{" + allGiftsTaken + "}");
    player.pass(2s);
    goToIsland(player);
    // The bay has to be on the screen before it can be tapped.
    player.ask([] { sceneMoveToNode(CGameMapHelper::getArea(bay), 0.5f, 0.68f, 0, 0); });
    player.pass(1s);
    player.tapObject(findObjects(player.getFarm()["second_farm"], bay).at(0));
    // A short wait, so that the words are looked for soon after the tap.
    player.pass(0.3s);
    EXPECT_TRUE(player.sees("The harbour opens soon."));
    player.look("bay");
}
