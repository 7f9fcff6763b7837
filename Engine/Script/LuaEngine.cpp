#include "Engine/Script/LuaEngine.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Script/LuaObjects.h"
#include "Engine/Script/LuaScripts.h"
#include "Engine/Script/LuaStack.h"

#include <lua.hpp>

namespace engine
{
namespace
{
constexpr int roomForCall = 5;

/// Hands a native value over as what scripts use in its place.
void pushMember(LuaStack& stack, Object* member)
{
    if (const auto* text = dynamic_cast<String*>(member))
        stack.pushString(text->text());
    else if (const auto* number = dynamic_cast<Integer*>(member))
        stack.pushInt(number->getValue());
    else if (const auto* real = dynamic_cast<Float*>(member))
        stack.pushNumber(real->getValue());
    else if (const auto* precise = dynamic_cast<Double*>(member))
        stack.pushNumber(precise->getValue());
    else if (const auto* truth = dynamic_cast<Boolean*>(member))
        stack.pushBoolean(truth->getValue());
    else
        stack.pushObject(member, "Object");
}
}

LuaEngine* LuaEngine::instance()
{
    static auto* const engine = new LuaEngine;
    return engine;
}

LuaEngine::LuaEngine() : m_scripts(std::make_unique<LuaScripts>())
{
    m_stack = Ref<LuaStack>::adopt(new LuaStack(*m_scripts));
}

LuaEngine::~LuaEngine() = default;

/// Runs what the function pushes: a Lua function and its argument.
template <class F> int LuaEngine::run(F push)
{
    lua_State* const state = m_stack->getState();
    if (!m_stack->hasRoom(roomForCall))
        return 1;
    // A script may have called this while it is itself being loaded.
    std::set<std::string> stillLoading;
    if (m_stack->m_inside)
        stillLoading = LuaScripts::halfLoaded(state);
    push(state);
    if (m_stack->call(1, 0))
        return 0;
    LuaScripts::forgetHalfLoaded(state, stillLoading);
    return 1;
}

int LuaEngine::requireFile(const std::string& file)
{
    return run([&](lua_State* state) { m_scripts->pushRequire(state, file); });
}

int LuaEngine::executeFile(const std::string& file)
{
    return run([&](lua_State* state) { m_scripts->pushExecute(state, file); });
}

int LuaEngine::executeString(const char* code)
{
    return run([&](lua_State* state) { LuaScripts::pushText(state, code ? code : ""); });
}

void LuaEngine::addSearchPath(const std::string& folder)
{
    auto& folders = m_scripts->folders;
    std::erase(folders, folder);
    folders.insert(folders.begin(), folder);
}

void LuaEngine::setFileDecoder(std::function<bool(std::string&)> decoder)
{
    m_scripts->decoder = std::move(decoder);
}

int LuaEngine::keepFunction(lua_State* state, int index)
{
    if (!lua_isfunction(state, index) || !m_stack->isCurrent(state))
        return 0;
    lua_checkstack(state, 3);
    lua_pushvalue(state, index);
    binding::pushHandlers(state);
    lua_insert(state, -2);
    lua_rawseti(state, -2, ++m_lastHandler);
    lua_pop(state, 1);
    return m_lastHandler;
}

void LuaEngine::removeScriptHandler(int handler)
{
    if (handler < 1)
        return;
    binding::onMainThread(
        [this, handler]
        {
            lua_State* const state = m_stack->getState();
            lua_checkstack(state, 3);
            binding::pushHandlers(state);
            lua_pushnil(state);
            lua_rawseti(state, -2, handler);
            lua_pop(state, 1);
        });
}

int LuaEngine::executeEvent(int handler, const char* event, Object* source, const char* sourceType)
{
    m_stack->pushString(event);
    if (source)
        m_stack->pushObject(source, sourceType ? sourceType : "Object");
    return m_stack->executeFunctionByHandler(handler, source ? 2 : 1);
}

int LuaEngine::executeEventWithArgs(int handler, Array* arguments)
{
    const int count = arguments ? arguments->count() : 0;
    for (int i = 0; i < count; ++i)
        pushMember(*m_stack, arguments->objectAtIndex(i));
    return m_stack->executeFunctionByHandler(handler, count);
}
}
