/*
 * Passes steps of unlocking land to Lua functions that are kept by key. Both calls look up the
 * key, push the arguments in order and call the function by its handler id with their number; ask
 * also collects one result in an array.
 */
#include "Game/Farm/Map/Expansion/ExpandHandlers.h"

#include "Engine/Base/Array.h"
#include "Engine/Script/LuaEngine.h"
#include "Engine/Script/ScriptEngine.h"

namespace
{
/// Null when scripts aren't Lua.
engine::LuaStack* pushAll(const engine::LuaValue::List& arguments)
{
    const engine::ScriptEngine* const scripts = engine::ScriptEngine::getCurrent();
    if (!scripts || scripts->getScriptType() != engine::ScriptEngine::lua)
        return nullptr;
    engine::LuaStack* const stack = engine::LuaEngine::instance()->getStack();
    for (const engine::LuaValue& argument : arguments)
        stack->pushValue(argument);
    return stack;
}
}

void ExpandHandlers::run(int key, const engine::LuaValue::List& arguments) const
{
    const auto found = m_handlers.find(key);
    if (found == m_handlers.end())
        return;
    if (engine::LuaStack* const stack = pushAll(arguments))
        stack->executeFunctionByHandler(found->second.getId(), static_cast<int>(arguments.size()));
}

engine::Ref<engine::Object> ExpandHandlers::ask(int key, const engine::LuaValue::List& arguments) const
{
    const auto found = m_handlers.find(key);
    // The lookup comes before the push, so arguments reach the Lua stack only when there is a
    // function to take them. A null stack covers both a missing function and scripts that aren't
    // Lua.
    engine::LuaStack* const stack = found == m_handlers.end() ? nullptr : pushAll(arguments);
    if (!stack)
        return nullptr;
    const auto results = engine::Ref<engine::Array>::adopt(new engine::Array);
    stack->executeFunctionByHandler(found->second.getId(), static_cast<int>(arguments.size()), 1, results);
    return results->count() ? results->objectAtIndex(0) : nullptr;
}
