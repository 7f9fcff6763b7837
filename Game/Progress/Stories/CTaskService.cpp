/*
 * Keeps the player's running stories and answers lookups, rewards and skips for them. Server data
 * enters through onGotTaskData once per reload, takes its order from the definitions and is sorted
 * in by insertByOrder; later stories come one at a time through insertToCurrentStories. Stories
 * lie by value in vectors, so a pointer from getStory or getCurrStory holds just until the list
 * changes. Definitions have to be in m_storyDict before the running stories arrive, or these keep
 * the order they came with. clear() makes the service ready for the next list.
 */
#include "Game/Progress/Stories/CTaskService.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Platform/Log.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Progress/Stories/CStoryDataSubTaskProgressHandler.h"
#include "Game/Progress/Stories/CTaskListener.h"
#include "Game/Progress/Stories/CTaskUtil.h"
#include "Game/Progress/Stories/Story/DPTaskController.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Library/Util/Lasting.h"

#include <algorithm>
#include <cstdlib>
#include <iterator>

namespace
{
/// Appends the story, and moves it in front of those whose order isn't higher.
void insertByOrder(std::vector<StoryData>& stories, const StoryData& story)
{
    // The list runs from the highest order down, and this finds the first place that keeps it so.
    // With orders 9, 5, 2 a new 5 goes to index 1, in front of the old 5. If no story fits, the
    // place is end() and the new one goes last.
    const auto place = std::find_if(stories.begin(), stories.end(),
                                    [&](const StoryData& other) { return other.order <= story.order; });
    stories.insert(place, story);
}
}

CTaskService* CTaskService::instance()
{
    static Zentik::Lasting<CTaskService> one;
    return one.get();
}

bool CStoryPredicate::operator()(const StoryData& story) const
{
    return std::atoi(story.id.c_str()) == storyId;
}

CTaskService::CTaskService()
    : m_storyDict(engine::Ref<engine::Dictionary>::adopt(new engine::Dictionary)),
      m_listener(std::make_unique<CTaskListener>())
{
    DPTaskController::sharedInstance();
}

CTaskService::~CTaskService() = default;

TaskData* CTaskService::getStoryData(int storyId) const
{
    return getStoryData(std::to_string(storyId));
}

TaskData* CTaskService::getStoryData(const std::string& storyId) const
{
    return dynamic_cast<TaskData*>(m_storyDict->objectForKey(storyId));
}

engine::Dictionary* CTaskService::getStoryDict() const
{
    return m_storyDict.get();
}

engine::Dictionary* CTaskService::getStoryLangDict()
{
    if (!m_storyLangDict)
        m_storyLangDict = engine::Ref<engine::Dictionary>::adopt(new engine::Dictionary);
    return m_storyLangDict.get();
}

void CTaskService::clearStoryLangDict()
{
    m_storyLangDict = nullptr;
}

bool CTaskService::isStoryActivated(int storyId) const
{
    return isStoryActivated(std::to_string(storyId));
}

bool CTaskService::isStoryActivated(const std::string& storyId) const
{
    const TaskData* const task = getStoryData(storyId);
    return task && task->isActivated();
}

StoryData* CTaskService::getCurrStory(int index)
{
    return index >= 0 && index < getCurrStoryCount() ? &m_currStories[static_cast<size_t>(index)] : nullptr;
}

StoryData* CTaskService::getStory(int storyId)
{
    return getStory(std::to_string(storyId));
}

StoryData* CTaskService::getStory(const std::string& storyId)
{
    // The running stories come first, so they win if an id stands in several places. The pointer
    // leads into a member of this service: inserting or erasing in the vectors can make it dangle.
    for (StoryData& story : m_currStories)
        if (story.id == storyId)
            return &story;
    for (UnlockStoryData& story : m_sfUnlockStories)
        if (story.id == storyId)
            return &story;
    if (m_currExpandStory.id == storyId)
        return &m_currExpandStory;
    return m_currExpandBlockStory.id == storyId ? &m_currExpandBlockStory : nullptr;
}

bool CTaskService::isTaskFinished(int storyId) const
{
    // Looks at the running list alone: a story that hasn't begun yet counts as finished, and so
    // does one found just among the expansion or unlock stories.
    return std::none_of(m_currStories.begin(), m_currStories.end(), CStoryPredicate(storyId));
}

std::vector<StoryData>& CTaskService::getCurrStoriesByScene(std::vector<StoryData>& stories) const
{
    return getCurrStoriesByScene(stories, currentScene());
}

