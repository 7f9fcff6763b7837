/*
 * Plays the trips from the farm to the island, to a neighbor and to the sea while the server
 * fails, refuses, is slow or answers well. Small helpers start one trip or wait for its end, and
 * the tests string them together. answer() swaps the server's reply to one method and stays in
 * force until answerWell() takes it back, so its place in a test decides which attempts fail.
 * After a trip the tests expect an empty text from findDisagreement().
 */
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Fishing/Scene/CFishingLoadingLayer.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Host/GameServer.h"
#include "Tests/Game/Farm/Island/GoToIsland.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
// The scene type alone doesn't tell the player's own farm from a neighbor's, as both are
// SceneTypeDefault. Here isOn keeps its default second argument, while waitForVisit passes false.
void waitForHome(Player& player)
{
    player.waitFor([] { return isOn<SceneTypeDefault>(); });
    player.pass(2s);
}

void leaveForIsland(Player& player)
{
    player.tap(HUDTag::secondFarm);
}

void waitForIsland(Player& player)
{
    player.waitFor([] { return isOn<SceneTypeSecondFarm>(); });
    player.pass(2s);
}

void visitJuniper(Player& player)
{
    // The comma makes the lambda return 0, whatever visitNeighbor itself gives back.
    player.ask([] { return GameUtil::visitNeighbor("juniper", false), 0; });
}

void waitForVisit(Player& player)
{
    player.waitFor([] { return isOn<SceneTypeDefault, false>(); });
    player.pass(2s);
}

void goToSea(Player& player)
{
    // Puts the loading layer straight onto the running game scene instead of tapping a button, so
    // this trip doesn't depend on where the HUD offers the sea.
    player.ask(
        []
        {
            constexpr int screenTag = 9876;
            GameScene::sharedInstance()->addChild(CFishingLoadingLayer::create(), BIGGER_ZORDER, screenTag);
        });
}

// The ways in which a load can go wrong. The first two fail as HTTP requests, by a status of 500
// or by a cut without any status. The last two arrive with status 200, so only their body shows
// that something is amiss. The name serves to tell the rounds apart in a failed expectation.
const struct Trouble
{
    const char* name;
    GameServer::Answer answer;
} troubles[] = {
    {"fails", {.status = 500, .body = "out of order"}},
    {"is-cut", {.status = {}, .ending = GameServer::Ending::Cut}},
    {"has-nothing", {.status = 200, .body = "{}"}},
    {"wants-a-log-in", {.status = 200, .body = R"({"code": 211})"}},
};

/// What the server answers to a method from now on.
void answer(Player& player, const std::string& method, const GameServer::Answer& answer)
{
    // These are allowed rather than expected, because one list serves every trouble and every
    // method, and not each of them writes the same lines.
    for (const char* const line : {"ErrorCode: ", "error code = ", "Retry load step", "Loading neighbor error"})
        player.allowInLog(line);
    // The handler is called for later requests, when the arguments of this function may be gone,
    // so it captures copies of the method and the answer.
    player.getServer().answerEach(
        [=](const GameServer::Request& request) -> std::optional<GameServer::Answer>
        {
            // The method's name may stand in the address or in the body, so both are searched as
            // one text. An empty result leaves the request to the server's usual reply.
            if ((request.url + request.body).find(method) == std::string::npos)
                return {};
            return answer;
        });
}

void answerWell(Player& player)
{
    // An empty handler replaces the one that answer() has set.
    player.getServer().answerEach({});
}
}

// Each trouble has to end in the same question, and going back from it has to lead home in a state
// that allows the next attempt. The last part takes the other way out and tries again.
TEST(WaysPlay, WhoCannotReachTheIslandComesHome)
{
    Player player;
    player.pass(2s);
    for (const Trouble& trouble : troubles)
    {
        answer(player, "secondFarm_loading", trouble.answer);
        leaveForIsland(player);
        player.waitFor("Try again");
        player.pass(1s);
        player.back();
        waitForHome(player);
        EXPECT_EQ(findDisagreement(player), "") << trouble.name;
    }
    // The answer of the last trouble is still in force, so this attempt fails once more.
    leaveForIsland(player);
    player.waitFor("Try again");
    // This has to come before the tap, or the second try would get the same bad answer as the
    // first.
    answerWell(player);
    player.tap("Try again");
    waitForIsland(player);
    EXPECT_EQ(findDisagreement(player), "");
}

