/*
 * Opens the panel for selling dishes from a script, as the game does, and taps its way to a sale.
 * The script fills the panel with three dishes and rewards and registers a callback that writes
 * the chosen amounts into a global text. The test taps dishes and the sell button, then reads that
 * text back through getSold().
 */
#include "Engine/Script/LuaEngine.h"
#include "Engine/Script/LuaStack.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Goods/Barn/CSellDishesPanel.h"
#include "Game/UI/Panel/FindNode.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
/// As the scripts of a stove open it: pancakes, salad and pizza, two of which bring a bonus.
constexpr const char* openPanel = R"(
    local dishes = Array:create()
    for _, id in ipairs { 2601, 2606, 2605 } do dishes:addObject(Integer:create(id)) end
    local panel = CSellDishesPanel:create(dishes, 3)
    panel:setTitle("Sell dishes")
    panel:setShowLeftArrow(true)
    panel:addReward(0, 9, "coins")
    panel:addReward(1, 5, "coins")
    panel:addReward(1, 2, "xp")
    for amount = 1, 3 do panel:addReward(2, amount, "coins") end
    panel:setPosition(Point(300, 320))
    panel:setScriptCallback(function(counts)
        sold = ""
        for _, id in ipairs { 2601, 2606, 2605 } do
            local count = counts:objectForKey(id)
            sold = sold .. (count and count:getValue() or "-") .. " "
        end
    end)
    Director:instance():getRunningScene():addChild(panel, 1000)
    function getSold() return sold or "" end)";

// Calls the script function of the same name and takes its one answer. Before a sale the answer is
// an empty text.
std::string getSold()
{
    CLuaHelper::Values answers;
    CLuaHelper::executeGlobalFunction("getSold", answers, 1);
    return CLuaHelper::getStringValue(answers.at(0));
}

// Places count from 0 in the order the script added the dishes.
void tapDish(Player& player, int place)
{
    // The search gets the dish as an argument instead of capturing it, so it can stay constexpr
    // and be handed on to tapNode().
    constexpr auto findDish = [](int dish)
    {
        constexpr int box = 1;
        constexpr int firstDish = 2;
        auto* const layout =
            static_cast<engine::Node*>(findVisible<CSellDishesPanel>()->getChildren()->objectAtIndex(0));
        // The dishes come after two other entries of the box, so the salad, dish 1, is found at 3.
        return findNode(layout, {box, firstDish + dish});
    };
    tapNode(player, findDish, place);
}
}

TEST(SellDishesPlay, HandsTheChosenDishesToTheScript)
{
    Player player(R"({"storage": {"2601": 5, "2606": 1, "2605": 2}})");
    player.pass(1s);
    player.ask([] { return engine::LuaEngine::instance()->executeString(openPanel); });
    player.pass(1s);
    player.look("sell-dishes");
    // Selling with nothing chosen brings up a message, which has to be closed before the dishes
    // can be tapped.
    player.tap("Sell");
    player.tap("OK");   // Nothing is chosen.
    tapDish(player, 0); // pancakes
    player.waitFor("1/3");
    EXPECT_TRUE(player.sees("Choose the dishes to sell")) << "the first dish has no bonus";
    tapDish(player, 1); // salad
    player.waitFor("2/3");
    player.look("sell-dishes-bonus");
    // The second dish reaches the reward that the script added with the index 1, which is 5 coins.
    EXPECT_TRUE(player.sees("+5"));
    player.tap("Sell");
    player.pass(1s);
    EXPECT_FALSE(player.sees("2/3"));
    // The amounts follow the order of the script: one pancake, one salad, no pizza. The pizza
    // shows 0 and not a dash, so the callback gets an entry for a dish that wasn't chosen too.
    EXPECT_EQ(player.ask([] { return getSold(); }), "1 1 0 ");
}
