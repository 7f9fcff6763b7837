/*
 * Asks a Lua function for a yes or no, and gives the caller's default when there is no function,
 * no Lua engine or no usable answer.
 */
#include "Engine/Script/AskScript.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Script/LuaEngine.h"
#include "Engine/Script/ScriptHandler.h"

namespace engine
{
bool askScript(const ScriptHandler& function, std::initializer_list<LuaValue> arguments, bool otherwise)
{
    const ScriptEngine* const engine = ScriptEngine::getCurrent();
    if (function.getId() < 1 || !engine || engine->getScriptType() != ScriptEngine::lua)
        return otherwise;
    LuaStack& stack = *LuaEngine::instance()->getStack();
    for (const LuaValue& argument : arguments)
        stack.pushValue(argument);
    const Ref<Array> answers = Ref<Array>::adopt(new Array);
    stack.executeFunctionByHandler(function.getId(), static_cast<int>(arguments.size()), 1, answers);
    // The cast gives null for an empty result or anything but a Boolean, which then counts as no
    // answer.
    const auto* const answer = dynamic_cast<Boolean*>(answers->first());
    return answer ? answer->getValue() : otherwise;
}
}
