/*
 * Keeps the list of running batches and the level that limits how many there may be. The
 * constructor creates both objects, and getCapacity reads the level back, so capacity is not
 * stored a second time. The lookups return nullptr or false without searching the list, and the
 * level-up callback comes from the owner of the context.
 */
#include "Game/BatchProduction/CBatchProducingContext.h"

#include "Engine/Base/Array.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Game/MapObject/Upgrade/CLevelupContext.h"

namespace
{
// Used for both the initial and the current level, so a new context starts with a capacity of 2.
constexpr int initialCapacity = 2;
}

// Both objects come from new and go straight into adopt, so the Ref takes over the reference they
// are born with and no matching release is needed. The initialiser for m_states replaces the
// default one in the class, so only one Array is made.
CBatchProducingContext::CBatchProducingContext(IFeatureLevelupCallback* callback)
    : m_states(engine::Ref<engine::Array>::adopt(new engine::Array)),
      m_levelupContext(engine::Ref<CLevelupContext>::adopt(new CLevelupContext))
{
    // The order matters if the setters change: both levels are 2 before the callback is attached,
    // so it is not registered while the starting values are being set.
    m_levelupContext->setInitLevel(initialCapacity);
    m_levelupContext->setCurrentLevel(initialCapacity);
    m_levelupContext->setFeatureLevelupCallback(callback);
}

CBatchProducingContext::~CBatchProducingContext() = default;

// Null has to be handled by the caller, as with getStateByBatchId.
CBatchProducingState* CBatchProducingContext::getStateByArea(AreaData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

CBatchProducingState* CBatchProducingContext::getStateByBatchId(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CBatchProducingContext::isInBatchProducing(AreaData*)
{
    NOT_BUILT_YET;
    return false;
}

void CBatchProducingContext::checkStateAreaBaseInWarehouse()
{
    NOT_BUILT_YET;
}

void CBatchProducingContext::checkAndScheduleForBatchProducing()
{
    NOT_BUILT_YET;
}

// Capacity is the current level itself. After construction setCurrentLevel(2) makes this 2, and if
// the level becomes 3 the next call gives 3 with nothing else to update.
int CBatchProducingContext::getCapacity()
{
    return m_levelupContext->getCurrentLevel();
}

bool CBatchProducingContext::isUnlocked()
{
    NOT_BUILT_YET;
    return false;
}

void CBatchProducingContext::setWillShowTutorial(bool)
{
    NOT_BUILT_YET;
}

void CBatchProducingContext::clear()
{
    NOT_BUILT_YET;
}
