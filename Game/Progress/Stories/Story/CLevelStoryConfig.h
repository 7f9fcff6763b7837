#pragma once

#include "Engine/Base/Array.h"
#include "Engine/Base/Object.h"
#include "Engine/Base/Values.h"

/// A story that begins when the player reaches a level.
class CLevelStoryData : public engine::Object
{
public:
    virtual int getId() const { return m_id; }
    virtual void setId(int id) { m_id = id; }
    /// The story that begins.
    virtual int getStartId() const { return m_startId; }
    virtual void setStartId(int storyId) { m_startId = storyId; }
    virtual int getAcceptLevel() const { return m_acceptLevel; }
    virtual void setAcceptLevel(int level) { m_acceptLevel = level; }
    virtual int getOrder() const { return m_order; }
    virtual void setOrder(int order) { m_order = order; }
    /// Null when it has none.
    virtual engine::String* getStoryName() const { return m_storyName.get(); }
    virtual void setStoryName(engine::String* name) { m_storyName = name; }

private:
    int m_id = 0;
    int m_startId = 0;
    int m_acceptLevel = 0;
    int m_order = 0;
    engine::Ref<engine::String> m_storyName;
};

/// The level stories, and the names of those that have begun.
class CLevelStoryConfig
{
public:
    CLevelStoryConfig();
    ~CLevelStoryConfig();
    CLevelStoryConfig(const CLevelStoryConfig&) = delete;
    CLevelStoryConfig& operator=(const CLevelStoryConfig&) = delete;

    engine::Array* getLevelStoryDataList() const { return m_stories.get(); }
    engine::Array* getLevelStoryHistoryList() const { return m_history.get(); }

private:
    engine::Ref<engine::Array> m_stories;
    engine::Ref<engine::Array> m_history;
};
