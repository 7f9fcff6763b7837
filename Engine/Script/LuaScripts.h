#pragma once

#include <functional>
#include <set>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

struct lua_State;

namespace engine
{
/// Finds and loads script files, and makes `require` in scripts use the same ones.
class LuaScripts
{
public:
    std::vector<std::string> folders;
    std::function<bool(std::string& bytes)> decoder;

    /// Puts `require` in place in a new state.
    void open(lua_State* state);

    /// Push a function and its argument: what runs the named file once, or every time, or a text.
    void pushRequire(lua_State* state, const std::string& file);
    void pushExecute(lua_State* state, const std::string& file);
    static void pushText(lua_State* state, const char* text);

    /// The modules that have begun to run and not ended.
    static std::set<std::string> halfLoaded(lua_State* state);
    /// After an error: what was not loaded to its end may be tried again.
    static void forgetHalfLoaded(lua_State* state, const std::set<std::string>& stillLoading);

private:
    static int require(lua_State* state);
    static int execute(lua_State* state);
    static int load(lua_State* state);

    bool find(std::string_view name, std::string& module);
    bool pushFile(lua_State* state, const std::string& module);

    std::unordered_map<std::string, std::string> m_paths; ///< of the modules found, "a.b" to "scripts/a/b.lua"
};
}
