/*
 * Carries calls from C++ into global Lua functions and turns the answers into LuaValue lists. The
 * overload without a script that takes parameters, results and a count does the stack work: it
 * pushes the function and its parameters, calls, and reads the results back. The shorter forms,
 * the ask functions and dispatch all end there; only the form for a single object goes its own
 * way. Whoever names a script has it required first. The getters at the end never fail, but fall
 * back when a value is of another kind.
 */
#include "Game/Common/Scripting/CLuaHelper.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Script/LuaEngine.h"
#include "Engine/Script/ScriptTypes.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Scripting/CLuaService.h"

#include <cstdarg>
#include <cstring>
#include <lua.hpp>
#include <optional>

using engine::LuaStack;
using engine::luaStack;
using engine::LuaValue;

namespace
{
bool requireScript(const std::string& script)
{
    return Zentik::getEngine()->getLuaService()->requireScript(script.c_str());
}

/// Nothing for a kind of value that is no answer.
std::optional<LuaValue> readValue(lua_State* state, int index)
{
    // lua_type gives the value's own kind, while lua_isnumber and lua_isstring also take what
    // converts: the text "12" stays a text here.
    switch (lua_type(state, index))
    {
    case LUA_TBOOLEAN:
        return LuaValue(lua_toboolean(state, index) != 0);
    case LUA_TNUMBER:
        return LuaValue(static_cast<double>(lua_tonumber(state, index)));
    case LUA_TSTRING:
    {
        size_t length = 0;
        const char* const text = lua_tolstring(state, index, &length);
        return LuaValue(std::string(text, length));
    }
    default:
        if (auto* const object = engine::binding::readObject<engine::Object>(state, index))
            return LuaValue(object, "Object");
        return std::nullopt;
    }
}

/// The single answer. Without one an empty list, which is an answer to none of the questions.
LuaValue ask(const std::string& script, const std::string& function, const CLuaHelper::Values& parameters)
{
    // The list starts empty and one result is asked for, so a true answer means that front()
    // exists.
    CLuaHelper::Values answers;
    if (!CLuaHelper::executeGlobalFunction(script, function, parameters, answers, 1))
        return LuaValue::List();
    return answers.front();
}
}

// Calls

bool CLuaHelper::pushParamsToLuaStack(lua_State* state, const Values& parameters)
{
    // Lua promises only a few free slots, so room for a long list must be asked for before
    // pushing. On failure the parameters pushed so far stay on the stack, and the caller drops
    // them.
    if (!lua_checkstack(state, static_cast<int>(parameters.size())))
        return false;
    for (const LuaValue& parameter : parameters)
        if (!luaStack().pushValue(parameter))
            return false;
    return true;
}

// The last result lies on top, so they are read backwards, and each is inserted at the same place,
// ahead of the one read before. If results holds x and the script answers a, b, then b goes to
// position 1 and a to position 1 after it, which makes x, a, b. An unreadable value ends the
// reading: the results behind it stay in the list, the rest on the stack.
bool CLuaHelper::popResultsFromLuaStack(lua_State* state, Values& results, int count)
{
    // A number and not an iterator, which an insert could invalidate.
    const auto before = static_cast<Values::difference_type>(results.size());
    for (; count > 0; --count)
    {
        const std::optional<LuaValue> result = readValue(state, -1);
        if (!result)
            return false;
        results.insert(results.begin() + before, *result);
        // Popped only after readValue has copied a text, since Lua may free a string that has left
        // the stack.
        lua_pop(state, 1);
    }
    return true;
}

bool CLuaHelper::executeGlobalFunction(const std::string& function, const Values& parameters, Values& results,
                                       int count)
{
    LuaStack& stack = luaStack();
    lua_State* const state = stack.getState();
    // Taken before the function is pushed, so that going back to it drops whatever is left:
    // parameters after a failed push, or results that were not read.
    const int height = lua_gettop(state);
    if (function.empty() || !stack.pushGlobalFunction(function))
        return false;
    if (!pushParamsToLuaStack(state, parameters))
    {
        lua_settop(state, height);
        return false;
    }
    // After an error nothing is left of the call.
    if (!stack.call(static_cast<int>(parameters.size()), count))
        return false;
    const bool isWhole = popResultsFromLuaStack(state, results, count);
    lua_settop(state, height);
    return isWhole;
}

bool CLuaHelper::executeGlobalFunction(const std::string& script, const std::string& function, const Values& parameters,
                                       Values& results, int count)
{
    return requireScript(script) && executeGlobalFunction(function, parameters, results, count);
}

bool CLuaHelper::executeGlobalFunction(const std::string& script, const std::string& function)
{
    return executeGlobalFunction(script, function, Values());
}

bool CLuaHelper::executeGlobalFunction(const std::string& script, const std::string& function, const Values& parameters)
{
    // With a count of 0 nothing is read, so true says only that the call went through.
    Values none;
    return executeGlobalFunction(script, function, parameters, none, 0);
}

bool CLuaHelper::executeGlobalFunction(const std::string& script, const std::string& function, Values& results,
                                       int count)
{
    return executeGlobalFunction(script, function, Values(), results, count);
}

bool CLuaHelper::executeGlobalFunction(const std::string& function)
{
    return executeGlobalFunction(function, Values());
}

bool CLuaHelper::executeGlobalFunction(const std::string& function, const Values& parameters)
{
    Values none;
    return executeGlobalFunction(function, parameters, none, 0);
}

