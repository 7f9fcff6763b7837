/*
 * Schedules notifications for the limited stories that run now, leaving collect stories out. The
 * player's setting decides whether and for how many days; the mission supplies the times and the
 * task supplies the title.
 */
#include "Game/Common/Notification/NotificationSchedulers.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Common/Notification/ReminderTexts.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Mission/CTLMissionContext.h"
#include "Game/Progress/Stories/Mission/CTLMissionController.h"
#include "Game/Progress/Stories/Mission/CTLMissionData.h"
#include "Game/Progress/Stories/Story/StoryData.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Session/GameState/ServerSeconds.h"

#include <algorithm>

namespace
{
constexpr int day = 86400; ///< seconds

/// On its first days and on its last ones. Both times are the server's.
void remindOfStory(int64_t start, int64_t end, const std::string& title, const NotifSetting& setting)
{
    const int64_t now = getServerSeconds();
    if (now <= start || now >= end)
        return;
    // The delay counts from now. The end is excluded: with three start days and a story of two, i
    // = 2 falls on the end and stops the loop.
    for (int64_t i = 1; i <= setting.m_nStartDay && start + day * i < end; ++i)
        remind(start + day * i - now, getReminderText("notific_mission_limit_start", title),
               NotificationTypeLimitedStory);
    // Capping at the whole days left keeps delays from being negative. With 216000 seconds left
    // and three end days, 216000 / 86400 gives 2: the reminders come after 43200 seconds, telling
    // 2 days, and after 129600, telling 1.
    for (int64_t i = std::min<int64_t>(setting.m_nEndDay, (end - now) / day); i >= 1; --i)
        remind(end - day * i - now, getReminderText("notific_mission_limit_end", {title, std::to_string(i)}),
               NotificationTypeLimitedStory);
}
}

void scheduleLimitStoryNotification()
{
    const NotifSetting* const setting = getNotificationContext().getNotifSetting(NotificationTypeLimitedStory);
    if (!setting || !setting->m_bEnable)
        return;
    const CTLMissionContext& missions = *controllers()->getTLMissionController()->getContext();
    std::vector<StoryData> stories;
    missions.limitStorysWithoutCollectStorys(stories);
    for (const StoryData& story : stories)
    {
        const CTLMissionData* const mission = missions.getLimiteStory(story.getId());
        const TaskData* const task = CTaskService::instance()->getStoryData(story.getId());
        const char* const title = task ? task->getTitle() : nullptr;
        // The title must not be null here, since it becomes a std::string in the call.
        if (missions.isAvailableLimiteStory(story.getId()) && mission && mission->getStoryType() && title)
            remindOfStory(mission->getStartTime(), mission->getEndTime(), title, *setting);
    }
}
