/*
 * Takes task events in and passes them down through methods that share a Round by reference,
 * though each body here runs only NOT_BUILT_YET. Tests and progress updates give false, and
 * reference arguments keep the values they came with.
 */
#include "Game/Task/CTaskListener.h"

#include "Engine/Platform/NotBuiltYet.h"

CTaskListener::CTaskListener()
{
    NOT_BUILT_YET;
}

CTaskListener::~CTaskListener() = default;

void CTaskListener::onTaskProgress(const QMEvent&)
{
    NOT_BUILT_YET;
}

void CTaskListener::onTaskProgress(int, int, int)
{
    NOT_BUILT_YET;
}

bool CTaskListener::onTaskSkipped(StoryData*)
{
    NOT_BUILT_YET;
    return false;
}

void CTaskListener::updateCollectTasks(const std::vector<TaskProgressInfo>&)
{
    NOT_BUILT_YET;
}

// The int and bool references are unnamed and are not written, so the caller must initialise both.
// The result is false.
bool CTaskListener::isTaskCompleted(const StoryData&, int&, bool&)
{
    NOT_BUILT_YET;
    return false;
}

void CTaskListener::updateExpandTaskProgress(ExpandStoryData&)
{
    NOT_BUILT_YET;
}

void CTaskListener::linkToNextExpandTask(bool)
{
    NOT_BUILT_YET;
}

// The Round comes by reference here and in updateTask(), updateNextTasks() and updateStories(), so
// one object can carry results from step to step. Passing a copy to any of them would lose its
// changes.
void CTaskListener::updateCurrentTasks(const QMEvent&, CTaskListener::Round&)
{
    NOT_BUILT_YET;
}

void CTaskListener::updateTask(StoryData&, const QMEvent&, CTaskListener::Round&)
{
    NOT_BUILT_YET;
}

// The set is taken by reference and left as it was. With a std::set, equal entries added to it
// would be kept only once.
bool CTaskListener::updateTaskProgress(StoryData&, TaskData*, const QMEvent&, std::set<TaskProgressData>&)
{
    NOT_BUILT_YET;
    return false;
}

void CTaskListener::updateNextTasks(TaskData*, CTaskListener::Round&)
{
    NOT_BUILT_YET;
}

void CTaskListener::updateStories(CTaskListener::Round&)
{
    NOT_BUILT_YET;
}

// A free function, not a member. The list is unnamed, so its contents and any duplicates in it
// stay as they are.
void addToListIfNotExist(std::vector<int>&, int)
{
    NOT_BUILT_YET;
}
