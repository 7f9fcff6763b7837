/*
 * Broadcasts task records the way scripts do and checks which of them reach a selector's log and
 * when a story counts as new. Each pair of texts becomes one dictionary entry, so ids and counts
 * travel as text too. The first test reads a selector that has named its actions; the second asks
 * the shared logger, whose recording must be switched on before a story is remembered.
 */
#include "Game/Progress/Stories/TaskLogger.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Game/Common/Event/QMBroadcast.h"
#include "Game/Progress/Stories/TaskLogSelector.h"

#include <gtest/gtest.h>

#include <utility>
#include <vector>

using engine::Dictionary;
using engine::String;

namespace
{
using Texts = std::vector<std::pair<const char*, const char*>>;

/// As scripts do it.
void broadcast(const Texts& texts)
{
    Dictionary* const record = Dictionary::create();
    for (const auto& [key, text] : texts)
        record->setObject(String::create(text), key);
    QMBroadcast::Instance()->send("task", record);
}
}

TEST(TaskLogger, HandsCompleteRecordsToThoseWhoWantThem)
{
    const engine::AutoreleasePool pool;
    TaskLogSelector selector;
    for (const char* const action : {"task_complete", "task_new", "sub_task_progress", "sub_task_skip", "other"})
        selector.addFilter(action);
    // A second selector for "other" comes and goes here; the first case still expects such a
    // record to arrive.
    TaskLogSelector().addFilter("other");
    // A wanted action is not enough: a task_id of 0 or none at all keeps a record out, and
    // task_new also needs its prev_task_id.
    const struct
    {
        Texts record;
        bool isHeard;
    } cases[] = {
        {{{"action", "other"}, {"task_id", "7"}}, true},
        {{{"action", "other"}, {"task_id", "0"}}, false},
        {{{"action", "other"}}, false},
        {{{"action", "unwanted"}, {"task_id", "7"}}, false},
        {{{"action", "task_new"}, {"task_id", "7"}}, false},
        {{{"action", "task_new"}, {"task_id", "7"}, {"prev_task_id", "6"}}, true},
        {{{"action", "sub_task_skip"},
          {"task_id", "7"},
          {"sub_task_id", "1"},
          {"task_old_count", "0"},
          {"task_new_count", "1"},
          {"task_target_count", "3"}},
         true},
        {{{"action", "sub_task_progress"},
          {"task_id", "7"},
          {"sub_task_id", "-5"},
          {"action_type", "harvest"},
          {"sub_task_old_count", "0"},
          {"sub_task_new_count", "1"},
          {"sub_task_target_count", "3"}},
         false},
    };
    // The log is not emptied between the cases, so this is a running total: 1 after the first five
    // records, 2 after the sixth, 3 after the last two.
    int heard = 0;
    for (const auto& [record, isHeard] : cases)
    {
        broadcast(record);
        heard += isHeard;
        EXPECT_EQ(selector.getLog()->count(), heard) << record.size() << " texts of " << record.front().second;
    }
}

TEST(TaskLogger, RemembersNewStoriesWhileItRecords)
{
    const engine::AutoreleasePool pool;
    TaskLogger& logger = TaskLogger::Instance();
    const Texts story = {{"action", "task_new"}, {"task_id", "8"}, {"prev_task_id", "7"}};
    broadcast(story);
    EXPECT_FALSE(logger.isNewTask(8));
    logger.recordNewTasks(true);
    broadcast(story);
    EXPECT_TRUE(logger.isNewTask(8));
    // Switching the recording off also forgets story 8.
    logger.recordNewTasks(false);
    EXPECT_FALSE(logger.isNewTask(8));
}
