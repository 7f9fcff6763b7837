#include "Game/Common/CControllerManager.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/Fishing/Items/CFishingState.h"
#include "Game/HUD/HUDTag.h"
#include "Game/MapObject/Building/FishingWharf.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr float seaX = 800;
constexpr float seaY = 300;

void goFishing(Player& player)
{
    player.ask([] { sceneMoveToNode(FishingWharf::sharedInstance(), 0.5f, 0.5f, 0, 0); });
    player.pass(2s);
    player.tap(680, 330);
    player.pass(2s);
}

/// From the cast to the first tap on the fish.
void cast(Player& player)
{
    player.tap(seaX, seaY);
    player.pass(3s);
    player.tap(seaX, seaY);
    player.pass(0.5s);
}

bool hasCaught(Player& player)
{
    return player.ask(
        [] { return controllers()->getFishingController()->getContext()->getFishingState()->getIsSuccess(); });
}
}

TEST(FishingPlay, CatchesAFishAndGoesHome)
{
    Player player;
    goFishing(player);
    player.look("fishing");
    cast(player);
    player.look("fishing-rings");
    for (int taps = 0; taps < 20 && !hasCaught(player); ++taps)
    {
        player.tap(seaX, seaY);
        player.pass(1.5s);
    }
    EXPECT_TRUE(hasCaught(player));
    player.pass(1s);
    player.look("fishing-caught");
    player.tap(seaX, seaY);
    player.pass(3s);
    player.look("fishing-after");
    EXPECT_EQ(player.saved("fish")["actId"], player.saved("beginFish")["actId"].text());

    player.tap(HUDTag::backHomeItem);
    player.pass(2s);
    player.look("fishing-home");
    player.tap(HUDTag::barn);
    player.pass(1s);
    player.look("fishing-barn");
}
