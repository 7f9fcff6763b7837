#pragma once

#include "Engine/Base/Object.h"

namespace engine
{
class Array;
}
class AreaData;
class CBatchProducingState;
class CLevelupContext;
class IFeatureLevelupCallback;

/// All running batches, and how many may run at once.
class CBatchProducingContext
{
public:
    explicit CBatchProducingContext(IFeatureLevelupCallback* callback);
    virtual ~CBatchProducingContext();

    virtual int getUnlockLevel() const { return m_unlockLevel; }
    virtual void setUnlockLevel(int value) { m_unlockLevel = value; }
    /// Batches that got ready while the list was open.
    virtual int getCurrentFinished() const { return m_currentFinished; }
    virtual void setCurrentFinished(int value) { m_currentFinished = value; }

    /// CBatchProducingState, in the order in which they began.
    engine::Array* getStateList() const { return m_states.get(); }
    /// Null when there is none, as the next one.
    CBatchProducingState* getStateByArea(AreaData* record);
    CBatchProducingState* getStateByBatchId(const char* id);
    bool isInBatchProducing(AreaData* record);
    void checkStateAreaBaseInWarehouse();
    void checkAndScheduleForBatchProducing();

    CLevelupContext* getLevelupContext() const { return m_levelupContext.get(); }
    int getCapacity();
    bool isUnlocked() const;
    /// The server remembers it.
    bool getWillShowTutorial() const;
    void setWillShowTutorial(bool will);
    void clear();

private:
    engine::Ref<engine::Array> m_states;
    engine::Ref<CLevelupContext> m_levelupContext;
    int m_unlockLevel;
    int m_currentFinished = 0;
};
