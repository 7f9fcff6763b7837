/*
 * Runs one script against a live stage and then checks, in globals and in a drawn pixel, that
 * nodes, actions, a menu and a scheduled function did their work. The fixture hands the stage's
 * scene to the script as `scene`. Its destructor resets the script state while the stage, a
 * member, still lives.
 */
#include "Engine/Base/Object.h"
#include "Engine/Files/Files.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Script/LuaEngine.h"
#include "Engine/Script/LuaStack.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>
#include <lua.hpp>

using namespace engine;

namespace
{
class BindingsTest : public testing::Test
{
protected:
    BindingsTest()
    {
        ScriptEngine::setCurrent(&lua);
        stack.reset();
        stack.pushObject(stage.scene(), "Scene");
        lua_setglobal(stack.getState(), "scene");
    }
    ~BindingsTest() override
    {
        stack.reset();
        ScriptEngine::setCurrent(nullptr);
    }

    double number(const char* global)
    {
        // A global that is missing or no number reads as 0.
        lua_getglobal(stack.getState(), global);
        const double value = lua_tonumber(stack.getState(), -1);
        stack.clean();
        return value;
    }

    LuaEngine& lua = *LuaEngine::instance();
    LuaStack& stack = *lua.getStack();
    Stage stage;
};

TEST_F(BindingsTest, ScriptBuildsAPanelThatActs)
{
    // The panel starts at x 20 and moves by 10, then fades to 128, so `arrived` becomes 30 + 128.
    ASSERT_EQ(lua.executeString(R"(
        presses, ticks, arrived, drawn = 0, 0, 0, 0
        local panel = ColorLayer:create(Color4B(255, 0, 0, 255), 100, 50)
        panel:setPosition(20, 30)
        panel:setDrawScriptHandler(function() drawn = drawn + 1 end)
        scene:addChild(panel, 1, 7)

        local item = MenuItem:create(function(sender)
            presses = presses + 1
            sender:removeFromParent()
        end)
        item:setContentSize(Size(40, 40))
        local menu = Menu:create()
        menu:addChild(item)
        menu:setPosition(Point(200, 200))
        scene:addChild(menu)

        local timer
        timer = Director:instance():getScheduler():scheduleScript(function(dt)
            ticks = ticks + 1
            if ticks == 3 then Director:instance():getScheduler():unscheduleScript(timer) end
        end)

        panel:runAction(Sequence:create({
            MoveBy:create(0.1, Point(10, 0)),
            Ease:create(FadeTo:create(0.1, 128), Ease.InOut, 2),
            CallFunction:create(function(node) arrived = node:getPositionX() + node:getOpacity() end)
        }))
    )"),
              0);
    stage.run(20);
    stage.tap({200, 200});
    // The first tap removed the item, so this one must find nothing to press.
    stage.tap({200, 200});
    EXPECT_EQ(number("arrived"), 30 + 128);
    EXPECT_EQ(number("ticks"), 3);
    EXPECT_EQ(number("presses"), 1);
    EXPECT_GE(number("drawn"), 20);
    // About half of the red 255 is left at opacity 128, hence the bound of 100.
    EXPECT_GT(stage.pixel(60, 50).r, 100);
    EXPECT_EQ(lua.executeString("assert(scene:childByTag(7):getColor() == Color3B(255, 0, 0))"), 0);
}
}
