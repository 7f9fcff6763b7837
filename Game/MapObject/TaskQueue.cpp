/*
 * Gives access to one shared TaskQueue with its manual and automation paths. Everyone who calls
 * instance() works on the same queue, so a flush by one caller concerns the others too.
 */
#include "Game/MapObject/TaskQueue.h"

#include "Engine/Base/Callback.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

TaskQueue* TaskQueue::instance()
{
    // A local static is set up once, on the first call, even if several threads arrive together.
    // That covers the set-up alone and puts no lock around the queue's methods.
    static Zentik::Lasting<TaskQueue> one;
    return one.get();
}

void TaskQueue::addTask(const engine::Callback<engine::Object*>&, const engine::Callback<engine::Object*>&,
                        engine::Node*, const engine::Point&, engine::Dictionary*, bool)
{
    NOT_BUILT_YET;
}

void TaskQueue::removeAppropriateTaskObject(engine::Target)
{
    NOT_BUILT_YET;
}

void TaskQueue::flushTaskQueue()
{
    NOT_BUILT_YET;
}

void TaskQueue::updateProgressBarPosition(const engine::Point&)
{
    NOT_BUILT_YET;
}

void TaskQueue::processQueue()
{
    NOT_BUILT_YET;
}

void TaskQueue::processAutomationQueue()
{
    NOT_BUILT_YET;
}

void TaskQueue::initiateProgressBar()
{
    NOT_BUILT_YET;
}

void TaskQueue::initiateAutomationProgressBar(TaskObject*)
{
    NOT_BUILT_YET;
}

void TaskQueue::progressBarComplete()
{
    NOT_BUILT_YET;
}

void TaskQueue::progressBarAutomationComplete(TaskObject*)
{
    NOT_BUILT_YET;
}
