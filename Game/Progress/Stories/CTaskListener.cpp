/*
 * Turns game events into story progress, finishes completed stories and starts their successors.
 * An event passes through two phases that share a Round: updateCurrentTasks() counts it for the
 * running stories and gathers progress, finished and added stories, then updateStories() tells
 * listeners and changes the running list. This order keeps listeners from changing stories while
 * they are being counted. Skipped stories and collected products go through updateStories() with a
 * Round of their own, while expand stories are counted without one.
 */
#include "Game/Progress/Stories/CTaskListener.h"

#include "Engine/Platform/Log.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Daily/Activities/CActivityContext.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/CropHarvester/TaskProgressInfo.h"
#include "Game/Progress/Awards/CAchievementController.h"
#include "Game/Progress/Stories/CStoryDataSubTaskProgressHandler.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Mission/CTLMissionController.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Session/Application/GameApplication.h"

#include <algorithm>
#include <cstdlib>
#include <deque>
#include <string_view>

namespace
{
constexpr int normalMapState = 0;

CTLMissionContext* missions()
{
    return controllers()->getTLMissionController()->getContext();
}

/// Stories that something else finishes: the missions behind their own button, and the way to the second farm.
bool isFinishedElsewhere(const TaskData& task)
{
    return std::string_view(task.getStoryType()) == "unlock_sf" || missions()->isCollectStory(task.getId());
}

void tellTodoList()
{
    if (!getApp()->isOnLoading())
        CLuaHelper::executeGlobalFunction("mission_panel/controller.lua", "checkTodoProgress", {"story"});
}

/// Queues what the scripts of the time machine let follow. False when the story's own links don't count.
bool queueTimeMachineStory(const TaskData& finished, std::deque<int>& queue)
{
    // True lets the story's own links count: for stories outside the time machine, or when scripts
    // or the feature are off.
    if (!finished.isTimeMachineStory() || !getApp()->getLuaService()->getEnabled() ||
        !getApp()->getFeatureManager()->getFeature("time_machine"))
        return true;
    CLuaHelper::Values results;
    // The script gives a flag and the next story's id. With true and 57, story 57 is queued and
    // the story's own links are ignored; with true and 0 nothing is queued from the answer; with
    // false the own links count.
    const bool isKnown = CLuaHelper::executeGlobalFunction("time_machine/controller.lua", "time_machine_taskCompleted",
                                                           {finished.getId()}, results, 2) &&
                         CLuaHelper::getBoolValue(results[0]);
    const int next = isKnown ? CLuaHelper::getIntValue(results[1]) : 0;
    if (next > 0)
        queue.push_back(next);
    std::vector<StoryData> limited;
    missions()->limitedStorys(limited);
    // The first limited story steps in only when the script's answer has queued nothing.
    if (queue.empty() && !limited.empty())
        queue.push_back(std::atoi(limited.front().id.c_str()));
    return !isKnown;
}
}

CTaskListener::CTaskListener()
{
    auto& event = getApp()->getEventCenter()->sigGameEvent;
    // The cast picks the overload that takes an event, as onTaskProgress() also exists with three
    // numbers.
    event.connect(this, static_cast<void (CTaskListener::*)(const QMEvent&)>(&CTaskListener::onTaskProgress));
    event.connect(controllers()->getAchievementController(), &CAchievementController::onAchievementUpdate);
    event.connect(controllers()->getActivityContext(), &CActivityContext::onActivityTaskProgress);
}

CTaskListener::~CTaskListener() = default;

void CTaskListener::onTaskProgress(const QMEvent& event)
{
    // A story that ended while the own farm loads would tell nobody, and so pay nothing. The farm asks again once it
    // shows. Other farms load in the game: visiting one is an event itself.
    if (m_bUpdateProgressLater || (getApp()->isOnLoading() && GlobalData::instance()->isMyFarm()))
        return;
    Round round{.events = {&event, 1}};
    updateCurrentTasks(round);
    updateStories(round);
    getApp()->getLuaService()->executeOnTaskProgress(event);
    tellTodoList();
}

void CTaskListener::onTaskProgress(int storyId, int subTaskIndex, int count)
{
    const TaskData* const task = CTaskService::instance()->getStoryData(storyId);
    // Subtask numbers start at 1 here but positions at 0, so number 3 reads position 2.
    const SubTaskData* const subTask = task ? task->getSubTaskData(static_cast<unsigned>(subTaskIndex - 1)) : nullptr;
    if (!subTask)
        return engine::logLine(engine::LogLevel::Error, "Task", "Story %d has no subtask %d", storyId, subTaskIndex);
    // The subtask's own action, filter and properties make up an ordinary event, so other running
    // stories that wait for the same thing may count it too.
    if (task->isActivated())
        onTaskProgress(QMEvent(subTask->getAction(), subTask->getFilter(), count, subTask->getProperties()));
}

