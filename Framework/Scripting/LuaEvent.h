#pragma once

#include "Engine/Base/Object.h"

#include <functional>
#include <memory>
#include <string>
#include <vector>

namespace engine
{
class LuaStack;
class ScriptHandler;
}

namespace Zentik
{
/// One script listener: a function with a handler id, or the name of a global function and the script that has it.
struct LuaFuncDesc
{
    explicit LuaFuncDesc(int handlerId);
    LuaFuncDesc(std::string scriptFile, std::string functionName);
    bool operator==(const LuaFuncDesc&) const = default;
    bool isHandler(int id) const;
    bool isFunction(const std::string& scriptFile, const std::string& functionName) const;

    std::string file;     ///< loaded before the function is called, unless empty
    std::string function; ///< empty for a handler id
    std::shared_ptr<const engine::ScriptHandler> handler;
};

/// The script functions that listen to a native object. A copy has the same listeners.
class LuaEvent : public engine::Object
{
public:
    /// Takes ownership of the function, which copies of the event share. Equal listeners are connected once.
    void connect(int handler);
    void connect(const std::string& file, const std::string& function);
    void disconnect(int handler);
    void disconnect(const std::string& file, const std::string& function);
    void clear() { m_listeners.clear(); }
    bool isConnected() const { return !m_listeners.empty(); }
    const std::vector<LuaFuncDesc>& getHandlerList() const { return m_listeners; }

    /// Calls all listeners in order of connection. The function pushes the arguments and answers their number.
    /// Listeners that are connected meanwhile are called too, except one that replaces the running listener. Listeners
    /// that are disconnected meanwhile are no longer called.
    void fire(const std::function<int(engine::LuaStack&)>& pushArguments) const;
    void fire(engine::Object* argument, const char* type) const;

private:
    std::vector<LuaFuncDesc> m_listeners;
};
}
