#include "Engine/Script/ScriptEngine.h"

namespace engine
{
namespace
{
/// Never destroyed: handlers are let go until the very end of the program.
Ref<ScriptEngine>& current()
{
    static auto* const engine = new Ref<ScriptEngine>;
    return *engine;
}
}

ScriptEngine* ScriptEngine::getCurrent()
{
    return current();
}

void ScriptEngine::setCurrent(ScriptEngine* engine)
{
    current() = engine;
}
}
