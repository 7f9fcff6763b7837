/*
 * Queues downloads ahead of need in two ways. Pictures for the current stories and their
 * successors are requested one by one from the resource manager, while packages for coming levels
 * go through a collection that reports back to this object. The resource manager must be set
 * first, or scheduling does nothing. One flag keeps a second preload from starting while the first
 * still runs.
 */
#include "Game/Session/Downloads/CBackgroundDownloadScheduler.h"

#include "Engine/Files/UserDefaults.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Mission/CTLMissionController.h"
#include "Game/Progress/Stories/Mission/CTLMissionData.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Library/Util/CStringHelper.h"
#include "Library/Util/Lasting.h"
#include "Library/Util/Text.h"

#include <cstdlib>
#include <deque>

namespace
{
constexpr int priority = 4;
constexpr int nextStories = 20;
constexpr int nextExpansions = 2;
constexpr int packagesBetweenSaves = 50;
/// These stories show pictures of their own.
constexpr int firstWithoutIcon = 9109;
constexpr int lastWithoutIcon = 9206;

// Null both for an unknown story and for a hidden one, so callers need only one test.
TaskData* getVisibleStory(int id)
{
    TaskData* const story = CTaskService::instance()->getStoryData(id);
    return story && story->getBoolValue("visible") ? story : nullptr;
}

/// Scripts may have written them down.
std::vector<int> getCurrentStories()
{
    std::vector<std::string> names;
    Zentik::stringSplit(engine::UserDefaults::instance()->getString("KEY_LAST_LOADED_TASKS").c_str(), ",", names);
    // The service is asked only when the split yields no names. A saved list whose stories are all
    // hidden gives an empty result, not this fallback.
    if (names.empty())
        for (const StoryData& story : CTaskService::instance()->getCurrStories())
            names.push_back(story.getId());
    std::vector<int> ids;
    for (const std::string& name : names)
        if (const int id = std::atoi(name.c_str()); id > 0 && getVisibleStory(id))
            ids.push_back(id);
    return ids;
}

/// Later stories of a mission with the new panel have no icon, and some kinds never have one.
bool hasOwnIcon(int id, const TaskData& story)
{
    const CTLMissionContext* const missions = controllers()->getTLMissionController()->getContext();
    const CTLMissionData* const mission = missions->isLimitedStory(id) ? missions->getLimiteStory(id) : nullptr;
    // The first story of such a mission keeps its icon; only those after it lose theirs.
    const bool isLaterOfMission = mission && mission->getStartId() != id && mission->getUseNewPanel();
    return !isLaterOfMission && !story.isExpandStory() && !missions->isCollectStory(id) &&
           CGuideService::isTaskNeedDownloadIcon(id) && (id < firstWithoutIcon || id > lastWithoutIcon);
}
}

CBackgroundDownloadScheduler::CBackgroundDownloadScheduler() : m_downloads(this)
{
    m_downloads.setPriority(priority);
}

CBackgroundDownloadScheduler* CBackgroundDownloadScheduler::sharedInstance()
{
    static Zentik::Lasting<CBackgroundDownloadScheduler> one;
    return one.get();
}

void CBackgroundDownloadScheduler::scheduleBackgroundDownload()
{
    if (!m_resourceManager)
        return;
    scheduleWithNext(getCurrentStories(), nextStories);
    CTaskService* const stories = CTaskService::instance();
    scheduleWithNext({std::atoi(stories->getCurrExpandStory().getId().c_str()),
                      std::atoi(stories->getCurrExpandBlockStory().getId().c_str())},
                     nextExpansions);
    // Packages wait for WiFi, whereas the pictures above are requested on any connection.
    if (m_resourceManager->getPreLoadInBackground() && !m_isPreloading && QMUtils::isReachableViaWiFi())
        scheduleForPreLoad();
}

// Walks the stories breadth first. The steps count stories taken from the queue, not levels of
// depth: from 10 with 2 steps, where 10 leads to 11 and 12, and 11 to 13, the result is 10, 11, 12
// and 13. The limit also ends the walk if stories lead back to each other.
void CBackgroundDownloadScheduler::scheduleWithNext(const std::vector<int>& storyIds, int steps)
{
    std::deque<int> waiting(storyIds.begin(), storyIds.end());
    std::vector<int> wanted = storyIds;
    for (int i = 0; i < steps && !waiting.empty(); ++i)
    {
        const TaskData* const story = getVisibleStory(waiting.front());
        waiting.pop_front();
        // A hidden story uses up a step, and what follows it isn't reached through it. Its own id
        // stays in the list and is dropped by scheduleForTask.
        if (!story)
            continue;
        for (const engine::Ref<NextTaskData>& next : story->nextTaskList)
        {
            wanted.push_back(next->getId());
            waiting.push_back(next->getId());
        }
    }
    for (const int id : wanted)
        scheduleForTask(id);
}

void CBackgroundDownloadScheduler::scheduleForTask(int storyId)
{
    const TaskData* const story = getVisibleStory(storyId);
    if (!story)
        return;
    if (hasOwnIcon(storyId, *story))
        m_resourceManager->loadResourceForTaskIcon(("images/task/task_" + std::to_string(storyId) + ".png").c_str(),
                                                   priority);
    for (const engine::Ref<SubTaskData>& task : story->subTaskList)
    {
        m_resourceManager->loadResourceForTaskIcon(task->getIconUrl(), priority);
        // For this one action the filter holds an item number, and that item's icon is needed too.
        const int item = Zentik::CStringHelper::getIntValueFromConstChar(task->getFilter());
        if (Zentik::CStringHelper::isStringEqual(task->getAction(), "collect_surprise") && item > 0)
            m_resourceManager->loadResourceForItemIcon(item, false, "item", priority);
    }
}

void CBackgroundDownloadScheduler::scheduleForPreLoad()
{
    // Set before the start: if the end were reported from within startDownload, setting it
    // afterwards would block every later preload.
    m_isPreloading = true;
    m_downloads.clear();
    m_resourceManager->addResourcesForPreLoad(&m_downloads, m_targetLevel);
    m_downloads.startDownload();
}

// Saves at 50, 100 and so on, and also while the count is 0.
void CBackgroundDownloadScheduler::onOneResourceDownloadCompleted(bool, Zentik::CRemoteResource*,
                                                                  Zentik::CResourceWebRequest*)
{
    // What is there already isn't fetched again after a sudden end.
    if (m_downloads.getDownloaded() % packagesBetweenSaves == 0)
        m_resourceManager->saveLocalVersionInfo();
}

void CBackgroundDownloadScheduler::onAllResourceDownloadCompleted(Zentik::CResourceDownloadCollection* collection)
{
    if (m_resourceManager->getPreLoadInBackground() && m_targetLevel > 0)
    {
        m_resourceManager->saveLoadedLevel(m_targetLevel);
        // Covers what came after the last save in between: of 120 packages, the final 20.
        if (collection->getDownloaded() > 0)
            m_resourceManager->saveLocalVersionInfo();
    }
    // Cleared whatever the settings say, or no further preload could start.
    m_isPreloading = false;
}
