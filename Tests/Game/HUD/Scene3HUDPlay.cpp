/*
 * Runs a HUD that puts its questions to a Lua function and checks which answers it takes over.
 * ask() loads the script, puts the HUD into the running scene, calls a row of HUD methods that
 * have no entry in the script, and then copies the four scripted answers into a Places. The test
 * calls it through player.ask and compares the plain numbers afterwards.
 */
#include "Game/HUD/Scene3HUD.h"

#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Script/LuaEngine.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
/// The third farm's scripts answer a few operations, and leave the others to the ordinary HUD.
constexpr const char* answers = R"(
    require("family/scene3/scene3_helper")
    local given = { getCoinPosition = { 1, 10.7, 20.2 }, getInfoBarGroupPos = { 1, 10.7, 20.2 }, getBtnPosition = { 1, 5 },
        getGiftBoxIcon = { 1, "no sprite" } }
    function Scene3_Dispatch(operation) return unpack(given[operation] or { 0 }) end)";

struct Places
{
    float coins[2];
    float counters[2];
    float button[2];
    bool hasIcon;
};

Places ask()
{
    // Scene3_Dispatch has to exist before the HUD is asked. A leading 1 marks an answer, and the
    // lone 0 for other operations hands the question on.
    engine::LuaEngine::instance()->executeString(answers);
    Scene3HUD* const hud = Scene3HUD::create();
    engine::Director::instance()->getRunningScene()->addChild(hud);
    // It has built nothing, and the ordinary HUD must live with that.
    hud->showLoadingAnimation();
    hud->giftBoxHighLight();
    hud->backHomeBtnHighLight();
    hud->showActiveIcon();
    hud->closeActiveIcon();
    hud->resetMessageCount();
    hud->updateExpBar(7);
    hud->connectParseGameStateFinishedSignal();
    hud->gameStateParseFinished();
    hud->showDailyQuestBtn();
    hud->getBtnOnHud(1);
    hud->getChatBtn();
    hud->getExpPosition();
    hud->getGiftBoxPosition();
    hud->getRCImagePosition();
    hud->getBackHomeBtnPosition();
    hud->getChatBtnPos();
    hud->getExpBarStarPos();
    hud->getExpBarGiftBoxPos();

    const engine::Point coins = hud->getCoinPosition();
    const engine::Point counters = hud->getInfoBarGroupPos();
    const engine::Point button = hud->getBtnPosition(1);
    // The script gives a string where a sprite belongs, and that must come out as null.
    return {{coins.x, coins.y}, {counters.x, counters.y}, {button.x, button.y}, hud->getGiftBoxIcon() != nullptr};
}
}

TEST(Scene3HUDPlay, AsksTheScriptsAndThenTheOrdinaryHud)
{
    Player player;
    player.pass(1s);
    const Places places = player.ask([] { return ask(); });
    // The same 10.7 and 20.2 come back as whole numbers here, while the counters keep the
    // fraction.
    EXPECT_EQ(places.coins[0], 10);
    EXPECT_EQ(places.coins[1], 20);
    EXPECT_FLOAT_EQ(places.counters[0], 10.7f);
    // The script gave just the 5, so the incomplete place is dropped as a whole and x is 0.
    EXPECT_EQ(places.button[0], 0) << "a place has two numbers";
    EXPECT_FALSE(places.hasIcon);
    // The HUD is still a child of the scene, so the game has to run on with it for a minute.
    player.pass(61s);
    player.back();
    player.pass(1s);
}
