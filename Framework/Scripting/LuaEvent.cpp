/*
 * Keeps the script functions that listen to a native object and calls them when it fires. A
 * listener is either a handler id, held by a shared ScriptHandler, or a script and function name
 * that is looked up at the time of the call. Listeners may connect, disconnect or even delete the
 * event while it fires, so fire() works on copies and looks at the list again after each call.
 */
#include "Framework/Scripting/LuaEvent.h"

#include "Engine/Script/LuaEngine.h"
#include "Engine/Script/LuaStack.h"
#include "Engine/Script/ScriptClass.h"
#include "Engine/Script/ScriptHandler.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Scripting/CLuaService.h"

#include <algorithm>
#include <iterator>

using namespace engine;

namespace Zentik
{
namespace
{
using Listeners = std::vector<LuaFuncDesc>;

// Handlers are compared by pointer: copies of one listener are equal, but two that were built
// apart are not, even for the same id.
bool contains(const Listeners& listeners, const LuaFuncDesc& listener)
{
    return std::find(listeners.begin(), listeners.end(), listener) != listeners.end();
}

void call(const LuaFuncDesc& listener, const std::function<int(LuaStack&)>& pushArguments)
{
    LuaStack& stack = *LuaEngine::instance()->getStack();
    if (listener.handler)
    {
        // The arguments must be on the stack before the call, and pushArguments answers how many
        // there are.
        stack.executeFunctionByHandler(listener.handler->getId(), pushArguments(stack));
        return;
    }
    if (listener.function.empty())
        return;
    if (!listener.file.empty())
        getEngine()->getLuaService()->requireScript(listener.file.c_str());
    // The function has to lie below its arguments, so they are pushed only after it was found. The
    // result of requireScript is not asked for: what counts is whether the global function exists.
    if (stack.pushGlobalFunction(listener.function))
        stack.executeFunction(pushArguments(stack));
}
}

LuaFuncDesc::LuaFuncDesc(int handlerId) : handler(std::make_shared<ScriptHandler>(handlerId)) {}

LuaFuncDesc::LuaFuncDesc(std::string scriptFile, std::string functionName)
    : file(std::move(scriptFile)), function(std::move(functionName))
{
}

bool LuaFuncDesc::isHandler(int id) const
{
    return handler && handler->getId() == id;
}

bool LuaFuncDesc::isFunction(const std::string& scriptFile, const std::string& functionName) const
{
    // A handler has empty names too and would otherwise match a search for two empty texts.
    return !handler && file == scriptFile && function == functionName;
}

void LuaEvent::connect(int handler)
{
    // Compared by id before a ScriptHandler is built, so a repeated connect does not give the id a
    // second owner in this list.
    const auto isSame = [&](const LuaFuncDesc& listener) { return listener.isHandler(handler); };
    if (std::none_of(m_listeners.begin(), m_listeners.end(), isSame))
        m_listeners.emplace_back(handler);
}

void LuaEvent::connect(const std::string& file, const std::string& function)
{
    const auto isSame = [&](const LuaFuncDesc& listener) { return listener.isFunction(file, function); };
    if (std::none_of(m_listeners.begin(), m_listeners.end(), isSame))
        m_listeners.emplace_back(file, function);
}

void LuaEvent::disconnect(int handler)
{
    std::erase_if(m_listeners, [&](const LuaFuncDesc& listener) { return listener.isHandler(handler); });
}

void LuaEvent::disconnect(const std::string& file, const std::string& function)
{
    std::erase_if(m_listeners, [&](const LuaFuncDesc& listener) { return listener.isFunction(file, function); });
}

// Each round takes the first listener that is not yet done, because a call may have changed the
// list in any way. With A and B, if A connects C, the order is A, B, C. If A disconnects itself
// and connects C, then C counts as done and only B follows.
void LuaEvent::fire(const std::function<int(LuaStack&)>& pushArguments) const
{
    const ScriptEngine* const engine = ScriptEngine::getCurrent();
    if (m_listeners.empty() || !engine || engine->getScriptType() != ScriptEngine::lua)
        return;
    // Tells after each call whether the listener has deleted this event, in which case the members
    // must not be touched again.
    const Life life(this);
    Listeners done;
    for (;;)
    {
        const auto next = std::find_if(m_listeners.begin(), m_listeners.end(),
                                       [&](const LuaFuncDesc& listener) { return !contains(done, listener); });
        if (next == m_listeners.end())
            return;
        // Copies, since the call may move or erase the entry. They also share the handler, which
        // keeps it alive when the listener disconnects itself while it runs.
        const LuaFuncDesc called = *next;
        const Listeners before = m_listeners;
        done.push_back(called);
        call(called, pushArguments);
        if (life.isOver())
            return;
        // A listener that replaced itself must not make its successor hear this event too.
        if (!contains(m_listeners, called))
            std::copy_if(m_listeners.begin(), m_listeners.end(), std::back_inserter(done),
                         [&](const LuaFuncDesc& listener) { return !contains(before, listener); });
    }
}

// The object is pushed anew for each listener, because a call uses up its arguments.
void LuaEvent::fire(Object* argument, const char* type) const
{
    fire(
        [&](LuaStack& stack)
        {
            stack.pushObject(argument, type);
            return 1;
        });
}

namespace
{
// A function has a new id each time that a script hands it over, so only this one can disconnect it.
const auto event = ScriptClass<LuaEvent, Object>("Game", "LuaEvent")
                       .method("connect",
                               [](LuaEvent& self, int handler)
                               {
                                   self.connect(handler);
                                   return handler;
                               })
                       .method("connect", overload<const std::string&, const std::string&>(&LuaEvent::connect))
                       .method("disconnect", overload<int>(&LuaEvent::disconnect))
                       .method("disconnect", overload<const std::string&, const std::string&>(&LuaEvent::disconnect))
                       .method("clear", &LuaEvent::clear)
                       .method("isConnected", &LuaEvent::isConnected);
}
}