bool CTaskListener::onTaskSkipped(StoryData* story)
{
    if (!story)
        return false;
    // Listeners of the signal below may remove the story, so its id is kept as a copy.
    const std::string id = story->id;
    const QMEvent empty;
    Round round{.events = {&empty, 1}};
    const bool isComplete = updateTask(*story, round);
    // Without this, updateStories() would send sigSubTaskCompleted for the skipped story's
    // subtasks. Progress, finished and added stories stay in the round.
    round.completed.clear();
    getApp()->getEventCenter()->sigTaskSkipped(id.c_str());
    updateStories(round);
    tellTodoList();
    return isComplete;
}

void CTaskListener::updateCollectTasks(const std::vector<TaskProgressInfo>& products)
{
    std::vector<QMEvent> events;
    for (const TaskProgressInfo& product : products)
    {
        events.emplace_back("collect_product", product.itemId, product.count, product.properties.c_str());
        getApp()->getLuaService()->executeOnTaskProgress(events.back());
    }
    tellTodoList();
    // Made only after the vector is full: the round refers to the events without owning them, and
    // growth would move them. The flag makes updateStories() leave the map mode even if no story
    // finishes.
    Round round{.events = events, .leavesMapMode = true};
    updateCurrentTasks(round);
    updateStories(round);
}

bool CTaskListener::isTaskCompleted(const StoryData& story, int& cost, bool& canSkip)
{
    canSkip = true;
    const TaskData* const task = CTaskService::instance()->getStoryData(story.id);
    if (!task)
        return false;
    bool isComplete = true;
    for (const auto& subTask : task->subTaskList)
    {
        if (story.getCollected(subTask->getId()) >= subTask->getTotal())
            continue;
        isComplete = false;
        // Prices are added to what the caller passed in; nothing is reset. Open subtasks priced 5
        // and 0 add 5 and make canSkip false, because a single price below 1 rules skipping out.
        cost += subTask->getSpendRp();
        canSkip = canSkip && subTask->getSpendRp() >= 1;
    }
    return isComplete;
}

void CTaskListener::updateExpandTaskProgress(ExpandStoryData& story)
{
    const TaskData* const task = CTaskService::instance()->getStoryData(story.id);
    if (!task || !task->isActivated())
        return;
    CStoryDataSubTaskProgressHandler progress(&story);
    for (unsigned i = 0; i < task->getSubTaskDataCount(); i++)
    {
        // A position without an entry counts as not skipped, and find() avoids creating one.
        const auto skipped = story.skipped.find(static_cast<int>(i));
        if (skipped == story.skipped.end() || !skipped->second)
            updateSubTaskProgress(&progress, task->getSubTaskData(i), QMEvent());
    }
}

void CTaskListener::linkToNextExpandTask(bool block)
{
    CTaskService* const service = CTaskService::instance();
    ExpandStoryData& story = block ? service->getCurrExpandBlockStory() : service->getCurrExpandStory();
    const TaskData* const task = service->getStoryData(story.id);
    // Only the first successor is followed, and an empty id marks the end. The temporary string
    // lives until toNext() returns.
    if (task)
        story.toNext(task->nextTaskList.empty() ? "" : std::to_string(task->nextTaskList.front()->getId()).c_str());
}

void CTaskListener::updateCurrentTasks(Round& round)
{
    CTaskService* const service = CTaskService::instance();
    // Scripts that hear of a finished story may start and remove others.
    std::vector<std::string> running;
    for (const StoryData& story : service->getCurrStories())
        running.push_back(story.id);
    // The story is looked up again by its id, since one removed in the meantime would leave a
    // stale pointer; null is passed over.
    for (const std::string& id : running)
        if (StoryData* const story = missions()->canDoTaskProgress(id) ? service->getStory(id) : nullptr)
            updateTask(*story, round);

    // The way to the second farm ends with the player's journey there, not with its last subtask.
    const std::vector<int> finished = round.finished;
    for (UnlockStoryData& story : service->getSFUnlockStory())
        if (missions()->canDoTaskProgress(story.id))
            updateTask(story, round);
    // Only the finished list goes back. Progress, completed subtasks and added successors from
    // these stories stay in the round.
    round.finished = finished;
}

bool CTaskListener::updateTask(StoryData& story, Round& round)
{
    TaskData* const task = CTaskService::instance()->getStoryData(story.id);
    if (!task)
        return false;
    // any_of() stops at the event that completes the story: if the second of three does, the third
    // isn't counted for this story.
    const bool isComplete =
        std::any_of(round.events.begin(), round.events.end(),
                    [&](const QMEvent& event) { return updateTaskProgress(story, task, event, round); });
    if (!isComplete)
        return false;
    addToListIfNotExist(round.finished, task->getId());
    updateNextTasks(task, round);
    round.leavesMapMode = round.leavesMapMode || !isFinishedElsewhere(*task);
    return true;
}

