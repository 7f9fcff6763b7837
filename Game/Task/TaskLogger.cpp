/*
 * Gives the program one shared TaskLogger, reached through Instance.
 */
#include "Game/Task/TaskLogger.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

TaskLogger& TaskLogger::Instance()
{
    // Built on the first call, not at program start; C++ makes that first initialisation
    // thread-safe.
    static Zentik::Lasting<TaskLogger> one;
    return *one.get();
}

TaskLogger::TaskLogger()
{
    NOT_BUILT_YET;
}

TaskLogger::~TaskLogger() = default;

// Null is the only result, whichever callback is passed.
TaskLogCallback* TaskLogger::regCallback(TaskLogCallback*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void TaskLogger::unregCallback(TaskLogCallback*)
{
    NOT_BUILT_YET;
}

void TaskLogger::recordNewTasks(bool)
{
    NOT_BUILT_YET;
}

// False is the only answer, for any id.
bool TaskLogger::isNewTask(int) const
{
    NOT_BUILT_YET;
    return false;
}

void TaskLogger::broadcastCallback(const std::string&, engine::Object*)
{
    NOT_BUILT_YET;
}
