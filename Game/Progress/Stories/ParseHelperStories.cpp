/*
 * Builds the stories' definitions from the configuration, reads the player's progress in them and
 * adds the texts of the chosen language. parseTaskData makes a TaskData for each usable story: the
 * attributes come first, then subtasks, next stories, rewards, results and the expand data. While
 * updates are incremental, most of these records are also filed in the task under the document's
 * own nesting. mergeStoryLang works on the finished stories in the service and relies on their
 * subtasks being sorted.
 */
#include "Game/Session/WebService/InitData/ParseHelper.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/WebService/CWebContext.h"
#include "Library/Debugging/Logging.h"

#include <algorithm>
#include <cstdlib>
#include <string>

using engine::Dictionary;
using engine::Ref;
using engine::String;
using Zentik::DataElements;
using Zentik::DataMembers;
using Zentik::getMember;
using Zentik::IDataObject;
using Zentik::isDictionary;

namespace
{
/// While the configuration comes as differences, a story also keeps its records as they are nested in its document:
/// there the next difference finds them. A section's dictionary of the story, made when it is missing; null otherwise.
Dictionary* getMirror(TaskData* task, const char* section)
{
    if (!getApp()->getWebContext()->getIncrementUpdating())
        return nullptr;
    if (!task->getCCDict(section))
        task->setObject(Dictionary::create(), section);
    return task->getCCDict(section);
}

/// The list within the section, likewise, for a document that has it.
Dictionary* getMirror(TaskData* task, const char* section, const char* name, IDataObject* list)
{
    // A list that is no dictionary gets no mirror, and the null result makes mirrorRecord do
    // nothing, so callers needn't ask for the mode again.
    Dictionary* const mirror = isDictionary(list) ? getMirror(task, section) : nullptr;
    if (!mirror)
        return nullptr;
    Dictionary* const records = Dictionary::create();
    // Replaces an earlier list of that name. The records are added afterwards through the returned
    // pointer.
    mirror->setObject(records, name);
    return records;
}

void mirrorRecord(Dictionary* mirror, const char* key, DataBase* record)
{
    if (!mirror)
        return;
    // Repeats the document's nesting, where a record's values lie one level below its key, under
    // "attributes".
    Dictionary* const entry = Dictionary::create();
    entry->setObject(record, "attributes");
    mirror->setObject(entry, key);
}

/// A new record with the document's values.
template <class Record> Ref<Record> makeRecord(IDataObject* values)
{
    // Without values the result is an empty record, not null.
    const auto record = Ref<Record>::adopt(new Record(values ? values->dictSize() : 0));
    for (const auto [key, value] : DataMembers(values))
        ParseHelper::parseProperties(record.get(), key, value);
    return record;
}

/// The text, or an empty one for everything else.
const char* getText(const Dictionary& texts, const std::string& key)
{
    // The returned pointer belongs to the String in the dictionary, so it is good only while that
    // entry lives.
    const auto* const text = dynamic_cast<String*>(texts.objectForKey(key));
    return text ? text->c_str() : "";
}

// A text that the language lacks becomes empty and replaces what the story had. Only the special
// reward's description is left alone when missing.
void mergeTexts(TaskData& task, const Dictionary& texts)
{
    task.setTitle(getText(texts, "title"));
    task.setStringValue("des_button", getText(texts, "des_button"));
    task.setDescription(getText(texts, "description"));
    task.setStringValue("opengraph_des", getText(texts, "opengraph_des"));
    task.setHint(getText(texts, "hint"));

    // Texts go by position, not by id: with subtasks 3, 5 and 7 in the list, "text1" belongs to 3
    // and "text3" to 7.
    int number = 0;
    for (const auto& subTask : task.subTaskList)
        subTask->setText(getText(texts, "text" + std::to_string(++number)));

    // A story whose document had no results still needs a record to hold their texts.
    if (!task.resultsData)
        task.resultsData = Ref<ResultsData>::adopt(new ResultsData);
    task.resultsData->setTitle(getText(texts, "results_title"));
    task.resultsData->setDescription(getText(texts, "results_description"));

    if (!texts.objectForKey("special_reward_description"))
        return;
    if (!task.specialRewardsData)
        task.specialRewardsData = Ref<RewardsData>::adopt(new RewardsData);
    task.specialRewardsData->setStringValue("description", getText(texts, "special_reward_description"));
}
}

// Definitions

void ParseHelper::parseTaskData(IDataObject* document, Dictionary* stories)
{
    // A story that fails to parse is left out, and the others are still read.
    for (const auto [id, story] : DataMembers(document))
        if (TaskData* const task = parseOneTask(id, story))
            stories->setObject(task, id);
}

TaskData* ParseHelper::parseOneTask(const char* storyId, IDataObject* story)
{
    // A story without attributes of their own has them beside its lists.
    IDataObject* attributes = getMember(story, "attributes");
    // In this case all members of the story, its lists included, pass through parseProperties as
    // attributes.
    if (!attributes)
        attributes = story;
    constexpr int furtherFields = 10;
    TaskData* const task =
        engine::autoreleased(new TaskData(2 * (attributes ? attributes->dictSize() : 0) + furtherFields));
    // Attributes go first because the subtasks copy the story's id from the task. A story that is
    // no dictionary ends here, before the lists are asked for.
    if (!parseTaskAttributes(attributes, task))
    {
        getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogError, LogCategory::TaskService,
                                                     "Failed to parse story %s attributes", storyId);
        return nullptr;
    }
    parseTaskTasks(story->getObject("tasks"), task);
    parseTaskNexts(story->getObject("nexts"), task);
    parseTaskRewards(story->getObject("rewards"), task);
    parseTaskResults(story->getObject("results"), task);
    parseTaskExpandData(story->getObject("expand"), task);
    return task;
}

