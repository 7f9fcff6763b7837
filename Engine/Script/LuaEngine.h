#pragma once

#include "Engine/Script/ScriptEngine.h"

#include <functional>
#include <memory>
#include <string>

struct lua_State;

namespace engine
{
class LuaScripts;
class LuaStack;

/// Runs the scripts, and keeps the script functions that native code calls by id.
class LuaEngine : public ScriptEngine
{
public:
    static LuaEngine* instance();

    LuaStack* getStack() const { return m_stack; }

    /// Runs a script file of the search paths: once, or every time. 0 = success.
    /// "a/b", "a/b.lua", "a//b.lua" and `require "a.b"` in a script name one file.
    int requireFile(const std::string& file);
    int executeFile(const std::string& file);
    int executeString(const char* code);

    /// Scripts are looked for in these folders first, the latest before the others, then where all files are looked
    /// for.
    void addSearchPath(const std::string& folder);

    /// Turns the bytes of a script file into its text, in place. False: the file is refused.
    void setFileDecoder(std::function<bool(std::string& bytes)> decoder);

    /// Gives the function at an index of a Lua stack a handler id; 0 when there is no function.
    int keepFunction(lua_State* state, int index);

    int getScriptType() const override { return lua; }
    void removeScriptHandler(int handler) override;
    int executeEvent(int handler, const char* event, Object* source = nullptr,
                     const char* sourceType = nullptr) override;
    int executeEventWithArgs(int handler, Array* arguments) override;

private:
    LuaEngine();
    ~LuaEngine() override;

    template <class F> int run(F push);

    Ref<LuaStack> m_stack;
    std::unique_ptr<LuaScripts> m_scripts;
    int m_lastHandler = 0;
};

/// Where native code pushes arguments and calls script functions.
inline LuaStack& luaStack()
{
    return *LuaEngine::instance()->getStack();
}
}
