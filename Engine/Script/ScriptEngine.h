#pragma once

#include "Engine/Base/Object.h"

namespace engine
{
class Array;

/// What native code knows of the script language: script functions have handler ids, and can be called by them.
class ScriptEngine : public Object
{
public:
    static constexpr int lua = 1;

    /// The engine that runs the scripts, or null.
    static ScriptEngine* getCurrent();
    static void setCurrent(ScriptEngine* engine);

    /// `lua` for the Lua engine. Callers test it before they use the Lua engine directly.
    virtual int getScriptType() const = 0;

    /// Lets the function go, also from its own call, and on any thread. An id that is not alive does nothing.
    virtual void removeScriptHandler(int handler) = 0;

    /// Calls f(event), or f(event, source). Answers an int as ScriptHandler::call does.
    virtual int executeEvent(int handler, const char* event, Object* source = nullptr,
                             const char* sourceType = nullptr) = 0;

    /// Hands each element over as an argument of its own: boxed texts, numbers and yes-or-no values as script values,
    /// everything else as an object.
    virtual int executeEventWithArgs(int handler, Array* arguments) = 0;
};
}
