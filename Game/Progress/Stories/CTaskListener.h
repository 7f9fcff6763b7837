#pragma once

#include "Engine/Base/Signal.h"
#include "Game/Progress/Stories/Story/StoryData.h"
#include "Game/Progress/Stories/TaskProgressData.h"

#include <set>
#include <span>
#include <string>
#include <vector>

class ISubTaskProgressHandler;
class SubTaskData;
class TaskData;
struct QMEvent;
struct TaskProgressInfo;

/// Counts game events towards the running stories, finishes them and starts those that follow.
class CTaskListener : public engine::has_slots
{
public:
    /// Connects itself, the achievements and the activities to the game's events, in this order.
    CTaskListener();
    ~CTaskListener() override;

    void onTaskProgress(const QMEvent& event);
    /// Counts towards one subtask, whose index begins at 1.
    void onTaskProgress(int storyId, int subTaskIndex, int count);
    /// Counts a story again after its progress was set. True when it is complete. The story may be null.
    bool onTaskSkipped(StoryData* story);
    /// Counts many collected products at once.
    void updateCollectTasks(const std::vector<TaskProgressInfo>& products);
    /// While set, single events don't count for stories.
    static void setUpdateProgressLater(bool later) { m_bUpdateProgressLater = later; }

    /// Adds the price of all that is missing. Without a price for one of them, it can't be skipped.
    bool isTaskCompleted(const StoryData& story, int& cost, bool& canSkip);

    void updateExpandTaskProgress(ExpandStoryData& story);
    /// Moves the chain of map expansions on, or that of blocks.
    void linkToNextExpandTask(bool block);

    /// What one event means to one subtask. True when the subtask is complete now.
    bool updateSubTaskProgress(ISubTaskProgressHandler* handler, SubTaskData* subTask, const QMEvent& event);

private:
    /// What one round of counting has brought.
    struct Round
    {
        struct Progress
        {
            int storyId;
            int subTaskIndex; ///< from 1
            int before;
            int after;
            std::string storyType;
        };

        std::span<const QMEvent> events;
        std::vector<int> finished;
        std::vector<StoryData> added;
        std::set<TaskProgressData> completed;
        std::vector<Progress> progressed;
        bool leavesMapMode = false; ///< a finished story puts the map back into its normal state
    };

    void updateCurrentTasks(Round& round);
    /// True when the story is complete now.
    bool updateTask(StoryData& story, Round& round);
    bool updateTaskProgress(StoryData& story, TaskData* task, const QMEvent& event, Round& round);
    void updateNextTasks(TaskData* finished, Round& round);
    /// Finishes and starts stories, and tells everyone.
    void updateStories(Round& round);

    static inline bool m_bUpdateProgressLater = false;
};

void addToListIfNotExist(std::vector<int>& list, int value);
