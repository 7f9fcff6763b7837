/*
 * Turns Lua values into Arguments as a ParameterKind describes them, and C++ results back into Lua
 * values. readArgument chooses the reader by kind and answers whether the value fits; for lists,
 * readList calls it again for each element. Fit::Loose also takes convertible values, such as
 * numeric text for a number. A function is only marked while it is read, and gets its handler id
 * in keepFunction, which needs the value still on the stack.
 */
#include "Engine/Script/ScriptTypes.h"

#include "Engine/Script/LuaEngine.h"

#include <charconv>
#include <lua.hpp>

namespace engine::binding
{
namespace
{
/// Up to here Lua's numbers tell whole numbers apart.
constexpr int64_t lastExact = int64_t(1) << 53;

// Cuts towards zero, so -2.7 gives -2, and holds values outside the range at its ends, because
// casting them would be undefined. INT64_MAX has no exact double, hence the comparison with 2^63.
int64_t cut(double number)
{
    constexpr double end = 9223372036854775808.0;
    if (number != number)
        return 0;
    if (number >= end)
        return INT64_MAX;
    return number <= -end ? INT64_MIN : static_cast<int64_t>(number);
}

bool readNumber(lua_State* state, int index, Fit fit, double& value)
{
    value = lua_tonumber(state, index);
    // What 0 / 0 gives would spread through places and sizes before anyone notices.
    const bool isNumber = value == value;
    return isNumber && (lua_type(state, index) == LUA_TNUMBER || (fit == Fit::Loose && lua_isnumber(state, index)));
}

bool readInteger(lua_State* state, int index, Fit fit, int64_t& value)
{
    if (lua_type(state, index) != LUA_TSTRING)
    {
        value = cut(lua_tonumber(state, index));
        return lua_type(state, index) == LUA_TNUMBER;
    }
    // Numbers of many digits come as texts.
    size_t length = 0;
    // Digits are parsed directly, since a double would turn 9007199254740993 into
    // 9007199254740992. Text that isn't whole digits, such as "1.5", goes through Lua's conversion
    // and is cut to 1.
    const char* const text = lua_tolstring(state, index, &length);
    if (std::from_chars(text, text + length, value).ptr != text + length)
        value = cut(lua_tonumber(state, index));
    return fit == Fit::Loose && lua_isnumber(state, index);
}

bool readText(lua_State* state, int index, Fit fit, std::string& value)
{
    const int type = lua_type(state, index);
    if (type != LUA_TSTRING && (type != LUA_TNUMBER || fit == Fit::Exact))
        return false;
    size_t length = 0;
    // Lua converts a number in its stack slot to a string here, so the slot's type changes for
    // later readers.
    const char* const text = lua_tolstring(state, index, &length);
    value.assign(text, length);
    return true;
}

bool readList(lua_State* state, int index, Fit fit, const ParameterKind& kind, std::vector<Argument>& elements)
{
    if (!lua_istable(state, index))
        return false;
    const int length = static_cast<int>(lua_objlen(state, index));
    lua_checkstack(state, 1);
    for (int i = 1; i <= length; ++i)
    {
        lua_rawgeti(state, index, i);
        Argument& element = elements.emplace_back();
        const int top = lua_gettop(state);
        const bool fits = readArgument(state, top, fit, kind, element);
        // The function must be kept before the pop takes its value off the stack.
        if (fits)
            keepFunction(state, top, element);
        lua_pop(state, 1);
        if (!fits)
            return false;
    }
    return true;
}
}

bool readArgument(lua_State* state, int index, Fit fit, const ParameterKind& kind, Argument& argument)
{
    switch (kind.kind)
    {
    case Kind::Boolean:
        argument.integer = lua_toboolean(state, index);
        return lua_isboolean(state, index) || (fit == Fit::Loose && lua_isnil(state, index));
    case Kind::Number:
        return readNumber(state, index, fit, argument.number);
    case Kind::IntOrFunction:
        argument.isFunction = lua_isfunction(state, index);
        return argument.isFunction || readInteger(state, index, fit, argument.integer);
    case Kind::Integer:
        return readInteger(state, index, fit, argument.integer);
    case Kind::Constant:
        return readInteger(state, index, fit, argument.integer) && kind.range->contains(argument.integer);
    case Kind::TextOrNull:
        argument.isNull = lua_isnoneornil(state, index);
        return argument.isNull || readText(state, index, fit, argument.text);
    case Kind::Text:
        return readText(state, index, fit, argument.text);
    case Kind::Instance:
    case Kind::InstanceOrNull:
        argument.instance = readInstanceOf(state, index, *kind.info, kind.fromObject);
        // An object of the wrong class is refused even where null is allowed: only nil or a
        // missing argument counts as null.
        return argument.instance || (kind.kind == Kind::InstanceOrNull && lua_isnoneornil(state, index));
    case Kind::List:
        return readList(state, index, fit, *kind.element, argument.elements);
    }
    return false;
}

void keepFunction(lua_State* state, int index, Argument& argument)
{
    // From here on, integer holds the handler id instead of a number.
    if (argument.isFunction)
        argument.integer = LuaEngine::instance()->keepFunction(state, index);
}

void pushBoolean(lua_State* state, bool value)
{
    lua_pushboolean(state, value);
}

void pushNumber(lua_State* state, double value)
{
    lua_pushnumber(state, value);
}

void pushInteger(lua_State* state, int64_t value)
{
    // Beyond 2^53 a double would round, so the value goes out as decimal text, which readInteger
    // takes back under Fit::Loose.
    if (value >= -lastExact && value <= lastExact)
        return lua_pushnumber(state, static_cast<double>(value));
    char digits[24];
    const auto end = std::to_chars(digits, digits + sizeof(digits), value).ptr;
    lua_pushlstring(state, digits, static_cast<size_t>(end - digits));
}

void pushText(lua_State* state, std::string_view value)
{
    lua_pushlstring(state, value.data(), value.size());
}

void pushNil(lua_State* state)
{
    lua_pushnil(state);
}

void pushList(lua_State* state, int size)
{
    // Room for the table and for the element that setElement expects above it.
    lua_checkstack(state, 2);
    lua_createtable(state, size, 0);
}

void setElement(lua_State* state, int position)
{
    // Takes the value off the top and leaves the table there, ready for the next element.
    lua_rawseti(state, -2, position);
}
}
