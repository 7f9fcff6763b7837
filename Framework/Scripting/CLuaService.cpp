/*
 * Connects native code with the scripts of one Lua state. Scripts are looked for in the cache
 * folder and then in the built-in one, and the first search runs init() if nothing has done so
 * yet. Calls and table access go through the shared LuaStack: the function is pushed first, then
 * its arguments, then a call that reports failure as false. Handler ids lie in a static map by
 * kind, and reset() has to give them up before the state that they belong to is reset.
 */
#include "Framework/Scripting/CLuaService.h"

#include "Engine/Files/Files.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"
#include "Engine/Script/LuaEngine.h"
#include "Engine/Script/LuaStack.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Scripting/FrameworkModules.h"
#include "Library/Debugging/Logging.h"
#include "Library/Files/IFileManager.h"
#include "Library/Util/CStringHelper.h"
#include "Library/Util/Text.h"

#include <algorithm>
#include <lua.hpp>

using engine::LuaEngine;
using engine::LuaStack;
using engine::luaStack;
using engine::LuaValue;

namespace Zentik
{
std::multimap<int, int>* CLuaService::s_pScriptHandlerMap = nullptr;
std::mutex CLuaService::s_mutex;

namespace
{
// An empty root means that the folder is not set. Without the test, "a.lua" would be looked up as
// "/a.lua".
bool hasFile(const std::string& root, const char* script)
{
    return !root.empty() && getEngine()->getFileManager()->fileExistsAtPath((root + "/" + script).c_str());
}

/// Whether requiring the script would do nothing, as Lua's own list says: "a/b.lua" stands there as "a.b".
bool hasRun(std::string script)
{
    constexpr std::string_view extension = ".lua";
    if (script.ends_with(extension))
        script.resize(script.size() - extension.size());
    std::replace(script.begin(), script.end(), '/', '.');
    // The two lookups below push two values, and both are popped before the return, so the stack
    // is left as it was.
    lua_State* const state = luaStack().getState();
    lua_getfield(state, LUA_REGISTRYINDEX, "_LOADED");
    lua_getfield(state, -1, script.c_str());
    const bool hasRun = lua_toboolean(state, -1) && !lua_islightuserdata(state, -1); // the mark of one that still runs
    lua_pop(state, 2);
    return hasRun;
}

/// Pushes a function and the table of this name, for the key and a value to follow. Scripts may have given the table
/// functions of its own for its fields, so these are used in a call that catches their errors.
bool pushTableAccess(lua_CFunction access, const char* table)
{
    lua_State* const state = luaStack().getState();
    // Room for the function, the table, the key and a value, with one slot to spare.
    if (CStringHelper::isNullOrEmpty(table) || !lua_checkstack(state, 5))
        return false;
    lua_pushcfunction(state, access);
    lua_pushstring(state, table);
    // Raw access, because this runs outside the protected call: a metamethod on the table of
    // globals could raise an error here that nothing catches.
    lua_rawget(state, LUA_GLOBALSINDEX);
    if (lua_istable(state, -1))
        return true;
    // Takes the function and the value that is no table off again, so after false the caller has
    // nothing to clean up.
    lua_pop(state, 2);
    return false;
}

/// Hands the field to the function. False when there is no such table.
template <class Use> bool readField(const char* table, const char* key, Use use)
{
    // Runs inside the call, where index 1 is the table and the key lies on top. The lookup
    // replaces the key with the field, which becomes the one result.
    const auto get = [](lua_State* state)
    {
        lua_gettable(state, 1);
        return 1;
    };
    LuaStack& stack = luaStack();
    if (!pushTableAccess(get, table))
        return false;
    stack.pushString(key);
    if (!stack.call(2, 1))
        return false;
    // The field is on top of the stack only during this call, so the function has to copy what it
    // wants to keep.
    use(stack.getState());
    lua_pop(stack.getState(), 1);
    return true;
}

// Does nothing when there is no such table. The pushed order is function, table, key, value, so
// the call has three arguments, and lua_settable takes the upper two.
void writeField(const char* table, const char* key, const LuaValue& value)
{
    const auto set = [](lua_State* state)
    {
        lua_settable(state, 1);
        return 0;
    };
    LuaStack& stack = luaStack();
    if (!pushTableAccess(set, table))
        return;
    stack.pushString(key);
    stack.pushValue(value);
    stack.call(3, 0);
}

// Loads the script first, since it may be what defines the function. The arguments follow the
// function in the order of the list. False when the script, the function or the call fails.
bool callGlobal(CLuaService& service, const char* script, const char* function, const LuaValue::List& arguments = {})
{
    if (script && !service.requireScript(script))
        return false;
    LuaStack& stack = luaStack();
    if (!function || !stack.pushGlobalFunction(function))
        return false;
    for (const LuaValue& argument : arguments)
        stack.pushValue(argument);
    return stack.call(static_cast<int>(arguments.size()), 0);
}
}

CLuaService::CLuaService()
{
    // LuaEvent::fire asks for the current engine and calls no listener unless that is a Lua
    // engine.
    engine::ScriptEngine::setCurrent(LuaEngine::instance());
}

void CLuaService::init()
{
    // Set before the rest: a postOpenState() that runs a script comes to findScript(), which would
    // otherwise start init() again.
    m_isInitialised = true;
    openFrameworkModules();
    postOpenState();
    // The cache folder is named first here but last for the Lua engine below, so the two lists
    // must not be merged into one loop.
    for (const std::string& root : {getCacheRootPath(), m_builtInRootPath})
        engine::Files::addSearchPath(root);
    // What was downloaded goes before what came with the game.
    for (const std::string& root : {m_builtInRootPath, getCacheRootPath()})
        if (!root.empty())
            LuaEngine::instance()->addSearchPath(root);
}

// Checks only that the file exists in one of the two folders and logs an error if not. The engine
// then finds the file again by its own search paths, which is why init() must have run before.
bool CLuaService::findScript(const char* script)
{
    if (CStringHelper::isNullOrEmpty(script))
        return false;
    if (!m_isInitialised)
        init();
    if (hasFile(getCacheRootPath(), script) || hasFile(m_builtInRootPath, script))
        return true;
    getEngine()->getDefaultLogger()->writeFormatLog(LogError, LogCategory::LuaService, "Could not find lua script: %s",
                                                    script);
    return false;
}

bool CLuaService::executeScript(const char* script)
{
    // The engine answers 0 for success. A script that was not found does not get that far.
    return findScript(script) && LuaEngine::instance()->executeFile(script) == 0;
}

// A script on Lua's list of loaded modules gives true without a look at the files. Before init()
// that list is not asked, so the first call goes through findScript(), which also turns down null.
bool CLuaService::requireScript(const char* script)
{
    // The game names the script with each function that it calls, and looking for files takes long.
    if (m_isInitialised && script && hasRun(script))
        return true;
    return findScript(script) && LuaEngine::instance()->requireFile(script) == 0;
}

bool CLuaService::setBuiltInRootPath(const char* path)
{
    return assignUnlessNull(m_builtInRootPath, path);
}

void CLuaService::copyBuiltInScriptsToCache()
{
    getEngine()->getFileManager()->copyContents(m_builtInRootPath.c_str(), getCacheRootPath().c_str(), true);
}

void CLuaService::clear()
{
    engine::Director::instance()->getScheduler()->unscheduleAllScripts();
    unregisterAllHandler();
}

// The order matters: clear() hands the handler ids back to the engine while the old state still
// knows them, and only then is the state reset. Before the first init() there is nothing to drop,
// and this only initialises.
void CLuaService::reset()
{
    if (m_isInitialised)
    {
        clear();
        luaStack().reset();
    }
    init();
}

// Handlers

int CLuaService::registerScriptHandler(int handler, int kind)
{
    const std::lock_guard lock(s_mutex);
    if (!s_pScriptHandlerMap)
        s_pScriptHandlerMap = new std::multimap<int, int>;
    // Entries of one kind stay in the order in which they were added, and the same pair may be
    // there several times. getHandlers() relies on both.
    s_pScriptHandlerMap->emplace(kind, handler);
    return handler;
}

// Removes one registration, not all equal ones. If handler 7 was registered twice for kind 3, the
// first call leaves one entry and keeps the function; the second erases the last entry and
// releases it. An unknown pair changes nothing.
void CLuaService::unregisterScriptHandler(int handler, int kind)
{
    if (!s_pScriptHandlerMap)
        return;
    const auto [first, last] = s_pScriptHandlerMap->equal_range(kind);
    const auto entry = std::find_if(first, last, [&](const auto& each) { return each.second == handler; });
    if (entry == last)
        return;
    s_pScriptHandlerMap->erase(entry);
    // The function stays while it is registered once more.
    if (std::none_of(s_pScriptHandlerMap->begin(), s_pScriptHandlerMap->end(),
                     [&](const auto& each) { return each.second == handler; }))
        LuaEngine::instance()->removeScriptHandler(handler);
}

void CLuaService::unregisterAllHandler()
{
    // The static pointer is null before the first handler is released, and the next registration
    // makes a new map. The old one is freed at the end of the scope.
    const std::unique_ptr<std::multimap<int, int>> handlers(std::exchange(s_pScriptHandlerMap, nullptr));
    if (!handlers)
        return;
    for (const auto& [kind, handler] : *handlers)
        LuaEngine::instance()->removeScriptHandler(handler);
}

// Gives a copy, so a caller can go through it while the handlers that it calls register or
// unregister others.
std::vector<int> CLuaService::getHandlers(int kind)
{
    std::vector<int> handlers;
    if (!s_pScriptHandlerMap)
        return handlers;
    const auto [first, last] = s_pScriptHandlerMap->equal_range(kind);
    for (auto entry = first; entry != last; ++entry)
        handlers.push_back(entry->second);
    return handlers;
}

// Fields of global tables

int CLuaService::getIntValueFromLuaTable(const char* table, const char* key, int fallback)
{
    int value = fallback;
    // The fallback stands for a missing table or a failed read. If the table exists but the field
    // is missing or not a number, lua_tointeger gives 0; the text "12" gives 12.
    readField(table, key, [&](lua_State* state) { value = static_cast<int>(lua_tointeger(state, -1)); });
    return value;
}

bool CLuaService::getBoolValueFromLuaTable(const char* table, const char* key, bool fallback)
{
    bool value = fallback;
    // By Lua's rules a missing field, nil and false are false, and other values are true, even 0
    // and the empty text.
    readField(table, key, [&](lua_State* state) { value = lua_toboolean(state, -1); });
    return value;
}

void CLuaService::getStringValueFromLuaTable(const char* table, const char* key, std::string& out)
{
    // Cleared first, so the text is empty when the table or field is missing or has no text.
    // Numbers come out as text, and the length keeps zero bytes inside it.
    out.clear();
    readField(table, key,
              [&](lua_State* state)
              {
                  size_t length = 0;
                  if (const char* const text = lua_tolstring(state, -1, &length))
                      out.assign(text, length);
              });
}

void CLuaService::setIntValueToLuaTable(const char* table, const char* key, int value)
{
    writeField(table, key, value);
}

void CLuaService::setBoolValueToLuaTable(const char* table, const char* key, bool value)
{
    writeField(table, key, value);
}

void CLuaService::setStringValueToLuaTable(const char* table, const char* key, const char* value)
{
    writeField(table, key, value);
}

// Calls

bool CLuaService::callLuaFunction(const char* script, const char* function)
{
    return callGlobal(*this, script, function);
}

bool CLuaService::callLuaFunctionWithString(const char* script, const char* function, const char* argument)
{
    return callGlobal(*this, script, function, {argument});
}

bool CLuaService::callLuaFunctionWithInt(const char* script, const char* function, int argument)
{
    return callGlobal(*this, script, function, {argument});
}

bool CLuaService::callLuaFunctionWithObject(const char* script, const char* function, engine::Object* argument)
{
    return callGlobal(*this, script, function, {LuaValue(argument, "Object")});
}

// Building this static object describes the class to the scripts. unregisterAllHandler is static,
// so a lambda takes the service that a script's method call passes along.
static const auto binding =
    engine::ScriptClass<CLuaService>("LuaService", "CLuaService")
        .method("registerScriptHandler", &CLuaService::registerScriptHandler)
        .method("unregisterScriptHandler", &CLuaService::unregisterScriptHandler)
        .method("unregisterAllHandler", [](CLuaService&) { CLuaService::unregisterAllHandler(); })
        .method("getIsDebug", &CLuaService::getIsDebug)
        .method("supportRemoteDebug", &CLuaService::supportRemoteDebug);
}
