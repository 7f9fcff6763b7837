#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Game/Common/Event/QMBroadcast.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/Tutorial/SeniorLevelCommand.h"
#include "Game/Guides/Tutorial/TutorialMessage.h"
#include "Game/Guides/Tutorial/TutorialService.h"
#include "Game/Guides/Tutorial/TutorialStep.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
/// What the bank's own panels tell of themselves, with places on the window.
void tell(Player& player, const char* action)
{
    player.ask(
        [](const std::string& name)
        {
            engine::Dictionary* const message = engine::Dictionary::create();
            const auto add = [message](const char* key, const char* value)
            { message->setObject(engine::String::create(value), key); };
            add("action", name.c_str());
            for (const char* const place : {"", "btn_", "close_"})
            {
                add((std::string(place) + "x").c_str(), *place == 'c' ? "900" : "500");
                add((std::string(place) + "y").c_str(), "300");
                add((std::string(place) + "radius").c_str(), "80");
            }
            QMBroadcast::Instance()->send(TutorialMessage::channel, message);
        },
        std::string(action));
    player.pass(1s);
}
}

TEST(TutorialPlay, IntroducesTheExperienceBank)
{
    Player player(R"({"level": 151})");
    player.pass(2s);
    const auto start = []
    {
        auto* const step = new TutorialStep;
        step->add(new SeniorLevelCommand);
        TutorialService::sharedInstance()->add(step);
        return TutorialService::start();
    };
    player.ask(start);
    player.pass(1s);
    player.leave(10min);
    player.tap(HUDTag::barn);
    player.back();
    EXPECT_TRUE(player.ask(start)) << "one that a reload broke off begins anew";
    player.pass(1s);
    player.look("tutorial-greeting");
    player.back();
    player.tap("Show me");
    player.waitFor("This star tells your level.");
    player.pass(1s);
    player.look("tutorial-star");
    EXPECT_GT(player.ask([] { return hudOnScreen()->getExpBarStarPos().y; }), 0) << "the light falls on it";
    player.tap(640, 500);
    player.waitFor("And here the bank keeps your presents. Tap it!");
    player.pass(1s);
    player.look("tutorial-gift");
    tell(player, "fake_hole_on_click");
    tell(player, "lv150_reward_close");
    tell(player, "lv150_panel_open");
    player.look("tutorial-bank");
    player.tap(640, 600);
    player.waitFor("Here you exchange points for presents.");
    tell(player, "lv150_trade_panel_open");
    tell(player, "lv150_cell_exchange");
    tell(player, "lv150_panel_close");
    player.look("tutorial-farewell");
    player.tap("Thank you!");
    player.pass(1s);
    EXPECT_FALSE(player.ask([] { return TutorialService::sharedInstance()->isExecuting(); }));
}
