/*
 * Holds the batches now at work, the number that may run at once and the player level that opens
 * them. The controller puts batches into the list and takes them out, while the lookups here walk
 * it from the start and return the first match. A change of the list should be followed by
 * checkAndScheduleForBatchProducing, so that the layer's timer runs just while there are batches.
 */
#include "Game/Objects/LargeOrders/CBatchProducingContext.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Objects/LargeOrders/CBatchProducingLayer.h"
#include "Game/Objects/LargeOrders/CBatchProducingState.h"
#include "Game/Objects/Upgrade/CLevelupContext.h"

namespace
{
constexpr int initialCapacity = 2;
constexpr int usualUnlockLevel = 10;
constexpr const char* tutorialKey = "batch_producing_will_show_tutorial";
}

CBatchProducingContext::CBatchProducingContext(IFeatureLevelupCallback* callback)
    : m_states(engine::Ref<engine::Array>::adopt(new engine::Array)),
      m_levelupContext(engine::Ref<CLevelupContext>::adopt(new CLevelupContext)), m_unlockLevel(usualUnlockLevel)
{
    // The level is used as the capacity, so a fresh context lets 2 batches run.
    m_levelupContext->setInitLevel(initialCapacity);
    m_levelupContext->setCurrentLevel(initialCapacity);
    m_levelupContext->setFeatureLevelupCallback(callback);
}

CBatchProducingContext::~CBatchProducingContext() = default;

CBatchProducingState* CBatchProducingContext::getStateByArea(AreaData* record)
{
    for (engine::Object* const object : *m_states)
        if (auto* const state = static_cast<CBatchProducingState*>(object); state->isMatch(record))
            return state;
    return nullptr;
}

CBatchProducingState* CBatchProducingContext::getStateByBatchId(const char* id)
{
    // A null or empty id matches nothing, not even a state whose own id is empty, as generateId
    // makes it without a producer.
    if (!id || !*id)
        return nullptr;
    for (engine::Object* const object : *m_states)
        if (auto* const state = static_cast<CBatchProducingState*>(object); state->getId()->text() == id)
            return state;
    return nullptr;
}

bool CBatchProducingContext::isInBatchProducing(AreaData* record)
{
    return getStateByArea(record);
}

void CBatchProducingContext::checkStateAreaBaseInWarehouse()
{
    for (engine::Object* const state : *m_states)
        static_cast<CBatchProducingState*>(state)->checkMachineInWarehouse();
}

void CBatchProducingContext::checkAndScheduleForBatchProducing()
{
    // Without a list in the HUD there is no timer to set, and the call does nothing.
    if (CBatchProducingLayer* const list = CBatchProducingLayer::getInstance())
        list->batchProducingSchedule(m_states->count() > 0);
}

int CBatchProducingContext::getCapacity()
{
    return m_levelupContext->getCurrentLevel();
}

bool CBatchProducingContext::isUnlocked() const
{
    // The unlock level itself is enough: with 10, a player of level 10 is in and one of level 9 is
    // not.
    return GlobalData::instance()->getPlayerData()->getLevel() >= m_unlockLevel;
}

bool CBatchProducingContext::getWillShowTutorial() const
{
    return ServerStoredData::instance()->getBoolAndCheckLocal(tutorialKey);
}

void CBatchProducingContext::setWillShowTutorial(bool will)
{
    ServerStoredData::instance()->setBoolForKey(tutorialKey, will);
}

void CBatchProducingContext::clear()
{
    m_levelupContext->clear();
    m_states->removeAll();
    m_unlockLevel = usualUnlockLevel;
}
