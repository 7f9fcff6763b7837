#include "Game/Common/CControllerManager.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/Fishing/Scene/FishingSceneTags.h"
#include "Tests/Game/Fishing/GoFishing.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(FishingPanelsPlay, BuysARodAndChangesTheHook)
{
    Player player;
    goFishing(player);
    player.tap(FishingSceneTagRodButton);
    player.pass(1s);
    player.look("fishing-rods");
    player.tap("1500");
    player.pass(1s);
    player.look("fishing-rod-purchase");
    player.tap("OK");
    player.pass(1s);
    player.look("fishing-rod-bought");
    EXPECT_EQ(player.saved("buyFishingRod")["fishingrodId"], 700010);
    player.back();
    player.pass(1s);
    player.look("fishing-rod-in-use");

    player.tap(FishingSceneTagHookButton);
    player.pass(1s);
    player.look("fishing-hooks");
    player.tap("Take");
    player.pass(1s);
    player.look("fishing-hook-changed");
    EXPECT_EQ(player.ask([] { return controllers()->getFishingController()->getContext()->getCurrFishhookId(); }),
              700006);
}