bool CTaskListener::updateTaskProgress(StoryData& story, TaskData* task, const QMEvent& event, Round& round)
{
    if (event.item == "continues_login_days" || !task->isActivated())
        return false;
    CStoryDataSubTaskProgressHandler progress(&story);
    // Stays true when no subtask is open, also for an empty list. The loop goes on after an open
    // subtask, because the others must see the event as well.
    bool isComplete = true;
    // Counts are kept from 1, but round.completed takes positions from 0: the first subtask is
    // stored and reported as progress under 1, and as completed under 0.
    int index = 0;
    for (const auto& subTask : task->subTaskList)
    {
        index++;
        // Adding 0 only asks whether the total is already reached, and caps a count above it.
        // Subtasks done earlier are thus not reported again.
        if (progress.addCollected(index, 0, subTask->getTotal()))
            continue;
        const int before = progress.getCollected(index);
        if (updateSubTaskProgress(&progress, subTask.get(), event))
            round.completed.insert({task->getId(), index - 1});
        else
            isComplete = false;
        const int after = progress.getCollected(index);
        if (after > before)
            round.progressed.push_back({task->getId(), index, before, after, task->getStoryType()});
    }
    return isComplete;
}

void CTaskListener::updateNextTasks(TaskData* finished, Round& round)
{
    std::deque<int> queue;
    const auto addNext = [&](const TaskData& task)
    {
        for (const auto& next : task.nextTaskList)
            if (next->getId() > 0)
                queue.push_back(next->getId());
    };
    if (queueTimeMachineStory(*finished, queue))
        addNext(*finished);

    std::set<int> visited; // Links may run in a circle.
    for (; !queue.empty(); queue.pop_front())
    {
        const int id = queue.front();
        TaskData* const task = CTaskService::instance()->getStoryData(id);
        if (!task)
            engine::logLine(engine::LogLevel::Error, "Task", "Story %d leads to %d, which doesn't exist",
                            finished->getId(), id);
        if (!task || !visited.insert(id).second)
            continue;
        StoryData story;
        story.id = std::to_string(id);
        task->setActivated(true);
        // A round of its own keeps this check apart. Only its progress is copied over, so subtasks
        // found complete here aren't signalled as completed.
        Round first;
        // An empty event tests what holds already. In a chain A, B, C where B is complete at once,
        // B joins the finished stories without having run, and C is added with the counts made
        // here.
        if (updateTaskProgress(story, task, QMEvent(), first))
        {
            addToListIfNotExist(round.finished, id);
            addNext(*task);
        }
        else
            round.added.push_back(story);
        round.progressed.insert(round.progressed.end(), first.progressed.begin(), first.progressed.end());
    }
}

void CTaskListener::updateStories(Round& round)
{
    CTaskService* const service = CTaskService::instance();
    CQMEventCenter* const events = getApp()->getEventCenter();

    // Listeners may change the running stories, so they hear of it only now that all are counted.
    for (const Round::Progress& progress : round.progressed)
        getApp()->getLuaService()->executeOnSubTaskProgressed(progress.storyId, progress.subTaskIndex, progress.before,
                                                              progress.after, progress.storyType);
    if (round.leavesMapMode && !isEditingLayout())
        events->sigMapStateChanged(normalMapState);
    if (!round.completed.empty())
        events->sigSubTaskCompleted(round.completed);

    // These stories leave the finished list only now, after their progress has been told.
    // Successors gathered from them stay in round.added.
    std::erase_if(round.finished,
                  [&](int id)
                  {
                      const TaskData* const task = service->getStoryData(id);
                      return !task || isFinishedElsewhere(*task);
                  });
    for (const int id : round.finished)
    {
        service->requestFinishTask(id);
        std::vector<StoryData>& running = service->getCurrStories();
        const auto story = std::find_if(running.begin(), running.end(), CStoryPredicate(id));
        // A successor that was complete at once isn't among the running stories and counts no
        // achievement here, yet the calls before and after this block still run for it.
        if (story != running.end())
        {
            running.erase(story);
            controllers()->getAchievementController()->onAchievementUpdate(QMEvent("finish_task", "mission"));
        }
        missions()->onTaskFinished(id);
    }

    std::vector<int> added;
    for (const StoryData& story : round.added)
    {
        const int id = std::atoi(story.id.c_str());
        if (!service->isTaskFinished(id))
            continue; // It runs already: a story that ends elsewhere names its successors with every event.
        service->pushStoryBack(story);
        added.push_back(id);
    }
    // One signal carries both lists, and it goes out after the running stories are up to date.
    // Without changes there is none.
    if (!round.finished.empty() || !added.empty())
        events->sigTaskChanged(round.finished, added);
}

// Leaves the list alone when the value is there already and otherwise appends it, so
// updateStories() doesn't finish the same story twice in a round.
void addToListIfNotExist(std::vector<int>& list, int value)
{
    if (std::find(list.begin(), list.end(), value) == list.end())
        list.push_back(value);
}
