#pragma once

#include "Engine/Base/Object.h"

#include <map>
#include <string>

class TaskData;

/// A running story and what is collected for its subtasks.
class StoryData
{
public:
    StoryData() = default;
    /// A fresh one, nothing collected.
    explicit StoryData(TaskData* task);

    const std::string& getId() const { return id; }
    /// By subtask index, from 1.
    int getCollected(int index) const;
    void copyStoryData(const StoryData& other);

    std::string id; ///< the story's number
    int order = 0;
    std::map<int, int> collected; ///< by subtask index
};

/// A running map-expansion story.
class ExpandStoryData : public StoryData
{
public:
    using StoryData::StoryData;

    /// Goes on to the next story of the chain. Null changes nothing.
    void toNext(const char* storyId);

    std::map<int, bool> skipped; ///< by subtask index, from 0
    int tileId = 0;              ///< the piece of land that a block story unlocks
};

/// A running story that unlocks the second farm.
class UnlockStoryData : public ExpandStoryData
{
public:
    using ExpandStoryData::ExpandStoryData;

    bool isStorySkip(int index);
    void setHistory(int index, bool isSkipped);

    bool finished = false;
};

/// A running story that belongs to an order.
class OrderStoryData : public StoryData
{
public:
    OrderStoryData();
    OrderStoryData(const OrderStoryData& other);
    OrderStoryData& operator=(const OrderStoryData& other);
    virtual ~OrderStoryData();

    virtual bool getOrderStoryCompleted() const { return m_orderStoryCompleted; }
    virtual void setOrderStoryCompleted(bool completed) { m_orderStoryCompleted = completed; }

    TaskData* getTaskData() const;
    /// Null changes nothing.
    void setTaskData(TaskData* task);

private:
    engine::Ref<TaskData> m_taskData;
    bool m_orderStoryCompleted = false;
};

/// Whether the first story has the smaller number.
bool greaterTaskData(const StoryData& first, const StoryData& second);
