/*
 * Turns JSON into Lua values and back. Reading lets a handler build tables directly on the Lua
 * stack while the parser runs; writing walks a value recursively. Lua has one kind of table for
 * both arrays and objects, so arrays carry a shared metatable that reading and the global function
 * `list` set and that writing looks for. That is how an empty array stays one. open() must run
 * before the others, as it makes this metatable.
 */
#include "Host/LuaJson.h"

#include <lua.hpp>
#include <rapidjson/memorystream.h>
#include <rapidjson/reader.h>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

#include <algorithm>
#include <charconv>
#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <stdexcept>
#include <vector>

namespace
{
constexpr const char* listName = "list"; ///< the metatable that marks arrays
// Limits nesting both ways: reading fails beyond it, and writing throws, which also ends the walk
// through a table that holds itself.
constexpr size_t maxDepth = 100;
constexpr double maxWhole = 9007199254740992; ///< 2^53: up to there a double tells all whole numbers apart

using Writer = rapidjson::Writer<rapidjson::StringBuffer>;

// Expects the table on top of the stack and leaves it there.
void markList(lua_State* lua)
{
    luaL_getmetatable(lua, listName);
    lua_setmetatable(lua, -2);
}

// Leaves the stack as it was. Without a metatable nothing has been pushed, so there is nothing to
// pop.
bool isList(lua_State* lua, int index)
{
    if (!lua_getmetatable(lua, index))
        return false;
    luaL_getmetatable(lua, listName);
    const bool isSame = lua_rawequal(lua, -1, -2);
    lua_pop(lua, 2);
    return isSame;
}

/// Builds the value on the stack while the parser reads.
class Builder : public rapidjson::BaseReaderHandler<rapidjson::UTF8<>, Builder>
{
public:
    Builder(lua_State* lua, bool readNumbers) : m_lua(lua), m_readNumbers(readNumbers) {}

    bool Null()
    {
        lua_pushnil(m_lua);
        return add();
    }
    bool Bool(bool value)
    {
        lua_pushboolean(m_lua, value);
        return add();
    }
    // Lua keeps its numbers as doubles, which hold any 32-bit number exactly; wider ones have to
    // pass addWhole().
    bool Int(int value) { return Double(value); }
    bool Uint(unsigned value) { return Double(value); }
    bool Int64(int64_t value) { return addWhole(value); }
    bool Uint64(uint64_t value) { return addWhole(value); }
    bool Double(double value)
    {
        lua_pushnumber(m_lua, value);
        return add();
    }
    bool String(const char* text, rapidjson::SizeType length, bool)
    {
        LuaJson::pushText(m_lua, std::string(text, length), m_readNumbers);
        return add();
    }
    bool StartObject() { return open(); }
    bool Key(const char* text, rapidjson::SizeType length, bool)
    {
        int number = 0;
        const char* const end = text + length;
        // "2004" becomes a number, so rules can write t[2004]. The comparison of lengths keeps
        // "007" and "-0" as text, as they would come back as "7" and "0". A number too large for
        // an int leaves 0 behind and stays text too.
        const bool isNumber = std::from_chars(text, end, number).ptr == end && std::to_string(number).size() == length;
        if (isNumber)
            lua_pushinteger(m_lua, number);
        else
            lua_pushlstring(m_lua, text, length);
        return true;
    }
    bool EndObject(rapidjson::SizeType) { return close(); }
    bool StartArray()
    {
        if (!open())
            return false;
        markList(m_lua);
        // open() has entered -1 for an object; 0 makes it a list without elements so far.
        m_sizes.back() = 0;
        return true;
    }
    bool EndArray(rapidjson::SizeType) { return close(); }

private:
    template <class T> bool addWhole(T value)
    {
        if (std::abs(static_cast<double>(value)) <= maxWhole)
            return Double(static_cast<double>(value));
        // A double would round it, so the digits are kept as text: 9007199254740994 arrives as
        // "9007199254740994".
        lua_pushstring(m_lua, std::to_string(value).c_str());
        return add();
    }

    bool open()
    {
        // Returning false makes the parser stop with an error, and push() then clears the
        // half-built value away.
        if (m_sizes.size() == maxDepth || !lua_checkstack(m_lua, 8))
            return false;
        lua_newtable(m_lua);
        m_sizes.push_back(-1);
        return true;
    }

    bool close()
    {
        // The finished table's own entry goes first, so that add() sees the container around it.
        m_sizes.pop_back();
        return add();
    }

    /// Puts the value on top into the table below it.
    bool add()
    {
        // Outside all containers the value is the result and stays on the stack. In an object the
        // key lies below the value, and a null leaves the member out, as Lua stores no nil. In a
        // list [1, null, 2] becomes {1, 2}.
        if (m_sizes.empty())
            return true;
        if (m_sizes.back() < 0)
            lua_rawset(m_lua, -3);
        else if (lua_isnil(m_lua, -1)) // a list has no gaps
            lua_pop(m_lua, 1);
        else
            lua_rawseti(m_lua, -2, ++m_sizes.back());
        return true;
    }

