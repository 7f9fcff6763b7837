/*
 * Plays the opening of the island's water and counts the clouds over it before and after: 16
 * visible ones must come down to none. The camera goes to the effect layer first, so that the
 * looks in between show the place where it happens.
 */
#include "Engine/Base/Array.h"
#include "Engine/Render/Sprite.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/Ground/WaterMapEffect.h"
#include "Game/Farm/Map/WaterMapArea.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Tests/Game/Farm/Island/GoToIsland.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
WaterMapEffect* getEffects()
{
    return dynamic_cast<WaterMapEffect*>(GameScene::sharedInstance()->getWaterFarmEffectLayer());
}

int countClouds()
{
    constexpr int aboveAll = 1'000'000'000;
    int count = 0;
    for (engine::Object* const each : *mapOnScreen()->getWaterMapArea()->getChildren())
    {
        const auto* const sprite = dynamic_cast<engine::Sprite*>(each);
        // A child that is no sprite gives null and adds 0. Faded clouds may still be children of
        // the area, so opacity decides whether one counts.
        count += sprite && sprite->getZOrder() >= aboveAll && sprite->getOpacity() > 0;
    }
    return count;
}
}

TEST(WaterPlay, CloudsPartOverTheWaterWhenTheResortOpens)
{
    Player player;
    player.pass(2s);
    goToIsland(player);
    player.ask([] { sceneMoveToNode(getEffects(), 0.5f, 0.5f, 0, 0.5f); });
    player.pass(1s);
    player.look("water-clouds");
    EXPECT_EQ(player.ask([] { return countClouds(); }), 16);
    player.ask([] { getEffects()->playColudsOpenAnimation(); });
    player.pass(2s);
    player.look("water-opening");
    // With the two seconds above, the animation has eight to finish.
    player.pass(6s);
    player.look("water-open");
    EXPECT_EQ(player.ask([] { return countClouds(); }), 0);
}
