/*
 * Looks at the way to a neighbour's farm and at the farms that wait there. The first test calls
 * the steps of the way one by one and takes a picture at each; the second makes whole visits
 * through visit().
 */
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Players/Visit/FarmLoaderScene.h"
#include "Game/Players/Visit/FarmLoaderSceneLeader.h"
#include "Tests/Game/Players/Visit/Visit.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(VisitPlay, AStillPictureOfTheFarmCoversTheWayToANeighbour)
{
    Player player;
    player.pass(2s);
    player.ask([] { FarmLoaderSceneLeader::coverFarm(); });
    player.look("parts/visit-leaving"); // plays paint only what is looked at, and this farm stays on the screen
    // Without a parent the leader has left the screen, so the pictures that follow show the loader
    // without it.
    player.waitFor([] { return FarmLoaderScene::onStage() && !FarmLoaderSceneLeader::sharedInstance()->getParent(); });
    player.ask([] { return GameUtil::showVisitLimit(), 0; });
    player.waitFor("This farm needs a newer version");
    player.look("visit-refused");
    player.tap("OK");
    player.pass(1s);
    player.look("visit-loading");
    // The loader is taken away by hand before the HUD's own animation is looked at.
    player.ask([] { return FarmLoaderScene::onStage()->removeFromParent(), 0; });

    // Scripts that fetch a farm let a bee shorten the time.
    player.ask([] { return hudOnScreen()->showLoadingAnimation(), 0; });
    player.pass(5s);
    player.look("visit-bee");
}

TEST(VisitPlay, FriendsHaveFarmsOfTheirOwn)
{
    Player player;
    player.pass(2s);
    const struct
    {
        const char* owner;
        const char* farm;
    } farms[] = {{"basil", "visit-garden"}, {"clover", "visit-orchard"}, {"juniper", "visit-yard"},
                 {"poppy", "visit-fair"},   {"reed", "visit-village"},   {"hazel", "visit-building-site"}};
    for (const auto& [owner, farm] : farms)
    {
        // From the second round on, each visit starts on a friend's farm and not at home.
        visit(player, owner);
        player.look(farm);
        player.checkFarm();
    }
}
