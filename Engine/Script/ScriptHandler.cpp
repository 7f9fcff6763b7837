/*
 * Holds one script function by id and calls it through the current engine. Calls with no argument,
 * a number or one object go straight to the Lua stack and so need the Lua engine; the list form
 * goes through ScriptEngine, whichever engine is set. Without a function or an engine, each
 * answers 0.
 */
#include "Engine/Script/ScriptHandler.h"

#include "Engine/Base/Array.h"
#include "Engine/Script/LuaEngine.h"
#include "Engine/Script/LuaStack.h"

#include <utility>

namespace engine
{
namespace
{
/// Null when the scripts run in another engine, or in none.
LuaStack* stackFor(int handler)
{
    const ScriptEngine* const engine = ScriptEngine::getCurrent();
    if (handler < 1 || !engine || engine->getScriptType() != ScriptEngine::lua)
        return nullptr;
    return LuaEngine::instance()->getStack();
}
}

ScriptHandler& ScriptHandler::operator=(ScriptHandler&& other) noexcept
{
    if (this != &other)
        reset(std::exchange(other.m_id, 0));
    return *this;
}

void ScriptHandler::reset(int id)
{
    // The new id is in place before the engine removes the old function. Resetting to the id
    // already held removes nothing, since it stays in use.
    const int old = std::exchange(m_id, id);
    if (old < 1 || old == id)
        return;
    if (ScriptEngine* const engine = ScriptEngine::getCurrent())
        engine->removeScriptHandler(old);
}

int ScriptHandler::call() const
{
    LuaStack* const stack = stackFor(m_id);
    return stack ? stack->executeFunctionByHandler(m_id, 0) : 0;
}

int ScriptHandler::call(double number) const
{
    LuaStack* const stack = stackFor(m_id);
    if (!stack)
        return 0;
    stack->pushNumber(number);
    return stack->executeFunctionByHandler(m_id, 1);
}

int ScriptHandler::call(Object* object, const char* type) const
{
    LuaStack* const stack = stackFor(m_id);
    if (!stack)
        return 0;
    stack->pushObject(object, type);
    return stack->executeFunctionByHandler(m_id, 1);
}

int ScriptHandler::call(std::initializer_list<Object*> arguments) const
{
    ScriptEngine* const engine = ScriptEngine::getCurrent();
    if (m_id < 1 || !engine)
        return 0;
    // Later arguments move up over a null: {a, null, b} calls f(a, b).
    const Ref<Array> list = Ref<Array>::adopt(new Array);
    for (Object* const argument : arguments)
        if (argument)
            list->addObject(argument);
    return engine->executeEventWithArgs(m_id, list);
}
}
