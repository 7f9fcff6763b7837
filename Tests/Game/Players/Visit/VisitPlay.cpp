#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Players/Visit/FarmLoaderScene.h"
#include "Game/Players/Visit/FarmLoaderSceneLeader.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
FarmLoaderScene* getLoadingScreen()
{
    constexpr int tag = 1;
    return dynamic_cast<FarmLoaderScene*>(engine::Director::instance()->getRunningScene()->childByTag(tag));
}
}

TEST(VisitPlay, AStillPictureOfTheFarmCoversTheWayToANeighbour)
{
    Player player;
    player.pass(2s);
    const auto leave = []
    {
        constexpr int aboveAll = 1000010086;
        GameScene::sharedInstance()->addChild(FarmLoaderSceneLeader::sharedInstance(), aboveAll);
        return 0;
    };
    player.ask(leave);
    player.look("visit-leaving");
    player.waitFor([] { return getLoadingScreen() && !FarmLoaderSceneLeader::sharedInstance()->getParent(); });
    player.ask([] { return GameUtil::showVisitLimit(), 0; });
    player.waitFor("This farm needs a newer version");
    player.look("visit-refused");
    player.tap("OK");
    player.pass(1s);
    player.look("visit-loading");
    player.ask([] { return getLoadingScreen()->removeFromParent(), 0; });

    // Scripts that fetch a farm let a bee shorten the time.
    player.ask([] { return GameScene::sharedInstance()->getHUDLayer2()->showLoadingAnimation(), 0; });
    player.pass(5s);
    player.look("visit-bee");
}
