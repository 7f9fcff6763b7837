/*
 * Keeps the progress of running stories in maps by subtask index. A map-expansion story reuses one
 * object along its chain: toNext() swaps the id and drops the progress made under the old one.
 */
#include "Game/Progress/Stories/Story/StoryData.h"

#include "Game/Progress/Stories/Story/TaskData.h"

#include <cstdlib>

StoryData::StoryData(TaskData* task) : id(task->getStringValue("id")), order(task->getStoryOrder()) {}

int StoryData::getCollected(int index) const
{
    // Looking up with find() keeps a mere question from adding an entry.
    const auto found = collected.find(index);
    return found == collected.end() ? 0 : found->second;
}

void StoryData::copyStoryData(const StoryData& other)
{
    *this = other;
}

void ExpandStoryData::toNext(const char* storyId)
{
    if (!storyId)
        return;
    id = storyId;
    // Only the progress is cleared; order and tileId keep their values.
    collected.clear();
    skipped.clear();
}

bool UnlockStoryData::isStorySkip(int index)
{
    // An index not seen before is added as false, which is why this method can't be const.
    return skipped[index];
}

void UnlockStoryData::setHistory(int index, bool isSkipped)
{
    skipped[index] = isSkipped;
}

OrderStoryData::OrderStoryData() = default;
OrderStoryData::OrderStoryData(const OrderStoryData& other) = default;
OrderStoryData& OrderStoryData::operator=(const OrderStoryData& other) = default;
OrderStoryData::~OrderStoryData() = default;

TaskData* OrderStoryData::getTaskData() const
{
    return m_taskData.get();
}

void OrderStoryData::setTaskData(TaskData* task)
{
    if (task)
        m_taskData = task;
}

bool greaterTaskData(const StoryData& first, const StoryData& second)
{
    // Compared as numbers, since as text "10" would come before "9".
    return std::atoi(first.id.c_str()) < std::atoi(second.id.c_str());
}