std::vector<StoryData>& CTaskService::getCurrStoriesByScene(std::vector<StoryData>& stories, SceneType scene) const
{
    const CSceneManager* const scenes = controllers()->getSceneManager();
    // What the vector held before stays in front, and the running order is kept. A story without a
    // definition is left out, since its scene mask is unknown.
    std::copy_if(m_currStories.begin(), m_currStories.end(), std::back_inserter(stories),
                 [&](const StoryData& story)
                 {
                     const TaskData* const task = getStoryData(story.id);
                     return task && scenes->isAvailableForScene(task->getSceneMask(), scene);
                 });
    return stories;
}

void CTaskService::getCurrStoriesByScene(engine::Array* ids, SceneType scene) const
{
    if (!ids)
        return;
    std::vector<StoryData> stories;
    for (const StoryData& story : getCurrStoriesByScene(stories, scene))
        ids->addObject(engine::Integer::create(std::atoi(story.id.c_str())));
}

int CTaskService::getFinishedSubTaskNum(int storyId, int& subTaskCount)
{
    const TaskData* const task = getStoryData(storyId);
    if (!task)
        return 0;
    // Set before the running check, so a story that doesn't run gives 0 with its real count. For
    // an unknown story the caller's value stays as it was.
    subTaskCount = static_cast<int>(task->getSubTaskDataCount());
    const auto story = std::find_if(m_currStories.begin(), m_currStories.end(), CStoryPredicate(storyId));
    if (story == m_currStories.end())
        return 0;
    // Collected amounts of 5, 2 and 0 against totals of 5, 3 and 1 give 1: reaching the total is
    // enough, and partial progress doesn't count.
    return static_cast<int>(std::count_if(task->subTaskList.begin(), task->subTaskList.end(),
                                          [&](const engine::Ref<SubTaskData>& subTask)
                                          { return story->getCollected(subTask->getId()) >= subTask->getTotal(); }));
}

void CTaskService::insertToCurrentStories(int storyId, bool signal)
{
    TaskData* const task = getStoryData(storyId);
    if (!task)
        return;
    pushStoryBack(StoryData(task));
    if (signal)
        getApp()->getEventCenter()->sigTaskChanged({}, {storyId});
}

void CTaskService::pushStoryBack(const StoryData& story)
{
    // A story that runs already is left as it is, with its progress, and the new copy is dropped.
    // Despite the name, the place follows from the order.
    const bool runs = std::any_of(m_currStories.begin(), m_currStories.end(),
                                  [&](const StoryData& other) { return other.id == story.id; });
    if (!runs)
        insertByOrder(m_currStories, story);
}

void CTaskService::removeCurrentStories(int storyId)
{
    // Compares the id in the definition, not the text in the running story, so a story without a
    // definition stays. No signal is sent, and pointers to stories from this place on become
    // invalid.
    const auto story = std::find_if(m_currStories.begin(), m_currStories.end(),
                                    [&](const StoryData& running)
                                    {
                                        const TaskData* const task = getStoryData(running.id);
                                        return task && task->getId() == storyId;
                                    });
    if (story != m_currStories.end())
        m_currStories.erase(story);
}

void CTaskService::clear()
{
    // A countdown of the stories until now would take away those that are loaded next.
    stopTimeMachineCountting();
    stopStarrySkyCountting();
    m_currStories.clear();
    m_sfUnlockStories.clear();
    m_currExpandBlockStory.toNext("");
    // A load that failed after its stories were read is repeated: the next list counts again.
    setIsReloading(true);
}

void CTaskService::arrowCurrentTasks()
{
    std::vector<int> ids;
    for (const StoryData& story : m_currStories)
        ids.push_back(std::atoi(story.id.c_str()));
    getApp()->getEventCenter()->sigTaskChanged({}, ids);
}

UnlockStoryData* CTaskService::getSFUnlockStory(int index)
{
    const size_t place = static_cast<size_t>(index);
    return index >= 0 && place < m_sfUnlockStories.size() ? &m_sfUnlockStories[place] : nullptr;
}

void CTaskService::onGotTaskData(const std::vector<StoryData>& stories)
{
    // One list is taken per reload. A second one would double the stories, as nothing below looks
    // for an id that is already there.
    if (!getIsReloading())
        return;
    setIsReloading(false);
    // Copied, as the order is overwritten with that of the definition. An unknown story is logged
    // but still added, with the order it came with. Of two stories with equal order, the later one
    // in the data ends up in front.
    for (StoryData story : stories)
    {
        if (const TaskData* const task = getStoryData(story.id))
            story.order = task->getStoryOrder();
        else
            engine::logLine(engine::LogLevel::Error, "Task", "There is no story %s", story.id.c_str());
        insertByOrder(m_currStories, story);
    }
}

void CTaskService::onGotSFUnlockStoryData(const std::vector<UnlockStoryData>& stories)
{
    m_sfUnlockStories = stories;
}

void CTaskService::parseMachineStory(Zentik::IDataObject* data)
{
    m_machineStories.clear();
    for (const auto [machine, story] : Zentik::DataMembers(data))
        m_machineStories[machine] = story->isString() ? story->getString() : "";
}

