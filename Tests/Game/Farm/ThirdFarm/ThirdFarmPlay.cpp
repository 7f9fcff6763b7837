/*
 * Drives the visit to the third farm, whose loading screen comes from scripts, through its
 * failures: no scene, two failed loads at once, a load that does not end and a refusal at the
 * second try. The tests define the script functions at run time and call the controller's
 * onLoadingFinished themselves in place of a real load. The order matters, because a first attempt
 * loads the sample's scripts and would replace functions defined before it.
 */
#include "Engine/Script/LuaEngine.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Farm/ThirdFarm/CThirdFarmController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Tests/Play/Player.h"

#include <gmock/gmock.h>

using namespace std::chrono_literals;

namespace
{
/// The sample farm has no such scripts.
constexpr const char* loadingScript = R"(
    function Scene3_Loading()
        local farm = Scene:create()
        local land = Sprite:create("loading_fk/loading_fk.png")
        land:setPosition(Point(568, 320))
        farm:addChild(land)
        local sign = Label:create("The community's land", "", 40, Size(0, 0), 0, 0)
        sign:setPosition(Point(568, 320))
        farm:addChild(sign)
        return farm
    end)";

// Goes straight to the scene manager, without a button on the farm.
void goTo(SceneType farm)
{
    controllers()->getSceneManager()->switchSceneTo(farm);
}
}

TEST(ThirdFarmPlay, ScriptsShowItInPlaceOfTheHomeFarm)
{
    Player player;
    player.pass(2s);
    // Both attempts run within one ask. The scene is noted between them, as the second attempt
    // already leaves the home farm.
    const auto visit = []
    {
        goTo(SceneTypeThirdFarm); // without a scene of the scripts the player stays
        const SceneType stayedOn = currentScene();
        engine::LuaEngine::instance()->executeString(loadingScript);
        goTo(SceneTypeThirdFarm);
        return stayedOn;
    };
    EXPECT_EQ(player.ask(visit), SceneTypeDefault);
    player.waitFor("The community's land");

    const auto fail = []
    {
        // Two failures in a row must still raise a single question; a second one would show up
        // after the tap on the first.
        for (int i = 0; i < 2; ++i)
            controllers()->getThirdFarmController()->onLoadingFinished(false);
        return currentScene();
    };
    EXPECT_EQ(player.ask(fail), SceneTypeThirdFarm);
    player.tap("Try again");
    player.pass(1s);
    EXPECT_FALSE(player.sees("Try again")) << "one question is enough";
    EXPECT_TRUE(player.ask([] { return controllers()->getThirdFarmController()->isInLoading(); }));
    // Empties the record, so that what follows holds just the calls caused by the back key. During
    // loading that key must not leave the game.
    player.takeCalls();
    player.back();
    EXPECT_THAT(player.takeCalls(), testing::Not(testing::Contains("NQMUtils.showHomeScreen()")));

    // The scripts never tell that this load has ended.
    player.ask([] { return getApp()->returnHome(), 0; });
    player.waitForFarm();
    player.pass(2s);
    EXPECT_FALSE(player.sees("The community's land"));
    EXPECT_FALSE(player.ask([] { return controllers()->getSceneManager()->isOnTheWay(); }))
        << "nobody would come to another farm any more";
}

TEST(ThirdFarmPlay, WhoIsRefusedAtTheSecondTryComesHome)
{
    Player player;
    player.pass(2s);
    player.ask(
        []
        {
            goTo(SceneTypeThirdFarm); // loads the sample's scripts, which the next ones replace
            engine::LuaEngine::instance()->executeString(loadingScript);
            goTo(SceneTypeThirdFarm);
        });
    player.waitFor("The community's land");
    player.ask(
        []
        {
            // The check refuses from here on, before the question appears, so the retry itself
            // meets the refusal and leads home.
            engine::LuaEngine::instance()->executeString("function Scene3_Check() return false end");
            controllers()->getThirdFarmController()->onLoadingFinished(false);
        });
    player.tap("Try again");
    player.pass(1s);
    player.waitForFarm();
}
