/*
 * Builds a list from Lua as a game script would, with a template, a factory whose handlers note
 * each call and an array of strings, and then taps it from C++. The notes end up in one global
 * string, whose order shows when renderers are made, filled and activated, and that a tap
 * recognizer on the container hears the touch before the item does.
 */
#include "Engine/Scene/Scene.h"
#include "Engine/Script/LuaEngine.h"
#include "Engine/Script/LuaStack.h"
#include "Engine/Script/ScriptClass.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>
#include <lua.hpp>

using namespace engine;

TEST(ListScript, BuildsAListThatCanBeTapped)
{
    Stage stage;
    LuaEngine* const lua = LuaEngine::instance();
    LuaStack* const stack = lua->getStack();
    ScriptEngine::setCurrent(lua);
    stack->reset();
    for (const char* const module : {"UI", "Recognizer"})
        openScriptModule(stack->getState(), module);
    stack->pushObject(stage.scene(), "Scene");
    lua_setglobal(stack->getState(), "scene");

    // The list is global and retained, since it is used again after this chunk has ended. The
    // recognizer must not take the touches, or the tapped item wouldn't hear of them.
    EXPECT_EQ(lua->executeString(R"(
        log = ''
        local function note(text) log = log .. text .. ' ' end
        local container = Node:create()
        container:setContentSize(Size(100, 100))
        local template = Node:create()
        template:setContentSize(Size(100, 50))
        container:addChild(template, 0, 0)
        local factory = MComplexItemRendererFactory:create()
        factory:registerScriptCreateObjectHandler(function(renderer, data)
            note('made for ' .. data)
            renderer:registerScriptSetDataHandler(function(data) note('shows ' .. data) end)
            renderer:registerScriptActivateHandler(function(data) note('tapped ' .. data) end)
        end)
        list = MComplexList:createList(container, 1, factory)
        list:retain()
        local data = Array:create()
        data:addObject(String:create('apple'))
        data:addObject(String:create('pear'))
        list:setData(data)
        scene:addChild(container)

        local taps = TapGestureRecognizer:create()
        taps:setTarget(function(tap) note('at ' .. tap:getLocation().x) end)
        taps:setCancelsTouchesInView(false)
        container:addChild(taps)
    )"),
              0);
    stage.run();
    // Two items of 50 points fill the height of 100 from the top, so y = 25 lies on the second
    // one, the pear.
    stage.tap({20, 25});
    lua_getglobal(stack->getState(), "log");
    EXPECT_STREQ(lua_tostring(stack->getState(), -1),
                 "made for apple shows apple made for pear shows pear at 20 tapped pear ");
    // Balances the retain in the script while the global can still be reached; the stack is reset
    // after that.
    EXPECT_EQ(lua->executeString("list:release()"), 0);
    stack->reset();
    ScriptEngine::setCurrent(nullptr);
}