void CTaskService::onMachineFinishBuilding(const std::string& machineId)
{
    const auto found = m_machineStories.find(machineId);
    // While the player is at another farm the entry stays, so the story can still begin if the
    // call comes again at home.
    if (found == m_machineStories.end() || !GlobalData::instance()->isMyFarm())
        return;
    // Read before the erase, which destroys the entry. Erasing it makes the machine start its
    // story once.
    const int storyId = std::atoi(found->second.c_str());
    m_machineStories.erase(found);
    insertToCurrentStories(storyId, true);
}

bool CTaskService::hasTaskIntroductionShown(const std::string& key) const
{
    const auto found = m_introductionsShown.find(key);
    return found != m_introductionsShown.end() && found->second;
}

void CTaskService::setTaskIntroductionShown(const std::string& key, bool shown)
{
    m_introductionsShown[key] = shown;
}

void CTaskService::requestFinishTask(int storyId)
{
    saveFarmAction("finish_task", {{"id", std::to_string(storyId)}});
    if (CGuideService::isNoviceTask(storyId))
        getApp()->getTrackingService()->fire(("Tutorial " + std::to_string(storyId) + " , mission_id_finish").c_str(),
                                             1);
}

bool CTaskService::requestSkipTaskWithRP(ISubTaskProgressHandler* handler, SubTaskData* subTask,
                                         const std::string& storyId, int& cost, bool& storyFinished, bool fullPrice,
                                         int gifts, bool noFinishCheck)
{
    if (!handler || !subTask || storyId.empty())
    {
        engine::reportAssertion(__FILE__, __func__, __LINE__, "no subtask to skip");
        return false;
    }
    // Null for a handler of another kind. Then the steps that need the story itself, moving the
    // handler to it and the finish check, are left out, and the rest goes on.
    auto* const progress = dynamic_cast<CStoryDataSubTaskProgressHandler*>(handler);
    const int total = subTask->getTotal();
    const int index = subTask->getId();
    const int collected = handler->getCollected(index);
    int filled = total;
    // With a total of 10 and 4 collected, 3 gifts fill to 7 and 8 gifts to 10. This path takes no
    // money and leaves cost alone.
    if (gifts)
        filled = std::min(total, collected + gifts);
    else
    {
        // With fullPrice the progress so far makes no difference; otherwise getPriceToSkip is told
        // what is collected. The caller gets the price even when the payment fails.
        cost = fullPrice ? subTask->getSpendRp() : CTaskUtil::getPriceToSkip(*subTask, collected);
        // Has to be found out before paying, while the handler's pointer can still be compared
        // with that of the list. Afterwards the story may have moved.
        const bool isRunning = progress && progress->getData() == getStory(storyId);
        if (!GlobalData::instance()->deductMoney(cost, true))
            return false;
        // Stories count what the player spends: one that this has finished is gone, and the others have moved.
        StoryData* const story = isRunning ? getStory(storyId) : nullptr;
        if (isRunning && !story)
            return storyFinished = true;
        if (isRunning)
            progress->setData(story);
    }
    handler->setCollected(index, filled, total);
    saveFarmAction("purchase_story",
                   {{"story_id", storyId}, {"task_id", std::to_string(index)}, {"gifts_qty", std::to_string(gifts)}});
    // Comes last, so the listener sees the filled subtask. With noFinishCheck, storyFinished keeps
    // the caller's value and the caller must run the check itself, as useGifts does.
    if (progress && !noFinishCheck)
        storyFinished = m_listener->onTaskSkipped(progress->getData());
    return true;
}

void CTaskService::addTaskRewards(int storyId)
{
    const TaskData* const task = getStoryData(storyId);
    if (!task)
    {
        engine::reportAssertion(__FILE__, __func__, __LINE__, "no such story");
        return;
    }
    if (RewardsData* const rewards = task->rewardsData.get())
        rewards->addRewards();
}

bool CTaskService::getRewardId(int storyId, std::vector<int>& ids, const std::string& type, const std::string& kind)
{
    const TaskData* const task = getStoryData(storyId);
    if (task && task->rewardsData && !type.empty() && !kind.empty())
        for (const auto& [id, count] : task->rewardsData->getItems())
        {
            // An id that the store doesn't know is passed over. The result covers the whole list,
            // so pass an empty one to learn about this story alone.
            const StoreData* const item = GlobalData::instance()->getStoreData(id);
            if (item && item->getType() == type && item->getKind() == kind)
                ids.push_back(id);
        }
    return !ids.empty();
}

void CTaskService::signalTaskEvent(const char* action, const char* item, int count, const char* properties)
{
    getApp()->getEventCenter()->sigGameEvent(QMEvent(action, item, count, properties));
}
