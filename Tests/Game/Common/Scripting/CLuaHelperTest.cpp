/*
 * Calls Lua functions by name from C++ and checks what goes in, what comes back and when a call
 * counts as done. The test writes the scripts itself; some functions leave notes, which show
 * whether a call took place at all. describe turns returned values into text, so that a table of
 * cases can compare type and value together.
 */
#include "Game/Common/Scripting/CLuaHelper.h"

#include "Engine/Base/Values.h"
#include "Game/Common/Event/QMEvent.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Scripts.h"

#include <gtest/gtest.h>

using Values = CLuaHelper::Values;

namespace
{
class CLuaHelperTest : public testing::Test
{
protected:
    // Built first and destroyed last, so autoreleased objects find a pool for as long as the
    // services and scripts live.
    engine::AutoreleasePool pool;
    GameServices services;
    const Scripts scripts{*services->getLuaService()};
};

/// "true 3 x", with a whole number only where one is.
std::string describe(const Values& values)
{
    std::string text;
    for (const engine::LuaValue& value : values)
    {
        if (const auto* const truth = value.as<bool>())
            text += *truth ? "true " : "false ";
        else if (const auto* const real = value.as<double>())
            text += engine::toText(*real) + " ";
        else if (const auto* const whole = value.as<int>())
            text += "int" + std::to_string(*whole) + " ";
        else if (const auto* const letters = value.as<std::string>())
            text += *letters + " ";
        else
            text += "object ";
    }
    return text;
}
}

TEST_F(CLuaHelperTest, CallsByNameAndReadsTheAnswers)
{
    // a notes how many arguments came and the first of them, then returns them all. The inner
    // parentheses cut the list to one value.
    scripts.write("farm/a.lua", "function a(...) note(select('#', ...), tostring((...))) return ... end "
                                "function size(list) return #list, list[2][1] end function none() end "
                                "function part() return nil, 5 end function fail() error('x') end");
    const Values::value_type object(engine::String::create("o"), "Object");
    // count is the number of results asked for: a returns three and 1 is taken. A nil among them
    // makes the call fail, yet the 5 after it is delivered.
    const struct
    {
        const char* function;
        Values parameters;
        int count;
        bool isDone;
        const char* results;
    } cases[] = {
        {"a", {true, 3, "x", 2.5, object}, 5, true, "true 3 x 2.5 object "},
        {"a", {1, 2, 3}, 1, true, "1 "},
        {"size", {engine::LuaValue(Values{1, engine::LuaValue(Values{7})})}, 2, true, "2 7 "},
        {"none", {}, 0, true, ""},
        {"none", {}, 1, false, ""},
        {"part", {}, 2, false, "5 "},
        {"a", {1, engine::LuaValue::Table{}}, 1, false, ""},
        {"fail", {}, 1, false, ""},
        {"missing", {}, 0, false, ""},
        {"", {}, 0, false, ""},
    };
    for (const auto& each : cases)
    {
        Values results;
        EXPECT_EQ(CLuaHelper::executeGlobalFunction("farm/a.lua", each.function, each.parameters, results, each.count),
                  each.isDone)
            << each.function;
        EXPECT_EQ(describe(results), each.results) << each.function;
    }
    EXPECT_EQ(scripts.takeNotes(), "5 true;3 1;") << "what can't be handed over isn't called";
    EXPECT_FALSE(CLuaHelper::executeGlobalFunction("farm/missing.lua", "none"));

    // Results are added behind what the list holds. No file is named, as a is still defined from
    // the calls above.
    Values results = {"before"};
    EXPECT_TRUE(CLuaHelper::executeGlobalFunction("a", Values{1, 2}, results, 2));
    EXPECT_EQ(describe(results), "before 1 2 ");

    QMEvent event("harvest", "8");
    scripts.run("function isHarvest(event) return event.action == 'harvest' and event.item == '8' end");
    EXPECT_TRUE(CLuaHelper::executeGlobalFunction("farm/a.lua", "isHarvest", "QMEvent", &event));
    // The script sees the event itself, so a changed item changes the answer of the next call.
    event.item = "9";
    EXPECT_FALSE(CLuaHelper::executeGlobalFunction("farm/a.lua", "isHarvest", "QMEvent", &event));
}

TEST_F(CLuaHelperTest, DispatchesCommands)
{
    scripts.write("b.lua", "function b(command, list) if command == 'sum' then return 1, list[1] + list[2] end "
                           "if command == 'short' then return 1 end if command == 'other' then return 2, 7 end end");
    // The first value a function returns is the status, the rest are results. One result is asked
    // for, so short, with a status alone, ends as -1, as does unknown, which returns nothing.
    const struct
    {
        const char* command;
        int status;
        const char* results;
    } cases[] = {{"sum", 1, "7 "}, {"short", -1, ""}, {"other", 2, "7 "}, {"unknown", -1, ""}, {"", -1, ""}};
    for (const auto& each : cases)
    {
        Values results;
        EXPECT_EQ(CLuaHelper::dispatch("b.lua", "b", each.command, {3, 4}, results, 1), each.status) << each.command;
        EXPECT_EQ(describe(results), each.results) << each.command;
    }
}

TEST_F(CLuaHelperTest, BuildsAndReadsValues)
{
    Values values;
    EXPECT_TRUE(CLuaHelper::addParams(values, "%d%s%b%f", 5, "text", 2, 0.5));
    EXPECT_EQ(describe(values), "int5 text true 0.5 ");
    // A lone percent sign at the end fails and leaves the four values in place, while the x
    // further down empties the whole list, earlier values included.
    EXPECT_FALSE(CLuaHelper::addParams(values, "%d%", 5));
    EXPECT_FALSE(CLuaHelper::addParams(values, ""));
    EXPECT_EQ(values.size(), 4u);
    EXPECT_FALSE(CLuaHelper::addParams(values, "%d%x", 5, 6));
    EXPECT_TRUE(values.empty());

    // Fractions are cut towards zero, and 1e30 stops at the largest int. Text isn't converted: "7"
    // gives the fallback 4.
    EXPECT_EQ(CLuaHelper::getIntValue(2.9), 2);
    EXPECT_EQ(CLuaHelper::getIntValue(-2.9), -2);
    EXPECT_EQ(CLuaHelper::getIntValue(1e30), 2147483647);
    EXPECT_EQ(CLuaHelper::getIntValue("7", 4), 4);
    EXPECT_EQ(CLuaHelper::getFloatValue(3), 3);
    EXPECT_TRUE(CLuaHelper::getBoolValue(1, true));
    EXPECT_EQ(CLuaHelper::getStringValue(1, "none"), "none");
}
