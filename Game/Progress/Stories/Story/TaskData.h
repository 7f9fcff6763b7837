#pragma once

#include "Framework/DataBase.h"
#include "Game/Progress/Stories/Reward/RewardsData.h"
#include "Game/Progress/Stories/Story/SubTaskData.h"

#include <vector>

/// A link to a story that follows.
class NextTaskData : public DataBase
{
public:
    using DataBase::DataBase;

    int getId() const { return getIntValue("id"); }
    void setId(int id) { setIntValue("id", id); }
};

/// The texts that are shown when a story is completed.
class ResultsData : public DataBase
{
public:
    using DataBase::DataBase;

    const char* getTitle() const { return getStringValue("title"); }
    void setTitle(const char* title) { setStringValue("title", title); }
    const char* getDescription() const { return getStringValue("description"); }
    void setDescription(const char* description) { setStringValue("description", description); }
};

/// What a map-expansion story costs and how far the map grows.
class ExpandData : public DataBase
{
public:
    using DataBase::DataBase;

    int getIdExpandTo() const { return getIntValue("expand_to"); }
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

    int getId() const { return getIntValue("id"); }
    void setId(int id) { setIntValue("id", id); }
    const char* getTitle() const { return getStringValue("title"); }
    void setTitle(const char* title) { setStringValue("title", title); }
    const char* getDescription() const { return getStringValue("description"); }
    void setDescription(const char* description) { setStringValue("description", description); }
    const char* getHint() const { return getStringValue("hint"); }
    void setHint(const char* hint) { setStringValue("hint", hint); }
    const char* getFeedUrl() const { return getStringValue("feed_url"); }
    void setFeedUrl(const char* url) { setStringValue("feed_url", url); }
    const char* getStoryType() const { return getStringValue("story_type"); }
    void setStoryType(const char* type) { setStringValue("story_type", type); }
    /// Null when there is none.
    const char* getOpengraphDesc() const { return getPropertyByName("opengraph_des"); }
    /// Its place among the running stories; the highest comes first.
    int getStoryOrder() const { return getIntValue("left_mission_order"); }
    int getNPC() const { return getIntValue("npc"); }
    void setNPC(int npc) { setIntValue("npc", npc); }
    /// The farms where it shows; 0 or less is all of them.
    int getSceneMask() const { return getIntValue("scene"); }
    int getUnlockLevel() const { return getIntValue("unlock_level"); }

    bool isTimeMachineStory() const;
    bool isStarrySkyStory() const;
    bool isActivityStory() const;

    /// Whether it counts progress now.
    bool isActivated() const;
    void setActivated(bool activated) { setBoolValue("activated_current", activated); }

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
