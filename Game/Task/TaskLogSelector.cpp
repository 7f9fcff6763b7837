/*
 * Owns one array and lends it out through getLog.
 */
#include "Game/Task/TaskLogSelector.h"

#include "Engine/Base/Array.h"
#include "Engine/Platform/NotBuiltYet.h"

// The new array goes straight into the Ref, so getLog has an object to give from the start.
TaskLogSelector::TaskLogSelector() : m_log(engine::Ref<engine::Array>::adopt(new engine::Array))
{
    NOT_BUILT_YET;
}

TaskLogSelector::~TaskLogSelector() = default;

void TaskLogSelector::addLog(engine::Dictionary*)
{
    NOT_BUILT_YET;
}

// The pointer is borrowed: m_log keeps its own hold on the array.
engine::Array* TaskLogSelector::getLog() const
{
    return m_log.get();
}

void TaskLogSelector::loggerCallback(engine::Dictionary*)
{
    NOT_BUILT_YET;
}
