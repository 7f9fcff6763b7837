#pragma once

/// A subtask that one event completed. A set of them holds one for each story.
struct TaskProgressData
{
    int storyId = 0;
    int subTaskIndex = 0; ///< from 0

    bool operator<(const TaskProgressData& other) const { return storyId < other.storyId; }
};
