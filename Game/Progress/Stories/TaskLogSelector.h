/*
 * Declares a filter on the task log that registers itself on construction and unregisters on
 * destruction, with the script handler deciding where matching records go.
 */
#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Script/ScriptHandler.h"

#include <set>
#include <string>

namespace engine
{
class Array;
class Dictionary;
}

class TaskLogCallback;

/// Keeps the task records of chosen actions, or hands them to a script function.
class TaskLogSelector
{
public:
    TaskLogSelector();
    virtual ~TaskLogSelector();
    // The registered listener knows this object by its address, so a copy would have no listener
    // of its own.
    TaskLogSelector(const TaskLogSelector&) = delete;
    TaskLogSelector& operator=(const TaskLogSelector&) = delete;

    virtual void addLog(engine::Dictionary* record);

    void addFilter(const std::string& action) { m_filters.insert(action); }
    void removeFilter(const std::string& action) { m_filters.erase(action); }
    engine::Array* getLog() const;

    void registerExtendScriptHandler(int handler) { m_scriptHandler.reset(handler); }
    void unregisterExtendScriptHandler() { m_scriptHandler.reset(); }

    void loggerCallback(engine::Dictionary* record);

private:
    TaskLogCallback* m_registration;
    // The actions to let through; while it is empty, no record passes.
    std::set<std::string> m_filters;
    engine::Ref<engine::Array> m_log;
    engine::ScriptHandler m_scriptHandler;
};
