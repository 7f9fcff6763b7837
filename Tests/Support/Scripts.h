#pragma once

#include "Engine/Files/Files.h"
#include "Engine/Script/LuaEngine.h"
#include "Engine/Script/LuaStack.h"
#include "Engine/Script/ScriptEngine.h"
#include "Framework/Scripting/CLuaService.h"
#include "Library/Global/CIocContainer.h"
#include "Tests/Support/Archive.h"
#include "Tests/Support/Services.h"

#include <lua.hpp>

/// The framework's services with that for scripts.
class ScriptServices : public Services
{
public:
    ScriptServices() { getIocContainer()->registerInstance<Zentik::CLuaService>(new Zentik::CLuaService); }
};

/// Folders with scripts for a test, and a fresh Lua state. Every call must leave the Lua stack as it was.
class Scripts
{
public:
    explicit Scripts(Zentik::CLuaService& lua)
    {
        std::filesystem::remove_all(folder);
        lua.setCacheRootPath((folder + "scripts").c_str());
        lua.setBuiltInRootPath((folder + "builtin").c_str());
        stack.reset();
        lua.CLuaService::reset();
        run("function note(...) notes = (notes or '') .. table.concat({...}, ' ') .. ';' end");
    }
    ~Scripts()
    {
        EXPECT_EQ(lua_gettop(stack.getState()), 0);
        Zentik::CLuaService::unregisterAllHandler();
        stack.reset();
    }

    /// A script that was downloaded.
    void write(const std::string& script, const std::string& text) const
    {
        writeFile(folder + "scripts/" + script, text);
    }
    static void run(const std::string& code)
    {
        EXPECT_EQ(engine::LuaEngine::instance()->executeString(code.c_str()), 0) << code;
    }

    /// What scripts have written down with note(...) since the last time.
    std::string takeNotes() const
    {
        lua_getglobal(stack.getState(), "notes");
        const std::string notes = lua_isstring(stack.getState(), -1) ? lua_tostring(stack.getState(), -1) : "";
        lua_pop(stack.getState(), 1);
        run("notes = nil");
        return notes;
    }

    /// A handler id for a function, given as its Lua text.
    int keep(const std::string& function) const
    {
        EXPECT_EQ(luaL_dostring(stack.getState(), ("return " + function).c_str()), 0) << function;
        const int id = engine::LuaEngine::instance()->keepFunction(stack.getState(), -1);
        lua_pop(stack.getState(), 1);
        return id;
    }
    /// Whether scripts still answer to the id of a function that returns 1.
    bool isKept(int id) const { return stack.executeFunctionByHandler(id, 0) == 1; }

    const std::string folder = engine::Files::getWritablePath() + "script-test/";
    engine::LuaStack& stack = *engine::LuaEngine::instance()->getStack();
};
