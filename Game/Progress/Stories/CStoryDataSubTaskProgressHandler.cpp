/*
 * Stores subtask counts in the story, capped at the total, and tells whether the total is reached.
 */
#include "Game/Progress/Stories/CStoryDataSubTaskProgressHandler.h"

#include "Game/Progress/Stories/Story/StoryData.h"
#include "Library/Util/NearestInt.h"

#include <cstdint>

bool CStoryDataSubTaskProgressHandler::setCollected(int index, int value, int total)
{
    // With a total of 10, 12 is stored as 10 and completes. A total below 1 leaves the value
    // uncapped and incomplete.
    const bool isComplete = total >= 1 && value >= total;
    m_story->collected[index] = isComplete ? total : value;
    return isComplete;
}

bool CStoryDataSubTaskProgressHandler::addCollected(int index, int amount, int total)
{
    // The sum is 64 bits wide, so two large ints can't overflow before nearestInt() narrows it.
    return setCollected(index, nearestInt(int64_t{getCollected(index)} + amount), total);
}

int CStoryDataSubTaskProgressHandler::getCollected(int index)
{
    return m_story->getCollected(index);
}
