/*
 * Runs small Lua scripts against CLuaService and judges them by return values, Lua assertions and
 * the text that note() gathers and takeNotes() hands back. GoogleTest builds the fixture afresh
 * for each test, so each one starts with services of its own. LuaEvent and CLuaPerfBI are checked
 * here too: the first by listeners that connect and disconnect while the event fires, the second
 * by a service that writes down the calls it gets.
 */
#include "Framework/Scripting/CLuaService.h"

#include "Engine/Base/Values.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Scripting/CLuaPerfBI.h"
#include "Framework/Scripting/LuaEvent.h"
#include "Library/Global/CIocContainer.h"
#include "Tests/Support/Scripts.h"

#include <gtest/gtest.h>

using namespace Zentik;

namespace
{
class CLuaServiceTest : public testing::Test
{
protected:
    // Order matters: lua comes from services and scripts refers to *lua, and members are built
    // from top to bottom.
    engine::AutoreleasePool pool;
    ScriptServices services;
    CLuaService* const lua = services.getLuaService();
    const Scripts scripts{*lua};
};
}

TEST_F(CLuaServiceTest, DownloadedScriptsWinOverBuiltInOnes)
{
    scripts.write("farm/both.lua", "note('new')");
    writeFile(scripts.folder + "builtin/farm/both.lua", "note('old')");
    writeFile(scripts.folder + "builtin/farm/old.lua", "note('built in')");
    scripts.write("broken.lua", "error('no seeds')");

    EXPECT_TRUE(lua->requireScript("farm/both.lua"));
    // The second require succeeds without running the file again, while executeScript does run it:
    // three calls, but only two "new" notes.
    EXPECT_TRUE(lua->requireScript("farm/both.lua"));
    EXPECT_TRUE(lua->executeScript("farm/both.lua"));
    EXPECT_TRUE(lua->requireScript("farm/old.lua"));
    EXPECT_EQ(scripts.takeNotes(), "new;new;built in;");
    for (const char* const wrong : {"farm/none.lua", "broken.lua", "", static_cast<const char*>(nullptr)})
        EXPECT_FALSE(lua->requireScript(wrong));
}

TEST_F(CLuaServiceTest, OpensTheClassesOnceAfterEachReset)
{
    scripts.write("a.lua", "");
    for (int i = 0; i < 2; ++i)
    {
        lua->reset();
        // mine is nil after a reset, so the first half also demands that the class is open before
        // a.lua is required.
        scripts.run("assert(CLuaService.getIsDebug ~= mine and not mine)");
        scripts.run("function mine() end CLuaService.getIsDebug = mine");
        // Opening the classes again here would put the native function back over mine, and the
        // next assertion would fail.
        EXPECT_TRUE(lua->requireScript("a.lua"));
        scripts.run("assert(CLuaService.getIsDebug == mine and loadLayout)");
    }
}

TEST_F(CLuaServiceTest, KeepsAHandlerUntilItsLastRegistration)
{
    const int one = scripts.keep("function() return 1 end");
    const int other = scripts.keep("function() return 1 end");

    // Removing a handler that isn't registered changes nothing. The registrations of one then go
    // to 1 and 2, stay at 2 for the wrong number 4, and drop to 1 and at last to 0, which lets the
    // function go.
    lua->unregisterScriptHandler(one, 3);
    EXPECT_EQ(lua->registerScriptHandler(one, 3), one);
    lua->registerScriptHandler(one, 3);
    lua->registerScriptHandler(other, 3);
    lua->unregisterScriptHandler(one, 4);
    lua->unregisterScriptHandler(one, 3);
    EXPECT_TRUE(scripts.isKept(one));
    lua->unregisterScriptHandler(one, 3);
    EXPECT_FALSE(scripts.isKept(one));
    EXPECT_TRUE(scripts.isKept(other));
    lua->clear();
    EXPECT_FALSE(scripts.isKept(other));
}