// The reply here is well-formed JSON with status 200, unlike an HTTP failure, and the player gets
// a message without a second try.
TEST(WaysPlay, AnIslandThatCannotBeReadTakesNothingAlong)
{
    constexpr int cross = 0;
    Player player;
    player.pass(2s);
    // By then the gifts and stories of the home farm have gone.
    answer(player, "secondFarm_loading",
           {.status = 200, .body = R"({"map": {"map": [{"oid": 900, "itemid": 999999}]}, "expand": {},
               "decoration_warehouse": {}})"});
    leaveForIsland(player);
    player.waitFor("The island can't be reached");
    tapIn<QMAlertWindow>(player, cross);
    waitForHome(player);
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(WaysPlay, WhoCannotVisitStaysOnTheFarm)
{
    Player player;
    player.pass(2s);
    // The first round starts from the home farm and the second from the island. A failed visit has
    // to leave the player where the visit began, and coming back from a good one has to lead there
    // too.
    for (const bool isAtHome : {true, false})
    {
        for (const Trouble& trouble : troubles)
        {
            answer(player, "load_farm", trouble.answer);
            visitJuniper(player);
            player.waitFor("OK");
            player.back();
            if (isAtHome)
                waitForHome(player);
            else
                waitForIsland(player);
            EXPECT_EQ(findDisagreement(player), "") << trouble.name;
        }
        answerWell(player);
        visitJuniper(player);
        waitForVisit(player);
        player.tap(HUDTag::backHomeItem);
        // In the second round the way back ends on the island, which is checked behind the loop.
        // Only the first round goes on to the island to prepare the second.
        if (!isAtHome)
            break;
        waitForHome(player);
        leaveForIsland(player);
        waitForIsland(player);
    }
    waitForIsland(player);
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(WaysPlay, ARefusedVisitReloadsTheFarm)
{
    Player player;
    player.pass(2s);
    // The status is 200 and the refusal stands in errorinfo. The player is then offered a reload
    // instead of the plain OK that the troubles lead to.
    answer(player, "load_farm", {.status = 200, .body = R"({"errorinfo": [{"method": "a", "message": "never"}]})"});
    visitJuniper(player);
    player.waitFor("Reload");
    answerWell(player);
    player.tap("Reload");
    waitForHome(player);
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(WaysPlay, WhoCannotReachTheSeaStaysOnTheFarm)
{
    Player player;
    player.pass(2s);
    // No particular message is awaited here. Five seconds are enough for the load to fail, and
    // then going back has to lead to the farm.
    for (const Trouble& trouble : troubles)
    {
        answer(player, "fish_loading", trouble.answer);
        goToSea(player);
        player.pass(5s);
        player.look("sea-unreachable");
        player.back();
        waitForHome(player);
        EXPECT_EQ(findDisagreement(player), "") << trouble.name;
    }
    answerWell(player);
    goToSea(player);
    // The sea is recognized by the instance of its scene, not by a scene type as the farms are.
    player.waitFor([] { return CFishingScene::getInstance() != nullptr; });
}

TEST(WaysPlay, NothingIsLostOnASlowWay)
{
    Player player;
    player.pass(2s);
    // Makes four rounds, as each trip is broken off once by a restart and once by a pause of ten
    // minutes. In each, the player goes back three seconds into a slow load. The server is quick
    // again before the game ends or pauses, so what follows isn't held up.
    for (const bool endsGame : {true, false})
        for (const auto go : {leaveForIsland, visitJuniper})
        {
            player.setServer(Player::Server::Slow);
            go(player);
            player.pass(3s);
            player.back();
            player.setServer(Player::Server::Well);
            if (endsGame)
                player.restart();
            else
                player.leave(10min);
            // Where the player is now depends on the round. A trip that went on has ended at the
            // neighbor's or on the island and needs one more tap, and otherwise the player is home
            // already.
            player.pass(8s);
            // The game was only put aside: then the way went on.
            if (player.ask([] { return GlobalData::instance()->isNeighbor(); }))
                player.tap(HUDTag::backHomeItem);
            else if (player.ask([] { return isOn<SceneTypeSecondFarm>(); }))
                player.tap(HUDTag::switchFarm);
            waitForHome(player);
            EXPECT_EQ(findDisagreement(player), "");
        }
}

TEST(WaysPlay, AServerWithoutAQuickLoadChangesNothing)
{
    Player player(R"({"mobile_game_config": {"quickLoad": "0"}})");
    player.pass(2s);
    // Makes sure that the setting has reached the game. Otherwise the trips below would pass
    // without having tried the load that this test is about.
    EXPECT_FALSE(player.ask([] { return GlobalData::instance()->getConfigData()->getIsQuickLoad(); }));
    leaveForIsland(player);
    waitForIsland(player);
    visitJuniper(player);
    waitForVisit(player);
    player.tap(HUDTag::backHomeItem);
    // The visit began on the island, so the way back leads there and not to the home farm.
    waitForIsland(player);
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(WaysPlay, FromAStrangerWhoHasNoFarmOneComesHome)
{
    Player player;
    player.pass(2s);
    // The reply succeeds as a request but holds no farm, which has to lead to the same question as
    // a failed load.
    answer(player, "emartStrangerVisit", {.status = 200, .body = "{}"});
    player.ask([] { getApp()->startEMartStrangerLoad("nobody", true); });
    player.waitFor("Try again");
    player.back();
    waitForHome(player);
    EXPECT_EQ(findDisagreement(player), "");
}
