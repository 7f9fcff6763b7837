/*
 * Plays a visit to the farm contest: from the menu to the list, on to a stranger's farm, from
 * there to a friend's farm and home again. At each stop it checks whose farm the game believes it
 * is showing, since the flags in GlobalData change with every visit. The last check compares the
 * player's state once more after everything that was tapped.
 */
#include "Engine/Script/LuaEngine.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Session/Application/GameApplication.h"
#include "Tests/Game/Players/Visit/Visit.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(FarmContestPlay, ShowsTheFarmsThatTakePart)
{
    Player player;
    player.pass(2s);
    player.ask([] { GlobalData::instance()->getConfigData()->setAlwaysAutoParticipateFarmCom(true); });
    player.tap(HUDTag::menu);
    player.tap("Contest");
    player.waitFor("Charm: 610");
    player.pass(1s);
    EXPECT_TRUE(player.sees("Rosalie"));
    player.look("contest");
    // A script may say no more than that it is the contest's.
    player.ask(
        []
        {
            // Wraps the global function: the old one runs first, then the stranger flag is
            // cleared. Even so, the farm must not pass for the player's own.
            engine::LuaEngine::instance()->executeString(R"(
                local parse = parseFCVisitData
                function parseFCVisitData()
                    parse()
                    GlobalData:instance():setStranger(false)
                end)");
        });
    player.tapBeside("Juniper", "Look");
    player.waitFor("Juniper's farm");
    player.pass(2s);
    player.look("contest-farm");
    EXPECT_FALSE(player.ask([] { return GlobalData::instance()->isMyFarm(); }));
    // Nothing there is the player's to take.
    for (const int item : {29, 28, 5, 45, 2201})
    {
        // Nothing is checked right after the taps; a wrongly taken item has to show up in
        // findDisagreement() at the end.
        player.tapObject(findThere(player, item));
        player.pass(1s);
    }

    // A friend's farm, to which scripts may lead from there, takes help as always.
    player.ask([] { return GameUtil::visitNeighbor("juniper", false), 0; });
    // Both conditions are needed, as the flag alone does not tell that loading is over.
    player.waitFor([] { return GlobalData::instance()->isNeighbor() && !getApp()->isOnLoading(); });
    player.pass(2s);
    // The contest's mark as a stranger must not cling to the next farm.
    EXPECT_FALSE(player.ask([] { return GlobalData::instance()->isStranger(); }));

    player.tap(HUDTag::backHomeItem);
    player.waitFor(HUDTag::shop);
    player.pass(2s);
    EXPECT_TRUE(player.ask([] { return GlobalData::instance()->isMyFarm(); }));
    EXPECT_EQ(findDisagreement(player), "");
}
