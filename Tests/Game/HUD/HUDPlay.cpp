#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Layer.h"
#include "Game/FarmScene/GameScene.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Map/GameMap.h"
#include "Tests/Play/Hands.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

namespace
{
int getMapState()
{
    return GameScene::sharedInstance()->getGameMapLayer()->getState();
}

/// Lies on the farm, below the HUD.
class Grass : public engine::Layer
{
public:
    Grass() { engine::Director::instance()->getTouchDispatcher()->addTargetedDelegate(this, 0, false); }
    ~Grass() override { engine::Director::instance()->getTouchDispatcher()->removeDelegate(this); }
    bool ccTouchBegan(engine::Touch*, engine::Event*) override
    {
        hasFinger = true;
        return false;
    }

    bool hasFinger = false;
};

bool reachesTheFarm(int tag)
{
    Hands& hands = Hands::get();
    Grass* const grass = engine::make<Grass>();
    GameScene::sharedInstance()->getGameMapLayer()->addChild(grass);
    hands.tap(hands.waitForPlace(tag));
    const bool reaches = grass->hasFinger;
    grass->removeFromParent();
    return reaches;
}
}

TEST(HUDPlay, AStoryKeepsItsTapFromTheFarmBelow)
{
    using namespace std::chrono_literals;
    constexpr int storyIcon = 10086;
    Player player;
    player.pass(2s);
    player.tap(HUDTag::task);
    player.waitFor(storyIcon);
    EXPECT_FALSE(player.ask([](int tag) { return reachesTheFarm(tag); }, storyIcon));
    player.waitFor("Fertilizer lets plants grow faster.");
}

TEST(HUDPlay, AToolPutsTheMapInItsMode)
{
    using namespace std::chrono_literals;
    Player player;
    player.pass(2s);
    player.look("hud");
    player.tap(HUDTag::tools);
    player.pass(1s);
    player.look("hud-tools");
    player.tap(HUDTag::move);
    player.pass(1s);
    player.look("hud-moving");
    EXPECT_EQ(GameMapState_move, player.ask([] { return getMapState(); }));
    player.tap(HUDTag::state);
    player.pass(1s);
    EXPECT_EQ(GameMapState_normal, player.ask([] { return getMapState(); }));
    player.tap(HUDTag::tools);
    player.pass(1s);
    player.tap(HUDTag::sell);
    player.pass(1s);
    player.look("hud-selling");
    player.tap(170, 668);
    player.pass(1s);
    player.tap(380, 350);
    player.pass(1s);
    player.look("hud-selling-many");
    player.tap("OK");
    player.pass(1s);
    player.look("hud-selling-question");
    player.tap("Yes");
    player.pass(1s);
    player.look("hud-sold");
    EXPECT_FALSE(player.sees("Yes"));
}
