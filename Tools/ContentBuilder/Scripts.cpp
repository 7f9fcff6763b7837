/*
 * Compiles a script in a fresh Lua state without running it, so only what Lua refuses while
 * loading is found.
 */
#include "Tools/ContentBuilder/Scripts.h"

#include "Tools/ContentBuilder/Json.h"

#include <lua.hpp>

#include <memory>

void checkScript(const std::filesystem::path& file, const std::string& script)
{
    const std::unique_ptr<lua_State, decltype(&lua_close)> lua(luaL_newstate(), lua_close);
    // The "@" tells Lua that the chunk's name is a file, so its message begins with path and line.
    if (luaL_loadbuffer(lua.get(), script.data(), script.size(), ("@" + file.string()).c_str()))
        throw ContentProblem(lua_tostring(lua.get(), -1));
}
