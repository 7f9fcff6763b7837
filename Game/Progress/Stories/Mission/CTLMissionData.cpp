/*
 * Picks the level for one story: the story's own if above 0, otherwise the one of the mission.
 */
#include "Game/Progress/Stories/Mission/CTLMissionData.h"

#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Story/TaskData.h"

int CTLMissionData::getAcceptLevel(int storyId) const
{
    const TaskData* const task = CTaskService::instance()->getStoryData(storyId);
    return task && task->getUnlockLevel() > 0 ? task->getUnlockLevel() : m_acceptLevel;
}
