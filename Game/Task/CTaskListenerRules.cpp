/*
 * Defines one CTaskListener member apart from the others; it gives false for every handler,
 * sub-task and event.
 */
#include "Game/Task/CTaskListener.h"

#include "Engine/Platform/NotBuiltYet.h"

bool CTaskListener::updateSubTaskProgress(ISubTaskProgressHandler*, SubTaskData*, const QMEvent&)
{
    NOT_BUILT_YET;
    return false;
}
