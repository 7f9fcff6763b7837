#pragma once

#include "Engine/Script/LuaStack.h"

#include <string>

/// Calls global functions of scripts by name, and reads what they answer:
///     CLuaHelper::Values results;
///     CLuaHelper::executeGlobalFunction("market/controller.lua", "isOpen", {level}, results, 1);
class CLuaHelper
{
public:
    using Values = engine::LuaValue::List;

    /// Appends `count` results, in their order. False, mostly without results, when the function is missing, fails, or
    /// answers less. The script, if named, is loaded first.
    static bool executeGlobalFunction(const std::string& function, const Values& parameters, Values& results,
                                      int count);
    static bool executeGlobalFunction(const std::string& script, const std::string& function, const Values& parameters,
                                      Values& results, int count);
    static bool executeGlobalFunction(const std::string& script, const std::string& function);
    static bool executeGlobalFunction(const std::string& script, const std::string& function, const Values& parameters);
    static bool executeGlobalFunction(const std::string& script, const std::string& function, Values& results,
                                      int count);
    static bool executeGlobalFunction(const std::string& function);
    static bool executeGlobalFunction(const std::string& function, const Values& parameters);
    static bool executeGlobalFunction(const std::string& function, Values& results, int count);
    /// Calls the function with one object, whose class has this name in scripts. Returns whether the function returned
    /// true.
    static bool executeGlobalFunction(const std::string& script, const std::string& function, const std::string& type,
                                      void* pointer);

    // Questions with one answer, such as
    //     CLuaHelper::askBool("stove/controller.lua", "isBookUnlocked", {bookId})
    // The fallback stands in for no answer, and for one of another kind.

    static bool askBool(const std::string& script, const std::string& function, const Values& parameters = {},
                        bool fallback = false);
    static int askInt(const std::string& script, const std::string& function, const Values& parameters = {},
                      int fallback = 0);
    static std::string askText(const std::string& script, const std::string& function, const Values& parameters = {},
                               const char* fallback = "");

    /// Calls a script's dispatch function with a command. 1 when it knew the command and gave `count` results, -1 when
    /// it gave no answer.
    static int dispatch(const std::string& script, const std::string& function, const std::string& command,
                        const Values& arguments, Values& results, int count);

    static void addIntParam(Values& parameters, int value) { parameters.emplace_back(value); }
    static void addFloatParam(Values& parameters, float value) { parameters.emplace_back(static_cast<double>(value)); }
    static void addBoolParam(Values& parameters, bool value) { parameters.emplace_back(value); }
    static void addStringParam(Values& parameters, const char* value) { parameters.emplace_back(value); }
    static void addStringParam(Values& parameters, const std::string& value) { parameters.emplace_back(value); }
    /// Formats "%b" yes or no, "%d" and "%i" ints, "%e", "%f" and "%g" numbers, "%s" texts; nothing stands between
    /// them. A wrong one empties the list.
    static bool addParams(Values& parameters, const char* format, ...);

    // The fallback stands in for a value of another kind.

    static int getIntValue(const engine::LuaValue& value, int fallback = 0);
    static float getFloatValue(const engine::LuaValue& value, float fallback = 0);
    static bool getBoolValue(const engine::LuaValue& value, bool fallback = false);
    static std::string getStringValue(const engine::LuaValue& value, const char* fallback = "");
    /// Of an Array that a script answered. Empty for anything else.
    static std::vector<std::string> getTexts(const engine::LuaValue& value);

private:
    static bool pushParamsToLuaStack(lua_State* state, const Values& parameters);
    static bool popResultsFromLuaStack(lua_State* state, Values& results, int count);
};
