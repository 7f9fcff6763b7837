/*
 * Takes the level from the scripts' capacity before each count of consumed items, so that the base
 * class never answers with an older level.
 */
#include "Game/Objects/Upgrade/MarketLevelupContext.h"

#include "Game/Objects/Upgrade/CLevelupConfig.h"
#include "Game/Objects/Upgrade/MarketUtil.h"

MarketLevelupContext::MarketLevelupContext(bool normal) : m_isNormal(normal)
{
    m_config->setConfigInt(false);
}

/// The scripts know the level.
int MarketLevelupContext::itemConsumedInLevelUp(int itemId)
{
    setCurrentLevel(MarketUtil::getCurrentCapacity(m_isNormal));
    return CLevelupContext::itemConsumedInLevelUp(itemId);
}