    lua_State* const m_lua;
    const bool m_readNumbers;
    std::vector<int> m_sizes{}; ///< of the open lists; -1 for objects
};

void writeValue(lua_State* lua, int index, Writer& writer, size_t depth);

void writeList(lua_State* lua, int index, Writer& writer, size_t depth)
{
    writer.StartArray();
    const int size = static_cast<int>(lua_objlen(lua, index));
    for (int i = 1; i <= size; ++i)
    {
        lua_rawgeti(lua, index, i);
        writeValue(lua, lua_gettop(lua), writer, depth);
        lua_pop(lua, 1);
    }
    writer.EndArray();
}

/// Members named by numbers come first, in their order.
void writeObject(lua_State* lua, int index, Writer& writer, size_t depth)
{
    // The names are gathered and sorted first, because lua_next() has no fixed order; the same
    // table thus always gives the same text. Numbers are sorted by value, so 2 comes before 10.
    std::vector<lua_Number> numbers;
    std::vector<std::string> names;
    for (lua_pushnil(lua); lua_next(lua, index); lua_pop(lua, 1))
        if (lua_type(lua, -2) == LUA_TNUMBER)
            numbers.push_back(lua_tonumber(lua, -2));
        else if (lua_type(lua, -2) == LUA_TSTRING)
            names.emplace_back(lua_tostring(lua, -2), lua_objlen(lua, -2));
        else
            throw std::runtime_error(std::string("a member is named by a ") + luaL_typename(lua, -2));
    std::sort(numbers.begin(), numbers.end());
    std::sort(names.begin(), names.end());

    const auto writeMember = [&](const std::string& name)
    {
        // Replaces the name, which the caller has pushed, by its value.
        lua_rawget(lua, index);
        writer.Key(name.data(), static_cast<rapidjson::SizeType>(name.size()));
        writeValue(lua, lua_gettop(lua), writer, depth);
        lua_pop(lua, 1);
    };
    writer.StartObject();
    for (const lua_Number number : numbers)
    {
        char name[32];
        std::snprintf(name, sizeof(name), "%.14g", number);
        lua_pushnumber(lua, number);
        writeMember(name);
    }
    for (const std::string& name : names)
    {
        lua_pushlstring(lua, name.data(), name.size());
        writeMember(name);
    }
    writer.EndObject();
}

void writeValue(lua_State* lua, int index, Writer& writer, size_t depth)
{
    if (depth == maxDepth || !lua_checkstack(lua, 8))
        throw std::runtime_error("a table holds itself or is nested too deeply");
    switch (lua_type(lua, index))
    {
    case LUA_TNIL:
        writer.Null();
        return;
    case LUA_TBOOLEAN:
        writer.Bool(lua_toboolean(lua, index));
        return;
    case LUA_TNUMBER:
    {
        const double number = lua_tonumber(lua, index);
        if (!std::isfinite(number))
            throw std::runtime_error("a number has no end");
        // Whole numbers are written without a fraction: 5 and not 5.0. Larger ones and fractions
        // go out as doubles.
        if (number == std::floor(number) && std::abs(number) <= maxWhole)
            writer.Int64(static_cast<int64_t>(number));
        else
            writer.Double(number);
        return;
    }
    case LUA_TSTRING:
        writer.String(lua_tostring(lua, index), static_cast<rapidjson::SizeType>(lua_objlen(lua, index)));
        return;
    case LUA_TTABLE:
        isList(lua, index) ? writeList(lua, index, writer, depth + 1) : writeObject(lua, index, writer, depth + 1);
        return;
    default:
        throw std::runtime_error(std::string("JSON has no ") + luaL_typename(lua, index));
    }
}
}

void LuaJson::open(lua_State* lua)
{
    // Lists know the functions of `table`: ids:insert(5).
    luaL_newmetatable(lua, listName);
    // The library `table` must be loaded by now, since its functions are looked up here once.
    lua_getglobal(lua, "table");
    lua_setfield(lua, -2, "__index");
    lua_pop(lua, 1);
    lua_pushcfunction(lua,
                      [](lua_State* lua)
                      {
                          if (lua_isnoneornil(lua, 1))
                              lua_newtable(lua);
                          else
                              luaL_checktype(lua, 1, LUA_TTABLE);
                          // list() gives a new empty list, while list(t) marks t itself and
                          // returns it, not a copy.
                          lua_settop(lua, 1);
                          markList(lua);
                          return 1;
                      });
    lua_setglobal(lua, "list");
}

// Leaves exactly one value on the stack if it succeeds, and the stack as it was if the text is no
// JSON or nested too deeply.
bool LuaJson::push(lua_State* lua, std::string_view json, bool readNumbers)
{
    const int top = lua_gettop(lua);
    rapidjson::MemoryStream stream(json.data(), json.size());
    Builder builder(lua, readNumbers);
    if (!rapidjson::Reader().Parse<rapidjson::kParseIterativeFlag>(stream, builder).IsError())
        return true;
    lua_settop(lua, top);
    return false;
}

void LuaJson::pushText(lua_State* lua, const std::string& text, bool readNumbers)
{
    // Text becomes a number only if Lua would write that number in the same way: "5" and "-3" do,
    // while "05", "5.0" and "1e3" stay text. The first digit may stand at 0 or 1, which leaves
    // room for a sign and spares most words the conversion.
    const bool mayBeNumber = readNumbers && text.size() < 20 && text.find_first_of("0123456789") <= 1;
    const double number = mayBeNumber ? std::strtod(text.c_str(), nullptr) : 0;
    char again[32] = "";
    if (mayBeNumber)
        std::snprintf(again, sizeof(again), LUA_NUMBER_FMT, number);
    if (mayBeNumber && text == again)
        lua_pushnumber(lua, number);
    else
        lua_pushlstring(lua, text.data(), text.size());
}

// The index must count from the bottom of the stack, since values are pushed during the walk and a
// negative one would then point elsewhere.
std::string LuaJson::write(lua_State* lua, int index)
{
    rapidjson::StringBuffer text;
    Writer writer(text);
    writeValue(lua, index, writer, 0);
    return {text.GetString(), text.GetSize()};
}
