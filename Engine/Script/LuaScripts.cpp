/*
 * Turns the names that scripts use for files into paths and hands the files to Lua as text. One
 * lookup brings the spellings of a name to a single module name and notes the path in m_paths; the
 * loader placed among Lua's own reads only that map, so a path must be noted before Lua asks for
 * the module. Reading, decoding and compiling are shared by require and execute. The closures hold
 * the LuaScripts object as a bare pointer, so it must outlive the state.
 */
#include "Engine/Script/LuaScripts.h"

#include "Engine/Files/DamagedFiles.h"
#include "Engine/Files/Files.h"

#include <algorithm>
#include <lua.hpp>

namespace engine
{
namespace
{
constexpr std::string_view extension = ".lua";

// Works only inside closures that open or pushExecute made, for these carry the object as their
// first upvalue.
LuaScripts& scriptsOf(lua_State* state)
{
    return *static_cast<LuaScripts*>(lua_touserdata(state, lua_upvalueindex(1)));
}

/// Without extension, doubled slashes and "./" at the front.
std::string plainName(std::string_view name)
{
    // The extension goes first, before find turns dots into slashes: "a.b.lua" becomes "a.b" and
    // then "a/b", not "a/b/lua".
    if (name.ends_with(extension))
        name.remove_suffix(extension.size());
    while (name.starts_with("./"))
        name.remove_prefix(2);
    std::string plain;
    for (const char c : name)
        if (c != '/' || !plain.ends_with('/'))
            plain += c;
    return plain;
}

std::string replaced(std::string text, char from, char to)
{
    std::replace(text.begin(), text.end(), from, to);
    return text;
}

/// Scripts ask again and again for what they have; that must not cost a look at the disk.
bool isLoaded(lua_State* state, const std::string& module)
{
    // This is the table behind package.loaded. A module still being loaded has a mark there that
    // counts as true, so Lua's own require gets the name and reports the loop.
    lua_getfield(state, LUA_REGISTRYINDEX, "_LOADED");
    lua_getfield(state, -1, module.c_str());
    const bool loaded = lua_toboolean(state, -1);
    lua_pop(state, 2);
    return loaded;
}
}

// The module name is written even when nothing is found. "./ui//menu.lua" gives the module
// "ui.menu" and the file "ui/menu.lua".
bool LuaScripts::find(std::string_view name, std::string& module)
{
    const std::string plain = plainName(name);
    module = replaced(plain, '/', '.');
    if (plain.empty())
        return false;

    // A name with dots and no slash is first taken as folders: "ui.menu" is looked for as
    // "ui/menu.lua" and only then as "ui.menu.lua". With a slash in the name, its dots belong to
    // the file name.
    std::vector<std::string> files = {plain};
    if (plain.find('/') == std::string::npos && plain != replaced(plain, '.', '/'))
        files.insert(files.begin(), replaced(plain, '.', '/'));

    for (std::string& file : files)
    {
        file += extension;
        for (const std::string& folder : folders)
        {
            std::string path = folder + "/" + file;
            // A path from the root is not put behind a folder; it is tried as it stands below.
            if (file.front() != '/' && Files::exists(path))
            {
                m_paths[module] = std::move(path);
                return true;
            }
        }
        if (Files::exists(file))
        {
            m_paths[module] = file;
            return true;
        }
    }
    // A module found before stays known under its old path, also when this spelling leads to no
    // file.
    return m_paths.contains(module);
}

/// Pushes the file as a function, or what is wrong with it.
bool LuaScripts::pushFile(lua_State* state, const std::string& module)
{
    // Exactly one value is pushed on every way out, the function or the message; execute and load
    // rely on it.
    const std::string& path = m_paths[module];
    std::string bytes;
    if (!Files::read(path, bytes) || (decoder && !decoder(bytes)))
    {
        lua_pushfstring(state, "can't read script '%s'", path.c_str());
        return false;
    }
    // Lua runs compiled code without checking it.
    if (bytes.starts_with(LUA_SIGNATURE[0]))
    {
        lua_pushfstring(state, "script '%s' is no text", path.c_str());
        return false;
    }
    // The "@" tells Lua that the name is that of a file, so its messages show the path.
    const bool isSound = luaL_loadbuffer(state, bytes.data(), bytes.size(), ("@" + path).c_str()) == 0;
    if (!isSound)
        noteDamaged(path);
    return isSound;
}

// A Lua error jumps over destructors, so each of the three functions for Lua is done with its C++ objects before.

int LuaScripts::require(lua_State* state)
{
    const char* const name = luaL_checkstring(state, 1);
    lua_settop(state, 1);
    lua_pushvalue(state, lua_upvalueindex(2));
    {
        // Libraries that Lua finds by itself keep their names.
        std::string module = replaced(plainName(name), '/', '.');
        // Both "ui/menu" and "ui.menu" reach Lua as "ui.menu", so the file runs once. The path
        // that find notes here is the one load needs during the call below.
        if (isLoaded(state, module) || scriptsOf(state).find(name, module))
            lua_pushlstring(state, module.data(), module.size());
        else
            lua_pushvalue(state, 1);
    }
    lua_call(state, 1, 1);
    return 1;
}

int LuaScripts::execute(lua_State* state)
{
    const char* const name = luaL_checkstring(state, 1);
    bool isLoaded = false;
    {
        LuaScripts& scripts = scriptsOf(state);
        std::string module;
        if (scripts.find(name, module))
            isLoaded = scripts.pushFile(state, module);
        else
            lua_pushfstring(state, "there is no script '%s'", name);
    }
    if (!isLoaded)
        return lua_error(state);
    lua_call(state, 0, 0);
    return 0;
}

/// Lua asks its loaders in turn for a function that runs the module.
int LuaScripts::load(lua_State* state)
{
    const char* const name = luaL_checkstring(state, 1);
    bool isLoaded = false;
    {
        LuaScripts& scripts = scriptsOf(state);
        const std::string module = name;
        if (!scripts.m_paths.contains(module))
        {
            // A string instead of a function sends Lua on to its next loader, and becomes part of
            // the error when none has the module.
            lua_pushfstring(state, "\n\tno script '%s'", name);
            return 1;
        }
        isLoaded = scripts.pushFile(state, module);
    }
    return isLoaded ? 1 : lua_error(state);
}

void LuaScripts::open(lua_State* state)
{
    m_paths.clear();

    // Our loader comes right after that for preloaded modules.
    lua_getglobal(state, "package");
    lua_getfield(state, -1, "loaders");
    // Counts down so that no loader is overwritten before it has moved: of four, 4 goes to 5, 3 to
    // 4 and 2 to 3, which frees slot 2.
    for (int i = static_cast<int>(lua_objlen(state, -1)); i > 1; --i)
    {
        lua_rawgeti(state, -1, i);
        lua_rawseti(state, -2, i + 1);
    }
    lua_pushlightuserdata(state, this);
    lua_pushcclosure(state, load, 1);
    lua_rawseti(state, -2, 2);
    lua_pop(state, 2);

    // The require found here is kept as the second upvalue and does the real work, so Lua's
    // libraries must be open already.
    lua_pushlightuserdata(state, this);
    lua_getglobal(state, "require");
    lua_pushcclosure(state, require, 2);
    lua_setglobal(state, "require");
}

void LuaScripts::pushRequire(lua_State* state, const std::string& file)
{
    lua_getglobal(state, "require");
    lua_pushlstring(state, file.data(), file.size());
}

void LuaScripts::pushExecute(lua_State* state, const std::string& file)
{
    lua_pushlightuserdata(state, this);
    lua_pushcclosure(state, execute, 1);
    lua_pushlstring(state, file.data(), file.size());
}

void LuaScripts::pushText(lua_State* state, const char* text)
{
    // The text is compiled only when the function runs, so a syntax error comes out of the same
    // call as an error while running.
    lua_pushcfunction(state,
                      [](lua_State* inner)
                      {
                          if (luaL_loadstring(inner, luaL_checkstring(inner, 1)))
                              return lua_error(inner);
                          lua_call(inner, 0, 0);
                          return 0;
                      });
    lua_pushstring(state, text);
}

std::set<std::string> LuaScripts::halfLoaded(lua_State* state)
{
    std::set<std::string> modules;
    lua_getfield(state, LUA_REGISTRYINDEX, "_LOADED");
    // The key's type is tested before lua_tostring, which would turn a number into a string in
    // place and confuse lua_next.
    for (lua_pushnil(state); lua_next(state, -2); lua_pop(state, 1))
        // Lua's own mark for a module whose loading has begun.
        if (lua_type(state, -2) == LUA_TSTRING && lua_islightuserdata(state, -1))
            modules.insert(lua_tostring(state, -2));
    lua_pop(state, 1);
    return modules;
}

void LuaScripts::forgetHalfLoaded(lua_State* state, const std::set<std::string>& stillLoading)
{
    lua_getfield(state, LUA_REGISTRYINDEX, "_LOADED");
    // halfLoaded answers a copy of the names, so the table may change in this loop. Modules in
    // stillLoading keep their mark, by which Lua notices a loop.
    for (const std::string& module : halfLoaded(state))
        if (!stillLoading.contains(module))
        {
            lua_pushnil(state);
            lua_setfield(state, -2, module.c_str());
        }
    lua_pop(state, 1);
}
}
