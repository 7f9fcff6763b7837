#include "Game/Common/Util/UserProperty.h"

#include "Engine/Script/LuaEngine.h"
#include "Engine/Script/LuaStack.h"
#include "Framework/Scripting/CLuaService.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Session/Application/GameApplication.h"

#include <lua.hpp>
#include <optional>

namespace
{
/// One call of a method of the scripts' table. It answers as long as it stands, and leaves the stack as it was.
class Question
{
public:
    Question(const char* method, const std::string& key, int results, std::optional<int> amount = {})
        : m_state(stateWithScript()), m_top(lua_gettop(m_state)), m_answered(ask(method, key, results, amount))
    {
    }
    ~Question() { lua_settop(m_state, m_top); }
    Question(const Question&) = delete;
    Question& operator=(const Question&) = delete;

    explicit operator bool() const { return m_answered; }
    bool isTrue(int result) const { return lua_toboolean(m_state, place(result)); }
    int getInt(int result) const { return static_cast<int>(lua_tointeger(m_state, place(result))); }
    /// Empty for what is neither a text nor a number.
    std::string getText(int result) const
    {
        const char* const text = lua_tostring(m_state, place(result));
        return text ? text : "";
    }

private:
    static lua_State* stateWithScript()
    {
        getApp()->getLuaService()->requireScript("common/userProperty.lua");
        return engine::luaStack().getState();
    }

    bool ask(const char* method, const std::string& key, int results, std::optional<int> amount)
    {
        lua_getglobal(m_state, "UserProperty");
        if (!lua_istable(m_state, -1))
            return false;
        lua_getfield(m_state, -1, method);
        if (!lua_isfunction(m_state, -1))
            return false;
        // The results take the place of the function, right above the table.
        lua_pushvalue(m_state, -2);
        lua_pushstring(m_state, key.c_str());
        int arguments = 2;
        if (amount)
        {
            lua_pushinteger(m_state, *amount);
            ++arguments;
        }
        return lua_pcall(m_state, arguments, results, 0) == 0;
    }

    int place(int result) const { return m_top + 2 + result; }

    lua_State* m_state;
    int m_top;
    bool m_answered;
};
}

bool UserProperty::isUserProperty(const std::string& key)
{
    const Question question("isUserProperty", key, 1);
    return question && question.isTrue(0);
}

void UserProperty::getIcon(const std::string& key, std::string& icon, bool& isFrame)
{
    const Question question("getIcon", key, 2);
    if (!question)
        return;
    icon = question.getText(0);
    isFrame = question.isTrue(1);
}

void UserProperty::getName(const std::string& key, std::string& name)
{
    if (const Question question("getName", key, 1); question)
        name = question.getText(0);
}

int UserProperty::getQty(const std::string& key)
{
    const Question question("getQty", key, 1);
    return question ? question.getInt(0) : 0;
}

void UserProperty::add(const std::string& key, int amount)
{
    const Question done("add", key, 0, amount);
}

void UserProperty::deduct(const std::string& key, int amount)
{
    const Question done("deduct", key, 0, amount);
}
