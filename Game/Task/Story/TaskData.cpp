/*
 * Defines the accessors of a story and of the records that hang on it: its links, its result texts
 * and its expansion costs. Each body runs NOT_BUILT_YET, and the getters then return 0, false,
 * null or an empty text. The lists and references of TaskData are public members and aren't read
 * here, so code that uses them directly works apart from these methods.
 */
#include "Game/Task/Story/TaskData.h"

#include "Engine/Platform/NotBuiltYet.h"

int NextTaskData::getId() const
{
    NOT_BUILT_YET;
    return 0;
}

void NextTaskData::setId(int)
{
    NOT_BUILT_YET;
}

const char* ResultsData::getTitle() const
{
    NOT_BUILT_YET;
    return "";
}

void ResultsData::setTitle(const char*)
{
    NOT_BUILT_YET;
}

const char* ResultsData::getDescription() const
{
    NOT_BUILT_YET;
    return "";
}

void ResultsData::setDescription(const char*)
{
    NOT_BUILT_YET;
}

int ExpandData::getIdExpandTo() const
{
    NOT_BUILT_YET;
    return 0;
}

int ExpandData::getCoins() const
{
    NOT_BUILT_YET;
    return 0;
}

// Not const, since the header ties getItemCount() to this call: ask for the id first, then for the
// count. The count starts at 0 and is left at 0 here.
int ExpandData::getItemId()
{
    NOT_BUILT_YET;
    return 0;
}

int ExpandData::getSize() const
{
    NOT_BUILT_YET;
    return 0;
}

TaskData::TaskData(int)
{
    NOT_BUILT_YET;
}

int TaskData::getId() const
{
    NOT_BUILT_YET;
    return 0;
}

void TaskData::setId(int)
{
    NOT_BUILT_YET;
}

const char* TaskData::getTitle() const
{
    NOT_BUILT_YET;
    return "";
}

void TaskData::setTitle(const char*)
{
    NOT_BUILT_YET;
}

const char* TaskData::getDescription() const
{
    NOT_BUILT_YET;
    return "";
}

void TaskData::setDescription(const char*)
{
    NOT_BUILT_YET;
}

const char* TaskData::getHint() const
{
    NOT_BUILT_YET;
    return "";
}

void TaskData::setHint(const char*)
{
    NOT_BUILT_YET;
}

const char* TaskData::getFeedUrl() const
{
    NOT_BUILT_YET;
    return "";
}

void TaskData::setFeedUrl(const char*)
{
    NOT_BUILT_YET;
}

const char* TaskData::getStoryType() const
{
    NOT_BUILT_YET;
    return "";
}

void TaskData::setStoryType(const char*)
{
    NOT_BUILT_YET;
}

const char* TaskData::getOpengraphDesc() const
{
    NOT_BUILT_YET;
    return "";
}

int TaskData::getStoryOrder() const
{
    NOT_BUILT_YET;
    return 0;
}

int TaskData::getNPC() const
{
    NOT_BUILT_YET;
    return 0;
}

void TaskData::setNPC(int)
{
    NOT_BUILT_YET;
}

// 0 falls in the range that means all farms, so the story isn't tied to one.
int TaskData::getSceneMask() const
{
    NOT_BUILT_YET;
    return 0;
}

int TaskData::getUnlockLevel() const
{
    NOT_BUILT_YET;
    return 0;
}

bool TaskData::isTimeMachineStory() const
{
    NOT_BUILT_YET;
    return false;
}

bool TaskData::isStarrySkyStory() const
{
    NOT_BUILT_YET;
    return false;
}

bool TaskData::isActivityStory() const
{
    NOT_BUILT_YET;
    return false;
}

// False also after setActivated(true), as the setter keeps nothing.
bool TaskData::isActivated() const
{
    NOT_BUILT_YET;
    return false;
}

void TaskData::setActivated(bool)
{
    NOT_BUILT_YET;
}

// Test the result even for an index below getSubTaskDataCount(): the count comes straight from
// subTaskList, while this body doesn't look at the list.
SubTaskData* TaskData::getSubTaskData(unsigned int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

// isExpandStory() is just this pointer turned into a bool, so null here makes it false for every
// story.
ExpandData* TaskData::getExpandData() const
{
    NOT_BUILT_YET;
    return nullptr;
}
