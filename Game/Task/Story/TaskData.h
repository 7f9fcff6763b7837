#pragma once

#include "Framework/DataBase.h"
#include "Game/Task/Reward/RewardsData.h"
#include "Game/Task/Story/SubTaskData.h"

#include <vector>

/// A link to a story that follows.
class NextTaskData : public DataBase
{
public:
    using DataBase::DataBase;

    int getId() const;
    void setId(int id);
};

/// The texts that are shown when a story is completed.
class ResultsData : public DataBase
{
public:
    using DataBase::DataBase;

    const char* getTitle() const;
    void setTitle(const char* title);
    const char* getDescription() const;
    void setDescription(const char* description);
};

/// What a map-expansion story costs and how far the map grows.
class ExpandData : public DataBase
{
public:
    using DataBase::DataBase;

    int getIdExpandTo() const;
    int getCoins() const;
    /// The barn product that the expansion costs; getItemCount() then tells how many.
    int getItemId();
    int getItemCount() const { return m_itemCount; }
    /// The step by which the map grows, at least 1.
    int getSize() const;

private:
    int m_itemCount = 0;
};

/// One story of a task chain, as the configuration defines it.
class TaskData : public DataBase
{
public:
    explicit TaskData(int capacity = -1);

    int getId() const;
    void setId(int id);
    const char* getTitle() const;
    void setTitle(const char* title);
    const char* getDescription() const;
    void setDescription(const char* description);
    const char* getHint() const;
    void setHint(const char* hint);
    const char* getFeedUrl() const;
    void setFeedUrl(const char* url);
    const char* getStoryType() const;
    void setStoryType(const char* type);
    /// Null when there is none.
    const char* getOpengraphDesc() const;
    /// Its place among the running stories; the highest comes first.
    int getStoryOrder() const;
    int getNPC() const;
    void setNPC(int npc);
    /// The farms where it shows; 0 or less is all of them.
    int getSceneMask() const;
    int getUnlockLevel() const;

    bool isTimeMachineStory() const;
    bool isStarrySkyStory() const;
    bool isActivityStory() const;

    /// Whether it counts progress now.
    bool isActivated() const;
    void setActivated(bool activated);

    /// By position from 0, or null.
    SubTaskData* getSubTaskData(unsigned index) const;
    unsigned getSubTaskDataCount() const { return static_cast<unsigned>(subTaskList.size()); }

    /// Null for a story that doesn't expand the map.
    ExpandData* getExpandData() const;
    bool isExpandStory() const { return getExpandData(); }

    std::vector<engine::Ref<SubTaskData>> subTaskList; ///< by their ids
    std::vector<engine::Ref<NextTaskData>> nextTaskList;
    engine::Ref<RewardsData> rewardsData;        ///< may be null, as the others
    engine::Ref<RewardsData> specialRewardsData; ///< ends a phase of a mission
    engine::Ref<ResultsData> resultsData;
};
