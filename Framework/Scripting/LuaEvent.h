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
    bool operator==(const LuaFuncDesc& other) const;

    std::string file;                                     ///< loaded before the function is called, unless empty
    std::string function;                                 ///< empty for a handler id
    std::shared_ptr<const engine::ScriptHandler> handler; ///< null for a name
};

/// The script functions that listen to a native object. A copy has the same listeners.
class LuaEvent : public engine::Object
{
public:
    /// Takes the function over: it is let go with the last event that knows it. Equal listeners are connected once.
    void connect(int handler);
    void connect(const std::string& file, const std::string& function);
    void disconnect(int handler);
    void disconnect(const std::string& file, const std::string& function);
    void clear() { m_listeners.clear(); }
    bool isConnected() const { return !m_listeners.empty(); }

    /// Calls every listener in order of connection. The function pushes the arguments and answers their number.
    /// Listeners may connect and disconnect meanwhile.
    void fire(const std::function<int(engine::LuaStack&)>& pushArguments) const;
    void fire(engine::Object* argument, const char* type) const;

private:
    void add(LuaFuncDesc listener);
    void remove(const LuaFuncDesc& listener);

    std::vector<LuaFuncDesc> m_listeners;
};
}
