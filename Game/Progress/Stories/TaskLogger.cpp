/*
 * Listens on the "task" channel, prints the steps of stories and hands their records on to the
 * registered callbacks. broadcastCallback requires an action and a positive story id, then lets
 * follow do what the action needs; when follow returns false, the record goes no further. Numbers
 * arrive as texts and are parsed on use. follow also posts a notification for a completed story
 * and, while recording is on, remembers new ones for isNewTask.
 */
#include "Game/Progress/Stories/TaskLogger.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/NotificationCenter.h"
#include "Engine/Base/Values.h"
#include "Game/Common/Event/QMBroadcast.h"
#include "Library/Util/Lasting.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <initializer_list>
#include <string_view>

using engine::Dictionary;
using engine::String;

namespace
{
constexpr const char* taskChannel = "task";

/// Scripts are heard from the first frame on.
[[maybe_unused]] const TaskLogger& fromTheStart = TaskLogger::Instance();

/// Null for what is no text.
const char* textIn(const Dictionary& record, const char* key)
{
    const auto* const text = dynamic_cast<String*>(record.objectForKey(key));
    return text ? text->c_str() : nullptr;
}

int numberIn(const Dictionary& record, const char* key)
{
    const char* const text = textIn(record, key);
    // A missing text and one that isn't a number both give 0, so a check for ids of 0 or less
    // catches either.
    return text ? std::atoi(text) : 0;
}

bool hasTexts(const Dictionary& record, std::initializer_list<const char*> keys)
{
    return std::all_of(keys.begin(), keys.end(), [&](const char* key) { return textIn(record, key); });
}

/// How far a part of a story has come. False for an incomplete record.
bool tracePart(const Dictionary& record, const char* oldCount, const char* newCount, const char* targetCount,
               const char* actionType)
{
    // The checks come before the first output, so an incomplete record prints no half of a part. A
    // null actionType means that the step has none to show.
    const int part = numberIn(record, "sub_task_id");
    if (part <= 0 || !hasTexts(record, {oldCount, newCount, targetCount}) ||
        (actionType && !textIn(record, actionType)))
        return false;
    std::printf("sub_task_id : %d\n", part);
    if (actionType)
        std::printf("action_type : %s\n", textIn(record, actionType));
    const int target = numberIn(record, targetCount);
    // With the texts "2" for old, "3" for new and "5" for target this prints "progress : 2/5 ->
    // 3/5".
    std::printf("progress : %d/%d -> %d/%d\n", numberIn(record, oldCount), target, numberIn(record, newCount), target);
    return true;
}
}

TaskLogger& TaskLogger::Instance()
{
    static constinit Zentik::Lasting<TaskLogger> one;
    return *one;
}

TaskLogger::TaskLogger()
{
    using Listener = Callback2Method<TaskLogger, void, const std::string&, engine::Object*>;
    m_broadcast = QMBroadcast::Instance()->regCallback(taskChannel, new Listener(this, &TaskLogger::broadcastCallback));
}

TaskLogger::~TaskLogger()
{
    QMBroadcast::Instance()->unregCallback(taskChannel, m_broadcast);
}

TaskLogCallback* TaskLogger::regCallback(TaskLogCallback* callback)
{
    if (callback)
        m_callbacks.emplace_back(callback);
    return callback;
}

void TaskLogger::unregCallback(TaskLogCallback* callback)
{
    // Matches by address, so a null or unknown callback removes nothing.
    std::erase_if(m_callbacks, [callback](const auto& one) { return one.Ptr() == callback; });
}

void TaskLogger::recordNewTasks(bool on)
{
    m_isRecording = on;
    m_newTasks.clear();
}

bool TaskLogger::isNewTask(int storyId) const
{
    return m_newTasks.contains(storyId);
}

void TaskLogger::broadcastCallback(const std::string& channel, engine::Object* object)
{
    auto* const record = dynamic_cast<Dictionary*>(object);
    if (channel != taskChannel || !record)
        return;
    const char* const action = textIn(*record, "action");
    const int storyId = numberIn(*record, "task_id");
    if (!action || storyId <= 0)
        return;
    std::printf("TaskLogger : %s %d\n", action, storyId);
    if (!follow(action, storyId, *record))
        return;

    // A callback may take out others, which then must not be called any more.
    const std::vector<RCIPtr<TaskLogCallback>> callbacks = m_callbacks;
    // Loops over the copy, because a callback that changes m_callbacks would invalidate iterators
    // into it. One that is added meanwhile gets its first call with the next record.
    for (const auto& callback : callbacks)
        if (std::any_of(m_callbacks.begin(), m_callbacks.end(),
                        [&](const auto& one) { return one.Ptr() == callback.Ptr(); }))
            callback->Invoke(record);
}

bool TaskLogger::follow(std::string_view action, int storyId, const Dictionary& record)
{
    if (action == "sub_task_progress")
        return tracePart(record, "sub_task_old_count", "sub_task_new_count", "sub_task_target_count", "action_type");
    if (action == "sub_task_skip" || action == "sub_task_complete")
        return tracePart(record, "task_old_count", "task_new_count", "task_target_count", nullptr);
    // The story id travels as text. The record itself still goes on to the callbacks, through the
    // return below.
    if (action == "task_complete")
        engine::NotificationCenter::instance()->post("task_complete", String::create(std::to_string(storyId)));
    // An action without a rule in this method passes too, so callbacks can receive steps that this
    // class doesn't know.
    if (action != "task_new")
        return true;

    if (!hasTexts(record, {"prev_task_id"}))
        return false;
    std::printf("prev_task_id : %d\n", numberIn(record, "prev_task_id"));
    if (m_isRecording)
        m_newTasks.insert(storyId);
    return true;
}
