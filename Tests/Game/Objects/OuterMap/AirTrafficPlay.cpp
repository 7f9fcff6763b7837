#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/OuterMap/AirShipTrigger.h"
#include "Game/Objects/OuterMap/CHeliport.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(HeliportPlay, TheHelicopterWaitsOnTheIslandAndLeadsToItsOrders)
{
    Player player;
    player.pass(2s);
    player.ask([] { sceneMoveToNode(AirShipTrigger::sharedInstance(), 0.5f, 0.5f, 0, 0.7f); });
    player.pass(1s);
    player.look("airship-station");
    player.tap(HUDTag::secondFarm);
    player.waitFor([] { return GameScene::hasInstance() && CHeliport::sharedInstance()->isOnStage(); });
    player.pass(3s);
    player.ask([] { sceneMoveToNode(CHeliport::sharedInstance(), 0.5f, 0.5f, 0, 0.7f); });
    player.pass(1s);
    player.look("heliport");
    player.tap(370, 385);
    player.waitFor("sample");
    player.ask([] { CHeliport::sharedInstance()->helicopterOff(); });
    player.pass(2s);
    player.look("heliport-leaving");
}

TEST(AirShipPlay, TheStationHandsOutGoodsThatHaveLanded)
{
    Player player;
    player.pass(2s);
    player.ask([] { sceneMoveToNode(AirShipTrigger::sharedInstance(), 0.5f, 0.5f, 0, 0.7f); });
    player.pass(1s);
    player.ask([] { AirShipTrigger::sharedInstance()->onAirTransferArrived(1, 2004, 5, 0, 1, 60); });
    player.pass(1s);
    player.ask([] { AirShipTrigger::sharedInstance()->openAirShipTpUIWithParams(-1, 1); });
    player.waitFor("Take");
    player.pass(1s);
    player.look("airship-goods");
    player.tap("Take");
    player.pass(2s);
    EXPECT_FALSE(player.ask([] { return AirShipTrigger::sharedInstance()->hasReceivedProducts(); }));
}
