/*
 * Keeps the Lua state that scripts run in, and carries values and calls between them and native
 * code. Arguments are pushed on m_state and taken off by the call. While a script calls native
 * code, an Inside points m_state and m_floor at that script's stack, and nothing below the floor
 * is touched. A reset may replace the state in the midst of this; m_resets tells the calls still
 * under way that what they saved belongs to the old one.
 */
#include "Engine/Script/LuaStack.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Platform/Log.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/LuaObjects.h"
#include "Engine/Script/LuaScripts.h"
#include "Engine/Script/ScriptClass.h"

#include <algorithm>
#include <dlfcn.h>
#include <lua.hpp>

#ifdef __ANDROID__
extern "C"
{
    int luaopen_cjson(lua_State* state);
    int luaopen_socket_core(lua_State* state);
}
#endif

namespace engine
{
namespace
{
// Leaves the value on the stack. An error may be any value; of one that is neither text nor
// number, only the type is logged.
void logError(lua_State* state)
{
    const char* const message = lua_tostring(state, -1);
    logLine(LogLevel::Error, "Lua", "%s", message ? message : luaL_typename(state, -1));
}

/// Null for a kind of value that native lists don't hold.
Object* boxed(lua_State* state, int index)
{
    // Goes by the real type, not by what Lua could convert: the text "12" becomes a String, not a
    // Double.
    switch (lua_type(state, index))
    {
    case LUA_TNUMBER:
        return Double::create(lua_tonumber(state, index));
    case LUA_TBOOLEAN:
        return Boolean::create(lua_toboolean(state, index));
    case LUA_TSTRING:
    {
        size_t length = 0;
        const char* const text = lua_tolstring(state, index, &length);
        return String::create(text, length);
    }
    default:
        return binding::readObject<Object>(state, index);
    }
}

/// Lua's own modules look for Lua among what everyone sees, where a virtual machine does not put it.
void showLuaToModules()
{
    // RTLD_NOLOAD loads nothing new; it only makes the names of the library that already holds Lua
    // visible to all.
    Dl_info info;
    if (dladdr(reinterpret_cast<void*>(&lua_gettop), &info))
        dlopen(info.dli_fname, RTLD_NOW | RTLD_GLOBAL | RTLD_NOLOAD);
}

/// Where `require` looks first. A phone has no folders of modules for Lua, so these are built into the game's library.
void offerBuiltInModules([[maybe_unused]] lua_State* state)
{
#ifdef __ANDROID__
    constexpr luaL_Reg modules[] = {{"cjson", luaopen_cjson}, {"socket.core", luaopen_socket_core}, {nullptr, nullptr}};
    lua_getglobal(state, "package");
    lua_getfield(state, -1, "preload");
    luaL_register(state, nullptr, modules);
    lua_pop(state, 2);
#endif
}

/// `print` writes a line to the log.
int print(lua_State* state)
{
    const int count = lua_gettop(state);
    // The text so far lies on top. Each round adds the value's text and a tab, or nothing after
    // the last, and joins the three: print(1, "a") gives "1", a tab and "a".
    lua_pushliteral(state, "");
    for (int i = 1; i <= count; ++i)
    {
        lua_getglobal(state, "tostring");
        lua_pushvalue(state, i);
        lua_call(state, 1, 1);
        lua_pushstring(state, i < count ? "\t" : "");
        lua_concat(state, 3);
    }
    logLine(LogLevel::Info, "Lua", "%s", lua_tostring(state, -1));
    return 0;
}

// Runs under lua_cpcall, so a module that fails to load ends this function but not the program;
// what was set before stays.
int openModules(lua_State* state)
{
    lua_pushcfunction(state, print);
    lua_setglobal(state, "print");
    offerBuiltInModules(state);
    for (const char* const name : {"cjson", "socket"})
    {
        lua_getglobal(state, "require");
        lua_pushstring(state, name);
        lua_call(state, 1, 1);
        lua_setglobal(state, name);
    }
    return 0;
}

void close(lua_State* state)
{
    // Closing still runs the collect functions of the remaining objects, so the state is watched
    // until that is over.
    lua_close(state);
    binding::unwatch(state);
}

/// Where the calls of scripts find the one stack.
LuaStack* theStack = nullptr;
}

int cutToInt(double number)
{
    // NaN has no nearest int, and converting it or a number out of range is undefined. So NaN
    // gives 0, 3e9 gives 2147483647, and -2.7 loses its fraction and gives -2.
    if (number != number)
        return 0;
    return static_cast<int>(std::clamp(number, -2147483648.0, 2147483647.0));
}

LuaStack::LuaStack(LuaScripts& scripts) : m_scripts(scripts)
{
    // Set before reset runs the first Lua code, because Inside and CollectionPause reach the stack
    // through it.
    theStack = this;
    showLuaToModules();
    reset();
}

LuaStack::~LuaStack()
{
    close(m_main);
}

void LuaStack::reset()
{
    // The new state is in place before anything is opened, and the floor is 0 since no script has
    // called from it yet. The old state is closed last.
    lua_State* const old = m_main;
    m_main = m_state = luaL_newstate();
    m_floor = 0;
    ++m_resets;

    // The order matters: the script library and the loader build on Lua's own libraries, and the
    // modules come last because they are loaded through the new `require`.
    luaL_openlibs(m_main);
    openScriptLibrary(m_main);
    binding::watch(m_main);
    m_scripts.open(m_main);
    openScriptModule(m_main, "Engine");
    if (lua_cpcall(
            m_main, [](lua_State* state) { return openModules(state); }, nullptr))
    {
        logError(m_main);
        clean();
    }

    // A script that asked for this still has to come to its end.
    if (old && m_inside)
        Director::instance()->post([old] { close(old); });
    else if (old)
        close(old);
}

void LuaStack::clean()
{
    // With the stack cut back to the floor, a later lack of room is worth a new line in the log.
    lua_settop(m_state, m_floor);
    m_isFull = false;
}

bool LuaStack::hasRoom(int count)
{
    if (lua_checkstack(m_state, count))
        return true;
    // Logs only the first failure until the next clean, so a burst of pushes does not fill the
    // log.
    if (!std::exchange(m_isFull, true))
        logLine(LogLevel::Error, "Lua", "the stack is full");
    return false;
}

void LuaStack::pushInt(int value)
{
    pushNumber(value);
}

void LuaStack::pushNumber(double value)
{
    if (hasRoom(1))
        lua_pushnumber(m_state, value);
}

void LuaStack::pushBoolean(bool value)
{
    if (hasRoom(1))
        lua_pushboolean(m_state, value);
}

void LuaStack::pushString(const char* value)
{
    pushString(std::string(value ? value : ""));
}

void LuaStack::pushString(const std::string& value)
{
    if (hasRoom(1))
        lua_pushlstring(m_state, value.data(), value.size());
}

void LuaStack::pushObject(Object* object, const char* type)
{
    if (hasRoom(binding::roomForObject))
        binding::pushObject(m_state, object, binding::classNamed(type));
}

void LuaStack::pushUserData(void* pointer, const char* type)
{
    if (hasRoom(binding::roomForObject))
        binding::pushUntyped(m_state, pointer, binding::classNamed(type));
}

void LuaStack::pushLightUserData(void* pointer)
{
    if (hasRoom(1))
        lua_pushlightuserdata(m_state, pointer);
}

void LuaStack::pushArray(const std::vector<LuaValue>& values)
{
    if (!hasRoom(2))
        return;
    // A value that can't be pushed still uses up its position, so the others keep theirs: of 5, a
    // dictionary and 7, the table has 5 at 1 and 7 at 3.
    lua_createtable(m_state, static_cast<int>(values.size()), 0);
    int position = 0;
    for (const LuaValue& value : values)
    {
        ++position;
        if (pushValue(value))
            lua_rawseti(m_state, -2, position);
    }
}

bool LuaStack::pushValue(const LuaValue& value)
{
    // The pushes say nothing when there is no room, so the height tells whether a value arrived. A
    // null object arrives as nil and counts.
    const int height = lua_gettop(m_state);
    if (const auto* number = value.as<int>())
        pushInt(*number);
    else if (const auto* real = value.as<double>())
        pushNumber(*real);
    else if (const auto* truth = value.as<bool>())
        pushBoolean(*truth);
    else if (const auto* text = value.as<std::string>())
        pushString(*text);
    else if (const auto* list = value.as<LuaValue::List>())
        pushArray(*list);
    else if (const auto* instance = value.as<LuaValue::Instance>())
        pushObject(instance->object, instance->type.c_str());
    else if (const auto* pointer = value.as<LuaValue::Pointer>())
        pushUserData(pointer->pointer, pointer->type.c_str());
    return lua_gettop(m_state) > height;
}

bool LuaStack::pushGlobalFunction(const std::string& name)
{
    if (!hasRoom(2))
        return false;
    // Raw, for scripts may forbid unknown globals, and nothing would catch that error here.
    lua_pushlstring(m_state, name.data(), name.size());
    lua_rawget(m_state, LUA_GLOBALSINDEX);
    if (lua_isfunction(m_state, -1))
        return true;
    lua_pop(m_state, 1);
    return false;
}

bool LuaStack::call(int arguments, int results)
{
    // What waits for the main thread runs first, before the stack is measured.
    binding::catchUp();
    // Kept in a local because the script may reset the stack, after which m_state is another state
    // while this call still ends on the old one.
    lua_State* const state = m_state;
    // With 5 values and 2 arguments the function lies at 3. At or below the floor it would be a
    // value of the calling script, so the call is refused.
    const int function = lua_gettop(state) - arguments;
    if (arguments < 0 || function <= m_floor || !hasRoom(std::max(results, 0) + 2))
    {
        logLine(LogLevel::Error, "Lua", "a call needs a function and %d arguments on the stack", arguments);
        clean();
        return false;
    }

    // The handler goes below the function and takes over its index, as lua_pcall wants. Once it is
    // removed, the results or the error begin at that index.
    const bool hasHandler = pushGlobalFunction("__G__TRACKBACK__");
    if (hasHandler)
        lua_insert(state, function);

    const int status = lua_pcall(state, arguments, results, hasHandler ? function : 0);
    if (hasHandler)
        lua_remove(state, function);
    if (status == 0)
        return true;
    // The handler has not heard of an error in itself, nor of the end of the memory.
    if (!hasHandler || status != LUA_ERRRUN)
        logError(state);
    // Takes the error message off, so nothing of the call remains.
    lua_settop(state, function - 1);
    return false;
}

int LuaStack::executeFunction(int arguments)
{
    lua_State* const state = m_state;
    if (!call(arguments, 1))
        return 0;
    // Only a real number or a real true counts; a text, a table or nil gives 0.
    const int result = lua_type(state, -1) == LUA_TNUMBER ? cutToInt(lua_tonumber(state, -1))
                                                          : lua_toboolean(state, -1) && lua_isboolean(state, -1);
    lua_pop(state, 1);
    return result;
}

bool LuaStack::pushHandler(int handler, int arguments)
{
    binding::catchUp();
    // The index of the first argument, where the function will go: with 5 values and 2 arguments
    // it is 4.
    const int first = lua_gettop(m_state) - arguments + 1;
    if (arguments < 0 || first <= m_floor || !hasRoom(2))
    {
        clean();
        return false;
    }
    binding::pushHandlers(m_state);
    lua_rawgeti(m_state, -1, handler);
    lua_remove(m_state, -2);
    if (handler < 1 || !lua_isfunction(m_state, -1))
    {
        // The arguments go too, as after a call that took place.
        lua_settop(m_state, first - 1);
        return false;
    }
    lua_insert(m_state, first);
    return true;
}

int LuaStack::executeFunctionByHandler(int handler, int arguments)
{
    return pushHandler(handler, arguments) ? executeFunction(arguments) : 0;
}

bool LuaStack::executeFunctionByHandler(int handler, int arguments, int results, Array* out)
{
    // A negative count would mean to Lua "all results", and the loop below could not tell how many
    // there are.
    results = std::max(results, 0);
    lua_State* const state = m_state;
    if (!pushHandler(handler, arguments) || !call(arguments, results))
        return false;
    bool isWhole = true;
    // Counts from -results up to -1, which is the order in which the script returned them. It
    // stops at the first value that can't be boxed; the ones before it stay in the list.
    for (int i = -results; i < 0 && isWhole; ++i)
    {
        Object* const result = boxed(state, i);
        isWhole = result;
        if (result && out)
            out->addObject(result);
    }
    lua_pop(state, results);
    return isWhole;
}

bool LuaStack::isCurrent(lua_State* state) const
{
    // Coroutines have stacks of their own but share the registry with their main state, so the
    // registry is compared and not the pointers.
    return lua_topointer(state, LUA_REGISTRYINDEX) == lua_topointer(m_main, LUA_REGISTRYINDEX);
}

LuaStack::CollectionPause::CollectionPause()
{
    lua_gc(theStack->m_state, LUA_GCSTOP, 0);
}

LuaStack::CollectionPause::~CollectionPause()
{
    lua_gc(theStack->m_state, LUA_GCRESTART, 0);
}

LuaStack::Inside::Inside(lua_State* state)
    : m_stack(*theStack), m_outerState(m_stack.m_state), m_outerFloor(m_stack.m_floor), m_resets(m_stack.m_resets)
{
    // Counted also for an outdated state, so that reset knows a script is still running and puts
    // off closing the old one.
    ++m_stack.m_inside;
    // A script from before a reset may still come to its end: what it calls already works with the new state.
    if (!m_stack.isCurrent(state))
        return;
    m_stack.m_state = state;
    // The script's own arguments lie below this floor and stay out of reach of clean and call.
    m_stack.m_floor = lua_gettop(state);
}

LuaStack::Inside::~Inside()
{
    --m_stack.m_inside;
    // After a reset the saved state is the old one; putting it back would undo the reset.
    if (m_resets != m_stack.m_resets)
        return;
    m_stack.m_state = m_outerState;
    m_stack.m_floor = m_outerFloor;
}
}
