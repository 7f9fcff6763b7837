#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Base/Values.h"

#include <cstdint>

/// One time-limited mission: a chain of stories that the server offers for a while.
class CTLMissionData : public engine::Object
{
public:
    virtual int getId() const { return m_id; }
    virtual void setId(int id) { m_id = id; }
    /// The first story of its chain.
    virtual int getStartId() const { return m_startId; }
    virtual void setStartId(int storyId) { m_startId = storyId; }
    /// Server time, seconds; so is the end.
    virtual int64_t getStartTime() const { return m_startTime; }
    virtual void setStartTime(int64_t time) { m_startTime = time; }
    virtual int64_t getEndTime() const { return m_endTime; }
    virtual void setEndTime(int64_t time) { m_endTime = time; }
    virtual int getAcceptLevel() const { return m_acceptLevel; }
    virtual void setAcceptLevel(int level) { m_acceptLevel = level; }
    /// 0 in the task column, 1 behind the button of its own.
    virtual int getStoryPosition() const { return m_storyPosition; }
    virtual void setStoryPosition(int position) { m_storyPosition = position; }
    virtual int getGallerySet() const { return m_gallerySet; }
    virtual void setGallerySet(int set) { m_gallerySet = set; }
    virtual bool getUseNewPanel() const { return m_useNewPanel; }
    virtual void setUseNewPanel(bool use) { m_useNewPanel = use; }
    virtual bool getAllTaskFinished() const { return m_allTaskFinished; }
    virtual void setAllTaskFinished(bool finished) { m_allTaskFinished = finished; }
    /// What all stories of the mission share. Null until it is set.
    virtual engine::String* getStoryType() const { return m_storyType.get(); }
    virtual void setStoryType(engine::String* type) { m_storyType = type; }

    /// The level from which one of its stories is shown.
    int getAcceptLevel(int storyId) const;

    /// The player has seen it since it was loaded.
    bool getIsShowingNow() const { return m_isShowingNow; }
    void setIsShowingNow(bool showing) { m_isShowingNow = showing; }

private:
    int m_id = 0;
    int m_startId = 0;
    int64_t m_startTime = 0;
    int64_t m_endTime = 0;
    int m_acceptLevel = 0;
    int m_storyPosition = 0;
    int m_gallerySet = 0;
    bool m_useNewPanel = false;
    bool m_allTaskFinished = false;
    engine::Ref<engine::String> m_storyType;
    bool m_isShowingNow = false;
};
