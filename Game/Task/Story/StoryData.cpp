/*
 * Defines the story records and their ordering. The bodies run NOT_BUILT_YET, take nothing from
 * their arguments, and the getters return 0, false or null.
 */
#include "Game/Task/Story/StoryData.h"

#include "Engine/Platform/NotBuiltYet.h"

StoryData::StoryData(TaskData*)
{
    NOT_BUILT_YET;
}

int StoryData::getCollected(int) const
{
    NOT_BUILT_YET;
    return 0;
}

void StoryData::copyStoryData(const StoryData&)
{
    NOT_BUILT_YET;
}

void ExpandStoryData::toNext(const char*)
{
    NOT_BUILT_YET;
}

// False for every id, also after setHistory() was called for it.
bool UnlockStoryData::isStorySkip(int)
{
    NOT_BUILT_YET;
    return false;
}

void UnlockStoryData::setHistory(int, bool)
{
    NOT_BUILT_YET;
}

OrderStoryData::OrderStoryData()
{
    NOT_BUILT_YET;
}

OrderStoryData::OrderStoryData(const OrderStoryData&)
{
    NOT_BUILT_YET;
}

OrderStoryData& OrderStoryData::operator=(const OrderStoryData&)
{
    NOT_BUILT_YET;
    static OrderStoryData none;
    return none;
}

OrderStoryData::~OrderStoryData() = default;

TaskData* OrderStoryData::getTaskData() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void OrderStoryData::setTaskData(TaskData*)
{
    NOT_BUILT_YET;
}

// If used to sort, a constant false makes all stories equal. That is still a valid ordering, and a
// stable sort would leave the list as it is.
bool greaterTaskData(const StoryData&, const StoryData&)
{
    NOT_BUILT_YET;
    return false;
}