TEST_F(CLuaServiceTest, ReadsAndWritesFieldsOfGlobalTables)
{
    scripts.run("config = {level = 7.9, text = '12', on = true, off = false}");
    // Reading or writing a missing key of strict raises a Lua error, which must end inside the
    // service.
    scripts.run(
        "strict = setmetatable({}, {__index = function(_, key) error(key) end, __newindex = function() error('x') "
        "end})");
    // The fallback -5 is for a table that can't be read; a missing key in a real table gives 0,
    // false and empty text instead. 7.9 is cut to 7, and true isn't a number, so it reads as 0.
    const struct
    {
        const char* table;
        const char* key;
        int number;
        bool truth;
        const char* text;
    } cases[] = {
        {"config", "level", 7, true, "7.9"}, {"config", "text", 12, true, "12"}, {"config", "on", 0, true, ""},
        {"config", "off", 0, false, ""},     {"config", "none", 0, false, ""},   {"missing", "level", -5, true, ""},
        {"note", "level", -5, true, ""},     {"strict", "level", -5, true, ""},
    };
    for (const auto& each : cases)
    {
        EXPECT_EQ(lua->getIntValueFromLuaTable(each.table, each.key, -5), each.number) << each.table << each.key;
        EXPECT_EQ(lua->getBoolValueFromLuaTable(each.table, each.key, true), each.truth) << each.table << each.key;
        std::string text = "before";
        lua->getStringValueFromLuaTable(each.table, each.key, text);
        EXPECT_EQ(text, each.text) << each.table << each.key;
    }

    for (const char* const table : {"config", "missing", "strict"})
    {
        lua->setIntValueToLuaTable(table, "level", 8);
        lua->setBoolValueToLuaTable(table, "on", false);
        lua->setStringValueToLuaTable(table, "text", "late");
    }
    scripts.run("assert(config.level == 8 and config.on == false and config.text == 'late' and not missing)");
}

TEST_F(CLuaServiceTest, CallsGlobalFunctions)
{
    scripts.write("calls.lua",
                  "function tell(value) note(type(value), tostring(value)) end function fail() error('x') end");
    EXPECT_FALSE(lua->callLuaFunction(nullptr, "tell"));
    EXPECT_TRUE(lua->callLuaFunction("calls.lua", "tell"));
    EXPECT_TRUE(lua->callLuaFunctionWithString(nullptr, "tell", "5"));
    EXPECT_TRUE(lua->callLuaFunctionWithInt(nullptr, "tell", 5));
    EXPECT_TRUE(lua->callLuaFunctionWithObject(nullptr, "tell", nullptr));
    EXPECT_FALSE(lua->callLuaFunctionWithInt(nullptr, "fail", 5));
    // tell is known by now, but a script that can't be loaded stops the call, so no fifth note
    // appears.
    EXPECT_FALSE(lua->callLuaFunction("none.lua", "tell"));
    EXPECT_EQ(scripts.takeNotes(), "nil nil;string 5;number 5;nil nil;");
}

TEST_F(CLuaServiceTest, ListenersComeAndGoWhileTheyAreCalled)
{
    LuaEvent event;
    engine::openScriptModule(scripts.stack.getState(), "Game");
    scripts.stack.pushObject(&event, "LuaEvent");
    lua_setglobal(scripts.stack.getState(), "event");
    // A function connected during a round waits for the next one, or again would keep the round
    // going without end; a name connected then is still called in the same round. leave takes left
    // off before its turn, so left never notes anything.
    scripts.run(R"(
        function join() note('join') event:connect('', 'joined') end
        function joined() note('joined') end
        function again() note('again') event:disconnect(id) id = event:connect(function() again() end) end
        function leave() note('leave') event:disconnect('', 'leave') event:disconnect('', 'left') end
        function left() note('left') end
        id = event:connect(function() again() end)
        for _, name in ipairs {'leave', 'left', 'join'} do event:connect('', name) end)");
    event.fire(nullptr, "Object");
    EXPECT_EQ(scripts.takeNotes(), "again;leave;join;joined;");
    event.fire(nullptr, "Object");
    EXPECT_EQ(scripts.takeNotes(), "join;again;joined;");
}

TEST_F(CLuaServiceTest, MeasuresAScope)
{
    struct Meter : CLuaService
    {
        void logPerfStart(const char* name, const char* step) override { text += std::string("+") + name + step; }
        void logPerfStop(const char* name, const char* step) override { text += std::string("-") + name + step; }
        std::string text;
    };
    Services measured;
    auto* const meter = new Meter;
    measured.getIocContainer()->registerInstance<CLuaService>(meter);
    {
        // At the end of the block cleared no longer reports a stop and nameless reports nothing,
        // so -a1 is the only stop.
        const CLuaPerfBI whole("a", "1", true);
        CLuaPerfBI cleared("b", "2");
        const CLuaPerfBI nameless(nullptr, "3");
        cleared.clear();
    }
    EXPECT_EQ(meter->text, "+a1+b2-a1");
}
