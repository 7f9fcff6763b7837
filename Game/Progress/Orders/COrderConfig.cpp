/*
 * Builds the reward table by counting repeated items, and empties it with both token ids.
 */
#include "Game/Progress/Orders/COrderConfig.h"

void COrderConfig::setOrderPointReward(int points, int itemId)
{
    ++m_orderPoints[points][itemId];
}

void COrderConfig::clear()
{
    m_orderPoints.clear();
    m_taskRewardTokenId = 0;
    m_bonusTokenId = 0;
}
