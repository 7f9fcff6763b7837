#include "Engine/Script/LuaEngine.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(CoffeeHousePlay, OpensTheQuestUnlessItsBubbleIsTapped)
{
    Player player(R"({"map": {"map": [{"itemid": 650006, "oid": 1, "x": 26, "y": 24}]}})");
    player.pass(1s);
    player.ask(
        []
        {
            return engine::LuaEngine::instance()->executeString(R"(
                quests, bubbles = 0, 0
                require("endless_quest/controller")
                function showQuestLayer() quests = quests + 1 end
                local house = CGameMapHelper:getArea(650006)
                house:setBubbleHandler(function() bubbles = bubbles + 1 end)
                house:setIdle(true)
                house:showBubble(Sprite:create("localItemResources/650006.png"), 1)
                function getCounts() return quests * 10 + bubbles end)");
        });
    const auto getCounts = []
    {
        CLuaHelper::Values answers;
        CLuaHelper::executeGlobalFunction("getCounts", answers, 1);
        return CLuaHelper::getIntValue(answers.at(0));
    };
    player.pass(1s);
    player.look("coffee-house-closed");
    player.tapObject(1);
    player.pass(1s);
    EXPECT_EQ(player.ask(getCounts), 10);
    player.tap(610, 235); // the bubble above it
    player.pass(1s);
    EXPECT_EQ(player.ask(getCounts), 11);
    player.ask(
        [] { return engine::LuaEngine::instance()->executeString("CGameMapHelper:getArea(650006):setIdle(false)"); });
    player.pass(0.5s);
    player.look("coffee-house-open");
}
