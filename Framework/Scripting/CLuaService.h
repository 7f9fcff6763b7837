#pragma once

#include "Library/Files/CCacheable.h"

#include <map>
#include <mutex>
#include <string>
#include <vector>

namespace engine
{
class Object;
}

namespace Zentik
{
/// Finds and runs script files, and keeps the scripts' handlers. The cache folder holds downloaded scripts, which win
/// over those that come with the application. Main thread.
class CLuaService : public CCacheable
{
public:
    CLuaService();

    /// Runs a script file: every time, or once so that its functions exist. False when there is none or it fails.
    virtual bool executeScript(const char* script);
    virtual bool requireScript(const char* script);

    virtual void logPerfStart(const char* /*name*/, const char* /*step*/) {}
    virtual void logPerfStop(const char* /*name*/, const char* /*step*/) {}
    /// Whether the game tells scripts of its events.
    virtual bool getEnabled() const { return m_isEnabled; }
    virtual void setEnabled(bool enabled) { m_isEnabled = enabled; }
    virtual bool getIsDebug() const { return m_isDebug; }
    virtual void setIsDebug(bool is) { m_isDebug = is; }

    /// Drops the scripts' timers and handlers.
    virtual void clear();
    /// Forgets all scripts and starts afresh.
    virtual void reset();
    virtual void resetLuaData() {}
    /// Opens the bound classes to the scripts. Happens by itself before the first script.
    virtual void init();
    /// Called in between, for further classes.
    virtual void postOpenState() {}

    /// The scripts that come with the application. Null keeps the old folder and gives false.
    bool setBuiltInRootPath(const char* path);
    const std::string& getBuiltInRootPath() const { return m_builtInRootPath; }
    void copyBuiltInScriptsToCache();
    /// Has nothing to do: the scripts that come with the application are found where they lie.
    void copyLocalScripts() {}

    /// One script function that hears of events of a kind; twice the same is called twice. Gives the function back,
    /// which is let go with its last registration.
    int registerScriptHandler(int handler, int kind);
    void unregisterScriptHandler(int handler, int kind);
    static void unregisterAllHandler();

    // Fields of a global script table. Without the table there is the fallback, or nothing is set.

    int getIntValueFromLuaTable(const char* table, const char* key, int fallback);
    bool getBoolValueFromLuaTable(const char* table, const char* key, bool fallback);
    void getStringValueFromLuaTable(const char* table, const char* key, std::string& out);
    void setIntValueToLuaTable(const char* table, const char* key, int value);
    void setBoolValueToLuaTable(const char* table, const char* key, bool value);
    void setStringValueToLuaTable(const char* table, const char* key, const char* value);

    // Call a global function, of a script that is loaded first unless it is null. False when that fails.

    bool callLuaFunction(const char* script, const char* function);
    bool callLuaFunctionWithString(const char* script, const char* function, const char* argument);
    bool callLuaFunctionWithInt(const char* script, const char* function, int argument);
    bool callLuaFunctionWithObject(const char* script, const char* function, engine::Object* argument);

    bool supportRemoteDebug() const { return false; }
    void debugBreak() {}

protected:
    /// Those of a kind of event, in the order in which they came.
    static std::vector<int> getHandlers(int kind);

    /// Handler ids by kind of event. Null until there is one.
    static std::multimap<int, int>* s_pScriptHandlerMap;
    static std::mutex s_mutex; ///< held while a handler is registered

private:
    bool findScript(const char* script);

    std::string m_builtInRootPath;
    bool m_isEnabled = false;
    bool m_isDebug = false;
    bool m_isInitialised = false;
};
}