bool ParseHelper::parseTaskAttributes(IDataObject* attributes, TaskData* task)
{
    for (const auto [key, value] : DataMembers(attributes))
        parseProperties(task, key, value);
    return isDictionary(attributes);
}

void ParseHelper::parseTaskTasks(IDataObject* tasks, TaskData* task)
{
    IDataObject* const list = getMember(tasks, "task");
    Dictionary* const mirror = getMirror(task, "tasks", "task", list);
    for (const auto [key, element] : DataMembers(list))
    {
        IDataObject* const attributes = element->getObject("attributes");
        if (!isDictionary(attributes))
            continue;
        const auto subTask = makeRecord<SubTaskData>(attributes);
        subTask->setStoryId(task->getId());
        task->subTaskList.push_back(subTask);
        mirrorRecord(mirror, key, subTask.get());
    }
    // The document's order needn't follow the ids, but mergeTexts counts on it. Subtasks with
    // equal ids keep the document's order.
    std::stable_sort(task->subTaskList.begin(), task->subTaskList.end(),
                     [](const auto& first, const auto& second) { return subTaskIdLess(first.get(), second.get()); });
}

void ParseHelper::parseTaskNexts(IDataObject* nexts, TaskData* task)
{
    if (!nexts)
        return;
    IDataObject* const list = nexts->getObject("next");
    Dictionary* const mirror = getMirror(task, "nexts", "next", list);
    for (const auto [key, element] : DataMembers(list))
    {
        const auto next = Ref<NextTaskData>::adopt(new NextTaskData(0));
        parseProperties(next.get(), "id", getMember(element->getObject("attributes"), "id"));
        task->nextTaskList.push_back(next);
        mirrorRecord(mirror, key, next.get());
    }
    // A missing key leaves the task's value unset, which differs from storing false.
    if (!nexts->hasKey("show_next"))
        return;
    task->setBoolValue("show_next", nexts->tryGetBool("show_next"));
    // The mirror above is the inner list; the flag belongs one level higher, beside "next". That
    // section exists whenever the inner mirror does. It is kept as a number in text form, such as
    // "1".
    if (mirror)
        getMirror(task, "nexts")
            ->setObject(String::createWithFormat("%d", nexts->tryGetInt32("show_next", 0)), "show_next");
}

void ParseHelper::parseTaskRewards(IDataObject* rewards, TaskData* task)
{
    if (!rewards)
        return;
    IDataObject* const list = rewards->getObject("reward");
    Dictionary* const mirror = getMirror(task, "rewards", "reward", list);
    for (const auto [key, element] : DataMembers(list))
    {
        // With several rewards the last one read stays in rewardsData, while the mirror has them
        // all under their keys.
        task->rewardsData = makeRecord<RewardsData>(element->getObject("attributes"));
        mirrorRecord(mirror, key, task->rewardsData.get());
    }
    IDataObject* const special = getMember(rewards->getObject("special_reward"), "attributes");
    if (!special)
        return;
    task->specialRewardsData = makeRecord<RewardsData>(special);
    // Filed beside the "reward" list, not in it, as in the document.
    if (mirror)
        mirrorRecord(getMirror(task, "rewards"), "special_reward", task->specialRewardsData.get());
}

void ParseHelper::parseTaskResults(IDataObject* results, TaskData* task)
{
    IDataObject* const attributes = getMember(results, "attributes");
    if (!isDictionary(attributes))
        return;
    task->resultsData = makeRecord<ResultsData>(attributes);
    // Results have no list, so the attributes lie directly in the section.
    if (Dictionary* const mirror = getMirror(task, "results"))
        mirror->setObject(task->resultsData.get(), "attributes");
}

void ParseHelper::parseTaskExpandData(IDataObject* expand, TaskData* task)
{
    // Unlike the other parts, this is stored in the task's dictionary in either mode, and its
    // values have no "attributes" level.
    if (isDictionary(expand))
        task->setObject(makeRecord<ExpandData>(expand).get(), "expand");
}

bool ParseHelper::subTaskIdLess(const SubTaskData* first, const SubTaskData* second)
{
    return first->getId() < second->getId();
}

// Progress

void ParseHelper::fillStoryData(StoryData& progress, IDataObject* document)
{
    // The keys are subtask ids as text, so "12" fills entry 12. Counts for subtasks that the
    // document doesn't name stay as they were.
    for (const auto [subTask, count] : DataMembers(document))
        progress.collected[std::atoi(subTask)] = count->tryGetInt32();
}

void ParseHelper::fillUnlockStoryData(UnlockStoryData& progress, IDataObject* document)
{
    fillStoryData(progress, document);
    // The list holds ids of skipped subtasks: 2 and 5 in it mark entries 2 and 5.
    for (IDataObject* const step : DataElements(getMember(document, "skip_data")))
        progress.skipped[step->tryGetInt32()] = true;
    progress.finished = false;
}

// Texts

void ParseHelper::mergeStoryLang()
{
    CTaskService* const service = CTaskService::instance();
    Dictionary* const stories = service->getStoryDict();
    Dictionary* const texts = service->getStoryLangDict();
    // If either is missing, the texts are not cleared, so a later call can still merge them.
    if (!stories || !texts)
        return;
    for (const auto& [id, story] : *stories)
    {
        auto* const task = dynamic_cast<TaskData*>(story.get());
        const auto* const ownTexts = dynamic_cast<Dictionary*>(texts->objectForKey(id));
        if (task && ownTexts)
            mergeTexts(*task, *ownTexts);
    }
    // Must come after the loop, which reads its texts from this dictionary.
    service->clearStoryLangDict();
}
