/*
 * Picks the level at which a mission can be accepted, preferring the unlock level of the matching
 * task over the mission's own m_acceptLevel.
 */
#include "Game/Task/Mission/CTLMissionData.h"

#include "Game/Task/CTaskService.h"
#include "Game/Task/Story/TaskData.h"

int CTLMissionData::getAcceptLevel(int storyId) const
{
    const TaskData* const task = CTaskService::instance()->getStoryData(storyId);
    // The null test must come first, because && stops there and getUnlockLevel() is not called
    // without a task. Only a level above 0 counts as set: with m_acceptLevel 8, an unlock level of
    // 12 gives 12, while 0, a negative level or a null task gives 8.
    return task && task->getUnlockLevel() > 0 ? task->getUnlockLevel() : m_acceptLevel;
}