bool CLuaHelper::executeGlobalFunction(const std::string& function, Values& results, int count)
{
    return executeGlobalFunction(function, Values(), results, count);
}

bool CLuaHelper::executeGlobalFunction(const std::string& script, const std::string& function, const std::string& type,
                                       void* pointer)
{
    LuaStack& stack = luaStack();
    if (!requireScript(script) || !stack.pushGlobalFunction(function))
        return false;
    // The pointer has lost its C++ type, and the name alone tells scripts what it is, so the two
    // must match.
    stack.pushUserData(pointer, type.c_str());
    return stack.executeFunction(1) != 0;
}

// A failed call and an answer of the wrong kind take the same way to the fallback, as neither
// holds a bool. A script that answers 1 instead of true gets the fallback too.
bool CLuaHelper::askBool(const std::string& script, const std::string& function, const Values& parameters,
                         bool fallback)
{
    return getBoolValue(ask(script, function, parameters), fallback);
}

int CLuaHelper::askInt(const std::string& script, const std::string& function, const Values& parameters, int fallback)
{
    return getIntValue(ask(script, function, parameters), fallback);
}

std::string CLuaHelper::askText(const std::string& script, const std::string& function, const Values& parameters,
                                const char* fallback)
{
    return getStringValue(ask(script, function, parameters), fallback);
}

// The function gets the command and then all arguments as one list, not spread out. It answers a
// status followed by the results, so one more than `count` is asked for. Without a command it gets
// the list alone and gives no status: its answers still go to results, but -1 is returned.
int CLuaHelper::dispatch(const std::string& script, const std::string& function, const std::string& command,
                         const Values& arguments, Values& results, int count)
{
    constexpr int noAnswer = -1;
    constexpr int handled = 1;
    const bool hasCommand = !command.empty();
    Values parameters;
    if (hasCommand)
        parameters.emplace_back(command);
    parameters.emplace_back(arguments);

    Values answers;
    executeGlobalFunction(script, function, parameters, answers, count + hasCommand);
    int status = noAnswer;
    if (hasCommand && !answers.empty())
    {
        // A status of 1 counts only with all results behind it. With a count of 2 and the answers
        // 1, something unreadable, 1, only the last is read. It looks like a status, but no
        // results follow it, so -1 is returned.
        status = getIntValue(answers.front(), noAnswer);
        answers.erase(answers.begin());
        if (status == handled && answers.size() != static_cast<size_t>(count))
            status = noAnswer;
    }
    results.insert(results.end(), answers.begin(), answers.end());
    return status;
}

// Values

bool CLuaHelper::addParams(Values& parameters, const char* format, ...)
{
    // A null, empty or odd format such as "%d,%s" is refused here and leaves the list as it was. A
    // wrong pair found later empties the list, including what the caller had put there before.
    const size_t length = format ? std::strlen(format) : 0;
    if (length == 0 || length % 2 != 0)
        return false;
    va_list arguments;
    va_start(arguments, format);
    bool isRight = true;
    for (const char* pair = format; *pair && isRight; pair += 2)
    {
        switch (pair[0] == '%' ? pair[1] : '\0')
        {
        case 'b':
            addBoolParam(parameters, va_arg(arguments, int) != 0);
            break;
        case 'd':
        case 'i':
            addIntParam(parameters, va_arg(arguments, int));
            break;
        case 'e':
        case 'f':
        case 'g':
            parameters.emplace_back(va_arg(arguments, double));
            break;
        case 's':
            addStringParam(parameters, va_arg(arguments, const char*));
            break;
        default:
            isRight = false;
        }
    }
    // Must also run after a wrong pair, which is why the loop ends by a flag and not by a return.
    va_end(arguments);
    if (!isRight)
        parameters.clear();
    return isRight;
}

// Numbers from scripts arrive as double, see readValue. An int is found only in values made in
// C++, such as by addIntParam.
int CLuaHelper::getIntValue(const LuaValue& value, int fallback)
{
    if (const double* const number = value.as<double>())
        return engine::cutToInt(*number);
    const int* const whole = value.as<int>();
    return whole ? *whole : fallback;
}

float CLuaHelper::getFloatValue(const LuaValue& value, float fallback)
{
    if (const double* const number = value.as<double>())
        return static_cast<float>(*number);
    const int* const whole = value.as<int>();
    return whole ? static_cast<float>(*whole) : fallback;
}

bool CLuaHelper::getBoolValue(const LuaValue& value, bool fallback)
{
    const bool* const truth = value.as<bool>();
    return truth ? *truth : fallback;
}

std::string CLuaHelper::getStringValue(const LuaValue& value, const char* fallback)
{
    const std::string* const text = value.as<std::string>();
    // A null fallback becomes an empty text, since a std::string can't be made from null.
    return text ? *text : fallback ? fallback : "";
}

// Entries that are no String are left out, so positions may differ from those in the Array.
std::vector<std::string> CLuaHelper::getTexts(const LuaValue& value)
{
    std::vector<std::string> texts;
    const auto* const answer = value.as<LuaValue::Instance>();
    if (const auto* const array = answer ? dynamic_cast<const engine::Array*>(answer->object.get()) : nullptr)
        for (const engine::Object* const entry : *array)
            if (const auto* const text = dynamic_cast<const engine::String*>(entry))
                texts.emplace_back(text->c_str());
    return texts;
}
